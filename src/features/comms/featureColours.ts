export const CommsColors = {
  /** Behind controls that lie on pictures and films. */
  plateOverPicture: '#180C3C9E',
  /** The card of a word that a news page explains. */
  definition: '#F4F0F8',
} as const;
