import type { DeepLinkParameters } from '@/shell/links/vocabulary/DeepLinkParameters';

/** What the makers' news asks of stores that other features are still to bring. */
declare module '@/core/container/Token' {
  interface Expected {
    comms: {
      SeasonPassStore: {
        /** Whether such a link may be offered now. */
        isDeepLinkValid(parameters: DeepLinkParameters): boolean;
      };
    };
  }
}
