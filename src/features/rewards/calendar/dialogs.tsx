/*
 * Tells the player what a day of the calendar has brought, in one of two dialogs. The first shows
 * the coin products granted and counts down to the next milestone; the second has only a message,
 * chosen by whether a calendar box is still unclaimed. Both read their stores from the container
 * while they render.
 */
import { observer } from 'mobx-react-lite';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { GivenRewards } from '../summary/GivenRewards';
import { kCalendarClaim } from './DailyLoginBonusConstants';

export { ClaimFailedDialog } from '../boxes/ClaimFailedDialog';

interface DailyLoginBonusRewardDialogProps {
  day: number;
  /**
   * Empty when the day brought no such products; the dialog then speaks of a box.
   */
  coinProductsGranted: readonly { readonly product_identifier: string; readonly quantity: number }[];
}

/** How many days there are until the next box. */
function daysToBox(day: number): number {
  // Takes the first milestone strictly after the day, so the days must be in ascending order. Day
  // 5 gives 7 - 5 = 2, and day 7 itself gives 14 - 7 = 7. After day 28, or without an active
  // calendar, the result is 0.
  const { activeCalendar } = DependencyContainer.get(DomainStoreTypes.DailyLoginBonus);
  const next = activeCalendar?.data.calendar_days.find(each => each.is_milestone && each.day > day);
  return next ? next.day - day : 0;
}

function subtitleOf(day: number): string | undefined {
  // With no milestone ahead there is no subtitle, rather than one that says 0 days.
  const days = daysToBox(day);
  return days > 0 ? sprintf(loc('daily_login_bonus_reward_subtitle', { count: days }), days) : undefined;
}

/** What the day has brought. */
export const DailyLoginBonusRewardDialog = ({ day, coinProductsGranted }: DailyLoginBonusRewardDialogProps) => {
  const products = Object.fromEntries(
    coinProductsGranted.map(({ product_identifier, quantity }) => [product_identifier, quantity]),
  );
  return (
    <GivenRewards
      title={sprintf(loc('daily_login_bonus_reward_title'), day)}
      subtext={coinProductsGranted.length === 0 ? loc('daily_login_bonus_reward_box') : subtitleOf(day)}
      products={products}
      filmPlace="DailyBonus"
    />
  );
};

/** For a day that was paid unseen: to another device, or with an answer that got lost. A box opens after this. */
export const DayClaimedDialog = observer(function DayClaimedDialog({ day }: { day: number }) {
  const { unclaimedMysteryBoxes } = DependencyContainer.get(DomainStoreTypes.MysteryBox);
  // One unclaimed box of the calendar is enough, from whichever day. As an observer the dialog
  // changes its message if the boxes change while it is open.
  const hasBox = unclaimedMysteryBoxes.some(({ claimable }) => claimable.data.claim_type === kCalendarClaim);
  return (
    <StandardDialog
      title={sprintf(loc('daily_login_bonus_reward_title'), day)}
      message={loc(hasBox ? 'daily_login_bonus_reward_box' : 'daily_login_bonus_claimed_message')}
      buttonText={loc('dialog_ok')}
    />
  );
});
