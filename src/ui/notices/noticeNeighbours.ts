/** What the notices use of stores that features bring. Each may be missing. */

export interface DeepLinkHandler {
  handleLink(link: string): unknown;
}

export interface GameSections {
  getGamesInSection(section: 'YourTurn' | 'TheirTurn'): readonly unknown[];
}

export interface LocalNotificationNames {
  /** Under what a local notification was scheduled; nothing for an id that is none of theirs. */
  getLocalNotificationIdentifier(
    id: string,
  ): { readonly feature: string; readonly type: string; readonly contentIdentifier: string } | undefined;
}
