/*
 * Opens the two streak dialogs and supplies the addresses of the demo film and its still picture.
 * Each dialog's module is loaded on demand through loadedWithTexts, and only then is the dialog
 * handed to the dialog store, so the promise settles once the dialog has been requested, not when
 * the player closes it.
 */
import { createElement } from 'react';
import { computed } from 'mobx';
import { DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes } from '@/core/container';
import { loadedWithTexts } from '@/core/text/translations';
import type { SoloChallengeMultiType } from '../models/SoloChallengeMultiType';

/** Explains wins in a row. */
export class SoloChallengeStreakUIStore extends InjectableBase {
  constructor(
    private readonly configStore = inject(DomainStoreTypes.Config),
    private readonly dialogUIStore = inject(ScreenStoreTypes.Dialog),
  ) {
    super(ScreenStoreTypes.SoloChallengeStreak);
    this.awaitDependenciesAndInit();
  }

  async showStreakInfoDialog(multiType: SoloChallengeMultiType): Promise<void> {
    const { SoloChallengeStreakInfoDialog } = await loadedWithTexts(import('./SoloChallengeStreakInfoDialog'));
    this.dialogUIStore.show(() => createElement(SoloChallengeStreakInfoDialog, { multiType }));
  }

  async showStreakActivationFTUE(multiType: SoloChallengeMultiType): Promise<void> {
    const { SoloChallengeStreakFTUEActivationDialog } = await loadedWithTexts(
      import('./SoloChallengeStreakFTUEActivationDialog'),
    );
    this.dialogUIStore.show(() => createElement(SoloChallengeStreakFTUEActivationDialog, { multiType }));
  }

  /** The address of a film that shows tiles with their bonus, and of its first picture. */
  @computed get streakDemoVideoUri(): string {
    // Base and file name are joined with nothing between them, so the config string has to bring
    // its own closing slash.
    return `${this.configStore.getString('SoloSeriesSharedBaseImageUrl')}sc_streaks_ftue.mp4`;
  }
  @computed get streakDemoVideoInitialFrameUri(): string {
    return `${this.configStore.getString('SoloSeriesSharedBaseImageUrl')}sc_streaks_ftue.png`;
  }
}

/**
 * Adds the store's type to the container's Bound interface by declaration merging; this has no
 * effect at run time.
 */
declare module '@/core/container/Token' {
  interface Bound {
    SoloChallengeStreakUIStore: SoloChallengeStreakUIStore;
  }
}
