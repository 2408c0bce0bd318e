/** What a promotion's button or card leads to, as the server says it. */
export const CommsChannelCtaType = {
  Browser: 'browser',
  DeepLink: 'deeplink',
  WebView: 'webview',
  /** A news page, which the promotion brings along. */
  ScreenConfig: 'screenconfig',
} as const;
export type CommsChannelCtaType = (typeof CommsChannelCtaType)[keyof typeof CommsChannelCtaType];

export const CommsChannelType = {
  Default: 'default',
  /** Players whom a friend has invited find that invitation in its place. */
  Referral: 'referral',
} as const;
export type CommsChannelType = (typeof CommsChannelType)[keyof typeof CommsChannelType];

/** How a promotion looks in the carousel. */
export const CommsChannelTemplate = {
  /** A picture at the right, and a button. */
  A: 'A',
  /** A picture at the left. */
  C: 'C',
} as const;
export type CommsChannelTemplate = (typeof CommsChannelTemplate)[keyof typeof CommsChannelTemplate];
