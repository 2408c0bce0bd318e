/*
 * Takes the player from the introduction to the puzzle, either with a hand on home or by joining a
 * club first. Both functions wait for slow steps, and afterwards check that the player is still in
 * the same place before they show or open anything.
 */
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { type GuildModel, JoinSource, showJoinWelcome } from '@/features/clubs';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { rememberPlace } from '@/shell/navigation/rememberPlace';
import { InteractionManager } from '@/ui/platform/InteractionManager';

const { GameList } = NavigationRouteName;
const puzzle = () => DependencyContainer.get(ScreenStoreTypes.GuildsDailyPuzzle);

/** A hand shows the puzzle's place to players who are on home. */
export async function pointAtCell(): Promise<void> {
  const { currentRoute } = DependencyContainer.get(ServiceTypes.Navigation);
  if (currentRoute !== GameList) return;
  // The scroll comes before the waits, so that the list has time to settle before the hand points
  // at the cell.
  DependencyContainer.get(ScreenStoreTypes.GameList).setScrollTarget('ClubsDailyPuzzle');
  await TimeUtils.sleep(kSecondInMillis);
  await InteractionManager.whenInteractionsEnd();
  // The route is read again, because the value taken at the start may be out of date after a
  // second or more.
  if (DependencyContainer.get(ServiceTypes.Navigation).currentRoute === GameList) {
    await puzzle().showDailyPuzzleGameslistCellFTUE();
  }
}

/** Joins the club that the player was shown, and leads to the puzzle. Where that fails, they find another one. */
export async function joinAndPlay(guild: GuildModel | undefined, isIntroFTUE: boolean): Promise<void> {
  // Must be taken before the first await, while the player is still where they pressed.
  const isStillHere = rememberPlace();
  const guildsStore = DependencyContainer.get(DomainStoreTypes.Guilds);
  const logFailure = (error: unknown) => DependencyContainer.get(ServiceTypes.Logging).warn('joinAndPlay', error);
  // A failed request is logged and not thrown on, so the code below can judge by membership alone.
  if (guild) await guildsStore.requestToJoinGuild(guild, JoinSource.DailyPuzzle).catch(logFailure);
  if (!isStillHere()) return;
  // This covers both a failed request and a call without a club.
  if (!guildsStore.hasCurrentGuild) return DependencyContainer.get(ScreenStoreTypes.Guilds).showDiscover();
  await showJoinWelcome();
  if (!isStillHere()) return;
  await (isIntroFTUE ? pointAtCell() : puzzle().navigateToPuzzle());
}
