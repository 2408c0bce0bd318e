/** The native part's copy of the player's data and of the players around them, and its help desk. */
export interface RNProfileBridge {
  /** What the server keeps for the signed-in player, after a change. */
  onFetchUserData(userData: object): void;
  /** Players as the server has answered them. */
  handleMatchingHubixIdsResponse(users: readonly object[]): void;
  /** By account id. */
  onFetchProfiles(answer: { readonly profiles: Readonly<Record<string, object>> }): void;
  /** At its conversation, or at its questions and answers. */
  openHelpshift(isConversation: boolean): void;
  openHelpshiftSection(sectionId: string): void;
}
