import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { FlashSoloChallengeUIStore } from './FlashSoloChallengeUIStore';

/** The ladders of a few days. */
export function registerFlashLadder(): void {
  DependencyContainer.bind(ScreenStoreTypes.FlashSoloChallenge, FlashSoloChallengeUIStore);
}
