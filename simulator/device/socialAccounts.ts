/** People as the social network and the platform know them, wherever the simulator needs them. */
export type SocialAccount = {
  readonly id: string;
  readonly name: string;
  readonly email: string;
  /** What to expect of them. */
  readonly note?: string;
};

type SocialFriend = {
  readonly id: string;
  readonly first_name: string;
  readonly last_name: string;
  /** Names a file among the server's pictures. */
  readonly picture: string;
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

/** Friends of everybody there, on phones that are not simulated. */
export const socialFriends: readonly SocialFriend[] = [
  { id: '5116', first_name: 'Bea', last_name: 'Lindqvist', picture: 'bea' },
  { id: '5114', first_name: 'Emeka', last_name: 'Okafor', picture: 'emeka' },
  { id: '5117', first_name: 'Marta', last_name: 'Nowak', picture: 'marta' },
  // Their pictures are only here.
  { id: '5118', first_name: 'Yannick', last_name: 'Dubois', picture: 'rosa' },
  { id: '5119', first_name: 'Priya', last_name: 'Sharma', picture: 'noor' },
  // He does not play any more.
  { id: '5977', first_name: 'Rasmus', last_name: 'Berg', picture: 'jonas' },
];

/** Who may sign in with the platform. */
export const platformAccounts: readonly SocialAccount[] = [
  person('apple-103', 'Leo'),
  person('apple-902', 'Rosa', 'new here'),
];

/** The token that the social network issues to a player's device, and by which servers know the player. */
export const socialTokenOf = (id: string): string => `social.${id}.${Number(id) * 7919}`;
