import { NeutralColors } from '@/ui/theme/tokens';

export const CommsColors = {
  /** Behind controls that lie on pictures and films. */
  plateOverPicture: '#180C3C9E',
  /** Behind the system's bar, whatever is scrolled under it. */
  underSystemBar: ['#180C3C7A', '#180C3C00'],
  /** On a tablet, around the page, from top to bottom. */
  ground: ['#5243A8', '#2F2569'],
  /** The card of a word that a news page explains. */
  definition: NeutralColors.downFeather,
} as const;
