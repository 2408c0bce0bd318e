import { TimeUtils } from '../time/TimeUtils';

/** Answers whether an act counts. One that follows another within this time is taken for its repetition. */
export function onceWithin(milliseconds: number): () => boolean {
  let last = -Infinity;
  return () => {
    const isRepetition = TimeUtils.isRecent(last, milliseconds);
    last = Date.now();
    return !isRepetition;
  };
}
