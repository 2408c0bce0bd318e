/** Nothing of them shows: marks that join letters or turn text around, control characters, letters without a shape. */
const unseen =
  /(?<before>^|.)(?<marks>(?:[\p{Cf}\p{Cc}\p{Default_Ignorable_Code_Point}\u115F\u1160\u2800\u3164\uFFA0]|\u034F|[\uFE00-\uFE0F])+)(?=(?<after>.?))/gu;

/** Characters that stay when they join others: emoji and some scripts are made of them. */
const joiners = /\u200C|\u200D|\uFE0F|[\u{E0020}-\u{E007F}]/gu;

/** Hebrew, and what comes after it. */
const isOfJoiningScript = (letter: string): boolean => letter >= '\u0590';

/**
 * A name that people give themselves, in one line. With an invisible mark it could pass for somebody else's: a dot shows
 * where one was. Right-to-left names and emoji keep what they are made of, and lose the marks without a trace.
 */
export const plainName = (name: string): string =>
  name
    // The last of these is a mark, though it counts as a blank.
    .replaceAll(/[^\S\uFEFF]+/g, ' ')
    .replaceAll(unseen, (_all, before: string, marks: string, after: string) => {
      const isNeeded = isOfJoiningScript(before || after);
      return before + (isNeeded ? (marks.match(joiners) ?? []).join('') : '·');
    })
    .trim();
