/** What marketing asks of features to come. Each may be missing. */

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
  readonly guildCreator?: { readonly playerId: number } | undefined;
  updateFromGuildFullData(data: unknown): void;
}

interface ClubFetcher {
  /** Answers the body of the server's response. */
  getGuildFull(guildId: MarketedClub['guildId']): Promise<{ readonly data?: unknown } | null | undefined>;
}

declare module '@/core/container/Token' {
  interface Expected {
    marketing: {
      GuildsService: ClubFetcher;
    };
  }
}
