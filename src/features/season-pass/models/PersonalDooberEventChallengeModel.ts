import { ChallengeType } from '@/core/catalogue/ChallengeType';
import { LocUtils } from '@/core/text/LocUtils';
import { TimeUtils } from '@/core/time/TimeUtils';
import {
  kActiveRefreshRateInMillis,
  type PersonalChallengeModel,
  type SeasonLevelReward,
  type SeasonReward,
} from '@/features/challenges';
import type { ClaimableData } from '@/features/economy';
import { DooberEventChallenge, type DooberEventChallengeModel } from '@/features/rewards';
import { serverAssetSource } from '@/ui/pictures/serverAssets';
import { claimBannerOf, type SeasonAssets } from './seasonAssets';
import { getThemeFromStyle, seasonThemeFrom, type SeasonThemeConfig } from './SeasonTheme';

interface SeasonTexts {
  readonly season_name?: string;
}

/** What the server has configured for a season. */
interface SeasonPassConfig {
  readonly assets?: SeasonAssets;
  readonly localizations?: Readonly<Record<string, SeasonTexts>>;
  readonly theme?: object;
  readonly use_legacy_vip_dialog?: boolean;
  /** "5.2": major and minor number of the first version of the app that can show it. */
  readonly minimum_version_supported?: string | number;
  readonly pass_bundle_base_name?: string;
}

/** A reward that waits, as the economy has it. */
interface SeasonClaimable {
  readonly data?: Pick<ClaimableData, 'level' | 'vip' | 'bonus_level'> | undefined;
}

/** What the points of goals fill up: a season, or without one the bar to the next box. */
export class PersonalDooberEventChallengeModel extends DooberEventChallenge {
  constructor(readonly personalChallengeModel: PersonalChallengeModel) {
    super(personalChallengeModel as DooberEventChallengeModel);
  }

  get id(): number {
    return this.personalChallengeModel.id;
  }

  get seasonPassConfig(): SeasonPassConfig | undefined {
    return this.personalChallengeModel.configData as SeasonPassConfig | undefined;
  }

  // Levels count from 0

  get level(): number {
    return this.personalChallengeModel.level;
  }
  get levelProgress(): number {
    return this.personalChallengeModel.level_progress;
  }
  get levelTarget(): number {
    return this.personalChallengeModel.level_target;
  }
  get displayLevel(): number {
    return this.personalChallengeModel.displayLevel;
  }
  /** In order, bonus levels last. */
  get levelRewards(): readonly SeasonLevelReward[] {
    return this.personalChallengeModel.levelRewards;
  }

  get numberOfLevels(): number {
    return this.levelRewards.filter(({ isBonus }) => !isBonus).length;
  }
  get numberOfBonusLevels(): number {
    return this.levelRewards.length - this.numberOfLevels;
  }
  /** The last regular level is reached. */
  get isCompleted(): boolean {
    return this.level >= this.numberOfLevels - 1;
  }
  get isBonusCompleted(): boolean {
    return this.level >= this.levelRewards.length - 1;
  }

  get isActive(): boolean {
    const { timeLeft, startTime } = this.personalChallengeModel;
    return timeLeft > 0 && startTime < TimeUtils.serverNow(kActiveRefreshRateInMillis);
  }

  private get isSeason(): boolean {
    return this.personalChallengeModel.type === ChallengeType.SeasonPassDooberEvent;
  }

  /** How far the player is on the way to the next reward: in a season, within the level. Analytics of goals tell it, too. */
  get progressForTaxonomy(): number {
    return this.isSeason ? this.levelProgress : this.progress;
  }
  /** What the next reward takes. */
  get rewardTarget(): number {
    return this.isSeason ? this.levelTarget : this.goal;
  }

  /** What a reward that waits pays out. */
  getRewardForClaimable(claimable: SeasonClaimable | null | undefined): SeasonReward | null {
    if (!claimable?.data) return null;
    const { level = -1, vip, bonus_level } = claimable.data;
    const rewards = this.levelRewards[bonus_level ? this.levelRewards.length - 1 : level];
    return (vip ? rewards?.rewardVip : rewards?.rewardFree) ?? null;
  }

  // How it looks and what it is called

  get localizedConfigData(): SeasonTexts | undefined {
    return LocUtils.chooseFromLocaleMap(this.seasonPassConfig?.localizations);
  }
  get localizedSeasonName(): string {
    return this.localizedConfigData?.season_name ?? '';
  }
  get shouldUseLegacyVIPDialog(): boolean {
    return this.seasonPassConfig?.use_legacy_vip_dialog === true;
  }
  get seasonPassThemeConfig(): SeasonThemeConfig {
    return seasonThemeFrom(this.seasonPassConfig?.theme);
  }
  readonly getThemeFromStyle = getThemeFromStyle;

  /** One of the season's own pictures, such as "header_bg". */
  getAssetSourceByKey(key: string): { uri: string } | undefined {
    return serverAssetSource(this.seasonPassConfig?.assets, key);
  }
  /** The app's own without one. */
  get claimBannerAnimationSource() {
    return claimBannerOf(this.seasonPassConfig?.assets);
  }
}
