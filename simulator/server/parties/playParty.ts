/*
 * Runs a match from the search for players to its end. Joining seats a player in an open match or
 * opens a new one, and each match has a timer that first seats bots and then lets them play. Moves
 * of bots and players meet in addMove, which alone adds to a board and decides whether the match
 * is won. Loading words takes time, in which the match may end, so its state is checked again
 * after each such wait.
 */
import { PartyCreateType } from '@/features/parties/models/partyWords';
import { chooseMove } from '../../rules/chooseMove';
import { faultOf } from '../../rules/faultOf';
import { kindOf, type Codes, type Move } from '../../rules/Move';
import { everydayWordsOf, wordsOf } from '../../rules/words/wordsOf';
import { countDuelPoints } from '../challenges/challenges';
import { bookStars, rules } from '../leaderboards/starsOfTheWeek';
import { bots } from '../people';
import { playerById, type Player } from '../players';
import { memory, now, refuse, type Answer } from '../service';
import { userRecord } from '../services/users';
import {
  isRunning,
  memberOf,
  membersOf,
  parties,
  playersIn,
  positionOf,
  runningPartyOf,
  scoreOf,
  type Member,
  type Party,
  type PartyBoard,
  type Team,
} from './parties';
import { kFilling, partyRecord, tell } from './partyRecords';
import { giveTicketsBack } from './placesForTickets';

/** In milliseconds. */
const kSearch = 20_000;
const kTick = 500;
/** With 13 points a word, a team of four needs five minutes for a round. */
const kThinking = { least: 20_000, most: 42_000 };

/**
 * At 13 points a word, 500 points take about 39 words, or ten for each of four players. At a mean
 * of 31 seconds a word that is the five minutes named above.
 */
const kGoal = 500;
const kDuelGoal = 150;

/** What goes wrong with matches, turned on the panel. */
export const partyTrouble = memory(() => ({ isFull: false, isOutOfOrder: false }));

const languageOf = (player: Player): string =>
  (userRecord(player).user_locales as Readonly<Record<string, string>>).WordGame ?? 'en';

function openParty(teamSize: number, createType: string | undefined): Party {
  const id = ++parties.now.lastId;
  // Team ids follow from the match: match 7 has the teams 71 and 72.
  const team = (name: string, place: number) => ({ id: id * 10 + place, name, members: [], extraPoints: 0 });
  const party: Party = {
    id,
    teamSize,
    createType,
    goal: teamSize === 1 ? kDuelGoal : kGoal,
    createdAt: now(),
    searchEndsAt: now() + kSearch,
    state: 'searching',
    teams: [team('Blue', 1), team('Red', 2)],
    isAdvancing: false,
  };
  parties.now.all = [...parties.now.all, party];
  keepGoing(party);
  return party;
}

/** As long as anybody plays. */
function keepGoing(party: Party): void {
  // The timer stops itself at the first tick after the match has ended or is no longer in the
  // store. Ticks do not wait for one another; isAdvancing keeps them apart.
  const timer = setInterval(() => {
    if (parties.now.all.includes(party) && isRunning(party)) void advance(party);
    else clearInterval(timer);
  }, kTick);
  // Where the timer is an object, as in Node, it must not keep the process alive; in other
  // environments it may be a plain number without unref.
  (timer as { unref?: () => void }).unref?.();
}

const hasRoom = (party: Party) => membersOf(party).length < 2 * party.teamSize;

function seat(party: Party, playerId: number, isBot: boolean): void {
  // The smaller team gets the newcomer. The sort is stable, so with equal teams it is the first,
  // Blue: four arrivals go Blue, Red, Blue, Red.
  const [team] = party.teams.toSorted((a, b) => a.members.length - b.members.length);
  const participantId = party.id * 100 + membersOf(party).length;
  const member: Member = { playerId, participantId, isBot, isReplaced: false, movesAt: Infinity };
  team!.members = [...team!.members, member];
  tell(party, 'party_join');
}

/** The match in which the player is, or one that still looks for players. */
export function join(player: Player, teamSize: number, createType: string | undefined): Party {
  const running = runningPartyOf(player);
  if (running?.teamSize === teamSize) return running;
  // Somebody can be in one match only, so a match of another size is left before a new place is
  // sought.
  if (running) leave(running, player);
  const isOpen = (party: Party) =>
    party.state === 'searching' && party.teamSize === teamSize && party.createType === createType && hasRoom(party);
  const party = parties.now.all.find(isOpen) ?? openParty(teamSize, createType);
  seat(party, player.id, false);
  return party;
}

