import { action, computed, observable, observableRef } from 'mobx';
import type { Images } from '@/assets/images';
import { GameType } from '@/core/bridge/GameType';
import { kStoreSwapPlusProductId } from '@/core/catalogue/productIds';
import { DomainStoreTypes, inject, ScreenStoreTypes, ServiceTypes, type Token } from '@/core/container';
import { PyxoEvent } from '@/core/events/PyxoEvent';
import { raw, serialisable } from '@/core/model';
import type { ClientDataBlobProducer } from '@/core/remote-storage/ClientDataBlobProducer';
import type { PackageModel } from '@/features/economy';
import type { GameDataModel, GameModel } from '@/features/games';
import { type GameMode, modeOf } from '../models/gameModes';
import { type OpenGame, openGameOf } from '../models/OpenGame';
import type { MovePowerUpTaxonomy, MoveStats } from '../MovePowerUpTaxonomy';
import { followOtherDevices } from './followOtherDevices';
import { type SharedPrompts, UpgradeStore } from './UpgradeStore';

/** How the app remembers that the power-up or its upgrade was used for a move. */
interface Mark {
  /** In the game's data: the move's index. */
  readonly field: keyof GameDataModel & `last_${string}_move_index`;
  /** In the store, for types of games that have no record. */
  readonly flag: 'isActiveForMove' | 'isPlusActiveForMove';
  readonly unrecorded: readonly GameType[];
  /** The flag's name on other devices. */
  readonly sharedFlag: string;
}

export interface MovePowerUpNames {
  readonly productId: string;
  readonly packageIds: Readonly<Record<GameMode['key'], string>>;
  readonly base: Mark;
  readonly plus: Mark;
  readonly taxonomy: MovePowerUpTaxonomy;
  /** What the names of its texts begin with. */
  readonly texts: 'heat_map' | 'word_finder';
  readonly superCharge: { readonly image: keyof typeof Images; readonly colour: string };
}

interface SharedPart extends SharedPrompts {
  readonly ftueSurfaceCount?: number;
  readonly [sharedFlag: string]: unknown;
}

interface UseAnswer {
  readonly product_identifier?: string;
  readonly game_data?: { readonly game_id?: number | string };
}

const kNoMove = -1;

const keyOf = ({ id }: GameModel, { field }: Mark) => `${id} ${field}`;

/**
 * A power-up that shows the player something for one move: the heat map or the word finder. One piece pays for the move,
 * in which it can be hidden and shown again. The upgrade shows more, and costs coins.
 */
export abstract class MovePowerUpStore extends UpgradeStore implements ClientDataBlobProducer {
  /** For whatever game is on the board. */
  @observable accessor isVisible = false;
  @serialisable() @observable accessor isActiveForMove = false;
  @serialisable() @observable accessor isPlusActiveForMove = false;
  /** How often the board has explained the power-up. */
  @serialisable() @observable accessor ftueSurfaceCount = 0;
  /** By game and field. A record that the server sends may be older than the use that it lacks. */
  @serialisable(raw()) @observableRef accessor paidMoves: Readonly<Record<string, number>> = {};
  private stats: MoveStats | undefined;

  constructor(
    name: Token<unknown>,
    readonly names: MovePowerUpNames,
    private readonly gameStore = inject(DomainStoreTypes.Game),
    protected readonly economyStore = inject(DomainStoreTypes.Economy),
    protected readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    protected readonly gameboardStore = inject(ScreenStoreTypes.Gameboard),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
  ) {
    super(name);
    this.awaitDependenciesAndInit();
  }

  override initDefaultValues(): void {
    this.eventEmitterService.addListener(PyxoEvent.PostHubixInventoryItemsUse, this.handleHubixInventoryUse);
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    followOtherDevices(this.names.productId, () => this.isActivated);
  }

  override forgetPlayer(): void {
    this.isVisible = false;
    this.stats = undefined;
  }

  get enabled(): boolean {
    return true;
  }

  get isPlusEnabled(): boolean {
    return this.upgradeMode !== undefined;
  }

  /** An empty text where no upgrade exists. */
  get plusPackageId(): string {
    const mode = modeOf(this.gameboardStore.attachedGameType);
    return mode ? this.names.packageIds[mode.key] : '';
  }

  get plusPackage(): PackageModel | undefined {
    return this.economyStore.getPackageModel(this.plusPackageId);
  }

  // For the move to be made now

  @computed get isActivated(): boolean {
    return this.isMarked(this.names.base);
  }

  @computed get isPlusActivated(): boolean {
    return this.isMarked(this.names.plus);
  }

