/** An image source that knows its size in points, so that layout does too. */
export interface Picture {
  readonly uri: string;
  readonly width: number;
  readonly height: number;
}
