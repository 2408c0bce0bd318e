import { runInAction } from 'mobx';
import { DependencyContainer, DomainStoreTypes, inject } from '@/core/container';
import { LocUtils } from '@/core/text/LocUtils';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { type ConversationMessageModel, MessageType } from '@/features/chat';
import { GuildsTaxonomy } from '../taxonomy/GuildsTaxonomy';
import type { GuildsStore } from './GuildsStore';

type Message = Pick<ConversationMessageModel, 'conversationID' | 'creationTime' | 'messageID' | 'meta' | 'plid'>;

/** Ids repeat from chat to chat. */
const keyOf = ({ conversationID, messageID }: Message): string => `${conversationID} ${messageID}`;

/** Members ask in the club's chat who would like a game with them. Each request is open for a while. */
export class GameRequests {
  constructor(
    private readonly store: GuildsStore,
    private readonly configStore = inject(DomainStoreTypes.Config),
    private readonly connectivityStore = inject(DomainStoreTypes.Connectivity),
    private readonly userStore = inject(DomainStoreTypes.User),
  ) {}

  /** In milliseconds: for how long a request is open, and until the next one can follow. */
  get requestGameCooldown(): number {
    return this.configStore.getNumber('GuildsRequestGameCooldown');
  }
  private get requestGameUpdateInterval(): number {
    return this.configStore.getNumber('GuildsRequestGameUpdateInterval');
  }

  /** Observable. */
  get canRequestGame(): boolean {
    const isAtMaxGames = DependencyContainer.find(DomainStoreTypes.Game)?.isAtMaxGames ?? false;
    return this.connectivityStore.isOnline && !isAtMaxGames && this.remainingCooldown === 0;
  }
  get requestGameCooldownString(): string {
    return LocUtils.getStringFromTimeInterval(Math.max(this.remainingCooldown, this.requestGameUpdateInterval));
  }
  private get remainingCooldown(): number {
    const { lastRequestGameTime: last } = this.store;
    if (last === null || this.isRefused(last)) return 0;
    return TimeUtils.timeUntil(last + this.requestGameCooldown, this.requestGameUpdateInterval);
  }

  /** Nobody has heard of a request that the server did not take. */
  private isRefused(time: number): boolean {
    const id = this.store.currentGuild?.guildIdNumber;
    const chat = id && DependencyContainer.find(DomainStoreTypes.Conversation)?.getConversationForGuild(id);
    if (!chat) return false;
    return chat.unsentMessages.some(
      ({ creationTime, isRefused, meta }) =>
        isRefused && meta?.type === MessageType.guildStartGameRequest && (creationTime + 1) * kSecondInMillis > time,
    );
  }

  /** Offline it does nothing: hours later nobody would know what it was about. */
  readonly requestGame = (): void => {
    const { currentGuild } = this.store;
    if (!currentGuild || !this.canRequestGame) return;
    const { shortenedDisplayName } = this.userStore.currentUser;
    void DependencyContainer.get(DomainStoreTypes.Conversation).sendNewMessageToGuild(
      currentGuild.guildIdNumber,
      shortenedDisplayName,
      MessageType.guildStartGameRequest,
    );
    runInAction(() => (this.store.lastRequestGameTime = TimeUtils.serverTime));
    GuildsTaxonomy.trackGameRequested(currentGuild.guildId);
  };

  /** The player has begun the game that the message asks for. */
  readonly acceptedRequestGame = (message: Message): void => {
    const { acceptedGameRequestMap } = this.store;
    runInAction(() => {
      for (const [key, end] of acceptedGameRequestMap) {
        if (end < TimeUtils.serverTime) acceptedGameRequestMap.delete(key);
      }
      acceptedGameRequestMap.set(keyOf(message), this.endOf(message));
    });
  };
  readonly hasAcceptedGameRequest = (message: Message): boolean =>
    this.store.acceptedGameRequestMap.has(keyOf(message));

  /** Its time is over, or the member who has asked has left. Observable; the clock counts only for those that are open. */
  readonly isRequestGameMessageExpired = (message: Message): boolean => {
    if (message.meta?.type !== MessageType.guildStartGameRequest) return false;
    const isOver = TimeUtils.timeUntil(this.endOf(message), this.requestGameUpdateInterval) === 0;
    return isOver || !this.store.isPlayerInGuild(message.plid);
  };

  private endOf({ creationTime }: Message): number {
    return creationTime * kSecondInMillis + this.requestGameCooldown;
  }
}
