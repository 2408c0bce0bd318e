/*
 * Measures how long it takes to turn stored text back into challenges, as a multiple of parsing
 * that text alone. While the module loads, it registers the kinds, fills models from made-up
 * server records and serialises those models once. Each round then parses the same text in both
 * ways, and ours also reads the result through the schema.
 */
import { ChallengeGoalType } from '@/core/catalogue/ChallengeGoalType';
import { ChallengeType } from '@/core/catalogue/ChallengeType';
import { challengeKinds, challengeObject, mapAsArray } from '@/core/model';
import { readJson } from '@/core/model/mapping';
import { ChallengeGroup } from '@/features/challenges/models/challengeKinds';
import { ChallengeModel } from '@/features/challenges/models/ChallengeModel';
import { ChallengeUtils } from '@/features/challenges/models/ChallengeUtils';
import { PersonalChallengeModel } from '@/features/challenges/models/PersonalChallengeModel';
import { PersonalDailyGoalChallengeModel } from '@/features/challenges/models/PersonalDailyGoalChallengeModel';
import { compare, type Bench } from './Bench';

// This has to stay above the code that makes models and the schema, since all of it runs in order
// as the module loads.
challengeKinds.register({
  ChallengeGroup,
  ChallengeType,
  ChallengeModel,
  PersonalChallengeModel,
  PersonalDailyGoalChallengeModel,
});

const texts = (index: number) => ({ title: `Challenge ${index}`, message: 'Play five words with a Z and win a box' });
const languages = ['en', 'es', 'fr', 'de', 'it', 'pt'];

/**
 * Five goals stand at 0, 40, 80, 120 and 160 of 500, so none is completed. The configuration is a
 * string of JSON inside the record, with the texts in six languages.
 */
const recordOf = (_: unknown, index: number) => ({
  id: 4000 + index,
  name: `challenge_${index}`,
  type: ChallengeType.FlashEvent,
  started_at: '2026-03-10T12:00:00+00:00',
  ended_at: '2026-03-17T12:00:00+00:00',
  updated_at: '2026-03-11T12:00:00+00:00',
  progress: Array.from({ length: 5 }, (_goal, place) => ({
    index: place,
    type: ChallengeGoalType.Points,
    progress: 40 * place,
    goal_value: 500,
    completed: false,
    rewards: { badges: [], claimables: [], packages: [{ id: 'mystery_box_bronze_01_package' }] },
  })),
  rewards: { badges: [{ badge_id: 700 + index }], packages: [{ id: 'mystery_box_gold_01_package' }], claimables: [] },
  challenge_config_data: JSON.stringify({
    config: { styles: { background_gradient: ['#5243A8', '#A8408F'] }, display_when_completed: true },
    ...Object.fromEntries(languages.map(language => [language, texts(index)])),
  }),
});

const records = Array.from({ length: 100 }, recordOf);
/**
 * The text comes from filled models, not from the raw records, because models are what the schema
 * has to restore. Rewards are set by a call of their own after `update`.
 */
const text = JSON.stringify(
  records.map(record => {
    const challenge = new ChallengeModel();
    challenge.update(record);
    ChallengeUtils.updateChallengeRewardsFromResponse(challenge, record);
    return challenge;
  }),
);
const schema = mapAsArray(challengeObject(), 'id');

export default {
  name: `Restoring ${records.length} challenges with 500 goals (${text.length.toLocaleString('en')} characters)`,
  baseline: 'JSON.parse of the same text',
  aim: 5,
  run: () =>
    compare(200, {
      // The parse is part of our time too, so an aim of 5 leaves about four parses' worth of time
      // for the mapping. It is repeated each round, so no round gets an object that an earlier one
      // has already been through.
      ours: () => readJson(schema, JSON.parse(text)),
      baseline: () => JSON.parse(text) as unknown,
    }),
} satisfies Bench;
