/*
 * Takes one claim from the press to the moment the next milestone may appear: request, flights of
 * the rewards, box, short pause. The row carries the state through beginClaim, showPaid,
 * finishClaim and endClaim, in that order, and RewardViews gives the places that rewards fly from.
 * Each await in claimMilestone is followed by a check that the same player is still there; if not,
 * the rest is dropped and the row is left as it is.
 */
import { when } from 'mobx';
import type { HostInstance } from 'react-native';
import { kGuildsCoin, kGuildsTrophy, kPGLDooberProductId } from '@/core/catalogue/productIds';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { loadedWithTexts } from '@/core/text/translations';
import { measureInWindowAsync } from '@/core/utils/measureAsync';
import { TrophySourcesType } from '@/features/clubs';
import { flyPoints } from '@/features/personal-goals/later';
import { HudVerticalPosition } from '../../trophies/models/placement';
import type { SharedGoalRow } from '../stores/SharedGoalRow';
import type { RewardViews } from './RewardViews';

/** The header tells of every goal's keys: these have an event of their own. */
const kKeysLanded = 'GuildsSharedGoalsKeysLanded';
/** Rewards that take longer fly on by themselves. */
const kLongestFlight = 3 * kSecondInMillis;
/** The player sees that the milestone is done before the next one takes its place. */
const kUntilNext = 900;

const uiStore = () => DependencyContainer.get(ScreenStoreTypes.GuildsSharedGoals);

/** Claims the milestone that the row shows, flies its rewards to where they count, and opens the box of the last one. */
export async function claimMilestone(row: SharedGoalRow, views: RewardViews): Promise<void> {
  const isSamePlayer = samePlayer();
  // Read before the request: afterwards the score could already hold the new trophies, and the
  // trophy display needs the one from before.
  const { currentGuildLeaderboardScore: clubScoreBefore } = DependencyContainer.get(DomainStoreTypes.GuildsLeaderboard);
  row.beginClaim();
  const claim = await uiStore().claimRewardFlow();
  if (!isSamePlayer()) return;
  // Without a claim the row is released at once: nothing is shown as paid, nothing flies, and
  // there is no pause.
  if (!claim) return row.endClaim();
  row.showPaid(claim.last_claimed_milestone_completion_timestamp);
  // Flights need a mounted row, the box doesn't. isMounted is read again for the box, since the
  // player may have closed the list while the rewards flew.
  if (row.isMounted) await startDooberAnimation(row, views, clubScoreBefore);
  if (isSamePlayer() && claim.package_products.length > 0) {
    const { showMBRewardFlow } = await loadedWithTexts(import('./showMBRewardFlow'));
    if (isSamePlayer()) await showMBRewardFlow(claim, row.isMounted);
  }
  if (!isSamePlayer()) return;
  row.finishClaim();
  await TimeUtils.sleep(kUntilNext);
  if (isSamePlayer()) row.endClaim();
}

/** Nobody waits for what flies in a list that has closed. */
const flown = (row: SharedGoalRow, flights: readonly Promise<unknown>[]): Promise<unknown> =>
  Promise.race([Promise.all(flights), TimeUtils.sleep(kLongestFlight), when(() => !row.isMounted)]);

async function startDooberAnimation(row: SharedGoalRow, views: RewardViews, clubScoreBefore: number): Promise<void> {
  const { rewards } = row;
  const productIds = Object.keys(rewards);
  // A product that never had a view and one whose view has gone both give null, so neither counts
  // as drawn.
  const isDrawn = (productId: string) => views.pictureOf(productId) !== null;
  const flights: Promise<unknown>[] = [];
  if (isDrawn(kPGLDooberProductId)) flights.push(flyPoints(views.pictureOf(kPGLDooberProductId), kKeysLanded));
  if (isDrawn(kGuildsCoin)) flights.push(showClubCoinDoober(views.pictureOf(kGuildsCoin)));
  // Trophies go by their amount, not by whether a picture is drawn. A milestone that pays none
  // gives 0 and starts no flight.
  const trophies = rewards[kGuildsTrophy]?.quantity ?? 0;
  if (trophies > 0) {
    const picture = views.pictureOf(kGuildsTrophy);
    flights.push(showGuildTrophyDooberAnimation(picture, { trophyInfo: trophies, clubScoreBefore }));
  }
  await flown(row, flights);
  // A coin without its own picture waits for the first flights and then leaves from the end of the
  // row. This second wait has its own limit, so the two together last at most six seconds. The row
  // is asked again because closing the list also ends the first wait.
  const isCoinLeft = productIds.includes(kGuildsCoin) && !isDrawn(kGuildsCoin);
  if (isCoinLeft && row.isMounted) await flown(row, [showClubCoinDoober(views.end)]);
}

const showClubCoinDoober = (picture: HostInstance | null): Promise<void> =>
  uiStore().showGuildCoinDooberOverlay(picture);

async function showGuildTrophyDooberAnimation(
  picture: HostInstance | null,
  award: { readonly trophyInfo: number; readonly clubScoreBefore: number },
): Promise<void> {
  // If the picture can't be measured, the trophies are shown without a flight of their own and the
  // claim goes on.
  const place = await measureInWindowAsync(picture).catch(() => undefined);
  if (!place) return;
  const hud = DependencyContainer.get(ScreenStoreTypes.GuildsTrophy).showHUD({
    hudVerticalPosition: HudVerticalPosition.Top,
    overrideTrophyX: place.x + place.width / 2,
    overrideTrophyY: place.y - place.height / 2,
    sourceType: TrophySourcesType.TrophySourceSharedGoals,
    ...award,
  });
  await hud.whenDismissed;
}
