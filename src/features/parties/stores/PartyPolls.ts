import { computed, observable, runInAction } from 'mobx';
import { DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { ApplicationState } from '@/core/life-cycle/ApplicationState';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { isLastingRefusal } from '@/net/request/isRefusal';
import { PartyUtils } from '../models/PartyUtils';
import { PartyState } from '../models/partyWords';
import type { PartyNews } from './PartyNews';
import type { PartyStore } from './PartyStore';

/** How exactly the time until the next poll is kept. */
const kPollingResolution = kSecondInMillis / 2;

/** Asks for the match when no message has come for a while: the sooner, the closer its end. */
export class PartyPolls {
  /** The server has not answered yet. */
  @observable private accessor isPolling = false;

  constructor(
    private readonly store: PartyStore,
    private readonly news: PartyNews,
    private readonly partyService = inject(ServiceTypes.Party),
    private readonly appLifeCycleStore = inject(DomainStoreTypes.AppLifeCycle),
  ) {}

  /** The next poll does not wait for the last one's answer. */
  forgetLast(): void {
    runInAction(() => (this.isPolling = false));
  }

  /** In milliseconds; 0 while there is nothing to ask. */
  @computed get pollingRate(): number {
    const { party, partyGameStateModel, playerId, pollingSpeedupPointsRemaining } = this.store;
    if (partyGameStateModel?.state === PartyState.SearchingForPlayers) return this.store.pollingRateLobby;
    if (partyGameStateModel?.state !== PartyState.InProgress || !party) return 0;
    const isAlmostComplete = PartyUtils.isGameAlmostComplete(party, pollingSpeedupPointsRemaining, playerId);
    return isAlmostComplete ? this.store.pollingRateAlmostComplete : this.store.pollingRateInGame;
  }

  /** A whole interval has passed without news, the player looks on, and no poll is on its way. */
  @computed get shouldPoll(): boolean {
    const isInFront = this.appLifeCycleStore.appState === ApplicationState.Active;
    if (this.pollingRate === 0 || this.isPolling || !isInFront) return false;
    return TimeUtils.serverNow(kPollingResolution) - this.store.lastUpdate >= this.pollingRate;
  }

  readonly fetchParty = async (): Promise<void> => {
    const { party, session } = this.store;
    if (!party || this.isPolling) return;
    runInAction(() => (this.isPolling = true));
    this.news.log('polling...');
    const update = await this.partyService.getPartyData(party.id).catch((error: unknown) => {
      if (isLastingRefusal(error) && !session.isOver) this.store.endLeftParty(party);
      return undefined;
    });
    if (session.isOver) return;
    runInAction(() => {
      this.news.log(update ? 'polling update received' : 'polling update failed');
      if (update) this.news.handlePartyUpdated(update);
      // Also after a failure, and after an answer that came too late, the next poll waits.
      this.store.lastUpdate = TimeUtils.serverTime;
      this.isPolling = false;
    });
  };
}
