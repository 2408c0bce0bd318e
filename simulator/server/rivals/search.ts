import { ChallengeType } from '@/core/catalogue/ChallengeType';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { fullBag } from '../../rules/bag';
import { isEasyToBegin } from '../../rules/firstWords';
import { languageNamed, type Language } from '../../rules/letters';
import { kRackSize } from '../../rules/replay';
import { areApart } from '../acquaintances';
import { allChallenges, isRunning as isChallengeRunning } from '../challenges/challenges';
import { games, kWordRivals, type Game } from '../games/games';
import { playerById, type Player } from '../players';
import { memory, now, refuse, type Answer } from '../service';
import { languagesOf } from '../services/users';
import { passTime, price, ticketsFor } from './playRivals';
import { isRunning, rivalGameOf, rivalGames, runningGameOf, type RivalGame } from './rivalGames';
import { RivalsEvent, tell } from './rivalsRecord';
import { findRival, playSimulated } from './simulatedRival';

type Search = {
  readonly player: Player;
  readonly isNewcomer: boolean;
  readonly begunAt: number;
  /** The player wants the rival of this game once more. */
  readonly previousGameId?: number | undefined;
};

/** One a player, who has looked for the longest first. */
const searches = memory(() => new Map<number, Search>());

/** When somebody comes whom the server plays, after so many milliseconds. The app waits for 13 seconds. */
const arrivals = { 'at once': 500, 'after 5 seconds': 5000, 'at the last moment': 12_500, never: Infinity } as const;
type Arrival = keyof typeof arrivals;
export const arrivalNames = Object.keys(arrivals) as readonly Arrival[];
export const arrival = memory((): { now: Arrival } => ({ now: 'after 5 seconds' }));

/** An app that has ended does not say so. */
const kLongest = 20 * kSecondInMillis;
/** How long the place of the last rival is kept for them. */
const kLoyalty = 6 * kSecondInMillis;
const kTick = 250;
/** Both players' moves together. */
const kMoveCount = 20;

const isEventOn = (id: unknown) =>
  allChallenges().some(
    challenge =>
      challenge.id === Number(id) && challenge.type === ChallengeType.QuickPlayEvent && isChallengeRunning(challenge),
  );

type Wish = { readonly challenge_id?: unknown; readonly is_ftue?: unknown; readonly previous_game_id?: unknown };

/** Players who are in a game get that one again. */
export function join(player: Player, { challenge_id, is_ftue, previous_game_id }: Wish = {}): Answer | object {
  const running = runningGameOf(player);
  if (running) {
    tell(running, RivalsEvent.Game, [player.id]);
    return {};
  }
  if (!isEventOn(challenge_id)) return refuse(404, { message: 'There is no quick play now' });
  if (ticketsFor(player) < price()) return refuse(402, { message: 'There are too few tickets' });
  const last = rivalGameOf({ id: Number(previous_game_id) });
  const previousGameId = last?.game.playerIds.includes(player.id) ? last.game.id : undefined;
  const search: Search = { player, isNewcomer: is_ftue === true, begunAt: now(), previousGameId };
  searches.now.set(player.id, search);
  repeat(
    () => searches.now.get(player.id) === search,
    () => lookAround(search),
  );
  return {};
}

export const endSearch = ({ id }: Player): void => void searches.now.delete(id);

function lookAround(search: Search): void {
  const { begunAt, player, previousGameId } = search;
  const last = previousGameId && rivalGameOf({ id: previousGameId });
  const others = [...searches.now.values()].filter(other => other !== search && canMeet(search, other));
  const found = others.find(other => other.previousGameId === previousGameId) ?? others[0];
  if (found) return match([found, search].toSorted((one, other) => one.begunAt - other.begunAt));
  const isFree = (other: Player) => !searches.now.has(other.id) && !areApart(player, other);
  const again = last && last.simulated && playerById(last.simulated.id);
  const patience = last && !again ? Math.max(kLoyalty, arrivals[arrival.now.now]) : arrivals[arrival.now.now];
  if (begunAt + patience <= now()) {
    const isNew = (other: Player) => isFree(other) && !haveJustMet(player, other);
    const rival = again && isFree(again) && !runningGameOf(again) ? again : (findRival(isNew) ?? findRival(isFree));
    if (rival) return match([search, { player: rival, isNewcomer: false, begunAt: now() }], rival.id);
  }
  if (begunAt + kLongest <= now()) endSearch(player);
  return undefined;
}

/** Whether these two were in the last game: a new search looks for another rival. */
const haveJustMet = (player: Player, other: Player): boolean =>
  rivalGames.now.all.findLast(({ game }) => game.playerIds.includes(player.id))?.game.playerIds.includes(other.id) ===
  true;

const languageOf = (player: Player): Language => languageNamed(languagesOf(player).locale as string);

function canMeet(one: Search, other: Search): boolean {
  const isLoyal = ({ begunAt, previousGameId }: Search) => previousGameId !== undefined && begunAt + kLoyalty > now();
  const isAgain = one.previousGameId === other.previousGameId;
  return (
    !areApart(one.player, other.player) &&
    languageOf(one.player) === languageOf(other.player) &&
    (isAgain || !(isLoyal(one) || isLoyal(other)))
  );
}

/** With whose tiles both players find a first word. The device knows nothing of the game but its seed. */
function friendlySeed(language: Language): number {
  const seed = Math.floor(Math.random() * 2 ** 31);
  const bag = fullBag(language, seed);
  const racks = [bag.slice(0, kRackSize), bag.slice(kRackSize, 2 * kRackSize)];
  return racks.every(rack => isEasyToBegin(rack, language)) ? seed : friendlySeed(language);
}

/** A player who plays word rivals for the first time begins: the game explains their first tile before the second move. */
function match(pair: readonly Search[], simulatedId?: number): void {
  const [first, second] = pair.toSorted((one, other) => Number(other.isNewcomer) - Number(one.isNewcomer));
  const ids = [first!.player.id, second!.player.id];
  for (const { player } of pair) endSearch(player);
  const language = languageOf(pair[0]!.player);
  const game: Game = {
    id: Math.max(5000, ...games.now.all.map(({ id }) => id)) + 1,
    create_type: kWordRivals,
    created_at: new Date(now()).toISOString(),
    created_by_user_id: ids[0]!,
    random_seed: friendlySeed(language),
    was_matchmaking: true,
    playerIds: ids,
    game_data: {
      game_version: 1,
      game_lang: language,
      extra_rules: [{ MoveCountGameOverRule: { move_count: kMoveCount } }, { TileDraftRule: { taken: [] } }],
      suppress_gameboard_notification_dialogs: true,
    },
    moves: [],
  };
  games.now.all.push(game);
  const rival: RivalGame = {
    game,
    matchedAt: now(),
    newcomers: pair.flatMap(({ isNewcomer, player }) => (isNewcomer ? player.id : [])),
    startedAt: new Map(),
    simulated: simulatedId === undefined ? undefined : { id: simulatedId, actsAt: Infinity },
  };
  rivalGames.now.all = [...rivalGames.now.all, rival];
  repeat(
    () => rivalGames.now.all.includes(rival) && isRunning(rival),
    () => {
      passTime(rival);
      return playSimulated(rival);
    },
  );
  tell(rival, RivalsEvent.Game);
}

/** As long as it is wanted, and never two at a time. */
function repeat(isWanted: () => boolean, work: () => unknown): void {
  const next = async () => {
    if (!isWanted()) return;
    await work();
    const timer = setTimeout(next, kTick);
    (timer as { unref?: () => void }).unref?.();
  };
  void next();
}
