import { observable, runInAction } from 'mobx';
import { bindStandIns } from './bindStandIns';
import { kQuickPlayEventsEnergyProductId } from '@/core/catalogue/productIds';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { ApplicationState } from '@/core/life-cycle/ApplicationState';
import { kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { experimentDefaults as quickPlay } from '@/features/quick-play/experimentDefaults';
import { EnergyType } from '@/features/energy/models/EnergyType';
import { EnergyStore } from '@/features/energy/stores/EnergyStore';
import { EnergyUIStore } from '@/features/energy/stores/EnergyUIStore';
import { experimentDefaults as soloSeries } from '@/features/solo-challenge/experimentDefaults';
import { setEnergyRules } from '@/features/solo-challenge/stores/energyRules';

const { QuickPlayEvent, SoloSeriesEnergy } = EnergyType;
/**
 * On a name that both sets share, the later spread would win, so soloSeries takes precedence over
 * quickPlay.
 */
const experimentDefaults = { ...quickPlay, ...soloSeries };

/** What a server would keep of somebody who pays for everything at once. */
const counts = { [QuickPlayEvent]: 3, [SoloSeriesEnergy]: 1 };
const purse = observable({ coinBalance: 1250 });
const kMost = 5;
const kPriceOfOne = 10;

/**
 * The time is counted in seconds and marks the start of the running period, not its end. With 12.6
 * minutes left it is the server time plus 756 seconds minus the period, so adding the period again
 * lands 756 seconds ahead.
 */
const record = (type: EnergyType, minutesLeft: number, period: number) => ({
  energy: counts[type],
  energy_regen_time: (TimeUtils.serverTime + minutesLeft * kMinuteInMillis) / kSecondInMillis - period,
});
const balances = () => ({
  ...record(QuickPlayEvent, 12.6, experimentDefaults.QuickPlayEvents.energy_recharge_rate),
  energies: {
    [SoloSeriesEnergy]: record(SoloSeriesEnergy, 48, experimentDefaults.SoloChallenge.energy.energy_recharge_rate),
  },
});

const fill = async (type: EnergyType) => {
  await TimeUtils.sleep(300);
  // The price depends on what is still missing, so it has to be taken off before counts is raised
  // to kMost; the other way round it would be 0. With 3 of 5 tickets, 2 are missing, which costs
  // 20 and leaves 1230 of 1250 coins.
  runInAction(() => (purse.coinBalance -= kPriceOfOne * (kMost - counts[type])));
  counts[type] = kMost;
  return { coin_balance: purse.coinBalance };
};

/** The refill of quick play, whatever is missing. */
const energyPackage = {
  // A getter, because counts is a plain object that changes without notice: each read gives the
  // price of the moment, 20 at 3 tickets and 0 once they are full.
  get coin_cost() {
    return kPriceOfOne * (kMost - counts[QuickPlayEvent]);
  },
  package_products: [{ product: { product_identifier: kQuickPlayEventsEnergyProductId }, quantity: kMost }],
};

const economy = {
  get coinBalance() {
    return purse.coinBalance;
  },
  deal: <Answer>(request: () => Promise<Answer>) => request(),
  // Takes a whole balance, not a difference. fill has already lowered the purse, so writing its
  // coin_balance back changes nothing.
  updateCoinBalance: (balance: number) => runInAction(() => (purse.coinBalance = balance)),
  getPackageModel: () => energyPackage,
  purchasePackage: () => fill(QuickPlayEvent),
};

/**
 * Bound as a store and also read by watchFilm, so the amount that the stores see is the amount
 * that is added.
 */
const refillByFilm = { energyRefillWatchToEarnEnabled: true, energyRefillWatchToEarnAmount: 1 };
const films = observable({
  isFeatureEnabled: true,
  lastWatchToEarnSuccessTimestamp: 0,
  viewCaps: { SoloChallengeEnergy: 2 },
  viewCounts: { SoloChallengeEnergy: 0 },
});
const watchFilm = async () => {
  runInAction(() => (films.viewCounts.SoloChallengeEnergy += 1));
  // counts is not observable, so the extra ticket becomes visible through the next fetch, while
  // the view count above notifies its observers at once.
  counts[SoloSeriesEnergy] += refillByFilm.energyRefillWatchToEarnAmount;
  return true;
};

export async function setTickets(type: EnergyType, count: number): Promise<void> {
  // Has to come before the fetch, since balances() reads counts when it is called.
  counts[type] = count;
  await DependencyContainer.get(DomainStoreTypes.Energy).fetchEnergy();
}

/** The tickets' own stores, with a server of their own. */
export function bindTickets(): void {
  bindStandIns([
    [ServiceTypes.LocalStorage, { samePlayer: () => () => true }],
    [ServiceTypes.Pyxo, { askedAt: 0 }],
    [ServiceTypes.Whirra, { hasSession: true, registeriPubListener: () => {} }],
    [ServiceTypes.Energy, { fetchEnergy: async () => balances(), purchaseEnergy: () => fill(SoloSeriesEnergy) }],
    [DomainStoreTypes.AppLifeCycle, { appState: ApplicationState.Active }],
    [DomainStoreTypes.Optimization, { getOptimization: optimizationOf }],
    [DomainStoreTypes.User, { loggedInUser: { energies: {}, updateEnergy: () => {} } }],
    [DomainStoreTypes.Economy, economy],
    [DomainStoreTypes.SoloChallengeCommon, refillByFilm],
    [ScreenStoreTypes.SoloChallengeCommon, { showWatchToEarnRefillEnergy: watchFilm }],
    [ScreenStoreTypes.WatchToEarn, films],
  ]);
  DependencyContainer.bind(DomainStoreTypes.Energy, EnergyStore).bind(ScreenStoreTypes.Energy, EnergyUIStore);
  const model = DependencyContainer.get(DomainStoreTypes.Energy).getOrAddModel(SoloSeriesEnergy);
  setEnergyRules(model, experimentDefaults.SoloChallenge.energy, 0);
}

function optimizationOf(name: keyof typeof experimentDefaults) {
  // The set's top-level entries become the variables, and an unknown name gives undefined.
  const variables = new Map(Object.entries(experimentDefaults[name]));
  return { getAllVariables: () => variables, getVariable: (variable: string) => variables.get(variable) };
}
