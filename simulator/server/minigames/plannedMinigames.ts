/*
 * Plans the minigame events and the one challenge that holds the rules for their points.
 * plannedMinigames turns each entry of minigames into a challenge: dates and stage ids are set at
 * the call, while the config of an event waits in a getter until it is read. The resource config,
 * with its odds by kind of points, language and letter, is built once when the module loads. The
 * routes for purchases and points use the same constants, so the app is told the numbers that the
 * server applies.
 */
import { ChallengeType } from '@/core/catalogue/ChallengeType';
import { kStoreWordFinderProductId, kMysteryBoxCoinProductId } from '@/core/catalogue/productIds';
import { kDayInMillis, kHourInMillis } from '@/core/time/TimeConstants';
import type { IMinigameResourceEventConfigData, TileDooberRules } from '@/features/minigames/models/dooberConfig';
import type { MinigameEventConfigData } from '@/features/minigames/models/MinigameEvent';
import { MinigameEventTheme, MinigameEventType } from '@/features/minigames/models/minigameNames';
import type { Challenge } from '../challenges/plannedChallenges';
import { languages, lettersOf, type Language } from '../../rules/letters';
import { localised } from '../localised';
import { kOrbit } from '../collections/plannedCollections';
import { currentWorld } from '../worlds';
import { kReefFlip, kReefShell, kShoreFlip, kShoreShell } from './eventGoods';

/**
 * Requests name this id as resource_challenge_id, and the routes compare it strictly, so it has to
 * arrive as a number.
 */
export const kResourceEvent = 7601;
export const kReefHunt = 7602;
export const kShorePairs = 7603;
/** It ends tomorrow, and lacks some pictures. */
export const kNightDive = 7605;
/** Its stages are missing, so that it does not show. */
const kUnfinished = 7604;

/** Points that fill a meter, and what that gives. */
export const kMeterSize = 20;
/**
 * A meter brings these whether 20 points fill it or 60 coins buy it.
 */
export const kFlipsPerMeter = 5;
/** In coins. */
export const kMeterPrice = 60;
/** What a lost board can be gone on with, in coins, and the hearts that this gives back. */
export const kRecoveryPrice = 40;
export const kRecoveredHearts = 3;
/** On one tile. */
export const kMostPoints = 3;

/** Where the pictures of an event lie, of a kind of event, or of all. */
const minigamePicturesOf = (name: string): string => `http://${currentWorld().host}/api/minigames/pictures/${name}/`;

/** Rare letters carry more, and more often. `luck` is for games of one kind. */
function oddsIn(language: Language, luck: number): TileDooberRules[string] {
  const letters = Object.entries(lettersOf(language));
  const between = (least: number, most: number) =>
    letters.flatMap(([letter, { value }]) => (value >= least && value <= most ? letter : []));
  // The three bands do not overlap, so a letter falls into one at most, and a letter worth 0 into
  // none. With luck 0.6 the chances are 0.15, 0.21 and 0.3, for 1, 2 and 3 points.
  return [
    { letters: between(1, 1), probability: 0.25 * luck, quantity: 1 },
    { letters: between(2, 4), probability: 0.35 * luck, quantity: 2 },
    { letters: between(5, 99), probability: 0.5 * luck, quantity: kMostPoints },
  ];
}
const odds = (luck: number): TileDooberRules =>
  Object.fromEntries(languages.map(language => [language, oddsIn(language, luck)]));

/**
 * An event with a new kind of points needs it here, or the resource config has no odds for it.
 */
const kinds = [kReefShell, kShoreShell];
/**
 * Both kinds get the very same object, not a copy, so a change to one would show in the other.
 */
const forEach = <Value>(value: Value) => Object.fromEntries(kinds.map(id => [id, value]));

/**
 * Goes out with kResourceEvent, not with a single event. Solo series have 0.6 of the usual odds: a
 * letter worth 1 has a chance of 0.15 there instead of 0.25.
 */
