/** A way for developers to try something of the season. */
export interface SeasonDebugAction {
  readonly title: string;
  readonly run: () => unknown;
  /** What it switches. Observable. */
  readonly isOn?: () => boolean;
}
