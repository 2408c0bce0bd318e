import { action, computed, observable, when } from 'mobx';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { DependencyContainer, DomainStoreTypes, inject, InjectableBase, ServiceTypes } from '@/core/container';
import { PyxoEvent } from '@/core/events/PyxoEvent';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { serialisable } from '@/core/model';
import type { ClientDataBlobProducer } from '@/core/remote-storage/ClientDataBlobProducer';
import { kDayInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { type CoinProductModel, CoinProductType, PackageType } from '@/features/economy';
import { MoveUtils } from '@/features/games';
import { StickerModel } from '../models/StickerModel';
import { StickersUtils } from '../models/StickersUtils';

const kReminderStickers = 3;
const kFirstPause = kDayInMillis;
const kLongestPause = 7 * kDayInMillis;

type MoveEvent = { readonly move?: { readonly data?: { readonly sticker_identifier?: unknown } } };
type Counters = ReturnType<StickersStore['buildLocalData']>;

/** Stickers, and how often the player sends them with a move: that decides when the board speaks of them. */
export class StickersStore extends InjectableBase implements ClientDataBlobProducer {
  readonly allStickersMap = observable.map<string, StickerModel>([], { deep: false });
  private readonly stickerSetsErrorLogged = new Set<string>();

  @serialisable() @observable accessor movesPlayedWithSticker = 0;
  /** The player's moves until the board may show how stickers are sent. */
  @serialisable() @observable accessor movesUntilNextFtue = 0;
  /** The pause between two reminders, in milliseconds. It grows while they are ignored. */
  @serialisable() @observable accessor reminderPromptCurrentCooldown = 0;
  @serialisable() @observable accessor lastTimeMovePlayedWithSticker = 0;
  @serialisable() @observable accessor lastTimeReminderPromptShowed = 0;

  constructor(
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {
    super(DomainStoreTypes.Stickers);
    this.awaitDependenciesAndInit();
  }

  override initDefaultValues(): void {
    this.follow(
      'listenForStickerProductsUpdate',
      () => [...this.economyStore.productMap.values()].filter(each => each.product_type === CoinProductType.Sticker),
      products => products.forEach(this.createOrUpdateSticker),
    );
    void when(() => this.enabled, { name: 'StickersStore.enabled' }).then(this.listen);
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
  }

  override forgetPlayer(): void {
    this.allStickersMap.clear();
    this.stickerSetsErrorLogged.clear();
  }

  private readonly listen = (): void => {
    const handleMove = MoveUtils.filterGameMoveCreateEvent(event => this.handleMoveCreateEvent(event as MoveEvent));
    this.eventEmitterService.addListener(PyxoEvent.PostHubixMoves, handleMove);
    const reset = () => this.resetMovesUntilNextFtue();
    this.eventEmitterService.addListener(HybridAppEvents.StickersResetMovesUntilNextFtue, reset);
  };

  private get optimization() {
    return this.optimizationStore.getOptimization(ColdLaunchOptimizations.Stickers);
  }

  get enabled(): boolean {
    return this.initialized && Boolean(this.optimization.getVariable('enabled'));
  }

  // Which stickers there are

  readonly createOrUpdateSticker = action((product: CoinProductModel): StickerModel => {
    const sticker = this.allStickersMap.get(product.product_identifier) ?? new StickerModel();
    sticker.update(product);
    this.allStickersMap.set(product.product_identifier, sticker);
    return sticker;
  });

  @computed get allStickers(): readonly StickerModel[] {
    return [...this.allStickersMap.values()];
  }

  @computed private get stickersByImage(): ReadonlyMap<string, StickerModel> {
    return new Map(this.allStickers.map(sticker => [sticker.imageUrl, sticker]));
  }

  getStickerFromId(stickerId: string): StickerModel | undefined {
    return this.allStickersMap.get(stickerId);
  }

  getStickerFromImage(imageUrl: string): StickerModel | undefined {
    return imageUrl ? this.stickersByImage.get(imageUrl) : undefined;
  }

  getStickerModel(product: CoinProductModel): StickerModel {
    const known = this.allStickersMap.get(product.product_identifier);
    return known?.coinProduct === product ? known : this.createOrUpdateSticker(product);
  }

  // Sets and their order

  /** The sets to show, by their packages. */
  @computed get setOrdering(): readonly string[] {
    const wanted = this.optimization.getVariable('set_ordering');
    if (Array.isArray(wanted) && wanted.length > 0) return wanted as readonly string[];
    const packages = [...this.economyStore.packageMap.values()];
    return packages.filter(({ type }) => type === PackageType.StickerSet).map(each => each.package_identifier);
  }

  getStickerOrderingForSet(setId: string): readonly string[] {
    const found = this.economyStore.getPackageModel(setId);
    if (!StickersUtils.isStickerSet(found)) {
      if (found) this.reportSet(setId, found);
      return [];
    }
    const other = this.optimization.getAllVariables().get(setId);
    return Array.isArray(other) && other.length > 0 ? (other as string[]) : found.client_configs!.ordering!;
  }

  /** Once is enough. */
  private reportSet(setId: string, found: object): void {
    if (this.stickerSetsErrorLogged.has(setId)) return;
    this.stickerSetsErrorLogged.add(setId);
    const advice = 'ensure "type", "name_localizations" and "ordering" are set to valid values';
    const details = `\n\n          Package details: ${JSON.stringify(found)}`;
    const message = `${setId} is not setup properly as a sticker set; ${advice}${details}`;
    this.loggingService.error('StickersStore getStickerOrderingForSet', message);
  }

  /** As screens show them. A sticker of two sets stands in both places. */
  @computed get allStickersFromSetOrdering(): readonly StickerModel[] {
    if (this.allStickers.length === 0) return [];
    const ids = [...this.setOrdering.flatMap(setId => this.getStickerOrderingForSet(setId)), ...this.clubStickerIds];
    return ids.flatMap(id => this.allStickersMap.get(id) ?? []);
  }

  private get clubStickerIds(): readonly string[] {
    if (!DependencyContainer.find(DomainStoreTypes.GuildsLeaderboard)?.isEnabled) return [];
    const { guildsStickers = [] } = DependencyContainer.find(DomainStoreTypes.GuildsStore) ?? {};
    return guildsStickers.map(({ product_identifier }) => product_identifier);
  }

  @computed get ownedStickers(): readonly StickerModel[] {
    return this.allStickersFromSetOrdering.filter(({ stickerId }) => this.economyStore.hasProduct(stickerId));
  }

  /** Stickers that the board's reminder offers. */
  @computed get reminderStickers(): readonly StickerModel[] {
    return [...new Set(this.ownedStickers)].slice(0, kReminderStickers);
  }

  // What the player does

  @action handleMoveCreateEvent({ move }: MoveEvent): void {
    const stickerId = move?.data?.sticker_identifier;
    if (typeof stickerId === 'string' && stickerId) {
      this.movesPlayedWithSticker += 1;
      this.lastTimeMovePlayedWithSticker = TimeUtils.serverTime;
      this.updateCurrentReminderPromptCooldown(true);
    }
    this.movesUntilNextFtue = Math.max(0, this.movesUntilNextFtue - 1);
  }

  @action resetMovesUntilNextFtue(): void {
    this.movesUntilNextFtue = this.ftueMoveCooldown;
  }

  @action reminderPromptShowed(): void {
    const wasIgnored = this.lastTimeReminderPromptShowed > this.lastTimeMovePlayedWithSticker;
    this.updateCurrentReminderPromptCooldown(!wasIgnored);
    this.lastTimeReminderPromptShowed = TimeUtils.serverTime;
  }

  /** The pause starts over with a sticker, and doubles with a reminder that brought none. */
  @action updateCurrentReminderPromptCooldown(hasSentSticker: boolean): void {
    const longer = Math.max(kFirstPause, 2 * this.reminderPromptCurrentCooldown);
    this.reminderPromptCurrentCooldown = hasSentSticker ? kFirstPause : Math.min(kLongestPause, longer);
  }

  // What the board shows of it

  get ftueDelaySeconds(): number {
    return this.optimization.getVariable('ftue_delay_seconds');
  }

  get ftueMoveCooldown(): number {
    return this.optimization.getVariable('ftue_move_cooldown');
  }

  get reminderPromptMoveThreshold(): number {
    return this.optimization.getVariable('reminder_move_threshold');
  }

  get reminderTimerSeconds(): number {
    return this.optimization.getVariable('reminder_timer_seconds');
  }

  @computed get shouldShowFtue(): boolean {
    return this.hasStickers && this.movesPlayedWithSticker === 0 && this.movesUntilNextFtue === 0;
  }

  @computed get shouldShowReminderPrompt(): boolean {
    return this.hasStickers && this.movesPlayedWithSticker > 0 && this.timeUntilReminderCooldownFinishes === 0;
  }

  private get hasStickers(): boolean {
    return this.enabled && this.ownedStickers.length > 0;
  }

  get timeUntilReminderCooldownFinishes(): number {
    return TimeUtils.timeUntil(this.lastTimeReminderPromptShowed + this.reminderPromptCurrentCooldown);
  }

  // On every device of the player

  buildLocalData() {
    const { lastTimeMovePlayedWithSticker, lastTimeReminderPromptShowed, movesPlayedWithSticker } = this;
    const { movesUntilNextFtue, reminderPromptCurrentCooldown } = this;
    return {
      lastTimeMovePlayedWithSticker,
      lastTimeReminderPromptShowed,
      movesPlayedWithSticker,
      movesUntilNextFtue,
      reminderPromptCurrentCooldown,
    };
  }

  @action mergeStorageBlobWithLocal(counters: Partial<Counters>): void {
    for (const name of Object.keys(this.buildLocalData()) as (keyof Counters)[]) {
      const value = counters[name];
      if (typeof value === 'number') this[name] = value;
    }
  }

  // For developers

  @action debugClearMovesPlayedWithSticker(): void {
    this.movesPlayedWithSticker = 0;
  }

  /** The board shows it before the next move. */
  @action debugMakeNextMoveShowFtue(): void {
    this.movesPlayedWithSticker = 0;
    this.movesUntilNextFtue = 0;
  }

  @action debugClearCurrentReminderCooldown(): void {
    this.reminderPromptCurrentCooldown = 0;
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    StickersStore: StickersStore;
  }
}
