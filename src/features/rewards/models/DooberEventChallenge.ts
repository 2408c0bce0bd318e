import { Images } from '@/assets/images';
import { isSecureAddress } from '@/core/build/isSecureAddress';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { sanitizeColor } from '@/core/utils/colours';
import { shareOf } from './rewardProgress';

interface WidgetInfo {
  readonly widget_progress_bar_fill_color?: string;
  readonly widget_progress_bar_background_color?: string;
  readonly game_event_widget_title?: string;
  readonly game_event_complete_text?: string;
  readonly game_event_upcoming_text?: string;
  readonly game_event_title?: string;
  readonly game_event_subtitle?: string;
  readonly widget_banner_base_url?: string;
  readonly widget_banner_image_name?: string;
  readonly game_event_widget_image_base_url?: string;
  readonly game_event_widget_image_name?: string;
}

interface EventConfig {
  readonly doober_image_base_url?: string;
  readonly doober_image_name?: string;
  readonly web_view_nav_bar_color?: string;
}

/** What the server says of a challenge in which players collect items. */
export interface DooberEventChallengeModel {
  readonly interval_rewards?: Readonly<Record<string, object>> | null;
  readonly win_conditions?: readonly {
    readonly score: { readonly score_to_win: number; readonly current_score: number };
  }[];
  readonly numGoals: number;
  readonly numGoalsCompleted: number;
  readonly localizedConfigData?: { readonly native_client?: { readonly game_events_widget?: WidgetInfo } } | null;
  readonly challenge_config_data?: { readonly config?: EventConfig } | null;
}

const kTag = 'DooberEventChallenge';

/** The server writes "0x" before colours. */
const colourOf = <Fallback>(colour: string | undefined, fallback: Fallback) =>
  sanitizeColor(colour?.replace(/^0x/i, '#'), fallback, kTag);

/** The key's second part, in per cent. */
const percentOf = (key: string): number => (Number(key.split('.')[1]) || 0) / 100;

/** The event's own picture, from a safe address; otherwise the usual one. */
function pictureAt(base: string | undefined, name: string | undefined) {
  const uri = base && name ? `${base}${name}@3x.png` : '';
  return isSecureAddress(uri) ? { uri } : Images.header_banner_placeholder;
}

/** An event in which players collect items: how far it is, and how it looks. */
export class DooberEventChallenge {
  constructor(public challengeModel?: DooberEventChallengeModel | null) {}

  update(model: DooberEventChallengeModel | null): void {
    this.challengeModel = model;
  }

  /** The rewards on the way, by the share of it at which the player gets them. */
  get intervalRewards() {
    const rewards = Object.entries(this.challengeModel?.interval_rewards ?? {})
      .map(([key, reward]) => ({ ...reward, percent: percentOf(key) }))
      .sort((one, other) => one.percent - other.percent);
    return rewards.map((reward, index) => ({ ...reward, previousRewardPercent: rewards[index - 1]?.percent ?? 0 }));
  }

  private get firstScore() {
    return this.challengeModel?.win_conditions?.[0]?.score;
  }

  get goal(): number {
    return this.challengeModel ? (this.firstScore?.score_to_win ?? this.challengeModel.numGoals) : 1;
  }

  get progress(): number {
    return this.challengeModel ? (this.firstScore?.current_score ?? this.challengeModel.numGoalsCompleted) : 0;
  }

  get percentComplete(): number {
    return shareOf(this.progress, this.goal);
  }

  get widgetInfo(): WidgetInfo | undefined {
    return this.challengeModel?.localizedConfigData?.native_client?.game_events_widget;
  }
  get config(): EventConfig | undefined {
    return this.challengeModel?.challenge_config_data?.config;
  }

  get widgetProgressBarFillColor(): string {
    return colourOf(this.widgetInfo?.widget_progress_bar_fill_color, '');
  }
  get widgetProgressBarBackgroundColor(): string {
    return colourOf(this.widgetInfo?.widget_progress_bar_background_color, '');
  }
  get webViewNavBarColor(): string | null {
    return colourOf(this.config?.web_view_nav_bar_color, null);
  }

  get widgetTitle(): string {
    return this.widgetInfo?.game_event_widget_title ?? '';
  }
  get widgetCompleteText(): string {
    return this.widgetInfo?.game_event_complete_text ?? '';
  }
  get widgetUpcomingText(): string {
    return this.widgetInfo?.game_event_upcoming_text ?? '';
  }
  get title(): string {
    return this.widgetInfo?.game_event_title ?? '';
  }
  get subtitle(): string {
    return this.widgetInfo?.game_event_subtitle ?? '';
  }

  get bannerImageSource() {
    return pictureAt(this.widgetInfo?.widget_banner_base_url, this.widgetInfo?.widget_banner_image_name);
  }
  get widgetImageSource() {
    const { game_event_widget_image_base_url, game_event_widget_image_name } = this.widgetInfo ?? {};
    return pictureAt(game_event_widget_image_base_url, game_event_widget_image_name);
  }
  get dooberImageSource() {
    return pictureAt(this.config?.doober_image_base_url, this.config?.doober_image_name);
  }
}

/** The event that runs at the moment, as far as there are events. */
export const currentDooberEvent = (): DooberEventChallenge | null | undefined =>
  DependencyContainer.find(DomainStoreTypes.DooberEventsChallenge)?.currentChallenge;
