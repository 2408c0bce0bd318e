/** A player at the social network, as its client answers. */
export type FacebookUser = {
  readonly userID: string;
  readonly accessToken: string;
};
