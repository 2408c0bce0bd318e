/*
 * Lets a signed-in player refill the solo series tickets, with coins or as a VIP's free refill,
 * and lets the simulator's switches set balances by hand. A purchase passes all its checks before
 * it takes coins from the purse, then adds the missing tickets, tells the player of the purse and
 * answers with the new coin balance. The price comes from the experiment's variables, so a changed
 * experiment changes it too. Edits by switch and jumps of the clock end in telling players about
 * their tickets.
 */
import { kQuickPlayEventsEnergyProductId, kSoloSeriesEnergyProductId } from '@/core/catalogue/productIds';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { EnergyPurchaseType } from '@/features/energy/models/EnergyType';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import type { experimentDefaults } from '@/features/solo-challenge/experimentDefaults';
import { signedIn } from '../accounts';
import { playerCalled, players, type Player } from '../players';
import { purseOf, tellPurse } from '../purses';
import { hasVip } from '../season/vip';
import { named, refuse, service, type Request } from '../service';
import { changeTickets, tellTickets, ticketRecord, ticketsOf } from '../tickets';
import { variablesOf } from './experiments';

/**
 * Read anew at each purchase, not once at load, so a change to the SoloChallenge experiment counts
 * from the next purchase on.
 */
const priceOfOne = () =>
  (variablesOf(ColdLaunchOptimizations.SoloChallenge) as (typeof experimentDefaults)['SoloChallenge']).energy.coin_cost;

/** Fills the tickets of the solo series up. Quick play's are sold in packages. */
function purchase(player: Player, { body }: Request) {
  const { energy_type, purchase_type } = body ?? {};
  if (energy_type !== kSoloSeriesEnergyProductId) return refuse(404, { message: 'These tickets are not sold here' });
  const purse = purseOf(player);
  const tickets = ticketsOf(player)[kSoloSeriesEnergyProductId];
  const isFree = purchase_type === EnergyPurchaseType.Premium;
  if (isFree && !hasVip(player)) return refuse(403, { message: 'This comes with the VIP side' });
  // Rounds up after multiplying: 3 missing tickets at 1.5 coins make 4.5, so 5 coins. A free
  // refill costs 0 and therefore passes the next check with an empty purse.
  const price = isFree ? 0 : Math.ceil(tickets.missing * priceOfOne());
  if (price > purse.coins) return refuse(412, { message: 'There are too few coins' });
  // Stands last among the checks, so the free refill is not taken when an earlier one refuses. For
  // a paid purchase the && skips the call altogether.
  if (isFree && !tickets.takeFreeRefill()) return refuse(412, { message: 'The free refill comes once a day' });
  purse.coins -= price;
  changeTickets(player.id, kSoloSeriesEnergyProductId, tickets.missing);
  tellPurse(player);
  return { coin_balance: purse.coins };
}

const kinds = {
  'Solo series': kSoloSeriesEnergyProductId,
  'Quick play': kQuickPlayEventsEnergyProductId,
} as const;

const kSoon = 10 * kSecondInMillis;
/**
 * Serves as the label and as the field's key: the writer below looks it up again. The seconds
 * named here have to agree with kSoon.
 */
const kSoonLabel = 'The next ones in 10 seconds';

export default service({
  title: 'Tickets',
  routes: {
    'GET hubix/users/current_energy': signedIn(ticketRecord),
    'POST hubix/energy/purchase': signedIn(purchase),
  },
  switches: {
    'Tickets of': named(
      () =>
        players.now.map(player => {
          // Pairs the label from kinds with the balance. The writer goes through the same object,
          // so a new kind has to be added there alone.
          const counts = Object.entries(kinds).map(([name, id]) => [name, ticketsOf(player)[id].balance]);
          return {
            name: player.called,
            fields: { ...Object.fromEntries(counts), [kSoonLabel]: false },
            isChanged: false,
          };
        }),
      ({ name, fields = {} }) => {
        const player = playerCalled(name);
        if (!player) return;
        for (const [label, id] of Object.entries(kinds)) {
          const tickets = ticketsOf(player)[id];
          // Brings typed input into whole numbers from 0 up: '4.9' becomes 4, -3 becomes 0, and
          // 'abc' gives NaN, which || 0 turns into 0. A field that was not sent leaves the balance
          // as it is.
          if (fields[label] !== undefined) tickets.balance = Math.max(0, Math.floor(Number(fields[label])) || 0);
          if (fields[kSoonLabel]) tickets.bringNextIn(kSoon);
        }
        tellTickets(player);
      },
    ),
  },
  clockMoved: () => {
    for (const player of players.now) tellTickets(player);
  },
});
