/** Blanks and marks without a shape. */
const unseen = /[\s\p{Cc}\p{Cf}\p{Default_Ignorable_Code_Point}\u2800]+/gu;

/** Line breaks, whatever stands unseen between them. */
const manyBreaks = /(?:[\n\r\v\f\u2028\u2029][\t\p{Zs}\p{Default_Ignorable_Code_Point}]*){3,}/gu;

/** Whether anything of a message shows. */
export const hasShape = (text: string): boolean => text.replaceAll(unseen, '') !== '';

/** What somebody has written, as it stands, but for the empty lines that would push all else off the screen. */
export const shownText = (text: string): string => text.replaceAll(/\r\n/g, '\n').replaceAll(manyBreaks, '\n\n').trim();
