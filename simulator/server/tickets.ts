/*
 * Counts the tickets of two products for each player and lets them grow back with time. No timer
 * runs: the `balance` of a `Tickets` object works out what has grown when somebody reads it, by
 * rules that are asked of the experiments each time. `ticketsOf` makes a player's two counters at
 * the first request and hands out the same ones afterwards. `changeTickets` alters one of them and
 * then publishes the new record.
 */
import { kQuickPlayEventsEnergyProductId, kSoloSeriesEnergyProductId } from '@/core/catalogue/productIds';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { kDayInMillis, kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import type { experimentDefaults as quickPlayDefaults } from '@/features/quick-play/experimentDefaults';
import type { experimentDefaults as soloSeriesDefaults } from '@/features/solo-challenge/experimentDefaults';
import { kMaya } from './people';
import { playerById, type Player } from './players';
import { publish } from './realtime';
import { memory, now, type Scenario } from './service';
import { variablesOf } from './services/experiments';

type Experiments = typeof quickPlayDefaults & typeof soloSeriesDefaults;
const experiment = <Name extends keyof Experiments>(name: Name) => variablesOf(name) as Experiments[Name];

interface Rules {
  readonly most: number;
  /** In milliseconds. */
  readonly period: number;
  readonly amount: number;
}

/** By product, how its tickets grow. */
const rules = {
  [kSoloSeriesEnergyProductId]: (): Rules => {
    const { energy } = experiment(ColdLaunchOptimizations.SoloChallenge);
    const { max_energy_balance: most, energy_recharge_rate, energy_recharge_amount: amount } = energy;
    return { most, period: energy_recharge_rate * kSecondInMillis, amount };
  },
  [kQuickPlayEventsEnergyProductId]: (): Rules => {
    const { max_energy_balance: most, energy_recharge_rate } = experiment(ColdLaunchOptimizations.QuickPlayEvents);
    return { most, period: energy_recharge_rate * kSecondInMillis, amount: 1 };
  },
};
type TicketId = keyof typeof rules;
/**
 * `hasOwn` keeps inherited names such as `toString` from passing as a product.
 */
export const isTicket = (productId: string): productId is TicketId => Object.hasOwn(rules, productId);

const inSeconds = (time: number) => Math.floor(time / kSecondInMillis);

/** One player's tickets of one kind. */
class Tickets {
  /**
   * As of the last settling; what has grown since then shows only in `balance`.
   */
  private count: number;
  private periodBegin = now();
  private changedAt = now();
  /**
   * Zero lies far more than a day back, so the first refill is granted at once.
   */
  private refilledAt = 0;

  constructor(private readonly productId: TicketId) {
    this.count = this.rules.most;
  }

  get rules(): Rules {
    return rules[this.productId]();
  }

  /**
   * Reading settles the growth and so changes the object. Say the most is 5, a period 60 minutes,
   * the amount 1, and a count of 2 began to grow 130 minutes ago: two periods are over, the count
   * becomes 4, and the begin moves on by 120 minutes, so that the 10 left over still count.
   */
  get balance(): number {
    const { most, period, amount } = this.rules;
    const periods = Math.floor((now() - this.periodBegin) / period);
    if (this.count < most && periods > 0) {
      this.periodBegin += periods * period;
      this.count = Math.min(most, this.count + periods * amount);
      this.changedAt = now();
    }
    return this.count;
  }

  /** From a full balance on, the next ticket begins to grow. */
  set balance(balance: number) {
    // Has to come before the new count, as the getter settles growth under the old one. Without
    // the restart, the time spent at a full balance would give a spent ticket straight back.
    if (this.balance >= this.rules.most) this.periodBegin = now();
    // Not capped: a balance above the most stays as it is and just does not grow.
    this.count = balance;
    this.changedAt = now();
  }

  get missing(): number {
    return Math.max(0, this.rules.most - this.balance);
  }

  bringNextIn(milliseconds: number): void {
    // Dates the period back: if one lasts 60 minutes and 48 are to go, it began 12 minutes ago.
    this.periodBegin = now() + milliseconds - this.rules.period;
  }

  /** The season pass's refill, once a day. False when it is too early. */
  takeFreeRefill(): boolean {
    // Adds no tickets, but only notes the time; the tickets are left to the caller.
    if (now() - this.refilledAt < kDayInMillis) return false;
    this.refilledAt = now();
    return true;
  }

  get record() {
    // Has to be read first, since it may move `periodBegin` and `changedAt`, which the next lines
    // report.
    return {
      energy: this.balance,
      energy_regen_time: inSeconds(this.periodBegin),
      energy_last_update: inSeconds(this.changedAt),
      premium_rp_refill_time: inSeconds(this.refilledAt),
    };
  }
}

/** Maya has played today. */
function begin(playerId: number, scenario: Scenario): Readonly<Record<TicketId, Tickets>> {
  const solo = new Tickets(kSoloSeriesEnergyProductId);
  const quick = new Tickets(kQuickPlayEventsEnergyProductId);
  if (playerId === kMaya && scenario === 'everyday') {
    // The balance comes before the time of the next ticket: leaving a full balance restarts the
    // period and would undo `bringNextIn`.
    solo.balance = 1;
    solo.bringNextIn(48 * kMinuteInMillis);
    quick.balance = 3;
    quick.bringNextIn(12 * kMinuteInMillis);
  }
  return { [kSoloSeriesEnergyProductId]: solo, [kQuickPlayEventsEnergyProductId]: quick };
}

const booklets = memory(scenario => ({ scenario, of: new Map<number, ReturnType<typeof begin>>() }));

export function ticketsOf({ id }: Pick<Player, 'id'>): ReturnType<typeof begin> {
  const { scenario, of } = booklets.now;
  const known = of.get(id) ?? begin(id, scenario);
  of.set(id, known);
  return known;
}

/** As the app gets them: quick play's apart from all others. */
export function ticketRecord(player: Player) {
  const { [kQuickPlayEventsEnergyProductId]: quick, [kSoloSeriesEnergyProductId]: solo } = ticketsOf(player);
  const { premium_rp_refill_time: _, ...quickRecord } = quick.record;
  return { ...quickRecord, energies: { [kSoloSeriesEnergyProductId]: solo.record } };
}

/** Tells all devices of a player how many tickets they have. */
export const tellTickets = (player: Player): void => publish(player.plid, 'hubix|energy_update', ticketRecord(player));

/** Adds tickets of one kind, or takes them off. */
export function changeTickets(playerId: number, productId: TicketId, quantity: number): void {
  const player = playerById(playerId)!;
  // Runs the getter and then the setter, so growth up to now is settled before the quantity is
  // added.
  ticketsOf(player)[productId].balance += quantity;
  tellTickets(player);
}
