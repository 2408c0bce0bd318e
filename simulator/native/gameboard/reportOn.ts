import type { GameboardReport } from '@/core/bridge/GameboardReport';
import { GameType } from '@/core/bridge/GameType';
import { GameUIState } from '@/core/bridge/GameUIState';
import { kindOf } from '../../rules/Move';
import type { PartyMatch } from '../parties/PartyMatch';
import { raise } from '../RNAppBridge';
import type { Board } from './Board';
import type { Gameboard } from './Gameboard';
import { gameTypeOf, isOfRivals } from './gameTypeOf';
import { isProposed } from './proposals';
import { tips } from './tips';

function stateOf(board: Board | undefined): GameUIState {
  if (!board) return GameUIState.Inactive;
  const { phase, position, seat, game } = board;
  const isOwnTurn = position.turn === seat;
  if (phase === 'showingAd') return GameUIState.ShowingAd;
  if (phase === 'playing') {
    const last = game.moves?.at(-1);
    if (last && kindOf(last) === 'resign') return GameUIState.Resign;
    if (isOwnTurn) return GameUIState.AnimatingOpponentMove;
    return isOfRivals(game) ? GameUIState.Inactive : GameUIState.LocalPlayerDraftingTiles;
  }
  if (position.result) return GameUIState.EOG;
  // There players take their new tiles one by one.
  const hasTiles = isOfRivals(game) ? position.draft?.seat === seat : isOwnTurn;
  return hasTiles ? GameUIState.LocalPlayerDraftingTiles : GameUIState.Inactive;
}

type Reports = {
  readonly GameboardChanged: GameboardReport;
  readonly SetGameUIState: {
    readonly gameState: GameUIState;
    readonly gameType: GameType;
    readonly hasValidMove: boolean;
  };
};

function reportsOfGame({ awaitedId, now, layout, isHeld }: Gameboard): Reports {
  const gameType = gameTypeOf(now?.game.create_type);
  // The day's small board is none of the player's games.
  const isListed = gameType !== GameType.DailyChallenge;
  const isResting = now?.phase === 'resting' && !now.hasJustEnded && !isHeld && !isProposed(now);
  return {
    GameboardChanged: {
      gameId: now ? (isListed ? now.game.id : 0) : awaitedId,
      ...(!isListed && { gameType }),
      layout: now && layout,
      isShowingAd: now?.phase === 'showingAd',
      canShowPopups: isResting && !tips.now?.isOwn,
      isReady: true,
    },
    SetGameUIState: {
      gameState: stateOf(now),
      gameType,
      hasValidMove: !!now?.canPlay,
    },
  };
}

const partyStates = { lobby: GameUIState.Inactive, board: GameUIState.LocalPlayerDraftingTiles, end: GameUIState.EOG };

/** A match between teams is none of the player's games. */
function reportsOfParty({ gameboard, isDuel, page }: PartyMatch): Reports {
  const gameType = isDuel ? GameType.LightningDuel : GameType.LightningRound;
  const { layout } = gameboard;
  return {
    GameboardChanged: { gameId: 0, gameType, layout, isShowingAd: false, canShowPopups: page === 'end', isReady: true },
    SetGameUIState: { gameState: partyStates[page], gameType, hasValidMove: !!gameboard.now?.canPlay },
  };
}

/** Tells the script of the board whenever something of it has changed. */
export function reportOn(gameboard: Gameboard, partyMatch?: PartyMatch): void {
  const last = new Map<string, string>();
  let laidBefore = 0;
  const tell = () => {
    const laid = gameboard.now?.draft.laid.length ?? 0;
    if (laid > laidBefore) raise('HapticTrigger');
    laidBefore = laid;
    const reports = partyMatch?.isOpen ? reportsOfParty(partyMatch) : reportsOfGame(gameboard);
    for (const [name, payload] of Object.entries(reports) as [keyof Reports, object][]) {
      const text = JSON.stringify(payload);
      if (last.get(name) === text) continue;
      last.set(name, text);
      raise(name, payload);
    }
  };
  for (const source of [gameboard, partyMatch, partyMatch?.gameboard, tips]) source?.subscribe(tell);
  tell();
}
