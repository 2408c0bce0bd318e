/*
 * Serves the word wheel: it records solved puzzles, sells hints and unlocks the bonus puzzle. Each
 * route looks the challenge up by the id that the device sends and hands the work to the puzzles
 * module, while the coins for hints are counted here. The switches do the same kind of work for
 * Maya without a device.
 */
import { isGameData } from '@/features/events/word-wheel/models/gameData';
import { languageNamed } from '../../rules/letters';
import { signedIn } from '../accounts';
import { allChallenges, challengeRecord, isRunning } from '../challenges/challenges';
import type { Challenge } from '../challenges/plannedChallenges';
import { playerCalled, type Player } from '../players';
import { purseOf, tellPurse } from '../purses';
import { action, refuse, service } from '../service';
import { kWordWheel } from '../wheel/plannedWheel';
import { openNextPhase, recordPuzzles, solveAll, takeLetter, unlockBonus } from '../wheel/puzzles';
import { kHint, wheelPrices } from '../wheel/wheelPrices';
import { wheelAt } from '../wheel/wheels';

/**
 * A missing id becomes NaN and matches nothing. Whether the wheel runs is not asked here; useHint
 * does that for itself.
 */
const findWheel = (id: unknown): Challenge | undefined =>
  allChallenges().find(challenge => challenge.id === kWordWheel && challenge.id === Number(id));

const kUnknown = { message: 'There is no such wheel' };

async function useHint(player: Player, challenge: Challenge | undefined) {
  if (!challenge || !isRunning(challenge)) return refuse(404, kUnknown);
  const purse = purseOf(player);
  const price = wheelPrices[kHint]!;
  if (purse.coins < price) return refuse(422, { message: 'There are too few coins' });
  // The coins go after the letter has been taken, so a wheel that shows all its letters costs
  // nothing.
  if (!(await takeLetter(player, challenge))) return refuse(409, { message: 'All letters show already' });
  purse.coins -= price;
  tellPurse(player);
  return { coin_balance: purse.coins };
}

/**
 * Does nothing where there is no Maya or no wheel.
 */
function forMaya(act: (player: Player, challenge: Challenge) => void): void {
  const [maya, wheel] = [playerCalled('Maya'), findWheel(kWordWheel)];
  if (maya && wheel) act(maya, wheel);
}

export default service({
  title: 'Word wheel',
  routes: {
    'POST hubix/casual_games/record_progress': signedIn((player, { body }) => {
      const challenge = findWheel(body?.challenge_id);
      if (!challenge) return refuse(404, kUnknown);
      if (!isGameData(body.game_data)) return refuse(400, { message: 'The puzzles are missing' });
      // What recordPuzzles answers goes out as it is; the challenge's record stands in where it
      // answers nothing.
      return recordPuzzles(player, challenge, body.game_data) ?? { challenge: challengeRecord(challenge, player) };
    }),
    'POST hubix/casual_games/power_up': signedIn((player, { query }) => useHint(player, findWheel(query.challenge_id))),
    'POST hubix/casual_games/unlock_bonus_puzzle': signedIn((player, { body }) => {
      const challenge = findWheel(body?.challenge_id);
      return challenge ? unlockBonus(player, challenge, body.paid_to_unlock === true) : refuse(404, kUnknown);
    }),
    // For the page alone.
    'GET wheel/:language/:number': ({ params: { language, number } }) =>
      wheelAt(languageNamed(language), Math.max(Number(number) - 1, 0) || 0),
  },
  switches: {
    'The next phase opens for Maya': action(() => forMaya(openNextPhase)),
    'Maya has solved all': action(() => forMaya(solveAll)),
  },
});
