import { ScreenStoreTypes, DependencyContainer } from '@/core/container';
import { isAndroid } from '@/core/build/isAndroid';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { kListStart } from '@/ui/layout/kListStart';
import { SlowScroll } from '@/ui/layout/SlowScroll';
import { InteractionManager } from '@/ui/platform/InteractionManager';
import { SeasonPassTaxonomy } from '../taxonomy/SeasonPassTaxonomy';
import { listScrollOffsetByIndex, type PathMeasures } from './pathLayout';

interface ScrolledList {
  scrollToOffset(to: { offset: number; animated?: boolean }): unknown;
  scrollToEnd(how?: { animated?: boolean }): unknown;
}

interface Path extends PathMeasures {
  readonly list: ScrolledList | null;
  readonly rowCount: number;
}

/** The first level and every fifth are counted when they come into view. */
const kMilestone = 5;
/** While it shows all that there is to win. */
const kRowsPerSecond = 8;

/** Moves the list, and knows whether the player does so. Levels count from 0. */
export class PathScroll {
  private isUserScroll = false;
  private isScrolling = false;
  private isHeld = false;
  private readonly slowScroll = new SlowScroll();
  /** The milestones of this scroll, from 1. */
  private milestones: readonly number[] = [];
  private lastMilestone = 1;
  private timer: ReturnType<typeof setTimeout> | undefined;

  constructor(private readonly path: () => Path) {}

  /** Whatever `work` asks for, the list stays where it is. */
  hold(work: () => void): void {
    this.isHeld = true;
    try {
      work();
    } finally {
      this.isHeld = false;
    }
  }

  /** One row stays in view above the level's. A negative level is none. */
  scrollToLevel(index: number, isAnimated = !isMotionReduced()): void {
    const { list, rowCount, ...measures } = this.path();
    if (index < 0 || !list || this.isHeld) return;
    this.slowScroll.stop();
    this.beginScrollTracking(false);
    if (index >= rowCount) {
      InteractionManager.runAfterInteractions(() => this.path().list?.scrollToEnd({ animated: isAnimated }));
      return;
    }
    const offset = Math.max(listScrollOffsetByIndex(index, measures) - measures.rowHeight, kListStart);
    list.scrollToOffset({ offset, animated: isAnimated });
    // Android does not tell of the end.
    if (isAndroid()) this.timer = setTimeout(this.endScrollTracking, kSecondInMillis);
  }

  /** From the first level to the last one, for a tour. */
  runThrough(onEnd: () => void): void {
    const { rowCount, rowHeight } = this.path();
    const scrollTo = (share: number) => {
      const { list } = this.path();
      list?.scrollToOffset({ offset: share * rowCount * rowHeight, animated: false });
      return list !== null;
    };
    this.slowScroll.start((rowCount / kRowsPerSecond) * kSecondInMillis, scrollTo, onEnd);
  }

  readonly beginDrag = (): void => this.beginScrollTracking(true);
  /** Without speed the list stands still at once. */
  readonly endDrag = ({ nativeEvent }: { nativeEvent: { velocity?: { y: number } | undefined } }): void => {
    if (!nativeEvent.velocity?.y) this.endScrollTracking();
  };

  readonly endScrollTracking = (): void => {
    clearTimeout(this.timer);
    const [first, ...rest] = this.milestones;
    if (first !== undefined) {
      const [lowest, highest] = [Math.min(first, ...rest), Math.max(first, ...rest)];
      SeasonPassTaxonomy.trackScrollLevelDisplayed(lowest, this.isUserScroll);
      if (highest !== lowest) SeasonPassTaxonomy.trackScrollLevelDisplayed(highest, this.isUserScroll);
    }
    this.milestones = [];
    this.isScrolling = false;
    this.isUserScroll = false;
    uiStore().setIsScrolling(false);
  };

  /** A row has come into view. */
  see(level: number): void {
    const displayed = level + 1;
    if (level > 0 && displayed % kMilestone > 0) return;
    // Where the scroll came from counts, too.
    this.milestones = [...(this.milestones.length > 0 ? this.milestones : [this.lastMilestone]), displayed];
    this.lastMilestone = displayed;
  }

  private beginScrollTracking(isUserScroll: boolean): void {
    clearTimeout(this.timer);
    if (this.isScrolling && this.isUserScroll !== isUserScroll) this.endScrollTracking();
    this.isUserScroll = isUserScroll;
    this.isScrolling = true;
    if (isUserScroll) uiStore().setIsScrolling(true);
  }
}

const uiStore = () => DependencyContainer.get(ScreenStoreTypes.SeasonPass);
