import { count } from '@/core/analytics/count';

/** What the board may have counted, by the names of the methods below. */
export const WordStrengthTaxonomyType = {
  TrackWordPlayedWithWordStrength: 'trackWordPlayedWithWordStrength',
  TrackWordStrengthActivationButtonTappedW2E: 'trackWordStrengthActivationButtonTappedW2E',
  TrackWordStrengthActivationDialogOpened: 'trackWordStrengthActivationDialogOpened',
  TrackWordStrengthButtonTapped: 'trackWordStrengthButtonTapped',
  TrackWordStrengthCountdownDialogOpened: 'trackWordStrengthCountdownDialogOpened',
  TrackWordStrengthGameboardFtueSeen: 'trackWordStrengthGameboardFtueSeen',
  TrackWordStrengthGrantResult: 'trackWordStrengthGrantResult',
  TrackWordStrengthHasBecomeActive: 'trackWordStrengthHasBecomeActive',
  TrackWordStrengthHasBecomeInactive: 'trackWordStrengthHasBecomeInactive',
  TrackWordStrengthReminderTooltipPresented: 'trackWordStrengthReminderTooltipPresented',
  TrackWordStrengthVisibleOnEntry: 'trackWordStrengthVisibleOnEntry',
} as const;
export type WordStrengthTaxonomyType = (typeof WordStrengthTaxonomyType)[keyof typeof WordStrengthTaxonomyType];

export type Counted = string | number | boolean | undefined;

const textOf = (value: Counted): string => String(value ?? '');

/** What the moment needs told, in the order of the record's fields. */
const counter =
  <Details extends readonly Counted[]>(kingdom: string) =>
  (...details: Details): void => {
    const [phylum, ofClass, family, genus, value, attribute] = details.map(textOf);
    count({
      counter: 'word_strength_meter',
      kingdom,
      ...(phylum && { phylum }),
      ...(ofClass && { class: ofClass }),
      ...(family && { family }),
      ...(genus && { genus }),
      ...(value && { value }),
      ...(attribute && { attribute }),
    });
  };

type Game = readonly [gameType: Counted, isPracticeMode: boolean];

/** Counts what players do with the word strength meter. */
export class WordStrengthTaxonomy {
  static trackWordPlayedWithWordStrength = counter('word_played');
  static trackWordStrengthActivationButtonTappedW2E = counter('activation_w2e');
  static trackWordStrengthActivationDialogOpened =
    counter<readonly [activationType: string, ...Game, cost: number, matchId: Counted, hours: number]>(
      'activation_view',
    );
  static trackWordStrengthButtonTapped = counter('button_click');
  static trackWordStrengthCountdownDialogOpened = counter('countdown_view');
  static trackWordStrengthGameboardFtueSeen = counter('ftue_view');
  static trackWordStrengthGrantResult =
    counter<readonly [...Game, isGranted: boolean, matchId: Counted]>('grant_result');
  static trackWordStrengthHasBecomeActive =
    counter<readonly [...Game, cost: number, secondsLeft: number, count: number]>('active');
  static trackWordStrengthHasBecomeInactive =
    counter<readonly [hours: number, words: number, wordsWithMaxScore: number]>('inactive');
  static trackWordStrengthReminderTooltipPresented = counter('reminder_view');
  static trackWordStrengthVisibleOnEntry = counter('visible_on_entry');
}
