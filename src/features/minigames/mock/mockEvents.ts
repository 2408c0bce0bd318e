/*
 * Builds two sample challenges that belong together: a resource event that holds points and a Word
 * Hunt event that spends resources. MinigameEventsMockStore copies them, turns their configuration
 * into text and adds dates. It also prunes stored challenges by these ids, so a changed id would
 * leave those stored under the old one behind.
 */
import { ChallengeType } from '@/core/catalogue/ChallengeType';
import * as rules from '../models/dooberConfig';
import { MinigameEventTheme, MinigameEventType } from '../models/minigameNames';

/**
 * The first name must stay among the `minigame_event_point_` keys built below, or the event's
 * points would have no odds.
 */
const [kPoint, kResource] = ['minigame_event_point_1', 'minigame_resource_1'];
/**
 * Used for both the stage settings and the stage ids, so the two lists keep the same length.
 */
const kStages = 10;

const between = (first: string, last: string): string[] =>
  Array.from({ length: last.charCodeAt(0) - first.charCodeAt(0) + 1 }, (_, index) =>
    String.fromCharCode(first.charCodeAt(0) + index),
  );

const odds: rules.TileDooberRules = {
  en: [
    { letters: between('A', 'I'), probability: 0.3, quantity: 3 },
    { letters: between('J', 'R'), probability: 0.7, quantity: 2 },
    { letters: between('S', 'Z'), probability: 0.4, quantity: 4 },
  ],
};

/** As the server would send them, without their dates. */
export const mockEvents = [
  {
    id: 888871,
    type: ChallengeType.MinigameEventResourceChallenge,
    status: 'Published',
    name: 'Minigame Resource Event 1',
    challenge_config_data: {
      config: {
        [rules.kTileDooberProbability]: Object.fromEntries(
          [1, 2, 3].map(number => [`minigame_event_point_${number}`, odds]),
        ),
        game_mode_doober_multiplier: { Classic: 1 },
        [rules.kDooberCombinationMeter]: { [MinigameEventType.WordHunt]: 5, word_hunt: 5, clue: 7 },
        [rules.kDooberResourceConversion]: 1,
      },
    },
    minigame_inventory_doobers: { [kPoint]: 3 },
    progress: [],
  },
  {
    id: 6936,
    type: ChallengeType.MinigameEventChallenge,
    status: 'Published',
    name: 'Minigame Event 2',
    minigame_type: MinigameEventType.WordHunt,
    challenge_config_data: {
      config: {
        event_doober_id: kPoint,
        resource_id: kResource,
        ending_soon_days: 3,
        asset_base_url: 'https://pictures.lorimo.example/minigames/word-hunt/',
        styles: { theme: MinigameEventTheme.Dark, doober_progress_start: '#2CDAFA', doober_progress_end: '#239DF5' },
        collections_id: '10826',
        stages: Array.from({ length: kStages }, () => ({ stage_rewards: 'lrm2_tile_swap_plus_small' })),
      },
    },
    minigame_stages: Array.from({ length: kStages }, (_, stage) => `mock-${stage}`),
    minigame_inventory_resources: { [kResource]: 5 },
    progress: [],
  },
] as const;
