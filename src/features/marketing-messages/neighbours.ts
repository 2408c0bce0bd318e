/** A club, as its feature knows it. */
export interface MarketedClub {
  readonly guildId: number | string;
  readonly name: string;
  readonly countryCode: string;
  readonly guildIcon: unknown;
  readonly memberCount: number;
  readonly inviteStatus: unknown;
  /** Nothing before the whole club has been fetched. */
  readonly members?: readonly unknown[] | undefined;
  /** `playerId` is an account id. */
  readonly guildCreator?: { readonly playerId: string } | null;
  updateFromGuildFullData(data: unknown): void;
}
