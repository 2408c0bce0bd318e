/** A player at the social network, as its client answers. */
export type FacebookUser = {
  readonly userID: string;
  readonly accessToken: string;
};

/** A person's record at the social network. */
export type FacebookUserRecord = {
  readonly id: string;
  readonly first_name?: string;
  readonly last_name?: string;
  readonly name?: string;
  readonly locale?: string;
  readonly gender?: string;
  /** Whether they have this game. */
  readonly installed?: boolean;
  readonly picture?: { readonly data?: { readonly url?: string } };
};
