import type { ReactNode } from 'react';
import { AppInfoService } from '@/core/build/AppInfoService';
import { ChallengeGoalType } from '@/core/catalogue/ChallengeGoalType';
import type { ChallengeType } from '@/core/catalogue/ChallengeType';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { loc } from '@/core/text/loc';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import type { PersonalGoalModel } from '@/features/challenges';
import type { SeasonThemeConfig } from '@/features/season-pass';
import { buildLink } from '@/shell/links/dynamic/DynamicLinkService';
import { DeepLinkAction } from '@/shell/links/vocabulary/deepLinkNames';
import { DeepLinkScreen } from '@/shell/links/vocabulary/DeepLinkScreen';
import { TileWord } from '@/ui/controls/TileWord';
import { featurePart } from '@/ui/featurePart';
import type { InlineNotificationOptions } from '@/ui/notices/InlineNotificationOptions';
import { kPersonalGoalsInlineNotificationIdentifier } from '@/ui/notices/InlineNotificationTaxonomy';
import { isPersonalGoalsSection, type PersonalGoalsSection } from '../models/PersonalGoalsSection';
import type { PersonalGoalDefinition } from '../models/PersonalGoalsSectionData';
import { PersonalGoalsTaxonomy } from '../PersonalGoalsTaxonomy';

type Draw = (() => ReactNode) | undefined;

const kAutoDismissTime = 4 * kSecondInMillis;

const linkToGoals = (section?: PersonalGoalsSection): string =>
  buildLink(`https://www.${AppInfoService.webDomain()}`, {
    qv_action: DeepLinkAction.Navigate,
    qv_screen: DeepLinkScreen.PersonalGoalsScreen,
    qv_section: isPersonalGoalsSection(section) ? section : undefined,
  });
const openGoals = (section?: PersonalGoalsSection) =>
  DependencyContainer.get(ScreenStoreTypes.DeepLink).handleLink(linkToGoals(section));

export interface GoalNoticeProps {
  readonly title: string;
  readonly message: string | undefined;
  readonly lowerDecoration: Draw;
  /** Only a season's notice has room for it. */
  readonly ctaElement: ReactNode;
  readonly goal?: PersonalGoalModel | undefined;
  /** The theme of the season that runs. */
  readonly season?: SeasonThemeConfig | undefined;
}

/** What the notices show. */
export const GoalNotice = featurePart<GoalNoticeProps>('GoalNotice');

export interface GoalNoticeButtonProps {
  /** For those who only hear the button. */
  readonly description: string;
  readonly isClaimable?: boolean;
  /** Where the list opens. */
  readonly goal?: PersonalGoalDefinition;
  readonly section?: PersonalGoalsSection;
}
/** Leads from a season's notice to the list of goals. */
export const GoalNoticeButton = featurePart<GoalNoticeButtonProps>('GoalNoticeButton');
export const renderNoticeButton = (props: GoalNoticeButtonProps): ReactNode => <GoalNoticeButton {...props} />;

/** In the colours of the season that runs. */
function noticeOf(
  uniqueIdentifier: string,
  content: GoalNoticeProps,
  onPress: () => unknown,
): InlineNotificationOptions {
  const season = DependencyContainer.find(ScreenStoreTypes.SeasonPass)?.currentSeasonThemeConfig;
  return {
    kind: 'news',
    uniqueIdentifier,
    autoDismissTime: kAutoDismissTime,
    backgroundColor: season?.pglGameboardGradient?.start,
    // A small phone has no room for it beside the text. A press leads there all the same.
    callToAction: season || DeviceInfoService.isSmallScreenDevice() ? undefined : loc('pgl_goal_notif_cta'),
    onPress,
    hasOwnButton: season !== undefined && Boolean(content.ctaElement),
    renderContent: () => <GoalNotice {...content} season={season} />,
    showClose: true,
    theme: season?.dialogTheme,
  };
}

/** The goal itself is known where the player has just reached it: then the notice shows what it asked and pays. */
export function createGoalNotif(
  title: string,
  message: string | undefined,
  challengeType: ChallengeType,
  goalType: ChallengeGoalType | undefined,
  goalIndex: number | undefined,
  lowerDecoration?: Draw,
  ctaElement?: ReactNode,
  goal?: PersonalGoalModel,
): InlineNotificationOptions {
  const count = (isClicked: boolean) =>
    PersonalGoalsTaxonomy.trackInlineCtaClicked(isClicked, challengeType, goalType, goalIndex);
  count(false);
  const id = [kPersonalGoalsInlineNotificationIdentifier, challengeType, goalType, goalIndex ?? -1].join('_');
  return noticeOf(id, { title, message, lowerDecoration, ctaElement, goal }, () => {
    void openGoals();
    count(true);
  });
}

export const createSectionNotif = (
  title: string,
  message: string | undefined,
  section: PersonalGoalsSection,
  lowerDecoration?: Draw,
  ctaElement?: ReactNode,
  id = `${kPersonalGoalsInlineNotificationIdentifier}_${section}`,
): InlineNotificationOptions => noticeOf(id, { title, message, lowerDecoration, ctaElement }, () => openGoals(section));

const kTileSize = 17;

/** The word whose letters the goal has asked for. */
export const renderGoalSpecficDescriptionContent = (goal: PersonalGoalModel | null | undefined): Draw =>
  goal?.type === ChallengeGoalType.PlayLettersFromWord
    ? () => <TileWord word={String(goal.subtype)} tileSize={kTileSize} />
    : undefined;
