import type { ConfigValues } from '@/core/config/ConfigDefaults';

/** The configuration that web pages inside the app read. */
export const configDefaults = {
  /**
   * Whose pages may speak with the app, spend the player's coins and have their credentials: scheme and host, with a
   * port where it is not the usual one.
   */
  WebBridgeOrigins: ['https://web.lorimo.example'] as readonly string[],
  /** Pages on which web developers try the app. Only the developers' menu lists them. */
  WebViewTestPages: [] as readonly string[],
};

declare module '@/core/config/ConfigDefaults' {
  interface ConfigDefaults extends ConfigValues<typeof configDefaults> {}
}
