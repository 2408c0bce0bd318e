/** The native part's share in links: it receives them, and follows those that lead to screens of its own. */
export interface RNDeepLinkBridge {
  handleParameters(parameters: Readonly<Record<string, string>>): void;
  /** The script has done with a link, or knows nothing to do with it. */
  didProcessDeepLink(link: string, handled: boolean): void;
  /** Settles when the board is closing. */
  dismissGameBoard(): Promise<unknown>;
  /** Takes a link of a campaign's message. */
  handlePalluxLink(link: string): void;
}
