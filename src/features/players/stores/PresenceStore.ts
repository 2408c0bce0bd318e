import { _isComputingDerivation, action, computed, runInAction } from 'mobx';
import { DependencyContainer, DomainStoreTypes, inject, InjectableBase, ServiceTypes } from '@/core/container';
import { PyxoEvent } from '@/core/events/PyxoEvent';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { mapAsArray, object, serialisable } from '@/core/model';
import { kMinuteInMillis, kSecondInMillis, kWeekInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { isObject } from '@/core/utils/isObject';
import { kLapsedThreshold } from '../models/CurrentUserType';
import { PresenceModel } from '../models/PresenceModel';
import { persistedMap, UserBasedMap, type IsPersistable } from './UserBasedMap';

const kOnlineFor = 10 * kMinuteInMillis;
const kActiveFor = kLapsedThreshold * kWeekInMillis;

class PresenceMap extends UserBasedMap<PresenceModel> {
  getOrAddPresence(userId: number): PresenceModel {
    const known = this.get(userId);
    if (known) return known;
    const presence = new PresenceModel();
    presence.userId = userId;
    this.set(userId, presence);
    return presence;
  }
}

/** When each player was last online, by user id. Times are milliseconds of the server's clock. */
export class PresenceStore extends InjectableBase {
  @serialisable(mapAsArray(object(PresenceModel), 'userId'), { serverCopy: true }) presenceMap =
    persistedMap<PresenceModel>();
  readonly presenceModels = new PresenceMap(this.presenceMap);

  constructor(
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
  ) {
    super(DomainStoreTypes.Presence);
    this.awaitDependenciesAndInit();
  }

  override initDefaultValues(): void {
    this.eventEmitterService.addListener(PyxoEvent.PostHubixUsersPresence, this.updateUsersPresence);
    this.eventEmitterService.addListener(PyxoEvent.GetHubixGames, (games: { presence_time_stamps?: unknown }) =>
      this.updateUsersPresence(games.presence_time_stamps),
    );
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
  }

  override forgetPlayer(): void {
    this.presenceModels.forget();
  }

  /** The signed-in player's, who is always online and active. */
  get currentUserId(): number | null {
    return DependencyContainer.get(DomainStoreTypes.User).currentUserId;
  }

  getLastOnlineTime(userId: number): number | null {
    return this.presenceModels.get(userId)?.lastOnlineTime ?? null;
  }

  /** Seen within the last ten minutes. What reads it while drawing is drawn again when that changes. */
  isOnline(userId: number): boolean {
    return this.observed('isOnline', kOnlineFor, userId);
  }

  /** Seen within the last weeks. */
  isActive(userId: number): boolean {
    return this.observed('isActive', kActiveFor, userId);
  }

  /** A player's times only move forward. */
  @action updateLastOnlineTime(userId: number, time: number): void {
    const known = this.getLastOnlineTime(userId);
    if (known !== null && known >= time) return;
    this.presenceModels.getOrAddPresence(userId).lastOnlineTime = time;
  }

  setIsPersistableFilter(isPersistable: IsPersistable<PresenceModel>): void {
    this.presenceModels.setIsPersistableFilter(isPersistable);
  }

  @action prune(userIds: Iterable<number>): void {
    this.presenceModels.prune(userIds);
  }

  @action updateMaps(userIds?: Iterable<number>): void {
    this.presenceModels.updateMaps(userIds);
  }

  /** Its observers run again when the answer changes, not with each tick of the clock. */
  private observed(question: string, duration: number, userId: number): boolean {
    const answer = () => this.isSeenWithin(duration, userId);
    if (!_isComputingDerivation()) return answer();
    return computed(answer, { name: `PresenceStore.${question}(${userId})` }).get();
  }

  private isSeenWithin(duration: number, userId: number): boolean {
    if (userId === this.currentUserId) return true;
    const time = this.getLastOnlineTime(userId);
    return time !== null && TimeUtils.serverNow(kMinuteInMillis) - time < duration;
  }

  /** Seconds by user id, as the server sends them. */
  private readonly updateUsersPresence = async (stamps: unknown): Promise<void> => {
    if (!isObject(stamps)) return;
    const isSamePlayer = samePlayer();
    await this.whenInitialized;
    if (!isSamePlayer()) return;
    runInAction(() => {
      for (const [id, stamp] of Object.entries(stamps)) {
        const seconds = stamp === null || stamp === '' ? Number.NaN : Number(stamp);
        if (Number.isFinite(seconds)) this.updateLastOnlineTime(Number(id), seconds * kSecondInMillis);
      }
    });
  };
}

declare module '@/core/container/Token' {
  interface Bound {
    PresenceStore: PresenceStore;
  }
}
