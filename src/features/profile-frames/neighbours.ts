/** What profile frames ask of stores that other features bring. Each may be missing. */
import type { PackageModel } from '@/features/economy';

export interface AchievementFrames {
  /** The rewards that grant frames, by the frame, in the order of their levels. */
  readonly profileFrameRewards: ReadonlyMap<string, PackageModel>;
}

declare module '@/core/container/Token' {
  interface Expected {
    profileFrames: { AchievementsStore: AchievementFrames };
  }
}
