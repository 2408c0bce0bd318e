/** Where the panel reads what the script has told the board. */
export const kBoardCache = 'boardCache';
