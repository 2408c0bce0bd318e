import { compareStructural, observable, runInAction, when } from 'mobx';
import { DependencyContainer, DomainStoreTypes, follow, ScreenStoreTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';

/** How long the bar waits for keys that are under way to it. */
const kLongestFlight = 5 * kSecondInMillis;
/** How long the bar stays full after a new level, in milliseconds. */
const kFullBar = 1500;

/** Levels count from 0. */
interface Standing {
  readonly level: number;
  readonly progress: number;
  readonly goal: number;
}

/** From the level that the bar has shown to the one that the player has reached meanwhile. */
export interface LevelUp {
  readonly from: number;
  readonly to: number;
}

const readStanding = (): Standing => {
  const { currentPlayerLevelGoal, currentPlayerLevelProgress } = DependencyContainer.get(ScreenStoreTypes.SeasonPass);
  const { currentUnlockLevel } = DependencyContainer.get(DomainStoreTypes.SeasonPass);
  return { level: currentUnlockLevel, progress: currentPlayerLevelProgress, goal: currentPlayerLevelGoal };
};

/** What a bar shows of the season. New points wait until the player can see them: keys land first, dialogs and other screens close. */
export class LevelProgress {
  @observable accessor shown = readStanding();
  /** Set while the bar is full and the gem of the new level rises. */
  @observable accessor levelUp: LevelUp | undefined;

  @observable private accessor isInFront = true;
  @observable private accessor areKeysFlying = false;
  @observable private accessor hasEnded = false;
  private flight: ReturnType<typeof setTimeout> | undefined;
  private isCatchingUp = false;

  /** @param playLevelUp settles when it is over. */
  constructor(private readonly playLevelUp: (levelUp: LevelUp) => Promise<unknown>) {}

  /** Answers a function that ends it. */
  readonly follow = (): (() => void) => {
    const dispose = follow('LevelProgress.standing', readStanding, () => void this.catchUp(), {
      equals: compareStructural,
    });
    return () => {
      dispose();
      clearTimeout(this.flight);
      runInAction(() => (this.hasEnded = true));
    };
  };

  /** Whether no other screen lies over the bar's. */
  setInFront(isInFront: boolean): void {
    runInAction(() => (this.isInFront = isInFront));
  }

  readonly awaitKeys = (): void => {
    this.setKeysFlying(true);
    this.flight = setTimeout(this.welcomeKeys, kLongestFlight);
  };
  readonly welcomeKeys = (): void => this.setKeysFlying(false);

  private setKeysFlying(areFlying: boolean): void {
    clearTimeout(this.flight);
    runInAction(() => (this.areKeysFlying = areFlying));
  }

  private async catchUp(): Promise<void> {
    if (this.isCatchingUp) return;
    this.isCatchingUp = true;
    while (!this.hasEnded && !compareStructural(this.shown, readStanding())) {
      await this.whenSeen();
      if (this.hasEnded) return;
      const { level } = readStanding();
      if (level > this.shown.level) await this.rise(level);
      else this.showNow();
    }
    this.isCatchingUp = false;
  }

  private whenSeen(): Promise<void> {
    const dialogUIStore = DependencyContainer.get(ScreenStoreTypes.Dialog);
    const isHidden = this.areKeysFlying ? () => this.areKeysFlying : () => dialogUIStore.isShowingDialog;
    return when(() => this.hasEnded || (this.isInFront && !isHidden()));
  }

  private showNow(): void {
    runInAction(() => {
      this.shown = readStanding();
      this.levelUp = undefined;
    });
  }

  private async rise(to: number): Promise<void> {
    const { goal, level: from } = this.shown;
    // The bar of the bonus levels has no gem to wait for.
    if (DependencyContainer.get(DomainStoreTypes.SeasonPass).isSeasonComplete) this.showNow();
    else
      runInAction(() => {
        this.shown = { level: from, progress: goal, goal };
        this.levelUp = { from, to };
      });
    await Promise.all([this.playLevelUp({ from, to }), TimeUtils.sleep(kFullBar)]);
    if (!this.hasEnded) this.showNow();
  }
}
