import type { DialogTimingProps } from '../dialog/animations/useDialogAnimatedValue';

/** All in milliseconds. */
export interface EntryTiming extends Pick<DialogTimingProps, 'entryDuration'> {
  /** How much later this part and all after it come in, or earlier when negative. */
  readonly extraEntryDelay?: number;
  /** Only the parts after it wait longer. */
  readonly extraEntryDuration?: number;
}

/**
 * When each part of an overlay begins to come in: one after another, counted from the overlay's own entry. Parts that are
 * missing take no time, and still know when their turn would be.
 */
export function sequenceEntries<Element, Timing extends EntryTiming>(
  parts: readonly (readonly [element: Element, timing: Timing, isPresent: boolean])[],
): ReadonlyMap<Element, Timing & { readonly entryDelay: number }> {
  let begin = 0;
  return new Map(
    parts.map(([element, timing, isPresent]) => {
      const { entryDuration = 0, extraEntryDelay = 0, extraEntryDuration = 0 } = timing;
      const ownBegin = begin + extraEntryDelay;
      if (isPresent) begin = ownBegin + entryDuration + extraEntryDuration;
      // Only the answer stops at 0: what comes later counts on from the true sum.
      return [element, { ...timing, entryDelay: Math.max(0, ownBegin) }];
    }),
  );
}
