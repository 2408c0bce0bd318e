/** How the last week has ended for a club, as the server says it. */
export const GuildRolloverEvaluationSummary = {
  Demoted: 'Demoted',
  /** Nobody in the club has won a trophy. */
  InactiveDemoted: 'InactiveDemoted',
  Promoted: 'Promoted',
  Unchanged: 'Unchanged',
} as const;
export type GuildRolloverEvaluationSummary =
  (typeof GuildRolloverEvaluationSummary)[keyof typeof GuildRolloverEvaluationSummary];