const resourceConfig: IMinigameResourceEventConfigData = {
  tile_doober_probability: forEach(odds(1)),
  solo_series_tile_doober_probability: forEach(odds(0.6)),
  doober_combination_meter: { [MinigameEventType.WordHunt]: kMeterSize, [MinigameEventType.MemoryMatch]: kMeterSize },
  doober_resource_conversion: kFlipsPerMeter,
  // Half the odds after 40 points a day.
  doober_throttle_day: forEach({ 0: 1, 40: 0.5 }),
  meter_buythrough_enabled: true,
  meter_buythrough_coin_cost: kMeterPrice,
};

/**
 * Has to equal the length of stageRewards: finishStage takes a reward for each stage below this
 * number, and the config lists one stage per reward.
 */
export const kStages = 5;
/**
 * The place in the list is the stage, counted from 0. When a stage is finished, a box is promised
 * once per key; of anything else, the count is added to the purse.
 */
export const stageRewards: readonly Readonly<Record<string, number>>[] = [
  { mystery_box_bronze_03: 1 },
  { mystery_box_bronze_01: 1, [kMysteryBoxCoinProductId]: 20 },
  { mystery_box_silver_05: 1, [kMysteryBoxCoinProductId]: 30, [kStoreWordFinderProductId]: 2 },
  { mystery_box_silver_08: 1, [kMysteryBoxCoinProductId]: 50 },
  { mystery_box_gold_06: 1, [kMysteryBoxCoinProductId]: 100 },
];

interface Event {
  readonly id: number;
  readonly name: string;
  readonly type: MinigameEventType;
  /** The folder of its pictures. */
  readonly place: string;
  /** In all languages. */
  readonly title: string;
  /**
   * Points are booked under this id alone, so events that name the same one fill and empty a
   * single meter together.
   */
  readonly points: string;
  /**
   * The product id under which flips are reported. Their number is kept by event id, so Reef Hunt
   * and Night Dive count them apart.
   */
  readonly flips: string;
  readonly styles: object;
  /**
   * Left out, it counts as true; only false takes the stage ids away.
   */
  readonly hasStages?: boolean;
  /** From the beginning of the world; otherwise it goes on for almost two weeks. */
  readonly days?: number;
  readonly collection?: number;
}

/**
 * A new entry needs its points and flips in eventGoods too, or they have no name or picture.
 */
export const minigames: readonly Event[] = [
  {
    id: kReefHunt,
    name: 'reef_hunt',
    type: MinigameEventType.WordHunt,
    place: 'reef',
    title: 'Reef Hunt|Caza coralina|Chasse au récif|Riffjagd|Caccia al reef|Caça no recife',
    points: kReefShell,
    flips: kReefFlip,
    styles: {
      theme: MinigameEventTheme.Dark,
      background_gradient_start: '#127689',
      background_gradient_end: '#083E4A',
      cta_color: '#FFFFFF',
      cta_text_color: '#0C4A55',
      dialog_stroke_color: '#2B9DB0',
      doober_meter_container_stroke: '#FFFFFF',
      doober_meter_container_start: '#17879B',
      doober_meter_container_end: '#0A5160',
      doober_progress_start: '#FF9FB4',
      doober_progress_end: '#EE5C86',
      main_color: '#0F687C',
      main_gradient_start: '#17879B',
      main_gradient_end: '#0A5160',
      stage_frame_start: '#2B7F95',
      stage_frame_end: '#1D6175',
      gameboard_top_color: '#0F687C',
      gameboard_bottom_color: '#083E4A',
      gameboard_top_dropshadow_color: '#04303A',
    },
  },
  {
    id: kShorePairs,
    name: 'shore_pairs',
    type: MinigameEventType.MemoryMatch,
    place: 'shore',
    title: 'Shore Pairs|Parejas en la orilla|Paires sur la plage|Strandpaare|Coppie sulla riva|Pares na praia',
    points: kShoreShell,
    flips: kShoreFlip,
    collection: kOrbit,
    styles: {
      theme: MinigameEventTheme.Light,
      background_gradient_start: '#FFEFD2',
      background_gradient_end: '#FFD08F',
      cta_color: '#A34A26',
      cta_text_color: '#FFFFFF',
      dialog_stroke_color: '#E8A04E',
      doober_meter_container_stroke: '#FFFFFF',
      doober_meter_container_start: '#C9683E',
      doober_meter_container_end: '#A34A26',
      doober_progress_start: '#FFE28A',
      doober_progress_end: '#FFB42C',
      main_color: '#C9683E',
      main_gradient_start: '#C9683E',
      main_gradient_end: '#A34A26',
      stage_frame_start: '#D98B4A',
      stage_frame_end: '#B5632B',
      gameboard_top_color: '#C9683E',
      gameboard_bottom_color: '#A34A26',
      gameboard_top_dropshadow_color: '#6E2A10',
    },
  },
  {
    id: kNightDive,
    name: 'night_dive',
    type: MinigameEventType.WordHunt,
    place: 'trench',
    title: 'Night Dive|Buceo nocturno|Plongée de nuit|Nachttauchen|Immersione notturna|Mergulho noturno',
    points: kReefShell,
    flips: kReefFlip,
    days: 1,
    styles: {
      theme: MinigameEventTheme.Dark,
      background_gradient_start: '#4A3A9E',
      background_gradient_end: '#20164F',
      cta_color: '#FFFFFF',
      cta_text_color: '#35287F',
      main_color: '#4A3A9E',
      main_gradient_start: '#6A55C8',
      main_gradient_end: '#35287F',
      stage_frame_start: '#5A49B5',
      stage_frame_end: '#7C68D8',
    },
  },
  {
    id: kUnfinished,
    name: 'unfinished',
    type: MinigameEventType.WordHunt,
    place: 'reef',
    title: 'Soon',
    points: kReefShell,
    flips: kReefFlip,
    styles: {},
    hasStages: false,
  },
];

