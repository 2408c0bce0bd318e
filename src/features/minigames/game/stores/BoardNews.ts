import { DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import type { UgdData } from '@/features/challenges';
import { isObject } from '@/core/utils/isObject';
import { WhirraCommandiPubType } from '@/net/realtime/WhirraCommand';
import { kMinigameEventsUgdKey } from '../../models/minigameNames';
import type { MinigameEventsGameStore } from './MinigameEventsGameStore';

interface ProgressMessage {
  readonly challenge_id?: number;
  readonly ugd_data?: UgdData;
}

const isStageDone = ({ modifiers }: UgdData): boolean => {
  const minigame = modifiers?.[kMinigameEventsUgdKey];
  return isObject(minigame) && Boolean(minigame['completed']);
};

/** What the server tells by itself of boards, and what follows from it once the player asks for their stage. */
export class BoardNews {
  constructor(
    private readonly store: MinigameEventsGameStore,
    private readonly minigameEventsStore = inject(DomainStoreTypes.MinigameEvents),
    private readonly whirraService = inject(ServiceTypes.Whirra),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {}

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
    } else this.store.recentWhirraPayloadForGameUpdate.set(id, ugd_data);
  }

  /** Null where the board is the one that the server has. The promise never fails. */
  readonly refreshMinigameEventsStageIfChanged = (challengeId: number): Promise<void> | null => {
    const event = this.minigameEventsStore.getMinigameEvent(challengeId);
    if (!event || event.isComplete) return null;
    const board = this.store.minigameBoardData.get(challengeId);
    if (board && !board.isCompleted && board.id === event.challengeModel.minigame_active_key) return null;
    return this.refreshStage(challengeId);
  };

  private async refreshStage(challengeId: number): Promise<void> {
    const isSamePlayer = this.localStorageService.samePlayer();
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
