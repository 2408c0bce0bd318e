/** What comes by itself would cover the game, whatever a flow wants to do there. */
export const quietSwitches: readonly (readonly [service: string, name: string, value: unknown])[] = [
  ['Goals', 'Maya’s progress', 'none'],
  ['Goals', 'Greta’s progress', 'none'],
  ['Goals', 'Leo’s progress', 'none'],
  ['Experiments', 'Name', { name: 'GuildsSharedGoals', fields: { Enabled: false } }],
  ['Economy', 'Offers come unasked', false],
  ['Calendar', 'Opens the drawer', false],
  ['Challenges', 'A week runs', false],
  ['Challenges', 'Events run', false],
  ['Challenges', 'A daily challenge runs', false],
  ['Challenges', 'Quick play runs', false],
  ['Challenges', 'Minigames run', false],
  ['Bots', 'Famous visitor', 'nobody'],
  ['News', 'Dialogs', false],
  ['Solo series', 'Everybody has tried it', null],
];
