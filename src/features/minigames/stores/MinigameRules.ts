/*
 * Answers what the configuration says about minigames: points needed, resources given, odds,
 * prices, switches and picture addresses. Most answers go down a ladder: the experiment's variable
 * first, then the resource event of the store, then a constant. The class keeps no values of its
 * own; each call reads the stores afresh, so answers follow a resource event that arrives or
 * changes later. What counts as unset differs from method to method, so check each condition
 * before changing a default.
 */
import { GameType } from '@/core/bridge/GameType';
import { DomainStoreTypes, inject } from '@/core/container';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { kDayInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import * as rules from '../models/dooberConfig';
import type { MinigameEvent } from '../models/MinigameEvent';
import { MinigameEventType } from '../models/minigameNames';
import type { MinigameEventsStore } from './MinigameEventsStore';

const { MinigameEventsDoober, MinigameEventsMemoryMatch, MinigameEventsSurfacing, MinigameEventsWordHunt } =
  ColdLaunchOptimizations;

/** Points that fill a meter, what that gives, and what it costs in coins, where nobody says. */
const kPointsRequired = 5;
/**
 * Also the answer whenever there is no resource event, whatever the experiment says.
 */
const kResourcesEarned = 5;
const kBuythroughCost = 60;

/** What the servers have configured: the experiments go before the resource event. */
export class MinigameRules {
  constructor(
    private readonly store: MinigameEventsStore,
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly configStore = inject(DomainStoreTypes.Config),
  ) {}

  /**
   * A getter and not a field, because the event may be absent at construction and appear later.
   */
  private get resourceEvent() {
    return this.store.minigameResourceEvent;
  }
  get doobers() {
    return this.optimizationStore.getOptimization(MinigameEventsDoober);
  }
  get surfacing() {
    return this.optimizationStore.getOptimization(MinigameEventsSurfacing);
  }
  /**
   * Undefined for a value outside the enum, which callers must handle. Every known kind other than
   * word hunt gets the memory match experiment, so a new kind needs a branch of its own here.
   */
  readonly getEventTypeOptimization = (eventType: MinigameEventType) => {
    const isKnown = Object.values<unknown>(MinigameEventType).includes(eventType);
    if (!isKnown) return undefined;
    const name = eventType === MinigameEventType.WordHunt ? MinigameEventsWordHunt : MinigameEventsMemoryMatch;
    return this.optimizationStore.getOptimization(name);
  };
  /**
   * A kind that is not known has no experiment and counts as disabled.
   */
  readonly isEventTypeEnabled = (eventType: MinigameEventType): boolean =>
    this.getEventTypeOptimization(eventType)?.getVariable('enabled') ?? false;
  /** On the event's board. */
  readonly isBoardBuythroughEnabled = (eventType: MinigameEventType): boolean =>
    this.getEventTypeOptimization(eventType)?.getVariable('out_of_resources_enabled') ?? false;

  /** How likely tiles are to carry points in games of this kind. */
  readonly getTileEventPointsProbability = (
    eventDooberId: string,
    gameType: GameType,
  ): rules.TileDooberRules | undefined => {
    const isSolo = gameType === GameType.SoloSeries;
    const key = isSolo ? rules.kTileDooberSoloSeriesProbability : rules.kTileDooberProbability;
    const { resourceEvent } = this;
    // Without a resource event there are no odds at all, even if the experiment has an entry for
    // this id.
    if (!resourceEvent) return undefined;
    return (
      this.doobers.getVariable(key)[eventDooberId] ??
      (isSolo
        ? resourceEvent.getEventPointProbabilitiesSoloSeriesConfig(eventDooberId)
        : resourceEvent.getEventPointProbabilitiesConfig(eventDooberId))
    );
  };

  /** How many points fill the meter. */
  readonly getEventPointsRequiredConfig = (eventType: MinigameEventType): number => {
    const isHunt = eventType === MinigameEventType.WordHunt;
    const ofKind = isHunt ? rules.kDooberCombinationMeterWordHunt : rules.kDooberCombinationMeterMemoryMatch;
    // The entry for this kind goes first. Since 0 is falsy, an entry of 0 falls through to the
    // variable for the kind. With 0 there and 8 in the variable, 8 points are needed; if both are
    // 0, the resource event decides, and without one it is 5.
    const own = this.doobers.getVariable(rules.kDooberCombinationMeter)[eventType] || this.doobers.getVariable(ofKind);
    return own > 0 ? own : (this.resourceEvent?.getEventPointsRequiredConfig(eventType) ?? kPointsRequired);
  };

  /** What a full meter gives. */
  readonly getResourceEarnedConfig = (): number => {
    const own = this.doobers.getVariable(rules.kDooberResourceConversion);
    if (!this.resourceEvent) return kResourcesEarned;
    // Here 0 is a real answer, and only a negative or missing number falls through. An experiment
    // of 0 gives 0; with -1 the event's own number counts, or 5 if it has none.
    return own >= 0 ? own : (this.resourceEvent.resourcesEarnedPerConversion ?? kResourcesEarned);
  };

  /** By what the odds of more points are multiplied today. */
  readonly getThrottlingMultipler = (eventDooberId: string | undefined): number => {
    const today = eventDooberId && this.store.eventPointsThrottlingData.get(eventDooberId);
    // 1 leaves the odds unchanged. It is the answer without an id, without points on record, or
    // once a full day of server time has passed since the count began, the exact day included.
    if (!today || TimeUtils.serverTime - today.earnedSinceTime >= kDayInMillis) return 1;
    // Maps a threshold of points to a multiplier. The sources are not merged: an experiment's
    // entry for this id replaces the event's steps entirely.
    const steps =
      this.doobers.getVariable(rules.kDooberThrottleDay)[eventDooberId] ??
      this.resourceEvent?.getEventPointsThrottleDay(eventDooberId) ??
      {};
    const reached = Object.keys(steps).filter(threshold => today.pointsEarned >= Number(threshold));
    // Keys are text, so they are compared as numbers; as text "100" would come before "20". With
    // steps 10: 0.5 and 30: 0.1, 20 points reach only the first and give 0.5, 30 points give 0.1,
    // and 5 points give 1.
    const highest = reached.toSorted((a, b) => Number(a) - Number(b)).at(-1);
    return highest === undefined ? 1 : steps[highest]!;
  };

  // A full meter for coins

  readonly isBuythroughEnabled = (_event: MinigameEvent): boolean => {
    // The experiment's variable is text: "true" enables, and any other non-empty text, such as
    // "false", disables. When it is not set, the resource event decides, and when that is silent
    // too, buying is on.
    const own = this.doobers.getVariable(rules.kMeterBuythroughEnabled);
    return own ? own === 'true' : (this.resourceEvent?.configData?.[rules.kMeterBuythroughEnabled] ?? true);
  };
  readonly getDooberBuythroughCost = (_event: MinigameEvent): number => {
    const own = this.doobers.getVariable(rules.kMeterBuythroughCoinCost);
    // A price of 0 is kept, so an experiment can make the meter free; a negative one hands over to
    // the resource event, then to 60.
    return own >= 0 ? own : (this.resourceEvent?.configData?.[rules.kMeterBuythroughCoinCost] ?? kBuythroughCost);
  };

  // Where pictures lie

  readonly getStaticAssetUrl = (): string => this.configStore.getString('MinigameEventsStaticAssetUrl');
  readonly getConfigByType = (eventType: MinigameEventType): { readonly assetBaseUrl: string } => {
    const isHunt = eventType === MinigameEventType.WordHunt;
    // Any kind but word hunt gets the memory match address.
    const key = isHunt ? 'MinigameEventsWordHuntAssetUrl' : 'MinigameEventsMemoryMatchAssetUrl';
    return { assetBaseUrl: this.configStore.getString(key) };
  };
}
