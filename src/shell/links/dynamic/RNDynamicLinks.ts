/** How a short link looks where it is shared. */
export interface LinkPreview {
  readonly title?: string | undefined;
  readonly descriptionText?: string | undefined;
  readonly imageUrl?: string | null | undefined;
}

export interface LinkCampaign {
  readonly campaign: string;
  /** The way on which it is shared, where that is known. */
  readonly medium?: string | undefined;
  /** The operating system. */
  readonly source: string;
}

interface ShortLinkOptions {
  /** Where the short link begins. */
  readonly domainUriPrefix: string;
  readonly link: string;
  readonly analytics: LinkCampaign;
  readonly social: LinkPreview;
}

/** A short link has reached the running app; its body is the long one. */
export const kDynamicLinkReceived = 'DynamicLinkReceived';

/** The service behind short links, through the native part's library for it. */
export interface RNDynamicLinks {
  /** The long form of the link that has opened the app. Told once. */
  getInitialLink(): Promise<string | null>;
  /** Answers an empty text where no link could be made. */
  createShortLink(options: ShortLinkOptions): Promise<string>;
  /** The long form of a short link, or null for an unknown one. */
  resolveLink(link: string): Promise<string | null>;
}
