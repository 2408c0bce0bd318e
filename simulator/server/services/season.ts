/*
 * Joins the season to the rest of the simulator and puts it on the panel. Loading the module adds
 * the season's functions to lists that other modules own. The switches then work either on the
 * chosen climber or on the season as a whole, and most read their position from state the season
 * modules hold. When the clock is moved, tokens are brought to all players, not only to the chosen
 * one.
 */
import { kMinuteInMillis, kDayInMillis } from '@/core/time/TimeConstants';
import { personalRecords, pointsTakers } from '../goals/neighbours';
import { playerCalled, players, type Player } from '../players';
import { addLevels, addPoints, beginNext, endIn, endSeason, needNewerApp } from '../season/climb';
import { needsNewerApp, seasonRecords } from '../season/records';
import { joinSeason } from '../season/joinSeason';
import { makeFirstRewardDue, rewardFate, rewardFates } from '../season/rewards';
import { passesOnSale, passSale } from '../season/passSale';
import { offerPasses } from '../season/sale';
import { seasonVisits, startVariables } from '../season/seasonVariables';
import { bringWeeklyTokens, hasVip, setVip } from '../season/vip';
import { currentSeason, termOf } from '../season/seasons';
import { action, choice, memory, now, service, toggle } from '../service';

// These run once, on import. Without them the owners of the three lists would not know of the
// season's records, its points or its joining.
personalRecords.push(seasonRecords);
pointsTakers.push(addPoints);
seasonVisits.push(joinSeason);

const climbers = ['Maya', 'Greta', 'Leo'] as const;
const climber = memory<(typeof climbers)[number]>(() => 'Maya');
/**
 * Looked up at each use, so that an action meets whoever is chosen at that moment. The `!` holds
 * as long as every name in `climbers` belongs to a player.
 */
const chosen = (): Player => playerCalled(climber.now)!;

/** To choose from. */
const kDaysLeft = ['1', '2', '6', '30'] as const;
/**
 * Rounds up, so 1.2 days count as 2; without a season it is 0. The switch shows the largest choice
 * that is not above the result: 5 days show as '2', and 0 falls back to '1'.
 */
const daysLeft = (): number => {
  const season = currentSeason();
  return season ? Math.ceil((termOf(season).endsAt - now()) / kDayInMillis) : 0;
};

/** Between one season and the next. */
const gaps = { none: 0, 'a minute': kMinuteInMillis, 'a day': kDayInMillis } as const;
/**
 * Choosing a gap ends nothing: the length is read only when 'End the season' is pressed.
 */
const gap = memory<keyof typeof gaps>(() => 'a minute');

export default service({
  title: 'Season',
  switches: {
    Player: choice(
      climbers,
      () => climber.now,
      name => (climber.now = name),
    ),
    'Add 100 points': action(() => addPoints(chosen(), 100)),
    'Add five levels': action(() => addLevels(chosen(), 5)),
    'Add 15 levels': action(() => addLevels(chosen(), 15)),
    'Has the VIP side': toggle(
      () => hasVip(chosen()),
      isVip => setVip(chosen(), isVip),
    ),
    'Passes on sale': choice(passesOnSale, () => passSale.now, offerPasses),
    'Rewards of new levels': choice(
      rewardFates,
      () => rewardFate.now,
      fate => (rewardFate.now = fate),
    ),
    'First reward is due again': action(() => makeFirstRewardDue(chosen())),
    'Days left': choice(
      kDaysLeft,
      () => kDaysLeft.findLast(days => Number(days) <= daysLeft()) ?? kDaysLeft[0],
      days => endIn(Number(days)),
    ),
    'Needs a newer app': toggle(() => needsNewerApp.now, needNewerApp),
    'The makers’ dialog tells of the start': toggle(
      () => startVariables.now.marketing_creative_enabled,
      isOn => (startVariables.now.marketing_creative_enabled = isOn),
    ),
    'VIP is offered again': toggle(
      () => startVariables.now.repop_purchase_dialog_enabled,
      isOn => (startVariables.now.repop_purchase_dialog_enabled = isOn),
    ),
    'Gap after a season': choice(
      Object.keys(gaps) as (keyof typeof gaps)[],
      () => gap.now,
      length => (gap.now = length),
    ),
    'End the season': action(() => endSeason(gaps[gap.now])),
    'Begin the next one': action(beginNext),
  },
  clockMoved: () => {
    for (const player of players.now) bringWeeklyTokens(player);
  },
});
