import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { headsUpCards } from '@/features/games-list';
import { featurePart } from '@/ui/featurePart';
import { drawerSections } from '../slots';
import { DrawerTips, kDrawerTips } from './DrawerTips';
import { kDrawerRank } from './isDrawerReplaced';
import { registerReminders } from './registerReminders';

const RewardDrawerPart = featurePart('RewardDrawer', () => import('./RewardDrawer'));
const BoxSection = featurePart<object>('MysteryBoxSection', async () => ({
  default: (await import('./MysteryBoxSection')).MysteryBoxSection,
}));
const CalendarSection = featurePart<object>('DailyLoginSection', async () => ({
  default: (await import('../calendar/CalendarInDrawer')).CalendarInDrawer,
}));

const kButton = 40;

const calendar = () => DependencyContainer.find(DomainStoreTypes.DailyLoginBonus);
const drawer = () => DependencyContainer.find(ScreenStoreTypes.RewardDrawer);
const boxes = () => DependencyContainer.find(DomainStoreTypes.MysteryBox)?.unclaimedMysteryBoxes ?? [];

/** The drawer on home, and the two sections that this feature has for it. */
export function registerRewardDrawer(): void {
  headsUpCards.register({
    rank: kDrawerRank,
    isEnabled: () => (drawer()?.sections.length ?? 0) > 0,
    Card: RewardDrawerPart,
    overhang: kButton - 6,
    isSpread: () => drawer()?.isOut === true,
  });
  drawerSections.register(
    {
      kind: 'dailyLoginBonus',
      rank: () => {
        if (!calendar()?.shouldDisplayFeature) return undefined;
        return DependencyContainer.find(ScreenStoreTypes.DailyLoginBonus)?.featureTakesPriority ? 1 : 6;
      },
      Component: CalendarSection,
      hasBadge: () => calendar()?.isBadgeDue === true,
    },
    {
      kind: 'mysteryBoxes',
      rank: () => (boxes().length > 0 ? 2 : undefined),
      Component: BoxSection,
      hasBadge: () => boxes().length > 0,
    },
  );
  DependencyContainer.bind(kDrawerTips, DrawerTips);
  registerReminders();
}
