/** What the board has the script do for its word strength meter. */
export const WordStrengthMeterAction = {
  Activate: 'activate',
  CountMoveMade: 'countMoveMade',
  MakeTaxonomyCall: 'makeTaxonomyCall',
  MarkFtue: 'markFtue',
  ResetFtue: 'resetFtue',
  ResetTrial: 'resetTrial',
  SetReminderViewTime: 'setReminderViewTime',
} as const;
export type WordStrengthMeterAction = (typeof WordStrengthMeterAction)[keyof typeof WordStrengthMeterAction];

/** Comes with the native event of the same name. Nothing is answered: the board hears of changes through its data cache. */
export interface WordStrengthMeterGameboardRequest {
  readonly action: WordStrengthMeterAction;
  /** With `CountMoveMade`: the word was the strongest that there was. */
  readonly isMaxScore?: boolean;
  /** With `MakeTaxonomyCall`: what is counted, and its details. */
  readonly call?: string;
  readonly values?: readonly (string | number | boolean)[];
}
