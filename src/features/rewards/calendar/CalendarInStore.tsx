/*
 * Renders the login calendar with the store as its context.
 */
import { DailyLoginBonusContext } from './DailyLoginBonusConstants';
import RewardDrawerContentDailyLoginBonus from './RewardDrawerContentDailyLoginBonus';

export const CalendarInStore = () => <RewardDrawerContentDailyLoginBonus viewContext={DailyLoginBonusContext.Store} />;