/**
 * The title becomes a theme_name in each language. Each stage has its own reward, but the price of
 * going on and the hearts given back are the same in all five.
 */
const configOf = ({ collection, flips, place, points, styles, title }: Event): MinigameEventConfigData => ({
  event_doober_id: points,
  resource_id: flips,
  ending_soon_days: 3,
  end_of_event_reminder_hours: [24, 3],
  collection_ending_reminder_hours: [24, 3],
  ...(collection && { collections_id: String(collection) }),
  asset_base_url: minigamePicturesOf(place),
  localizations: Object.fromEntries(
    Object.entries(localised(title)).map(([language, theme_name]) => [language, { theme_name }]),
  ),
  styles,
  stages: stageRewards.map(stage_rewards => ({
    stage_rewards,
    bomb_recovery_cost: kRecoveryPrice,
    bomb_recovery_fuse_length: kRecoveredHearts,
  })),
});

/** The events, and the one that keeps their points. */
export function plannedMinigames(now: number): Challenge[] {
  // All began a day ago, and fourteen days from then leaves 13 from now. Night Dive, with days at
  // 1, ends 25 hours from now instead, because its own endsAt is spread in after the common times.
  const startsAt = now - kDayInMillis;
  const times = { startsAt, endsAt: startsAt + 14 * kDayInMillis, changedAt: startsAt, goals: [] };
  return [
    {
      id: kResourceEvent,
      name: 'minigame_points',
      type: ChallengeType.MinigameEventResourceChallenge,
      status: 'Published',
      ...times,
      config: resourceConfig,
    },
    ...minigames.map((event): Challenge => ({
      id: event.id,
      name: event.name,
      type: ChallengeType.MinigameEventChallenge,
      status: 'Published',
      ...times,
      ...(event.days && { endsAt: now + event.days * kDayInMillis + kHourInMillis }),
      // Built anew at each read, so the picture addresses follow the world that is current then.
      // Copying the challenge with a spread reads it once and keeps that result.
      get config() {
        return configOf(event);
      },
      more: {
        minigame_type: event.type,
        ...(event.hasStages !== false && {
          minigame_stages: Array.from({ length: kStages }, (_, stage) => `${event.id}:${stage}`),
        }),
      },
    })),
  ];
}
