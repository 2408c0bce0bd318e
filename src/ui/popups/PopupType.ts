/** Where a popup in the queue comes from. */
export enum PopupType {
  /** A feature has queued it. */
  Dynamic,
  /** It was its turn in the catalogue of scheduled popups. */
  Scheduled,
}
