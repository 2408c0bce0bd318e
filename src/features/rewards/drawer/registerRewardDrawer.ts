import { when } from 'mobx';
import { DependencyContainer } from '@/core/container/DependencyContainer';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { ScreenStoreTypes } from '@/core/container/ScreenStoreTypes';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import { headsUpCards } from '@/features/games-list';
import { featurePart } from '@/ui/featurePart';
import { ScheduledPopup } from '@/ui/popups/ScheduledPopup';
import { registerScheduledPopups, ScheduledPopupLocalConfig } from '@/ui/popups/ScheduledPopupLocalConfig';
import { registerDrawerSections } from './drawerSections';

const RewardDrawerPart = featurePart<object>('RewardDrawer');
const BoxSection = featurePart<object>('MysteryBoxSection');
const CalendarSection = featurePart<object>('DailyLoginSection');

const kButton = 40;
/** At a launch the drawer and the calendar come a moment later than the games. */
const kPatience = 1.8 * kSecondInMillis;

const calendar = () => DependencyContainer.find(DomainStoreTypes.DailyLoginBonus);
const drawer = () => DependencyContainer.find(ScreenStoreTypes.RewardDrawer);
const boxes = () => DependencyContainer.find(DomainStoreTypes.MysteryBox)?.unclaimedMysteryBoxes ?? [];

/** A reminder opens the drawer, where there is one. */
const reminder = (key: ScheduledPopup, isDue: () => boolean | undefined) =>
  ScheduledPopupLocalConfig.createDrawerAutoPopupConfig({
    key,
    shouldShow: async () => {
      const isThere = () => drawer()?.isMounted === true && calendar()?.shouldDisplayFeature === true;
      await promiseWithTimeout(when(isThere), kPatience);
      return isThere() && isDue() === true;
    },
  });

/** The drawer on home, and the two sections that this feature has for it. */
export function registerRewardDrawer(): void {
  RewardDrawerPart.register(() => import('./RewardDrawer'));
  BoxSection.register(async () => ({ default: (await import('./MysteryBoxSection')).MysteryBoxSection }));
  CalendarSection.register(async () => ({ default: (await import('../calendar/CalendarInDrawer')).CalendarInDrawer }));
  headsUpCards.register({
    isEnabled: () => (drawer()?.sections.length ?? 0) > 0,
    Card: RewardDrawerPart,
    overhang: kButton - 12,
    isSpread: () => drawer()?.isOut === true,
  });
  registerDrawerSections(
    {
      kind: 'dailyLoginBonus',
      rank: () => {
        if (!calendar()?.shouldDisplayFeature) return undefined;
        return DependencyContainer.find(ScreenStoreTypes.DailyLoginBonus)?.featureTakesPriority ? 1 : 6;
      },
      Component: CalendarSection,
      hasBadge: () => calendar()?.shouldBadgeDrawer === true,
    },
    {
      kind: 'mysteryBoxes',
      rank: () => (boxes().length > 0 ? 2 : undefined),
      Component: BoxSection,
      hasBadge: () => boxes().length > 0,
    },
  );
  registerScheduledPopups(
    reminder(ScheduledPopup.DailyDripDaily, () => calendar()?.shouldShowDailyDripDaily),
    reminder(ScheduledPopup.DailyDripWeekly, () => calendar()?.shouldShowDailyDripWeekly),
    reminder(ScheduledPopup.DailyDripMonthly, () => calendar()?.shouldShowDailyDripMonthly),
  );
}
