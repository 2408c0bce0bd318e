import board from './board.json';

export type Language = keyof typeof board.letters;

export const languages = Object.keys(board.letters) as Language[];

/** A tile that stands for any letter. Once laid it is the letter it was given, in lower case. */
export const kBlank = '?';

type Letter = { readonly value: number; readonly count: number };

export const lettersOf = (language: Language): Readonly<Record<string, Letter>> => board.letters[language];

/** All letters that a word of this language can be laid with. */
export const alphabetOf = (language: Language): string =>
  Object.keys(lettersOf(language))
    .filter(letter => letter !== kBlank)
    .join('');

/** Games bear full language tags; what no board is made for is played in English. */
export const languageNamed = (tag: string | undefined): Language =>
  languages.find(language => String(tag).toLowerCase().startsWith(language)) ?? 'en';

export const isBlank = (tile: string): boolean => tile === kBlank || tile !== tile.toUpperCase();

/** What a tile counts, on the rack or on the board. */
export const valueOf = (tile: string, language: Language): number =>
  isBlank(tile) ? 0 : (lettersOf(language)[tile]?.value ?? 0);

/** The tile of the rack that was laid as this letter. */
export const rackTileOf = (tile: string): string => (isBlank(tile) ? kBlank : tile);

export const isOnRack = (rack: readonly string[], tiles: readonly string[]): boolean => {
  const rest = [...rack];
  return tiles.every(tile => {
    const place = rest.indexOf(tile);
    if (place >= 0) rest.splice(place, 1);
    return place >= 0;
  });
};
