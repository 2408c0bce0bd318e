/*
 * Wraps one challenge model and turns its loosely typed config data into the looks, texts,
 * pictures and progress figures that a flash event's screens read. Nothing is copied at
 * construction: the getters go back to the model, so they follow it as it changes. Missing config
 * or text data falls back to an empty object, which keeps the getters from throwing.
 */
import { computed } from 'mobx';
import type { ImageURISource } from 'react-native';
import { isSecureAddress } from '@/core/build/isSecureAddress';
import { type ChallengeModel, eventStylesFrom } from '@/features/challenges';

interface FlashEventConfig {
  /** It shows until it ends, also to players who have reached its goal. */
  readonly display_when_completed?: boolean;
  readonly feature_earned_tile?: { readonly tileset_id?: string };
  readonly styles?: unknown;
  readonly logo_image_url?: string;
  readonly reward_image_url?: string;
  readonly ribbon_image_url?: string;
  readonly ribbon_icon_url?: string;
  readonly cell_background_image_url?: string;
}

interface FlashEventTexts {
  readonly title?: string;
  readonly message?: string;
  readonly completion_text?: string;
  readonly completion_banner_text?: string;
}

/**
 * An address that fails the check gives undefined, so the picture is left out instead of being
 * requested.
 */
const pictureAt = (uri: unknown): ImageURISource | undefined => (isSecureAddress(uri) ? { uri } : undefined);

/** A challenge for a few hours or days that brings its own looks and texts. */
export class FlashEventChallenge {
  constructor(readonly challengeModel: ChallengeModel) {}

  private get settings(): FlashEventConfig {
    return this.challengeModel.configData ?? {};
  }

  /**
   * Computed, so observers share one object until the settings change. The styles arrive untyped
   * and pass through eventStylesFrom first.
   */
  @computed get config() {
    const { display_when_completed, feature_earned_tile, styles } = this.settings;
    return { display_when_completed, feature_earned_tile, styles: eventStylesFrom(styles) };
  }

  // What it says

  get localizedData(): FlashEventTexts {
    return (this.challengeModel.localizedConfigData ?? {}) as FlashEventTexts;
  }
  get message(): string {
    return this.localizedData.message ?? '';
  }
  get completionText(): string {
    return this.localizedData.completion_text ?? '';
  }
  get completionBannerText(): string {
    return this.localizedData.completion_banner_text ?? '';
  }

  // How far the player is

  get progress(): number {
    return this.challengeModel.totalProgress;
  }
  get goal(): number {
    // Goals of 10 and 20 add up to 30. Without goals the sum is 0, which percentComplete has to
    // guard against.
    return this.challengeModel.progress.reduce((sum, { goal_value }) => sum + goal_value, 0);
  }
  /** A share. */
  percentComplete(progress: number): number {
    // Runs from 0 to 1, not to 100: 15 of a goal of 30 gives 0.5. It is not capped, so 45 gives
    // 1.5.
    return this.goal > 0 ? progress / this.goal : 0;
  }

  // Its pictures

  get logoImageSource() {
    return pictureAt(this.settings.logo_image_url);
  }
  get rewardImageSource() {
    return pictureAt(this.settings.reward_image_url);
  }
  get ribbonImageSource() {
    return pictureAt(this.settings.ribbon_image_url);
  }
  get ribbonIconSource() {
    return pictureAt(this.settings.ribbon_icon_url);
  }
  get cellBackgroundImageSource() {
    return pictureAt(this.settings.cell_background_image_url);
  }
}
