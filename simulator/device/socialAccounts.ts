/** People as the social network and the platform know them, wherever the simulator needs them. */
export type SocialAccount = {
  readonly id: string;
  readonly name: string;
  readonly email: string;
  /** What to expect of them. */
  readonly note?: string;
};

const person = (id: string, name: string, note?: string): SocialAccount => ({
  id,
  name,
  email: `${name.toLowerCase()}@lorimo.test`,
  note,
});

/** Who may sign in with the social network. */
export const socialAccounts: readonly SocialAccount[] = [
  person('5101', 'Maya'),
  person('5102', 'Greta'),
  person('5108', 'Anton', 'banned'),
  person('5901', 'Hana', 'new here'),
];

/** Who may sign in with the platform. */
export const platformAccounts: readonly SocialAccount[] = [
  person('apple-103', 'Leo'),
  person('apple-902', 'Rosa', 'new here'),
];

/** The token that the social network issues to a player's device, and by which servers know the player. */
export const socialTokenOf = (id: string): string => `social.${id}.${Number(id) * 7919}`;
