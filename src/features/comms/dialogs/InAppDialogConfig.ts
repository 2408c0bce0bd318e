/** A dialog of the makers', all of whose looks and links come from the server or from a feature. */
export interface InAppDialogConfig {
  /** The name under which it is counted and remembered as shown. */
  readonly identifier: string;
  /** Behind the card, over the whole screen. */
  readonly background_color?: string;
  /** The card's picture. */
  readonly background_image?: string;
  readonly header_text?: string;
  readonly header_text_color?: string;
  readonly subheader_text?: string;
  readonly subheader_text_color?: string;
  readonly message_text?: string;
  readonly message_text_color?: string;
  readonly cta_button_text?: string;
  readonly cta_button_text_color?: string;
  readonly cta_button_background_color?: string;
  readonly cta_button_background_color_pressed?: string;
  readonly cta_button_border_color?: string;
  /** Without a link the button only closes. */
  readonly cta_button_link?: string;
  /** The title of the web page, where the link leads to one. */
  readonly cta_web_view_title?: string;
  readonly footer_text?: string;
  readonly footer_text_color?: string;
  readonly footer_text_link?: string;
  /** Dates with times, between which it may come. */
  readonly schedule_start?: string;
  readonly schedule_finish?: string;
}

/** For the feature that shows a dialog, to count it in its own way. */
export interface InAppDialogHooks {
  readonly onView?: () => unknown;
  readonly onCTAPressed?: () => unknown;
  readonly onDismiss?: () => unknown;
  /** The button leads to a purchase. */
  readonly onPurchase?: () => unknown;
}
