import { board, NeutralColors } from '@/ui/theme/tokens';
import { CollectionTheme } from './models/collectionTheme';

/** Where the collection's own theme says nothing. */
export const CollectionColors = {
  /** Things for which the coins suffice are lit, in every collection. */
  lit: ['#FFF6DD', '#FFDF9F'],
  litBack: '#E5902F',
  /** Below the prize. */
  prizeBack: '#00000059',
  /** Small texts on a dark ground: above the prize's name, and below it. */
  prizeHint: '#FFE0A0',
  prizeText: '#EFE9FF',
  lockedText: '#E8E1FF',
  pill: '#180C3C9E',
  /** Around the prize of a complete collection: the way of its goods, and the light behind it. */
  path: '#FFB9DC99',
  glow: NeutralColors.white,
  /** Behind the numbers on a bar. */
  count: '#140A4080',
  /** Behind the board that shows how tiles look. */
  board: board.frame,
  boardBack: '#B9ADDF',
  square: board.square,
  doubleLetter: board.DL.square,
  doubleLetterText: board.DL.label,
} as const;

/** The colour of texts on a collection's own ground. */
export const inkOn = (theme: CollectionTheme): string =>
  theme === CollectionTheme.Light ? NeutralColors.quillInk : NeutralColors.white;
