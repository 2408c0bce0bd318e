/** The bar that counts wins against a famous bot. */
export const CelebribotColors = {
  fillDone: ['#AFC972', '#87AD3F'],
} as const;

/** The ground of the bot's picture on the Events tab, from top to bottom. */
export const kCelebribotPlate = ['#F7C3DC', '#A9397B'] as const;
