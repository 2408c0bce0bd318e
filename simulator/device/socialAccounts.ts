/** People as the social network and the platform know them, wherever the simulator needs them. */
export type SocialAccount = {
  readonly id: string;
  readonly name: string;
  readonly email: string;
};

const person = (id: string, name: string): SocialAccount => ({ id, name, email: `${name.toLowerCase()}@lorimo.test` });

/** Who may sign in with the social network on this machine. All but Hana have an account at the game. */
export const socialAccounts: readonly SocialAccount[] = [
  person('5101', 'Maya'),
  person('5102', 'Greta'),
  person('5108', 'Anton'),
  person('5901', 'Hana'),
];

/** Who may sign in with the platform: Leo plays already, Rosa is new. */
export const platformAccounts: readonly SocialAccount[] = [person('apple-103', 'Leo'), person('apple-902', 'Rosa')];

/** The token that the social network issues to a player's device, and by which servers know the player. */
export const socialTokenOf = (id: string): string => `social.${id}.${Number(id) * 7919}`;
