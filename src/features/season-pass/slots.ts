import type { ReactNode } from 'react';
import type { Animated, StyleProp, TextProps, ViewStyle } from 'react-native';
import { featurePart } from '@/ui/featurePart';
import type { GradientProps } from '@/ui/layout/Gradient';
import type { PersonalDooberEventChallengeModel } from './models/PersonalDooberEventChallengeModel';
import type { SeasonPassUnsupportedVersionUpdateDialogContext } from './models/UpdateDialogContext';
import type { SeasonThemeConfig } from './models/SeasonTheme';
import type { PassOrigin } from './taxonomy/words';

interface PersonalGoalsListProps {
  /** What to bring into view: goals know what that is. */
  scrollToGoal?: object | undefined;
  scrollToSection?: string | undefined;
  /** How far the screen's header has made room, in points. */
  shrinkAnimationValue: Animated.Value;
  /** What the header covers of the list, in points. */
  topRoom: number;
}

/** The first tab of the season's screen. Goals bring it. */
export const PersonalGoalsList = featurePart<PersonalGoalsListProps>('PersonalGoalsList');

export interface TourTabsProps {
  /** A copy of the screen's two tabs. */
  tabs: ReactNode;
  /** The tour goes on to the path. */
  isPathNext: boolean;
}

/** Steps of the season's tour that are about goals. Goals bring them. */
export const PersonalGoalsIntroTooltipFTUEDialog = featurePart<TourTabsProps>('PersonalGoalsIntroTooltipFTUEDialog');
export const PersonalGoalsInfoTooltipFTUEDialog = featurePart('PersonalGoalsInfoTooltipFTUEDialog');

export interface SeasonPassInlineNotificationProps {
  title?: string | undefined;
  /** Its parts between "<b>" and "</b>" stand out. */
  message?: string | undefined;
  messageProps?: TextProps | undefined;
  /** Behind everything. */
  linearGradientProps?: GradientProps | undefined;
  theme?: SeasonThemeConfig | undefined;
  ctaButton?: ReactNode;
  renderLeftDecoration?: (() => ReactNode) | undefined;
  renderLowerDecoration?: (() => ReactNode) | undefined;
}

/** What an inline notification shows while a season runs. */
export const SeasonPassInlineNotification =
  featurePart<SeasonPassInlineNotificationProps>('SeasonPassInlineNotification');

export interface SeasonPassLogoHeaderProps {
  /** In place of the season that runs. */
  seasonOverride?: PersonalDooberEventChallengeModel | undefined;
  useWideVersion?: boolean | undefined;
  subtitle?: string | undefined;
  textProps?: TextProps | undefined;
  style?: StyleProp<ViewStyle>;
}

/** The season's logo fills the room that `style` gives it. */
export const SeasonPassLogoHeader = featurePart<SeasonPassLogoHeaderProps>('SeasonPassLogoHeader');

/** Leads to the offer of the VIP side: above the path, and above the goals. It is this high, in points. */
export const SeasonPassUpgradeBanner = featurePart<{ origin: PassOrigin }>('SeasonPassUpgradeBanner');
export const kUpgradeBannerHeight = 66;

/** Where that banner is off: a line with the same way. */
export const SeasonPassVipUnlockCell = featurePart<{ origin: PassOrigin }>('SeasonPassVipUnlockCell');
export const kVipUnlockCellHeight = 40;

/** Says that the season needs a newer app, and leads to it. */
export const SeasonPassUnsupportedVersionUpdateDialog = featurePart<{
  context: SeasonPassUnsupportedVersionUpdateDialogContext;
}>('SeasonPassUnsupportedVersionUpdateDialog');