/** Before the match begins the place is free again; later a bot takes it. */
export function leave(party: Party, player: Pick<Player, 'id'>): void {
  const member = memberOf(party, player);
  if (!member || !isRunning(party)) return;
  if (party.state === 'searching') {
    // Tickets come back only while the search lasts. Once the match has begun, the place keeps its
    // board and points, and the price stays paid.
    giveTicketsBack([member]);
    for (const team of party.teams) team.members = team.members.filter(each => each !== member);
  } else Object.assign(member, { isBot: true, isReplaced: true, movesAt: now() + thinkingTime() });
  // Without a player left to look on, the match ends even if bots could go on, and its timer stops
  // with it.
  if (playersIn(party).length === 0) party.state = 'cancelled';
  tell(party, 'party_leave');
}

const thinkingTime = () => kThinking.least + Math.random() * (kThinking.most - kThinking.least);

/** Bots fill the teams, the match begins, and bots play whenever they have found a word. */
async function advance(party: Party): Promise<void> {
  // playFor waits for word lists, which may take longer than a tick. Without this mark the next
  // tick would go through the same bots again; the finally clause clears it even when a step
  // fails.
  if (party.isAdvancing) return;
  party.isAdvancing = true;
  try {
    if (party.state === 'searching') fill(party);
    else
      for (const member of membersOf(party)) if (member.isBot && member.movesAt <= now()) await playFor(party, member);
  } finally {
    party.isAdvancing = false;
  }
}

function fill(party: Party): void {
  const { searchEndsAt, teamSize } = party;
  if (!hasRoom(party)) return start(party);
  // How many places should be taken by now, players included. It is negative until the search ends
  // and reaches the full number kFilling later. In a match of two a side, 1500 ms after the end
  // gives 1.5, rounded up to 2; with one player seated, one bot joins.
  const wanted = ((now() - searchEndsAt) / kFilling) * 2 * teamSize;
  const isFree = ({ id }: { readonly id: number }) => !membersOf(party).some(({ playerId }) => playerId === id);
  const missing = 2 * teamSize - membersOf(party).length;
  // Kept between 0 and the free places, so that early calls and late ticks are both harmless. The
  // match itself starts with the next call, which finds no room.
  const late = Math.max(0, Math.min(missing, Math.ceil(wanted) - (2 * teamSize - missing)));
  for (const { id } of helpers.filter(isFree).slice(0, late)) seat(party, id, true);
  return undefined;
}

/** With whom players practise: no match takes him away from them. */
const kOtto = 12;
/** Those with a face first. */
const helpers = bots.filter(({ id }) => id !== kOtto).toSorted((a, b) => Number(!!b.handle) - Number(!!a.handle));

/** Without waiting for players any longer. */
export function fillNow(party: Party): void {
  if (party.state !== 'searching') return;
  // Puts the end of the search so far back that all places are due at once, and the bots are
  // seated in this one call.
  party.searchEndsAt = now() - kFilling;
  fill(party);
}

function start(party: Party): void {
  // Bots play in the language of the first player. There is one, since a search that everybody has
  // left is cancelled.
  const language = languageOf(playersIn(party)[0]!);
  for (const member of membersOf(party)) {
    const player = playerById(member.playerId)!;
    member.board = {
      id: ++parties.now.lastBoardId,
      party_id: party.id,
      created_at: new Date(now()).toISOString(),
      created_by_user_id: player.id,
      random_seed: Math.floor(Math.random() * 2 ** 31),
      is_easy_to_begin: true,
      game_data: { game_lang: member.isBot ? language : languageOf(player) },
      is_solo: true,
      moves: [],
    };
    // The random factor spreads the first words of the bots over 0 to 42 seconds. Players keep
    // Infinity, so no tick moves for them unless they leave.
    if (member.isBot) member.movesAt = now() + thinkingTime() * Math.random();
  }
  party.state = 'in_progress';
  tell(party, 'party_start');
}

async function playFor(party: Party, member: Member): Promise<void> {
  // Set before the wait, so the pause counts from when the bot begins to choose, and a failed load
  // is tried again only after a full pause.
  member.movesAt = now() + thinkingTime();
  const position = positionOf(member.board!);
  const [words, everyday] = await Promise.all([wordsOf(position.language), everydayWordsOf(position.language)]);
  addMove(party, member, chooseMove(position, words, everyday));
}

