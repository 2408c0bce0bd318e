/*
 * Runs the games against the bots of the ladders, from their price to their rewards. beginSoloGame
 * checks and charges, then answers with the extra data for the game; bookSoloGame writes an ended
 * game into the player's standing, and climbOn carries it on to the sequence. What a goal asks and
 * how far the player is come from goalIn, which joins the planned goal with the standing. Streaks
 * are not stored but counted from the ended games, separately for flash ladders and the others.
 */
import { kSoloChallengeTokenProductId, kSoloSeriesEnergyProductId } from '@/core/catalogue/productIds';
import { ColdLaunchOptimizations, WarmLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { BoardMap } from '@/features/board/debug/custom-board/premadeBoards';
import type { experimentDefaults } from '@/features/solo-challenge/experimentDefaults';
import {
  kOneMoreMovePackage,
  kSCMasterySequenceRewardClaimType,
  kSCProgressionRewardClaimType,
  kStarsPerGoal,
} from '@/features/solo-challenge/models/soloConstants';
import { seatOf, otherSeat } from '../../rules/replay';
import { takeFilm } from '../adGrants';
import { type Badge, giveBadge } from '../badges';
import type { StreakBonus } from '../../rules/boost';
import { addProgress, allChallenges, isRunning, standingOf } from '../challenges/challenges';
import type { Challenge, Goal } from '../challenges/plannedChallenges';
import { giveForBot, giveForStars } from '../clubs/trophies';
import { games, gamesOf, isOver, positionOf, type Game } from '../games/games';
import { hasSeason } from '../goals/tracks';
import { playerById, type Player } from '../players';
import { purseOf, tellPurse } from '../purses';
import { memory, now, refuse } from '../service';
import { variablesOf } from '../services/experiments';
import { changeTickets, ticketsOf } from '../tickets';
import { isFlash } from './flashLadders';
import { type Attempt, kLadderBot, kOwnBoard, kWait } from './ladders';

type SoloVariables = (typeof experimentDefaults)['SoloChallenge'];

/** What the panel changes. */
export const soloTrouble = memory(() => ({
  refusesNextGame: false,
  /** The stars for the game that is about to end, in place of what its points are worth. */
  stars: undefined as number | undefined,
}));

/**
 * The part of a game's data that ladders use. It is cast, not checked, so each field may be
 * missing.
 */
interface SoloGameData {
  readonly challenge_id?: number;
  readonly goal_index?: number;
  readonly bot_config?: { readonly client_authoritative?: boolean };
  /** The app has begun it by itself. */
  readonly auto_start?: boolean;
}
const dataOf = ({ game_data }: Game) => game_data as SoloGameData;

/**
 * Games of other kinds name no challenge.
 */
export const isSoloGame = (game: Game): boolean => dataOf(game).challenge_id !== undefined;
/** The player's device plays for the bot. */
export const isPlayedByDevice = (game: Game): boolean => dataOf(game).bot_config?.client_authoritative === true;

/**
 * Finds running challenges only: once a ladder has ended, its games are no longer booked and its
 * bots cannot be begun or unlocked. Ids may come as text.
 */
const ladderById = (id: unknown): Challenge | undefined =>
  allChallenges().find(challenge => challenge.id === Number(id) && isRunning(challenge));

interface Settings {
  readonly config: { readonly difficulty: number; readonly energy_cost: number; readonly custom_gameboard?: string };
}
/** A goal as players' devices get it. */
interface GoalFields {
  readonly goal_config_data: string;
  readonly star_thresholds: readonly number[];
  readonly rewards: { readonly badges: readonly Badge[]; readonly claimables: readonly { readonly id: string }[] };
  /**
   * Present just on goals whose bot rests.
   */
  readonly bypass_attempt_wait_coin_cost?: number;
  readonly bypass_attempt_wait_token_cost?: number;
}

/**
 * Joins the goal's fields, its parsed settings and the player's standing into one view. It is a
 * snapshot: after addProgress it still shows the state before. An index that is NaN or past the
 * end gives undefined.
 */
const goalIn = (ladder: Challenge | undefined, index: number, player: Player) => {
  const goal = ladder?.goals[index];
  if (!ladder || !goal) return undefined;
  const { goals, progress } = standingOf(ladder, player);
  const fields = goal.more as GoalFields;
  const attempt = goals?.[index] as Attempt | undefined;
  // A price of 0 marks a bot that does not rest.
  const price = fields.bypass_attempt_wait_coin_cost ?? 0;
  const { config } = JSON.parse(fields.goal_config_data) as Settings;
  // Without a next attempt the date parses to NaN, which is not later than now, so the bot is not
  // waiting. The first bot is open from the start, each other one once the bot before it is
  // beaten.
  return {
    ...fields,
    ...config,
    attempt,
    price,
    isWaiting: price > 0 && Date.parse(attempt?.next_attempt_at ?? '') > now(),
    isOpen: index === 0 || (progress[index - 1] ?? 0) > 0,
    isBeaten: (progress[index] ?? 0) > 0,
  };
};

/** Both players' moves together. */
const kMoveCount = 20;

/**
 * A game without a challenge gets 0, which lies outside the flash range.
 */
const isOnFlashLadder = (game: Game): boolean => isFlash({ id: dataOf(game).challenge_id ?? 0 });

/** Wins in a row on the running ladders of one kind: whatever else a game ends with begins anew. */
export function streakOf(player: Player, isOnFlash: boolean): number {
  const ended = gamesOf(player).filter(
    game =>
      isSoloGame(game) && isOver(game) && isOnFlashLadder(game) === isOnFlash && ladderById(dataOf(game).challenge_id),
  );
  // The id of the last move tells when a game ended; one without moves ranks as the oldest.
  const lastMoveIn = ({ moves }: Game) => moves.at(-1)?.id ?? 0;
  const latest = ended.toSorted((one, other) => lastMoveIn(other) - lastMoveIn(one));
  // Finds the latest game that was not won; its index is the number of wins since. Win, win, loss,
  // win, latest first, gives 2.
  const end = latest.findIndex(game => positionOf(game).result?.winner !== seatOf(game, player.id));
  // No such game means that all were won.
  return end < 0 ? latest.length : end;
}

function streakBonusFor(player: Player, isOnFlash: boolean): StreakBonus | undefined {
  const { MultipleSoloChallenge } = WarmLaunchOptimizations;
  // Each kind of ladder has an experiment of its own with the same shape of variables.
  const rules = isOnFlash ? MultipleSoloChallenge : ColdLaunchOptimizations.SoloChallenge;
  const { streaks } = variablesOf(rules) as SoloVariables;
  const { wins, tiles, points } = streaks;
  // With wins at 0 the bonus is off; else any streak of at least that length earns it, not just
  // the exact one.
  return wins > 0 && streakOf(player, isOnFlash) >= wins ? { tiles, points } : undefined;
}

/** A game that costs nothing, and has no move yet. */
export function addSoloGame(player: Player, challenge_id: number, goal_index: number): Game {
  // The id is one above the highest in the world, and at least 5001. The bot's moves are left to
  // the device.
  const game: Game = {
    id: Math.max(...games.now.all.map(({ id }) => id), 5000) + 1,
    create_type: 'SoloSeries',
    created_at: new Date(now()).toISOString(),
    created_by_user_id: player.id,
    random_seed: 1,
    was_matchmaking: false,
    playerIds: [player.id, kLadderBot],
    game_data: {
      game_version: 1,
      game_lang: 'en',
      challenge_id,
      goal_index,
      bot_config: { client_authoritative: true },
    },
    moves: [],
  };
  games.now.all.push(game);
  return game;
}

/** One runs on the ladders of each kind. */
export const runningSoloGame = (player: Player, isOnFlash?: boolean): Game | undefined =>
  gamesOf(player).find(
    game => isSoloGame(game) && !isOver(game) && (isOnFlash === undefined || isOnFlashLadder(game) === isOnFlash),
  );

/**
 * Any earlier game on the ladder, whatever its bot or end, rules out a free start.
 */
const isFirstOnLadder = (player: Player, { challenge_id, goal_index }: SoloGameData): boolean =>
  goal_index === 0 && !gamesOf(player).some(game => dataOf(game).challenge_id === challenge_id);

/**
 * Takes what a game costs: nothing for one that begins by itself, which only the first on a ladder does. Answers what
 * the game's data hold besides, or why there is none.
 */
export function beginSoloGame(player: Player, data: Game['game_data']) {
  const { auto_start: isUnasked, challenge_id, goal_index } = data as SoloGameData;
  const ladder = ladderById(challenge_id);
  const goal = goalIn(ladder, Number(goal_index), player);
  // Also covers a ladder that does not run and an index without a bot.
  if (!goal?.isOpen) return refuse(423, { message: 'This bot is not open to the player' });
  // Works once: the flag falls with the refusal, so the next try goes through. A bot that is not
  // open does not use it up.
  if (soloTrouble.now.refusesNextGame) {
    soloTrouble.now.refusesNextGame = false;
    return refuse(422, { message: 'The panel wants it so' });
  }
  const isOnFlash = isFlash({ id: Number(challenge_id) });
  // A flash game and a usual one may run side by side, but not two of one kind.
  if (runningSoloGame(player, isOnFlash)) return refuse(422, { message: 'Another game of the series runs' });
  if (isUnasked && !isFirstOnLadder(player, data as SoloGameData))
    return refuse(422, { message: 'The player has begun already' });
  const tickets = ticketsOf(player)[kSoloSeriesEnergyProductId];
  if (!isUnasked && tickets.balance < goal.energy_cost) return refuse(402, { message: 'There are too few tickets' });
  // A film is taken just for a bot that rests, and as the last check, so that no later refusal can
  // waste it.
  if (goal.isWaiting && !takeFilm(player, 'SoloChallenge')) return refuse(402, { message: 'The bot rests' });
  // Charged when nothing can refuse any more.
  if (goal.energy_cost > 0 && !isUnasked) changeTickets(player.id, kSoloSeriesEnergyProductId, -goal.energy_cost);
  const bonus = streakBonusFor(player, isOnFlash);
  // The bonus and the board are left out, not sent empty, where they do not apply.
  return {
    bot_config: { client_authoritative: true, difficulty: goal.difficulty },
    extra_rules: [{ MoveCountGameOverRule: { move_count: kMoveCount, game_over_delay: 1 } }],
    ...(bonus && { streak_bonus: bonus }),
    ...(goal.custom_gameboard === kOwnBoard && { board_layout: BoardMap.get(kOwnBoard)!.layout }),
  };
}

interface Choice {
  readonly used_desperate_buy?: boolean;
  readonly rejected_desperate_buy?: boolean;
}

/** Why the player cannot have another move in the game; nothing where they can, or want none. */
export function refusesMove(player: Player, game: Game, { used_desperate_buy }: Choice): string | undefined {
  // A lost answer brings the same choice again.
  if (!used_desperate_buy || game.game_data.used_desperate_buy) return undefined;
  // Asked before the payment is touched, so a purchase is kept where no move is offered.
  if (!positionOf(game).isMoveOffered) return 'No move is for sale in this game now';
  // The question itself spends the purchase: delete is true once per payment, so one payment
  // brings one move.
  return purseOf(player).bought.delete(kOneMoreMovePackage) ? undefined : 'Another move was not paid';
}

/** Sells the wait: for tokens where the season lets the player spend them, as their button says, else for coins. */
export function unlock(player: Player, challengeId: unknown, goalIndex: unknown) {
  const ladder = ladderById(challengeId);
  const goal = goalIn(ladder, Number(goalIndex), player);
  if (!ladder || !goal) return refuse(404, { message: 'There is no such bot' });
  const purse = purseOf(player);
  // Nothing is charged where the bot does not rest, so a request that comes twice is paid once.
  if (!goal.isWaiting) return { coin_balance: purse.coins };
  // Without a season the tokens stay unused and the wait costs coins.
  const tokens = hasSeason(player) ? purse.items.get(kSoloChallengeTokenProductId) : undefined;
  const isForTokens = tokens !== undefined && tokens.uses > 0;
  // The balance cannot fall below zero. Three tokens at a cost of one leave two.
  if (isForTokens) tokens.uses -= Math.min(tokens.uses, goal.bypass_attempt_wait_token_cost ?? 1);
  else if (purse.coins < goal.price) return refuse(402, { message: 'There are too few coins' });
  else purse.coins -= goal.price;
  endWait(player, ladder, Number(goalIndex));
  tellPurse(player);
  return isForTokens ? { solo_challenge_tokens: tokens.uses } : { coin_balance: purse.coins };
}

export function endWait(player: Player, ladder: Challenge, index: number): void {
  const attempt = standingOf(ladder, player).goals?.[index];
  // The rest of the attempt is passed along, so stars and scores survive. A wait that ends now is
  // over, since goalIn asks for a later time.
  addProgress(player, ladder, [], { [index]: { ...attempt, next_attempt_at: new Date(now()).toISOString() } });
}

/** Stars of all ladders of this kind. */
const starsOf = (player: Player, ladder: Challenge): number =>
  allChallenges()
    .filter(other => isFlash(other) === isFlash(ladder))
    .flatMap(ladder => Object.values(standingOf(ladder, player).goals ?? {}) as Partial<Attempt>[])
    .reduce((sum, { attempt_meta }) => sum + (attempt_meta?.stars ?? 0), 0);

/** What so many stars take in this game. */
export function pointsForStars(game: Game, player: Player, stars: number): number {
  const { challenge_id, goal_index = 0 } = dataOf(game);
  // Two stars at difficulty 1 take 195 points. No stars look up index -1, which is missing, and
  // give 0.
  return goalIn(ladderById(challenge_id), goal_index, player)?.star_thresholds[stars - 1] ?? 0;
}

/** Books a game that has ended on its goal: stars, the next bot, the boxes. */
export function bookSoloGame(game: Game): void {
  const { challenge_id, goal_index = 0 } = dataOf(game);
  // The one who is not the bot; without such a player nothing is booked.
  const player = playerById(game.playerIds.find(id => id !== kLadderBot) ?? 0);
  const ladder = ladderById(challenge_id);
  const goal = player && goalIn(ladder, goal_index, player);
  if (!player || !ladder || !goal) return;
  const { result, scores } = positionOf(game);
  const seat = seatOf(game, player.id);
  const isWon = result?.winner === seat;
  // Taken for this game and cleared for the next, whether it is won or not. A forced 0 counts, as
  // it is not undefined.
  const { stars: forced } = soloTrouble.now;
  soloTrouble.now.stars = undefined;
  // Counts the thresholds reached: 212 points against 1, 195 and 260 give 2. They become stars
  // only with a win.
  const earned = forced ?? goal.star_thresholds.filter(points => scores[seat] >= points).length;
  // Must be read before addProgress, or the stars of this game would seem to be old ones and open
  // no box.
  const before = starsOf(player, ladder);
  // Keeps the best stars but the latest scores: one star after an earlier three leaves three, and
  // a loss takes none away. The wait follows a loss as well as a win.
  const attempt: Attempt = {
    attempt_meta: {
      game_id: game.id,
      stars: Math.max(goal.attempt?.attempt_meta?.stars ?? 0, isWon ? Math.min(earned, kStarsPerGoal) : 0),
      scores: { [player.id]: scores[seat], [kLadderBot]: scores[otherSeat(seat)] },
    },
    last_attempt_failed: !isWon,
    ...(goal.price > 0 && { next_attempt_at: new Date(now() + kWait).toISOString() }),
  };
  // True for the first win against this bot alone. Progress, boxes and badges hang on it, so
  // beating the bot again brings more stars at most.
  const isNews = isWon && !goal.isBeaten;
  // A first win at index 2 gives 0, 0, 1 and zeros for the rest.
  const added = ladder.goals.map((_, index) => (isNews && index === goal_index ? 1 : 0));
  const rest = isNews ? restOfNext(ladder, goal_index + 1, attempt) : {};
  addProgress(player, ladder, added, { [goal_index]: attempt, ...rest });
  if (isNews) {
    for (const { id } of goal.rewards.claimables) purseOf(player).promise(kSCProgressionRewardClaimType, id);
    for (const badge of goal.rewards.badges) giveBadge(player, badge);
  }
  // Comes after addProgress, because it reads the new progress and the new stars.
  climbOn(player, ladder, before);
  if (!isFlash(ladder)) {
    giveForStars(player, before, starsOf(player, ladder));
    // Asks for the stars before this game: a win counts for the club until the bot had all its
    // stars.
    if (isWon && (goal.attempt?.attempt_meta?.stars ?? 0) < kStarsPerGoal)
      giveForBot(player, ladder.id, goal_index, ladder.goals.length);
  }
  // Told last, when all boxes of this game are promised.
  tellPurse(player);
}

/** On ladders where every bot rests the next one does so, too. */
function restOfNext(ladder: Challenge, index: number, { next_attempt_at }: Attempt) {
  // Past the last bot there is no goal, and the answer is empty.
  const next = ladder.goals[index]?.more as GoalFields | undefined;
  // The next bot gets the very time at which the beaten one wakes. On the usual ladder the bot
  // after the resting one has no price and stays free.
  return next?.bypass_attempt_wait_coin_cost && next_attempt_at ? { [index]: { next_attempt_at } } : {};
}

/** A ladder that is done opens the next one, and stars bring boxes on the way. */
function climbOn(player: Player, ladder: Challenge, starsBefore: number): void {
  const isOfLadder = ({ subtype }: Goal) => subtype === ladder.id;
  // Every ladder must be a goal of some sequence, as the search is not checked.
  const sequence = allChallenges().find(({ goals }) => goals.some(isOfLadder))!;
  const place = sequence.goals.findIndex(isOfLadder);
  const isDone = standingOf(ladder, player).progress.every(Boolean);
  const wasDone = Boolean(standingOf(sequence, player).progress[place]);
  // The second condition keeps later wins on a finished ladder from counting again.
  if (isDone && !wasDone)
    addProgress(
      player,
      sequence,
      sequence.goals.map((_, index) => Number(index === place)),
    );
  // Flash sequences have no such rewards, so the loop below has nothing to do for them.
  const { interval_rewards = {} } = (sequence.more ?? {}) as {
    interval_rewards?: Readonly<Record<string, { readonly id: string; readonly badge?: Badge }>>;
  };
  const stars = starsOf(player, ladder);
  // Two ladders with equally many bots: nine bots make 18 times kStarsPerGoal.
  const total = 2 * ladder.goals.length * kStarsPerGoal;
  for (const [key, { badge, id }] of Object.entries(interval_rewards)) {
    // The key 9 means nine stars; 0.100 means 100 / 100 of the total, so all of them.
    const needed = key.includes('.') ? (Number(key.split('.')[1]) / 100) * total : Number(key);
    // Pays when this game crosses the mark: from 8 to 10 stars opens the box at 9, from 9 to 10
    // does not. So each box comes once, and one game can open several.
    if (starsBefore >= needed || stars < needed) continue;
    purseOf(player).promise(kSCMasterySequenceRewardClaimType, id);
    if (badge) giveBadge(player, badge);
  }
}
