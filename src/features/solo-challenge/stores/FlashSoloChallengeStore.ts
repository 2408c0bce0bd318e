import { DomainStoreTypes } from '@/core/container';
import { WarmLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { SoloChallengeMultiType } from '../models/SoloChallengeMultiType';
import { SoloChallengeStore } from './SoloChallengeStore';

/** The ladders that stand for a few days. */
export class FlashSoloChallengeStore extends SoloChallengeStore {
  constructor() {
    super(DomainStoreTypes.FlashSoloChallenge);
  }

  override get multiSoloChallengeType() {
    return SoloChallengeMultiType.FLASH;
  }

  override get optimizationMultiLadder() {
    return this.initialized
      ? this.optimizationStore.getOptimization(WarmLaunchOptimizations.MultipleSoloChallenge)
      : null;
  }

  override get isChallengeSequenceEnabled() {
    return true;
  }

  /** There are none outside of sequences. */
  protected override get fallbackSequence() {
    return null;
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    FlashSoloChallengeStore: FlashSoloChallengeStore;
  }
}
