import { action, observable, observableRef } from 'mobx';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { type ClaimedRewards, readClaim } from './readClaim';
import type { SeasonPassRewardResults } from './SeasonPassRewardResults';

export const SeasonPassRewardsSection = {
  CelebratoryMoment: 'celebratoryMoment',
  MysteryBoxOpening: 'mysteryBoxOpening',
  MysteryBoxContents: 'mysteryBoxContents',
  TileStyles: 'tileStyles',
  ProfileFrames: 'profileFrames',
  Stickers: 'stickers',
  Badges: 'badges',
} as const;
export type SeasonPassRewardsSection = (typeof SeasonPassRewardsSection)[keyof typeof SeasonPassRewardsSection];

function sectionsOf(rewards: ClaimedRewards, claim: SeasonPassRewardResults): readonly SeasonPassRewardsSection[] {
  const isOfSeveralLevels = claim.claimAllTiersFromTo !== undefined;
  const moves = rewards.hasPlainGoods && !isMotionReduced();
  const isThere: Readonly<Record<SeasonPassRewardsSection, boolean>> = {
    celebratoryMoment: moves && isOfSeveralLevels,
    mysteryBoxOpening: moves && !isOfSeveralLevels && Boolean(claim.mysteryBoxOpenAnimation),
    mysteryBoxContents: rewards.hasPlainGoods,
    tileStyles: rewards.tilesetRewards.length > 0,
    profileFrames: rewards.profileFrameRewards.length > 0,
    stickers: rewards.stickerRewards.length > 0,
    badges: rewards.badgeRewards.length > 0,
  };
  return Object.values(SeasonPassRewardsSection).filter(section => isThere[section]);
}

/** What the dialog shows, one after the other. What the claim has not brought is left out. */
export class RewardSections {
  @observableRef accessor rewards: ClaimedRewards | undefined;
  @observableRef private accessor sections: readonly SeasonPassRewardsSection[] = [];
  @observable private accessor place = 0;

  constructor(
    private readonly claim: SeasonPassRewardResults,
    /** The last one is over, or there is none. */
    private readonly onEnd: () => unknown,
  ) {}

  async start(): Promise<void> {
    try {
      this.show(await readClaim(this.claim.rewards));
    } catch (error) {
      DependencyContainer.get(ServiceTypes.Logging).error('SeasonPassRewardsDialog get', error);
    }
    if (!this.currentSection) this.onEnd();
  }

  @action private show(rewards: ClaimedRewards): void {
    this.rewards = rewards;
    this.sections = sectionsOf(rewards, this.claim);
  }

  get currentSection(): SeasonPassRewardsSection | undefined {
    return this.sections[this.place];
  }

  /** Animations end, and players tap meanwhile: only the section that shows is listened to. */
  @action advance(from: SeasonPassRewardsSection): void {
    if (from !== this.currentSection) return;
    // The last one stays while the dialog fades.
    if (this.place < this.sections.length - 1) this.place += 1;
    else this.onEnd();
  }
}
