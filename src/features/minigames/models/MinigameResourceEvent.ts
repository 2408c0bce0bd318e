/*
 * Reads the rules for earning points, and the points themselves, out of a challenge. The lookups
 * go through `configData` and give undefined when the configuration, its section or the entry is
 * missing. Only `setEventPointsLocally` changes an amount, and it writes into the challenge model
 * itself, so others that hold the same model see it too.
 */
import { action, observableRef } from 'mobx';
import type { ChallengeModel } from '@/features/challenges';
import * as rules from './dooberConfig';
import { amountOf } from './MinigameEvent';
import type { MinigameEventType } from './minigameNames';

/** The event that keeps the player's points and says how tiles get them: a view of its challenge, which keeps all of it. */
export class MinigameResourceEvent {
  @observableRef accessor challengeModel: ChallengeModel;

  constructor(challengeModel: ChallengeModel) {
    this.challengeModel = challengeModel;
  }

  @action update(challengeModel: ChallengeModel): void {
    this.challengeModel = challengeModel;
  }

  get challengeId(): number {
    return this.challengeModel.id;
  }
  get configData(): rules.IMinigameResourceEventConfigData | null {
    return (this.challengeModel.configData as rules.IMinigameResourceEventConfigData | undefined) ?? null;
  }

  getEventPointProbabilitiesConfig(eventDooberId: string): rules.TileDooberRules | undefined {
    return this.configData?.[rules.kTileDooberProbability]?.[eventDooberId];
  }
  getEventPointProbabilitiesSoloSeriesConfig(eventDooberId: string): rules.TileDooberRules | undefined {
    return this.configData?.[rules.kTileDooberSoloSeriesProbability]?.[eventDooberId];
  }
  getEventPointsRequiredConfig(eventType: MinigameEventType): number | undefined {
    // Keyed by the kind of event, not by a point's id. In the mock events the Word Hunt entry is
    // 5.
    return this.configData?.[rules.kDooberCombinationMeter]?.[eventType];
  }
  getEventPointsThrottleDay(eventDooberId: string): rules.DooberThrottle | undefined {
    return this.configData?.[rules.kDooberThrottleDay]?.[eventDooberId];
  }
  get resourcesEarnedPerConversion(): number | undefined {
    return this.configData?.[rules.kDooberResourceConversion];
  }

  getEventPointsQuantity(eventDooberId: string): number {
    // A missing, negative or non-numeric amount counts as 0.
    return amountOf(this.challengeModel.minigame_inventory_doobers, eventDooberId);
  }
  /** Until the server's next word. */
  @action setEventPointsLocally(eventDooberId: string, points: number): void {
    // The map is replaced, not changed in place, and other ids keep their amounts. Setting -2
    // stores 0.
    const { challengeModel } = this;
    const amounts = challengeModel.minigame_inventory_doobers;
    challengeModel.minigame_inventory_doobers = { ...amounts, [eventDooberId]: Math.max(0, points) };
  }
}
