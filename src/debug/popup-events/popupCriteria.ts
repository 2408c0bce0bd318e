/*
 * Collects, for one popup at one moment, the labelled criteria that decide whether it shows.
 * criteriaOf hands the same facts to one function per group, and each returns label and text pairs
 * ready for display. areAllMet then judges those same texts: a single value containing the failing
 * text is enough to say no, while an unavailable value does not count against the popup.
 */
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { TimeUtils } from '@/core/time/TimeUtils';
import { kDefaultPopupContentConfig } from '@/ui/popups/first-use/builtInConfigs';
import type { PopupContentConfigModel } from '@/ui/popups/first-use/PopupContentConfigModel';
import type { PopupContentKey } from '@/ui/popups/first-use/PopupContentKey';
import type { PopupTriggerKey } from '@/ui/popups/first-use/PopupTriggerKey';
import { pvpMoveCount } from '@/ui/popups/first-use/pvpMoves';
import type { ShownPopup } from '@/ui/popups/first-use/ShownPopup';
import {
  getConditionText,
  getConditionTextForStatus,
  getConfigSourceText,
  invalidConditionText,
  unavailableConditionText,
  validConditionText,
} from './conditions';
import { isGameboardPopup, type DebugPopupShowStatus } from './useDebugPopupShowStatusValues';

/** Everything that decides whether one popup shows, at one moment. */
interface PopupFacts {
  readonly popup: PopupContentKey;
  readonly config: PopupContentConfigModel;
  readonly shown: ShownPopup;
  /**
   * Cooldown and limit are both judged against this one time, so they describe the same moment.
   */
  readonly now: number;
  readonly triggers: readonly PopupTriggerKey[];
  /**
   * Undefined makes the feature rows read NO, and so fails the popup as a whole.
   */
  readonly status: DebugPopupShowStatus | undefined;
}

type Criteria = Readonly<Record<string, string>>;

/**
 * Zero stands for a popup that has not been shown.
 */
const timeText = (time: number): string => (time === 0 ? 'never shown' : new Date(time).toLocaleString());

function getGeneralData({ popup, config }: PopupFacts): Criteria {
  const { debugPopupContentOverridesSource } = DependencyContainer.get(DomainStoreTypes.PopupEvents);
  return {
    'config source': getConfigSourceText(config === kDefaultPopupContentConfig, debugPopupContentOverridesSource),
    'popup context': isGameboardPopup(popup) ? '<b>GAMEBOARD</b>' : '<b>RN</b>',
  };
}

/**
 * The bypass row is information and not a condition, so its NO goes without the tags that
 * areAllMet looks for.
 */
const getTriggerData = ({ config, triggers }: PopupFacts): Criteria => ({
  'bypass trigger cooldown?': config.bypassTriggerCooldown ? 'YES' : 'NO',
  triggers: triggers.length === 0 ? unavailableConditionText : 'see triggers below',
});

function getCooldownData({ config, shown: { lastShownTime }, now }: PopupFacts): Criteria {
  // With a cooldown of 3600000 ms and a popup shown 900000 ms before now, 2700000 ms remain. The
  // countdown is appended to the failing text, which is why areAllMet tests with includes and not
  // for equality.
  const remaining = TimeUtils.getCountdownTimeText(config.cooldownMillis - (now - lastShownTime));
  const hasPassed = config.passedCooldown(lastShownTime, now);
  return {
    cooldown: `${config.cooldownMins}m`,
    'last shown time': timeText(lastShownTime),
    'passed cooldown?': hasPassed ? validConditionText : `${invalidConditionText} (${remaining})`,
  };
}

/**
 * The lifetime limit is tested first and wins if both flags are set. With neither, a limit of 7
 * days reads "7d".
 */
function periodText({ isLifetimeLimit, isSessionLimit, limit }: PopupContentConfigModel): string {
  if (isLifetimeLimit) return 'lifetime';
  return isSessionLimit ? 'session' : `${limit.days}d`;
}

function getLimitData({ config, shown: { firstShownTime, shownCount }, now }: PopupFacts): Criteria {
  // Any status other than "capped" passes the limit criterion.
  const status = config.limitStatus(firstShownTime, shownCount, now);
  return {
    limit: periodText(config),
    'limit occurrences': String(config.limit.occurrences),
    'first shown time': timeText(firstShownTime),
    'shown count': String(shownCount),
    'limit status': status,
    'passed limit criteria?': getConditionText(status !== 'capped'),
  };
}

function getAccountAgeData({ config }: PopupFacts): Criteria {
  const { accountAgeInMinutes } = DependencyContainer.get(ScreenStoreTypes.PopupEvents);
  return {
    'account age in minutes': String(accountAgeInMinutes),
    'min account age': String(config.minAccountAgeInMinutes),
    'satisfies min account age?': getConditionText(config.satisfiesMinAccountAgeInMinutes(accountAgeInMinutes)),
  };
}

/**
 * The first call, get(), yields a function, and calling that yields the count.
 */
const getMovesData = ({ config }: PopupFacts): Criteria => ({
  'total pvp moves': String(pvpMoveCount.get()()),
  'min moves': String(config.minMoves),
  'satisfies min moves?': getConditionText(config.satisfiesMinMoves(pvpMoveCount.get()())),
});

/**
 * The board's row is left out altogether for a popup that the board does not draw. Passing it as
 * undefined would show NO and fail the popup.
 */
const getFeatureSpecificData = ({ popup, status }: PopupFacts): Criteria => ({
  'rn show status': getConditionTextForStatus(status?.rnFeatureStatus),
  ...(isGameboardPopup(popup) && {
    'gameboard show status': getConditionTextForStatus(status?.gameboardFeatureStatus),
  }),
});

/**
 * The keys are the titles on display, and their order here is the order of the groups on screen. A
 * new group needs nothing more than an entry that takes PopupFacts.
 */
const groups = {
  General: getGeneralData,
  Triggers: getTriggerData,
  Cooldown: getCooldownData,
  Limit: getLimitData,
  'Account age': getAccountAgeData,
  Moves: getMovesData,
  Feature: getFeatureSpecificData,
};

export const criteriaOf = (facts: PopupFacts): readonly (readonly [title: string, Criteria])[] =>
  Object.entries(groups).map(([title, getData]) => [title, getData(facts)]);

/** Whether none of them keeps the popup from showing. */
export const areAllMet = (criteria: ReturnType<typeof criteriaOf>): boolean =>
  !criteria.some(([, data]) => Object.values(data).some(value => value.includes(invalidConditionText)));
