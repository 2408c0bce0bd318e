/*
 * Joins the messages of the inbox store and the sections of the home carousel into what the inbox
 * shows, in order, and counts what is unseen. Lists and badges are computed from those stores and
 * from two kept collections, `cellsSeen` and `cellsHidden`, so a new mark changes a badge by
 * itself. `init` restores the marks first and then starts the followers that prune them and report
 * received and expired messages. `buildLocalData` and `mergeStorageBlobWithLocal` carry the marks
 * between devices.
 */
import { action, computed, observable } from 'mobx';
import {
  DependencyContainer,
  DomainStoreTypes,
  inject,
  InjectableBase,
  ScreenStoreTypes,
  ServiceTypes,
} from '@/core/container';
import { ExplainedValue } from '@/core/explained/ExplainedValue';
import { map, serialisable, set } from '@/core/model';
import { kWeekInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import type { CarouselSection } from '@/features/games-list';
import { type GrantResult, kIncentivizedDeepLinkGrantEvent } from '@/features/rewards';
import { sha1Hex } from '@/net/request/sha1Hex';
import { InboxTaxonomy } from '../InboxTaxonomy';
import type { InboxMessageModel } from '../models/InboxMessageModel';
import { InboxMessageType, TabbedInboxScreenTab } from '../models/inboxNames';
import { newestFirst } from '../models/newestFirst';
import { handleCTA } from './handleCTA';
import { noteGrant } from './noteGrant';

/** What the player's devices share. */
interface RemotePart {
  /**
   * Both parts may be missing; the merge then takes them as empty.
   */
  readonly cellsHidden?: readonly string[];
  readonly cellsSeen?: Readonly<Record<string, number>>;
}

/**
 * How long a mark holds where the caller names no end: 14 days.
 */
const kUsualMark = 2 * kWeekInMillis;
const kWordOfTheDay = 'WOTD';
const kPromotions = 'CommsChannel';

/**
 * Without a reason the message is hidden in the ordinary course of things. `countReceived` and
 * `debugMessageList` tell the two cases apart by this.
 */
const hidden = (reason?: string) => new ExplainedValue(false, reason);
const listOf = (ids: readonly string[]) => ids.map(id => `\n  ${id}`).join('');

/** Decides what the inbox shows, and remembers what of it the player has seen. */
export class InboxScreenStore extends InjectableBase {
  /** By id of a message or a featured section, until when the mark holds, on the device's clock. */
  @serialisable(map()) readonly cellsSeen = observable.map<string, number>();
  /** Messages that have done their work. */
  @serialisable(set()) readonly cellsHidden = observable.set<string>();
  /** On the server's clock. */
  private lastExpiryCheckTime: number | undefined;

  constructor(
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly rulesService = inject(ServiceTypes.Rules),
    private readonly featureCarouselStore = inject(ScreenStoreTypes.FeatureCarousel),
    private readonly storeScreenStore = inject(ScreenStoreTypes.Store),
    private readonly inboxStore = inject(DomainStoreTypes.Inbox),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
  ) {
    super(ScreenStoreTypes.Inbox);
    this.awaitDependenciesAndInit();
  }

  override initDefaultValues(): void {
    this.eventEmitterService.addListener(kIncentivizedDeepLinkGrantEvent, this.handleIncentivizedDeepLinkGrant);
  }

  override async init(): Promise<void> {
    // The marks have to be back before anything is followed, or the counts and the pruning would
    // start from empty collections.
    await this.localStorageService.hydrate(this.name, this);
    const { inboxStore, optimizationStore } = this;
    // The makers' promotions come with the experiments: on a new device, the marks are there before them.
    const isComplete = () =>
      inboxStore.messagesUpdated &&
      optimizationStore.isAvailableFromNetwork &&
      this.featuredSectionsToRender.length > 0;
    // Pruning waits for the messages, the experiments and at least one section. Run earlier, it
    // would take whatever has not loaded yet for gone and delete its marks.
    this.follow('prune', isComplete, isNow => isNow && this.prunePersistedData());
    this.follow('received', () => inboxStore.newlyReceivedMessageIds, this.countReceived);
    // Follows the number of displayed messages, as a message that ends drops out of the list.
    this.follow('expired', () => this.sortedMessages.length, this.countExpired);
  }

  override forgetPlayer(): void {
    // Otherwise the next player's first check would reach back into this player's time.
    this.lastExpiryCheckTime = undefined;
  }

  // Messages

  /** The newest first. */
  @computed get sortedMessages(): readonly InboxMessageModel[] {
    return this.inboxStore.messageList
      .filter(message => this.checkCanMessageDisplay(message).value)
      .toSorted(newestFirst);
  }

  /** The reason is there where a rule keeps the message away. */
  checkCanMessageDisplay(message: InboxMessageModel): ExplainedValue<boolean> {
    const { ctaIap, msgType, prereqs } = message.record;
    // Asked first and without a reason: a message outside its time, or one that is done, needs no
    // further rule.
    if (!message.isBetweenStartAndEndTimestamps || this.cellsHidden.has(message.id)) return hidden();
    // A message of this type without a package is hidden, too. Other types are not asked whether
    // their package can be bought.
    if (msgType === InboxMessageType.Iap && !(ctaIap && this.storeScreenStore.isPackagePurchasable(ctaIap))) {
      return hidden('package not purchasable');
    }
    return prereqs ? this.rulesService.validate(prereqs) : new ExplainedValue(true);
  }

  /** What the message's button does. */
  readonly handleCTA = (message: InboxMessageModel): Promise<void> => handleCTA(message, this);

  private readonly handleIncentivizedDeepLinkGrant = (result: GrantResult): void => {
    // The map is keyed by strings, hence the conversion. A grant that belongs to no message here
    // is passed over.
    const message = this.inboxStore.messages.get(String(result.inboxMessageId));
    if (message) noteGrant(result, message, this);
  };

  // Featured

  /** The word of the day first, or what stands in its place. */
  @computed get featuredSectionsToRender(): readonly CarouselSection[] {
    const { sectionsForInbox } = this.inboxStore;
    // Highest priority first. The sort is stable, so sections of equal priority keep the order of
    // the carousel.
    return this.featureCarouselStore.sections
      .filter(({ section }) => sectionsForInbox.includes(section))
      .toSorted((a, b) => this.priorityForFeaturedSection(b) - this.priorityForFeaturedSection(a));
  }

  /**
   * The word of the day and a promotion that takes its place both get 2, another promotion 1, the
   * rest 0. Carousel sections with 0, 1, 2 thus come out as 2, 1, 0.
   */
  priorityForFeaturedSection(section: CarouselSection): number {
    if (section.section === kWordOfTheDay) return 2;
    if (section.section !== kPromotions) return 0;
    return promotionOf(section)?.WOTDTakeover ? 2 : 1;
  }

  /** A promotion with other words or another end is a new one. */
  idForFeaturedSection(section: CarouselSection): string {
    if (section.section !== kPromotions) return section.section;
    // The hash goes into the id, so a promotion whose end is moved gets another id and counts as
    // unseen again.
    const { title, subtitle, endTimeEpoch } = promotionOf(section) ?? {};
    return `${kPromotions}|${sha1Hex(`${title}${subtitle}${endTimeEpoch}`)}`;
  }

  // What the player has seen

  /** The first mark stays. `expiry` is on the device's clock. */
  @action markMessageAsSeen(id: string, expiry = Date.now() + kUsualMark): void {
    // Seen on day 0 and again on day 5, a message keeps the end on day 14.
    if (!this.cellsSeen.has(id)) this.cellsSeen.set(id, expiry);
  }

  @action markMessageAsHidden(id: string): void {
    this.cellsHidden.add(id);
  }

  @computed private get unseenMessages(): readonly string[] {
    // Starts from the displayed messages, so a hidden one does not count even if it was never
    // seen.
    return this.sortedMessages.map(({ id }) => id).filter(id => !this.cellsSeen.has(id));
  }

  @computed private get unseenSections(): readonly string[] {
    return this.featuredSectionsToRender
      .map(each => this.idForFeaturedSection(each))
      .filter(id => !this.cellsSeen.has(id));
  }

  get messagesBadgeCount(): number {
    return this.unseenMessages.length;
  }

  get featuredBadgeCount(): number {
    return this.unseenSections.length;
  }

  /** At the top of home. The events tab counts what is featured here, and newcomers have enough to discover. */
  get hudBadgeCount(): number {
    // Where there is no game store, nothing holds the count back.
    const isItsTurn = DependencyContainer.find(DomainStoreTypes.Game)?.firstWeek.mayCount('Inbox') ?? true;
    return isItsTurn ? this.messagesBadgeCount : 0;
  }

  get messagesBadgeCountExplained(): ExplainedValue<number> {
    return new ExplainedValue(this.messagesBadgeCount, listOf(this.unseenMessages));
  }

  get featuredBadgeCountExplained(): ExplainedValue<number> {
    const { unseenSections: ids } = this;
    return new ExplainedValue(ids.length, ids.length > 0 ? `Unseen Messages:${listOf(ids)}` : '');
  }

  get hudBadgeCountExplained(): ExplainedValue<number> {
    const { messagesBadgeCountExplained: messages } = this;
    // The first line gives the count of the messages badge, which can differ from the value: while
    // the first week holds the inbox back, the text may say 3 where the value is 0.
    const lines = [`From Messages badge: ${messages.value}`, messages.explanation];
    return new ExplainedValue(this.hudBadgeCount, lines.join('\n'));
  }

  /** Marks of what is no more. */
  @action prunePersistedData(): void {
    const sections = this.featuredSectionsToRender.map(each => this.idForFeaturedSection(each));
    // Asks for all messages of the inbox store, not just the displayed ones, so a message that a
    // rule keeps away for now does not lose its mark.
    const isThere = (id: string) => this.inboxStore.messages.has(id) || sections.includes(id);
    for (const marks of [this.cellsHidden, this.cellsSeen]) {
      for (const id of marks.keys()) if (!isThere(id)) marks.delete(id);
    }
  }

  buildLocalData(): RemotePart {
    // Turned into a plain array and object, the shape that the merge takes in again.
    return { cellsHidden: [...this.cellsHidden], cellsSeen: Object.fromEntries(this.cellsSeen) };
  }

  @action mergeStorageBlobWithLocal({ cellsHidden = [], cellsSeen = {} }: RemotePart): void {
    // Here the incoming end replaces the local one, unlike in `markMessageAsSeen`. Hidden ids are
    // only added, so what is done on one device is done on the others.
    for (const [id, expiry] of Object.entries(cellsSeen)) this.cellsSeen.set(id, expiry);
    for (const id of cellsHidden) this.cellsHidden.add(id);
    const now = Date.now();
    // Comes after the merge, so that old marks from either side go. The unseen lists ask only
    // whether a mark is there, not until when; it takes this step to let an outdated one end.
    for (const [id, expiry] of this.cellsSeen) if (expiry < now) this.cellsSeen.delete(id);
  }

  // Analytics

  getMessagesSectionTaxonomy = ({ id }: InboxMessageModel): string =>
    `0-${this.sortedMessages.findIndex(message => message.id === id) + 1}`;

  /**
   * Counted from one: the first section gives `0-1`, one that is not in the list `0-0`.
   */
  getFeaturedSectionTaxonomy = ({ key }: CarouselSection): string =>
    `0-${this.featuredSectionsToRender.findIndex(section => section.key === key) + 1}`;

  private readonly countReceived = (ids: readonly string[]): void => {
    for (const id of ids) {
      const message = this.inboxStore.messages.get(id);
      // The explanation decides, not the value: a message kept away by a rule with a reason is not
      // reported, while one that is hidden without a reason still counts as received.
      if (!message || this.checkCanMessageDisplay(message).explanation) continue;
      InboxTaxonomy.trackMessageReceivedSuccess(id, message.convMsgId, TabbedInboxScreenTab.Messages);
    }
  };

  private readonly countExpired = (): void => {
    const now = TimeUtils.serverTime;
    // The first check has nothing to compare with, so it takes now for both ends and reports
    // nothing.
    const last = this.lastExpiryCheckTime ?? now;
    const { messageList } = this.inboxStore;
    // With an empty list the time is dropped, and the next check starts afresh instead of
    // reporting what ended in between.
    this.lastExpiryCheckTime = messageList.length > 0 ? now : undefined;
    for (const { convMsgId, endTimestamp, id } of messageList) {
      // Only ends between the two checks count, so no message is reported twice. With checks at
      // 1000 and 5000, an end at 3000 is reported now, one at 6000 is left for later.
      if (endTimestamp <= last || endTimestamp >= now) continue;
      InboxTaxonomy.trackMessageExpired(TabbedInboxScreenTab.Messages, id, convMsgId);
    }
  };

  // For developers

  debugMessageList(): ReadonlyMap<string, string> {
    const statusOf = (message: InboxMessageModel) => {
      const { explanation, value } = this.checkCanMessageDisplay(message);
      // A hidden message without a reason gets the fixed text, so the list has a status for each
      // one.
      return value ? 'displaying' : explanation || 'hidden - legit';
    };
    return new Map(this.inboxStore.messageList.map(message => [message.id, statusOf(message)]));
  }

  /**
   * Sections become unseen as well, since their marks lie in the same map.
   */
  readonly debugMarkAllMessagesUnseen = action((): void => this.cellsSeen.clear());
  readonly debugUnhideAllMessages = action((): void => this.cellsHidden.clear());
  readonly debugUnhideMessage = action((id: string): void => void this.cellsHidden.delete(id));
}

/**
 * Undefined where the store or the entry is missing. Callers have to allow for that: the priority
 * then falls to 1.
 */
const promotionOf = ({ metaData }: CarouselSection) =>
  DependencyContainer.find(DomainStoreTypes.CommsChannel)?.carouselSurfacingEntries[metaData.featureDataIndex];

/**
 * Adds the store to the container's types by declaration merging; it has no effect at run time.
 */
declare module '@/core/container/Token' {
  interface Bound {
    InboxScreenStore: InboxScreenStore;
  }
}
