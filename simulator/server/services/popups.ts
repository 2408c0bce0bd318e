import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { addPages } from '../achievements/pages';
import { boxPackageId } from '../catalogue';
import { createGame } from '../games/createGame';
import { changeTrack } from '../goals/rewards';
import { trackOf } from '../goals/tracks';
import { setPoints } from '../minigames/balances';
import { kMeterSize, minigames } from '../minigames/plannedMinigames';
import { playerCalled } from '../players';
import { purseOf, tellPurse } from '../purses';
import { endSeason } from '../season/climb';
import { joinSeason } from '../season/joinSeason';
import { action, service, toggle } from '../service';
import { renewTerms } from '../terms';
import { changeExperiment, variablesOf } from './experiments';

const { ScheduledPopup } = ColdLaunchOptimizations;

/** As after a few days away. Without a season yet Maya joins one first; its end waits for her the next time. */
function letEverythingWait(): void {
  const maya = playerCalled('Maya')!;
  renewTerms();
  for (const box of ['mystery_box_bronze_02', 'mystery_box_silver_05'])
    purseOf(maya).promise('gift', boxPackageId(box));
  addPages(maya.id, 160);
  if (trackOf(maya) === 'season') endSeason(0);
  else {
    joinSeason(maya);
    changeTrack(maya, 'season');
  }
  tellPurse(maya);
}

/** Four vowels and all seven tiles: laid from the star on, it counts 119 points. */
const kGreatWord = 'ACQUIRE';

/** One word that everything follows: Maya begins a game with its tiles, and one shell fills each meter. */
async function dealGreatWord(): Promise<void> {
  const maya = playerCalled('Maya')!;
  for (const { points } of minigames) setPoints(maya, points, kMeterSize - 1);
  const extra_rules = [{ FixedTileBagRule: { first: true, letters: Array.from(kGreatWord) } }];
  await createGame(maya, {
    create_type: 'InviteFriend',
    random_seed: 1,
    opponent_id: playerCalled('Greta')!.id,
    game: { game_data: { game_lang: 'en', extra_rules } },
  });
}

export default service({
  title: 'Popups',
  switches: {
    'One piece of news a day': toggle(
      () => variablesOf(ScheduledPopup).calm_enabled === true,
      isCalm => changeExperiment(ScheduledPopup, { calm_enabled: isCalm }),
    ),
    'Everything waits for Maya': action(letEverythingWait),
    'Maya gets the tiles of a great word': action(dealGreatWord),
  },
});