  @computed get isPlusPromptDue(): boolean {
    return this.isAutoPromptDue && !this.isPlusActivated;
  }

  /** Holds at once, and settles when the server knows. */
  activate(open: OpenGame): Promise<void> {
    return this.mark(this.names.base, open);
  }

  async activatePlus(open: OpenGame): Promise<void> {
    await this.mark(this.names.plus, open);
    const { taxonomy } = this.names;
    taxonomy.trackPlusUse(this.economyStore.coinBalance);
    taxonomy.trackPlusUpgradeStats(this.stats);
  }

  /** The player has other tiles, or the board begins the next move of a game without a record. */
  @action async resetActivation(open = openGameOf(this.gameboardStore)): Promise<void> {
    const { base, plus } = this.names;
    const { game, gameType } = open;
    if (gameType && base.unrecorded.includes(gameType)) {
      this.isActiveForMove = false;
      this.isPlusActiveForMove = false;
    } else if (game && (this.isMarked(base, open) || this.isMarked(plus, open))) {
      await this.write(game, [base, plus], kNoMove);
    }
  }

  @action resetVisibility(): void {
    this.isVisible = false;
  }

  readonly toggleVisibility = action((): void => {
    this.isVisible = !this.isVisible;
  });

  @action incrementFtueSurfaceCount(): void {
    this.ftueSurfaceCount += 1;
  }

  // For analytics

  setStats(stats: MoveStats | undefined): void {
    this.stats = stats ?? this.stats;
  }

  trackMoveMade(isPlusMove: boolean): void {
    this.names.taxonomy.trackWordPlayed(this.stats, this.isVisible, this.isPlusActivated, isPlusMove);
  }

  // On every device of the player

  buildLocalData(): object {
    const { autoPromptData, autoPromptSurfaceTurnDelay, ftueSurfaceCount, names } = this;
    return {
      autoPromptData,
      autoPromptSurfaceTurnDelay,
      ftueSurfaceCount,
      [names.base.sharedFlag]: this.isActiveForMove,
      [names.plus.sharedFlag]: this.isPlusActiveForMove,
    };
  }

  @action mergeStorageBlobWithLocal(part: SharedPart): void {
    const { base, plus } = this.names;
    this.mergeAutoPrompts(part);
    this.ftueSurfaceCount = part.ftueSurfaceCount ?? this.ftueSurfaceCount;
    for (const { flag, sharedFlag } of [base, plus]) this[flag] = Boolean(part[sharedFlag] ?? this[flag]);
  }

  private isMarked(mark: Mark, { game, gameType } = openGameOf(this.gameboardStore)): boolean {
    if (gameType && mark.unrecorded.includes(gameType)) return this[mark.flag];
    return !!game && [game.game_data[mark.field], this.paidMoves[keyOf(game, mark)]].includes(game.currentMoveIndex);
  }

  @action private async mark(mark: Mark, { game, gameType }: OpenGame): Promise<void> {
    const here = openGameOf(this.gameboardStore);
    if (game === here.game && gameType === here.gameType) this.isVisible = gameType !== undefined;
    if (gameType && mark.unrecorded.includes(gameType)) this[mark.flag] = true;
    else if (game) await this.write(game, [mark], game.currentMoveIndex);
  }

  private async write(game: GameModel, marks: readonly Mark[], moveIndex: number): Promise<void> {
    const isOfNow = ([key, index]: readonly [string, number]) =>
      this.gameStore.getGame(Number.parseInt(key, 10))?.currentMoveIndex === index;
    this.paidMoves = Object.fromEntries([
      ...Object.entries(this.paidMoves).filter(isOfNow),
      ...marks.map(mark => [keyOf(game, mark), moveIndex] as const),
    ]);
    const game_data = Object.fromEntries(marks.map(({ field }) => [field, moveIndex]));
    game.game_data.updatePartially(game_data);
    await this.gameStore.updateGameData({ id: game.id, game_data });
  }

  /** What was shown for the old tiles is worth nothing with new ones. The answer names the game in which they were drawn. */
  private readonly handleHubixInventoryUse = async (answer: UseAnswer | null): Promise<void> => {
    await this.whenInitialized;
    if (answer?.product_identifier !== kStoreSwapPlusProductId) return;
    const game = this.gameStore.getGame(Number(answer.game_data?.game_id));
    void this.resetActivation(game && { game, gameType: game.gameType });
  };
}

/** Types of games that have no record to hold the marks of heat map and word finder. */
export const kUnrecorded: readonly GameType[] = [GameType.DailyChallenge];
