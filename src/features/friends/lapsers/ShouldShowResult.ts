/** Whether to ask, and if not, why. */
export interface ShouldShowResult {
  readonly shouldShow: boolean;
  readonly failureReason?: string | undefined;
}
