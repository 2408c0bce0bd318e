/** What writes remote logs. The configuration samples players for each by these names. */
export const LogSource = {
  AppHistory: 'AppHistory',
  MinigameDrawTiles: 'MinigameDrawTiles',
  MinigameMoves: 'MinigameMoves',
  MinigamePlayTiles: 'MinigamePlayTiles',
  /** Errors of the request layer, for every player. */
  Service5xxErrors: 'Service5xxErrors',
  /** Under a switch of that feature's own. */
  WordRivals: 'WordRivals',
} as const;

export type LogSource = (typeof LogSource)[keyof typeof LogSource];
