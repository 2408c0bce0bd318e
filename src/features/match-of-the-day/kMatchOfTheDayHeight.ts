/** The height of the card on home, in points. */
export const kMatchOfTheDayHeight = 98;
