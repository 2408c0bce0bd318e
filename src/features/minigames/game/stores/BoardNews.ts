import { DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import type { UgdData } from '@/features/challenges';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { isObject } from '@/core/utils/isObject';
import { WhirraCommandiPubType } from '@/net/realtime/WhirraCommand';
import { kMinigameEventsUgdKey } from '../../models/minigameNames';
import type { MinigameEventsGameStore } from './MinigameEventsGameStore';

interface ProgressMessage {
  readonly challenge_id?: number;
  readonly ugd_data?: UgdData;
}

/** The server tells of what this device does, too: at most so long after its answer. */
const kEcho = 2 * kSecondInMillis;
/** Tiles are turned over one after the other. */
const kUntilQuiet = kSecondInMillis;

const isStageDone = ({ modifiers }: UgdData): boolean => {
  const minigame = modifiers?.[kMinigameEventsUgdKey];
  return isObject(minigame) && Boolean(minigame['completed']);
};

/** What the server tells by itself of boards, and what follows from it once the player asks for their stage. */
export class BoardNews {
  private lastOwnChange = -Infinity;
  private catchingUp: ReturnType<typeof setTimeout> | undefined;

  constructor(
    private readonly store: MinigameEventsGameStore,
    private readonly minigameEventsStore = inject(DomainStoreTypes.MinigameEvents),
    private readonly whirraService = inject(ServiceTypes.Whirra),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {}

  forgetPlayer(): void {
    clearTimeout(this.catchingUp);
  }

  noteOwnChange(): void {
    this.lastOwnChange = Date.now();
  }

  listenForProgress(): void {
    this.whirraService.registeriPubListener({
      object: this.store,
      type: WhirraCommandiPubType.hubixMinigameEventsProgress,
      onResponse: (message: ProgressMessage) => this.take(message),
      // The list of challenges tells the stage, and the board follows it.
      afterGap: 'nothing',
    });
  }

  private take(message: ProgressMessage): void {
    this.loggingService.info(this.store.name, 'whirra minigame stage change', message);
    const { challenge_id: id, ugd_data } = message;
    if (!id || !ugd_data) return;
    const challenge = this.minigameEventsStore.getMinigameEvent(id)?.challengeModel;
    if (challenge && !challenge.minigame_stages?.length) {
      challenge.handleUgdData(ugd_data);
      void this.store.fetchBoardForMinigameEventId(id);
      return;
    }
    this.store.recentWhirraPayloadForGameUpdate.set(id, ugd_data);
    const isOwn = this.store.isFlushingMoves || Date.now() - this.lastOwnChange < kEcho;
    if (isOwn) return;
    clearTimeout(this.catchingUp);
    this.catchingUp = setTimeout(() => void this.catchUp(id), kUntilQuiet);
  }

  /** The player goes on with another device: both show the same flips and tiles. */
  private async catchUp(challengeId: number): Promise<void> {
    const isSamePlayer = samePlayer();
    await this.store.refreshEvents();
    // The next stage comes when the player asks for it.
    if (isSamePlayer() && this.isBoardCurrent(challengeId)) await this.store.fetchBoardForMinigameEventId(challengeId);
  }

  private isBoardCurrent(challengeId: number): boolean {
    const board = this.store.minigameBoardData.get(challengeId);
    const key = this.minigameEventsStore.getMinigameEvent(challengeId)?.challengeModel.minigame_active_key;
    return board !== undefined && !board.isCompleted && board.id === key;
  }

  /** Null where the board is the one that the server has: at the first opening after a start nobody knows. The promise never fails. */
  readonly refreshMinigameEventsStageIfChanged = (challengeId: number): Promise<void> | null => {
    const event = this.minigameEventsStore.getMinigameEvent(challengeId);
    if (!event || event.isComplete) return null;
    const isKnown = this.store.hasFetchedBoard(challengeId) && this.isBoardCurrent(challengeId);
    return isKnown ? null : this.refreshStage(challengeId);
  };

  private async refreshStage(challengeId: number): Promise<void> {
    const isSamePlayer = samePlayer();
    const find = () => this.minigameEventsStore.getMinigameEvent(challengeId);
    const news = this.store.recentWhirraPayloadForGameUpdate.get(challengeId);
    // What a won board has brought is there once the server has heard of its last moves.
    await this.store.flushPendingMovesToHubixIfNecessary(challengeId, true);
    if (!isSamePlayer()) return;
    if (find()?.isMemoryMatch && news) find()?.challengeModel.handleUgdData(news);
    if (!find()?.isMemoryMatch || !news || isStageDone(news)) await this.store.refreshEvents();
    if (!isSamePlayer()) return;
    this.store.recentWhirraPayloadForGameUpdate.delete(challengeId);
    const event = find();
    if (!event || event.isComplete) return;
    const fetch = this.store.fetchBoardForMinigameEventId(challengeId);
    if (event.isWordFlip) await fetch;
  }
}
