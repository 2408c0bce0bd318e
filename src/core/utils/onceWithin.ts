/** Answers whether an act counts. One that follows another within this time is taken for its repetition. */
export function onceWithin(milliseconds: number): () => boolean {
  let last = -Infinity;
  return () => {
    const pause = Date.now() - last;
    last = Date.now();
    return pause >= milliseconds;
  };
}