type Draft = Codes & Pick<Move, 'words' | 'points'>;

function addMove(party: Party, member: Member, { from_x, from_y, to_x, to_y, text, words, points }: Draft): void {
  const board = member.board!;
  // While a bot's words were loading, somebody else may have won; its move is then dropped.
  if (party.state !== 'in_progress') return;
  // The id joins board and position: the third move on board 900001 has index 2 and id 900001002.
  const move: Move = {
    from_x,
    from_y,
    to_x,
    to_y,
    text,
    words,
    points,
    id: board.id * 1000 + board.moves.length,
    game_id: board.id,
    user_id: member.playerId,
    move_index: board.moves.length,
    created_at: new Date(now()).toISOString(),
  };
  // Must come before the score is read below, because scoreOf counts the moves on the boards.
  board.moves = [...board.moves, move];
  // Only plain duels count here, those without a createType, and only for players, not bots.
  if (party.teamSize === 1 && !party.createType && !member.isBot) countDuelPoints(member.playerId, points ?? 0);
  const team = party.teams.find(({ members }) => members.includes(member))!;
  const isWon = scoreOf(team) >= party.goal;
  if (isWon) {
    party.state = 'complete';
    // Before the end is told: the apps then ask for their stars at once.
    if (party.createType === PartyCreateType.QuickPlayEvent) bookDuel(party, team);
  }
  // The winning move is told as a move first and then as the finish; both records already say
  // complete.
  tell(party, 'party_move', { move: { user_id: member.playerId, points }, team: { id: team.id } });
  if (isWon) tell(party, 'party_finish');
}

function bookDuel({ teams }: Party, winner: Team): void {
  const { duels_lose_stars, duels_win_stars } = rules();
  for (const team of teams) {
    // Losers get stars too, at their own rate. A place that a bot has taken over earns none for
    // the player who left.
    for (const { isBot, playerId } of team.members)
      if (!isBot) bookStars(playerById(playerId)?.plid ?? 0, team === winner ? duels_win_stars : duels_lose_stars);
  }
}

const isSame = (a: Move, b: Move) =>
  (['from_x', 'from_y', 'to_x', 'to_y', 'text'] as const).every(field => a[field] === b[field]);

/** Takes a word for the player's own board, each one once. */
export async function takeMove(player: Player, party: Party, gameId: unknown, sent: Move): Promise<Answer | object> {
  const member = memberOf(party, player);
  const board: PartyBoard | undefined = member?.board;
  if (!member || board?.id !== gameId) return refuse(403, { message: 'This is the board of another player' });
  const words = await wordsOf(positionOf(board!).language);
  // The match was perhaps still open when the request came, but loading the words gave others time
  // to finish it. From here on nothing waits, so the board cannot change before the move is added.
  if (party.state !== 'in_progress') return refuse(424, { message: 'The match has just ended' });
  const known = board!.moves[sent.move_index];
  // A device that missed the answer sends its move again. With three moves on the board, index 2
  // with the same tiles is answered like the first time and not added twice; a different move at
  // that index falls through to the 412.
  if (known && isSame(known, sent)) return { party: partyRecord(party) };
  if (sent.move_index !== board!.moves.length) return refuse(412, { message: 'The board has gone on' });
  const isPossible = ['play', 'swap'].includes(kindOf(sent));
  const message = isPossible ? faultOf(positionOf(board!), 0, sent, words) : 'Nobody passes here';
  if (message) return refuse(422, { message });
  addMove(party, member, sent);
  return { party: partyRecord(party) };
}

/** A word away from the end, for both teams. */
export function leadToGoal(party: Party): void {
  // Blue ends 10 points short of the goal and Red 15. In a duel to 150, Blue at 30 gets 110 more
  // and stands at 140. Adding works on repeated calls, as scoreOf already includes earlier extra
  // points.
  for (const [place, team] of party.teams.entries()) team.extraPoints += party.goal - scoreOf(team) - 10 - 5 * place;
  tell(party, 'party_join');
}

export function cancel(party: Party): void {
  // Unlike leaving, this also refunds a match that has begun, including players whose place a bot
  // has taken.
  giveTicketsBack(membersOf(party));
  party.state = 'cancelled';
  tell(party, 'party_finish');
}
