/** Which games the figures of a profile count. */
export enum TimeFrame {
  Current,
  LastGame,
  AllTime,
}
