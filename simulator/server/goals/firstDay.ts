/** What players have beside their games: three goals a day with a box each, or many whose points fill a bar or a season. */
export type Track = 'none' | 'daily goals' | 'goals' | 'season';

/** What everybody begins with. Tests begin without: what comes by itself would cover what they look at. */
export const firstDay: { track: Track } = { track: 'season' };
