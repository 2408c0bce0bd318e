/** Where a dialog is on its way over the screen; it only ever moves forward. */
export enum SurfacingStatus {
  Pending,
  AnimatingIn,
  Active,
  AnimatingOut,
  Dismissed,
}
