import { computedStruct } from 'mobx';
import { DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes, UtilTypes } from '@/core/container';
import { goalAfter, type GoalOnLadder } from '../models/goalAfter';
import { configOf, type SoloGoal, starsFor, starsOf } from '../models/goals';
import { placeOfNextReward } from '../models/intervalRewards';
import { SoloChallengeCtaStatus as Status } from '../models/SoloChallengeCtaStatus';
import type { SoloChallengeMultiType } from '../models/SoloChallengeMultiType';
import { SoloChallengeUIUtils } from '../models/SoloChallengeUIUtils';
import { kStarsPerGoal } from '../models/soloConstants';
import { findSoloGame, type SoloGame } from '../stores/findSoloGame';
import type { SoloChallengeUIStore } from '../stores/SoloChallengeUIStore';

interface Offer {
  /** What the game costs. Missing where the player pays in another way: the app asks them first. */
  readonly tickets?: number | undefined;
  /** A press begins a film, without a question. */
  readonly isForFilm?: boolean;
}

interface NextBot extends Offer {
  readonly name: string;
  readonly pictureUrl: string;
  /** From 1 to 6, and in words. */
  readonly difficulty: number | undefined;
  readonly difficultyText: string | null;
  /** The bots up to the next box, and the box. */
  readonly beaten: number;
  readonly ofTier: number;
  readonly box: string | undefined;
}

/** The stars of the whole event, and at how many of them the next box comes. */
interface StarBox {
  readonly stars: number;
  readonly starGoal: number;
  readonly box: string | undefined;
}

/** What the board's end page shows. */
export interface SoloChallengeEndPage {
  readonly gameId: number;
  /** The ladders to which the game belongs. The link to them names it as `qv_solo_challenge_type`. */
  readonly multiType: SoloChallengeMultiType;
  /** Wins in a row, and how many of them bring more. */
  readonly streak: number;
  readonly maxStreak: number;
  readonly again: Offer | undefined;
  /** After a win, unless it was the last bot. */
  readonly next: NextBot | undefined;
  /** Nothing once stars bring no more boxes. */
  readonly starBox: StarBox | undefined;
}

/** What players can go on to from the end of a ladder's game. Known before the server has booked the game. */
export class GameboardSoloChallengeEOGModel extends InjectableBase {
  constructor(
    private readonly gameboardStore = inject(ScreenStoreTypes.Gameboard),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
  ) {
    super(UtilTypes.GameboardSoloChallengeEOGModel);
    this.awaitDependenciesAndInit();
  }

  /** Nothing while the game goes on. */
  @computedStruct get serializedModel(): SoloChallengeEndPage | null {
    const played = this.initialized && findSoloGame(this.gameboardStore.attachedGameId);
    if (!played || !played.game.isGameOver) return null;
    const { game, sequence, series } = played;
    const { currentStreak: streak, maxStreak, multiSoloChallengeType: multiType } = series.soloChallengeStore;
    const next = game.isLocalPlayerWinner ? goalAfter(played, sequence) : undefined;
    return {
      gameId: game.id,
      multiType,
      streak,
      maxStreak,
      again: this.againFor(played),
      next: next && this.nextBot(series, next, played.goal),
      starBox: this.nextStarBox(played),
    };
  }

  private nextStarBox({ game, goal, sequence }: SoloGame): StarBox | undefined {
    const earned = game.isLocalPlayerWinner ? starsFor(game.playersScore, goal) : 0;
    const stars = sequence.masteryProgress + Math.max(earned - starsOf(goal), 0);
    const reward = sequence.intervalRewards[placeOfNextReward(sequence.intervalRewards, stars)];
    return reward && { stars, starGoal: reward.starGoal, box: this.boxOf(reward.id) };
  }

  private boxOf(packageId = ''): string | undefined {
    return this.economyStore.getPackageModel(packageId)?.thumbnail_image;
  }

  /** Missing where the bot rests between games: it has just begun to rest. */
  private againFor(played: SoloGame): Offer | undefined {
    const { game, goal, sequence, series } = played;
    const earned = game.isLocalPlayerWinner ? starsFor(game.playersScore, goal) : 0;
    const hasGivenAll = !sequence.isMasteryCompleted && Math.max(earned, starsOf(goal)) === kStarsPerGoal;
    const offer = hasGivenAll || goal.bypass_attempt_wait_coin_cost ? undefined : offerOf(series, played);
    return offer?.tickets === undefined ? undefined : offer;
  }

  private nextBot(series: SoloChallengeUIStore, next: GoalOnLadder, won: SoloGoal): NextBot | undefined {
    const { goal, ladder } = next;
    const offer = offerOf(series, next);
    const tier = ladder.sections.find(({ data }) => data.includes(goal));
    if (!offer || !tier) return undefined;
    const { difficulty } = configOf(goal);
    return {
      ...offer,
      name: series.getSoloBotTruncatedDisplayName(goal.index, ladder),
      pictureUrl: series.getSoloBotImageUrl(goal.index, ladder),
      difficulty,
      difficultyText: SoloChallengeUIUtils.getBotDifficultyText(difficulty),
      beaten: tier.data.filter(each => each.completed || each === won).length,
      ofTier: tier.data.length,
      box: this.boxOf(tier.claimables[0]),
    };
  }
}

/** Nothing where the bot has given all its stars. */
function offerOf(series: SoloChallengeUIStore, { goal, ladder }: GoalOnLadder): Offer | undefined {
  const status = series.ctaStatusOf(goal, ladder);
  if (status === Status.MasteryCompleted || status === Status.Locked) return undefined;
  if (status === Status.Energy || status === Status.EnergyOccupied) return { tickets: configOf(goal).energy_cost };
  if (status === Status.WatchToEarn || status === Status.WatchToEarnOccupied) return { isForFilm: true };
  return status === Status.Free || status === Status.FreeOccupied ? { tickets: 0 } : {};
}

declare module '@/core/container/Token' {
  interface Bound {
    GameboardSoloChallengeEOGModel: GameboardSoloChallengeEOGModel;
  }
}
