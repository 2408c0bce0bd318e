/*
 * Plans a short ladder of five bots together with the sequence that holds it, both as challenges
 * with the same times and title. The bots become goals through goalOf, as on the lasting ladders,
 * but here each one rests after a game. The ids lie in a range of their own, by which isFlash
 * tells these ladders from the others.
 */
import { ChallengeGoalType } from '@/core/catalogue/ChallengeGoalType';
import { ChallengeType } from '@/core/catalogue/ChallengeType';
import { kDayInMillis } from '@/core/time/TimeConstants';
import type { Challenge } from '../challenges/plannedChallenges';
import { currentWorld } from '../worlds';
import { goalOf, kLadderBot, namesOf } from './ladders';

const kFirstFlashSequence = 6100;
const kDuration = 2 * kDayInMillis;
/** Until the first one, and between two. */
const kPause = 4 * kDayInMillis;

/** Each of them rests between games. */
const bots = [
  { name: 'Quick Dash', picture: 'dash', difficulty: 1 },
  { name: 'Quick Tilde', picture: 'tilde', difficulty: 2 },
  { name: 'Quick Quote', picture: 'quote', difficulty: 2 },
  { name: 'Quick Caret', picture: 'caret', difficulty: 3 },
  { name: 'Quick Bang', picture: 'bang', difficulty: 4, box: 'mystery_box_silver_05', badge: 'frost' },
] as const;

/**
 * One title per language, in the order en, es, fr, de, it, pt.
 */
const names =
  'Lightning climb|Escalada relámpago|Ascension éclair|Blitzaufstieg|Scalata lampo|Escalada relâmpago' as const;

const ribbonTexts = {
  en: 'For two days only',
  es: 'Solo dos días',
  fr: 'Deux jours seulement',
  de: 'Nur zwei Tage',
  it: 'Solo per due giorni',
  pt: 'Só por dois dias',
};
/** On its card, among the events and on home. */
const ribbon = { ribbon_text_event: ribbonTexts, ribbon_text_fc: ribbonTexts };

/**
 * Holds for the sequence and its ladder alike, as both take their ids from this range.
 */
export const isFlash = ({ id }: Pick<Challenge, 'id'>): boolean => id >= kFirstFlashSequence && id < 6200;

/** A ladder of a few days and the sequence that it stands in. `after` is the number of those that came before. */
export function plannedFlashLadder(now: number, after = 0): Challenge[] {
  // Steps of ten leave room for the pair: after = 2 gives 6120 for the sequence and 6121 for the
  // ladder. The range of isFlash holds ten such pairs, for after from 0 to 9.
  const id = kFirstFlashSequence + 10 * after;
  const shared = {
    status: 'Published' as const,
    startsAt: now + kPause,
    endsAt: now + kPause + kDuration,
    changedAt: now,
    texts: namesOf(names),
  };
  return [
    {
      ...shared,
      id,
      name: `flash_climb_sequence_${after}`,
      type: ChallengeType.SoloSeriesSequence,
      goals: [{ type: ChallengeGoalType.SoloSeriesChallengeCompletion, subtype: id + 1, value: 1 }],
      // Read anew each time, so the address has the host of the world that is current then, not of
      // the one at planning.
      get config() {
        return {
          sequence_type: 'flash',
          fc_cell_config: { FlashSoloChallenge: ribbon },
          upsell_dialog_image_url: `http://${currentWorld().host}/api/events/`,
          upsell_dialog_image_name: 'bot_bang',
        };
      },
    },
    {
      ...shared,
      id: id + 1,
      name: `flash_climb_${after}`,
      type: ChallengeType.SoloSeries,
      goals: bots.map(bot => goalOf(bot, true)),
      config: { bot_id: kLadderBot },
    },
  ];
}
