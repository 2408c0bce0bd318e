/*
 * Renders the login calendar with the drawer as its context.
 */
import { DailyLoginBonusContext } from './DailyLoginBonusConstants';
import RewardDrawerContentDailyLoginBonus from './RewardDrawerContentDailyLoginBonus';

export const CalendarInDrawer = () => (
  <RewardDrawerContentDailyLoginBonus viewContext={DailyLoginBonusContext.RewardDrawer} />
);
