const kHeader = 46;
const kRow = 352;

/** In points. The games list jumps over the row without drawing it. */
export const carouselSize = { kHeader, kRow, height: kHeader + kRow } as const;
