import { GameCreateType } from '@/core/bridge/GameCreateType';
import { GameType } from '@/core/bridge/GameType';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { lazyComputed } from '@/core/model';
import { LocaleCode } from '@/core/text/LocaleCode';
import { DateUtils } from '@/core/time/DateUtils';
import { kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import type { UserModel } from '@/features/players';
import { createTypeOf } from './createTypes';
import { GameFields, type Tally } from './GameFields';
import { getMoveType } from './getMoveType';
import { isWaitingForDesperateBuyDecision } from './isWaitingForDesperateBuyDecision';
import type { MoveModel } from './MoveModel';
import { endingMoveTypes, MoveType } from './moveTypes';
import { reportMissingPlayer } from './reportMissingPlayer';

const { Classic, FastPlay } = GameType;
const { AutoResign, Decline, Draw, GameOver, Play, Resign } = MoveType;

/** One match, as everybody reads it. */
export class GameModel extends GameFields {
  /** The device has kept the last of its moves only: `resyncGames` brings the others. */
  get isAbridged(): boolean {
    return this.tally !== undefined;
  }

  get createType(): GameCreateType {
    return createTypeOf(this.create_type);
  }

  get gameType(): GameType {
    return this.featureType ?? (/^fast/i.test(this.create_type) ? FastPlay : Classic);
  }

  private get featureType(): GameType | undefined {
    const text = this.create_type.replaceAll('_', '').toLowerCase();
    return featureTypes.find(([name]) => text.includes(name))?.[1];
  }

  get isSoloSeries(): boolean {
    return this.featureType === GameType.SoloSeries;
  }

  get isWordRivals(): boolean {
    return this.featureType === GameType.WordRivals;
  }

  get isLightningRound(): boolean {
    return this.featureType === GameType.LightningRound;
  }

  get isLightningDuel(): boolean {
    return this.featureType === GameType.LightningDuel;
  }

  get isDailyChallenge(): boolean {
    return this.featureType === GameType.DailyChallenge;
  }

  get isPracticeMode(): boolean {
    return this.createType === GameCreateType.OfflineSoloPlay;
  }

  get isMotd(): boolean {
    return this.createType === GameCreateType.Motd;
  }

  get isRematch(): boolean {
    return Boolean(this.previous_game_id) || /^(fast_?)?rematch/i.test(this.create_type);
  }

  /** The server does not know it. */
  get isFakeHubixGame(): boolean {
    return this.id <= 0;
  }

  // Players

  get localPlayer(): UserModel | undefined {
    const player = this.users.find(user => user.isCurrentUser);
    if (!player) reportMissingPlayer(this);
    return player;
  }

  get opponent(): UserModel | undefined {
    return this.users.find(user => !user.isCurrentUser);
  }

  /** The opponent's tiles: their usual ones, unless they have chosen others for this game. */
  get opponentTilesetId(): string | undefined {
    const id = this.opponentTileset || this.opponent?.custom_tileset_id;
    return id ? String(id) : undefined;
  }

  /** 0 or 1: `player_data_0` or `player_data_1` of the game's data is the player's. */
  get localPlayerIndex(): number {
    return Math.max(
      0,
      this.users.findIndex(user => user.isCurrentUser),
    );
  }

  get hasValidUsers(): boolean {
    return this.users.length > 1 && this.users.every(({ id }) => id > 0);
  }

  get hasValidPvpUsers(): boolean {
    return this.hasValidUsers && this.users.some(user => user.isCurrentUser) && this.opponent !== undefined;
  }

  get isAgainstBot(): boolean {
    return this.opponent?.isBot ?? false;
  }

  get isAgainstPracticePartner(): boolean {
    return this.opponent?.isPracticePartnerBot ?? false;
  }

  get isAgainstOpenPracticePartner(): boolean {
    return this.opponent?.isOpenPracticePartnerBot ?? false;
  }

  get isAgainstCelebribot(): boolean {
    return this.opponent?.isCelebribot ?? false;
  }

  /** Famous bots play only while they visit. */
  get isOpponentHere(): boolean {
    const { isAgainstCelebribot, opponent } = this;
    if (!isAgainstCelebribot || !opponent) return true;
    return DependencyContainer.find(DomainStoreTypes.Celebribots)?.isActiveCelebribot(opponent.id) ?? false;
  }

  get isPvp(): boolean {
    return this.hasValidPvpUsers && !this.isAgainstBot;
  }

  /** Whether its moves are among those that the player has made against people: practice partners play like them. */
  get countsAsPvp(): boolean {
    return this.users.length > 0 && (this.isAgainstPracticePartner || !this.isAgainstBot);
  }

  get isCreatedByLocalPlayer(): boolean {
    return this.isLocalPlayer(this.created_by_user_id);
  }

  private isLocalPlayer(id: number | undefined): boolean {
    return id !== undefined && this.users.some(user => user.isCurrentUser && user.id === id);
  }

  get language(): LocaleCode {
    return this.game_data.game_lang ?? LocaleCode.EN;
  }

  // Moves

  get lastMove(): MoveModel | undefined {
    return this.moves.at(-1);
  }

  get lastMoveIndex(): number | undefined {
    return this.moves.length > 0 ? this.moves.length - 1 : undefined;
  }

  get lastMoveType(): MoveType {
    return getMoveType(this.lastMove);
  }

  /** What the last move has laid; nothing after one that lays no tile. */
  get lastWord(): string | undefined {
    const { lastMove, lastMoveType } = this;
    return lastMoveType === Play ? (lastMove?.words?.[0] ?? lastMove?.text?.toUpperCase()) : undefined;
  }

  get lastMoveScore(): number {
    return this.lastMove?.points ?? 0;
  }

  /** The number of the move to be made now. */
  get currentMoveIndex(): number {
    return this.moves.length;
  }

  get hasPendingMove(): boolean {
    return this.moves.some(move => move?.isPending);
  }

  get hasGameEndingMove(): boolean {
    return this.moves.some(move => endingMoveTypes.has(getMoveType(move)));
  }

  get hasMissingMoves(): boolean {
    return !this.isAbridged && (this.moves.length < this.moves_count || this.moves.includes(undefined));
  }

  get isLastMoveByLocalPlayer(): boolean {
    return this.isLocalPlayer(this.lastMove?.user_id);
  }

  get movesByLocalUserToday(): readonly MoveModel[] {
    return this.moves.filter(
      (move): move is MoveModel =>
        this.isLocalPlayer(move?.user_id) && DateUtils.isToday(new Date(move?.created_at ?? '')),
    );
  }

  get moveCountByLocalUser(): number {
    return this.tallyOf(this.localPlayer)[1];
  }

  get playersScore(): number {
    return this.tallyOf(this.localPlayer)[0];
  }

  get opponentsScore(): number {
    return this.tallyOf(this.opponent)[0];
  }

  tallyOf(player: UserModel | undefined): Tally {
    if (!player) return [0, 0];
    if (this.tally) return this.tally[player.id] ?? [0, 0];
    const moves = this.moves.filter(move => move?.user_id === player.id);
    return [moves.reduce((sum, move) => sum + (move?.points ?? 0), 0), moves.length];
  }

  // Where the game stands

  @lazyComputed get isGameOver(): boolean {
    return this.is_over || endingMoveTypes.has(this.lastMoveType);
  }

  get isActive(): boolean {
    return !this.isGameOver;
  }

  get isMatchMakingInProgress(): boolean {
    return this.is_matchmaking && this.isActive;
  }

  /** The server's word holds until a later move. */
  get turnUserId(): number | undefined {
    const { lastMove } = this;
    if (!lastMove || this.moves.length <= this.movesAtLastWord) return this.current_move_user_id || undefined;
    return this.users.find(({ id }) => id !== lastMove.user_id)?.id;
  }

  get isLocalPlayersTurn(): boolean {
    return this.isActive && this.isLocalPlayer(this.turnUserId);
  }

  get isGameResigned(): boolean {
    return this.lastMoveType === Resign || this.lastMoveType === AutoResign;
  }

  get isDeclinedByLocalPlayer(): boolean {
    return this.lastMoveType === Decline && this.isLastMoveByLocalPlayer;
  }

  get isLocalPlayerWinner(): boolean {
    const { lastMove, lastMoveType, localPlayer } = this;
    if (!this.isGameOver || !localPlayer || !lastMove || lastMoveType === Draw) return false;
    if (lastMoveType === GameOver) return lastMove.to_x === localPlayer.id;
    return endingMoveTypes.has(lastMoveType) && !this.isLastMoveByLocalPlayer;
  }

  /** The last offer to go on in a solo series is open. */
  get isWaitingForDesperateBuyDecision(): boolean {
    return isWaitingForDesperateBuyDecision(this);
  }

  /** The opponent began it, and the player has not answered yet. */
  get isNewIncoming(): boolean {
    return this.isLocalPlayersTurn && !this.isCreatedByLocalPlayer && this.moveCountByLocalUser === 0;
  }

  get isRematchAvailable(): boolean {
    const isBetweenTwo = this.gameType === Classic || this.gameType === FastPlay;
    return (
      this.isGameOver && isBetweenTwo && this.hasValidPvpUsers && !this.opponent?.isBlockedUser && this.isOpponentHere
    );
  }

  // Time

  /** In milliseconds; 0 when it is unknown. */
  @lazyComputed get lastGameActionTime(): number {
    return Date.parse(this.lastMove?.created_at || this.created_at) || 0;
  }

  get lastGameActionDate(): Date {
    return new Date(this.lastGameActionTime);
  }

  /** When the time for the next move runs out, in milliseconds. */
  get moveExpirationTime(): number {
    const { classicGameDuration, fastGameDuration } = this.flavor;
    const duration = this.gameType === FastPlay ? fastGameDuration : classicGameDuration;
    return this.lastGameActionTime + duration * kSecondInMillis;
  }

  /** The opponent has been nudged since the last move. */
  get isNudged(): boolean {
    const { nudge_count, nudged } = this.game_data;
    return Boolean(nudge_count) && (nudged === undefined || nudged * kSecondInMillis >= this.lastGameActionTime);
  }

  get isNudgeAvailable(): boolean {
    if (!this.isPvp || !this.isActive || this.isLocalPlayersTurn || !this.isLastMoveByLocalPlayer) return false;
    if (this.isNudged) return DependencyContainer.find(DomainStoreTypes.Nudge)?.shouldBeNudgeable(this) ?? false;
    return TimeUtils.serverNow(kMinuteInMillis) - this.lastGameActionTime >= this.flavor.nudgeCooldownTime;
  }
}

/** By what stands in the create type, in lower case and without underscores. */
const featureTypes: readonly (readonly [string, GameType])[] = [
  ['soloseries', GameType.SoloSeries],
  ['solochallenge', GameType.SoloSeries],
  ['wordrivals', GameType.WordRivals],
  ['lightninground', GameType.LightningRound],
  ['lightningduel', GameType.LightningDuel],
  ['dailychallenge', GameType.DailyChallenge],
  ['quickplayevent', GameType.UnknownQPE],
];
