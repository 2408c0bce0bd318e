/*
 * Turns the list's reports of visible rows into news for the season pass screen, the path's scroll
 * and tours. Rewards first hand in their views through the two ref callbacks. When visibility
 * changes, the handler pairs the visible levels with those views, updates the screen store, and
 * then announces the rows that came into view.
 */
import type { HostInstance, ListViewToken } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import type { SeasonLevelReward } from '@/features/challenges';
import type { PathScroll } from './PathScroll';

/** Goes on with a dot and the level, from 0: the row of that level has come into view. */
export const kSeasonPassCellViewableEvent = 'SeasonPassCellViewable';

interface Viewable {
  readonly viewableItems: readonly ListViewToken[];
  readonly changed: readonly ListViewToken[];
}

/** Tells others which rows are in view, and hands tours the rewards that they point at. */
export class ViewableRows {
  firstFreeReward: HostInstance | null = null;
  /** The rewards of the rows in view. */
  currentVipRewardRefs: readonly { readonly index: number; readonly ref: HostInstance | null }[] = [];
  private readonly vipRewards = new Map<number, HostInstance | null>();

  constructor(private readonly scroll: PathScroll) {}

  readonly takeFirstFreeReward = (view: HostInstance | null): void => void (this.firstFreeReward = view);
  /**
   * Makes a new callback for the given level. When React detaches the view it passes null, so the
   * level keeps its entry, without a view.
   */
  readonly takeVipReward = (level: number) => (view: HostInstance | null) => void this.vipRewards.set(level, view);

  readonly onViewableItemsChanged = ({ changed, viewableItems }: Viewable): void => {
    const store = DependencyContainer.get(ScreenStoreTypes.SeasonPass);
    const levels = viewableItems.map(levelOf);
    // A snapshot of this moment: a visible row whose reward has no view yet gets a null ref, and
    // keeps it until the next change.
    this.currentVipRewardRefs = levels.map(level => ({ index: level, ref: this.vipRewards.get(level) ?? null }));
    if (levels.includes(this.currentItemToScroll)) store.setVIPRewardRefsReady(true);
    if (levels[0] !== undefined) store.updateTopVisibleLevel(levels[0]);
    for (const row of changed) {
      // Rows that went out of view are in the changed ones too, and are not announced.
      if (!row.isViewable) continue;
      const level = levelOf(row);
      DependencyContainer.get(ServiceTypes.EventEmitter).emit(`${kSeasonPassCellViewableEvent}.${level}`);
      this.scroll.see(level);
    }
  };

  private get currentItemToScroll(): number {
    // Zero and below mean no highlight here: with -1 highlighted and level 4 unlocked, the answer
    // is 4.
    const { currentHighlightedLevel } = DependencyContainer.get(ScreenStoreTypes.SeasonPass);
    if (currentHighlightedLevel > 0) return currentHighlightedLevel;
    return DependencyContainer.get(DomainStoreTypes.SeasonPass).currentUnlockLevel;
  }
}

const levelOf = ({ item }: ListViewToken): number => (item as SeasonLevelReward).level;
