import { DomainStoreTypes, inject } from '@/core/container';
import { loadedWithTexts } from '@/core/text/translations';
import { SeasonPassLevelState } from '../models/SeasonPassLevelState';

/** How levels stand to the player's, and the dialog for each new one. */
export class ReachedLevels {
  /** The season and the level of the last dialog: each bar on screen asks for it. */
  private shown = '';

  constructor(private readonly store = inject(DomainStoreTypes.SeasonPass)) {}

  forgetPlayer(): void {
    this.shown = '';
  }

  readonly levelState = (level: number): SeasonPassLevelState => {
    const { currentUnlockLevel } = this.store;
    if (level === currentUnlockLevel) return SeasonPassLevelState.Current;
    return level < currentUnlockLevel ? SeasonPassLevelState.Complete : SeasonPassLevelState.Incomplete;
  };

  /** @param level from 1. */
  readonly showLevelUpDialog = async (level: number): Promise<void> => {
    const levelUp = `${this.store.currentSeasonPassChallenge?.id} ${level}`;
    if (levelUp === this.shown) return;
    this.shown = levelUp;
    const { showLevelUp } = await loadedWithTexts(import('../dialogs/showLevelUp'));
    showLevelUp(level);
  };
}
