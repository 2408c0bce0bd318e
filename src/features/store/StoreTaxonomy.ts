import { count, countFlow } from '@/core/analytics/count';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';

export const InstantBuyTaxonomy = { iapQuickHits: 'iap_quick_hits' } as const;

/** Why a small store for coins has opened. */
export const CoinMinistoreSource = { OutOfCoins: 'out_of_coins', GameboardWallet: 'gameboard_wallet' } as const;
export type CoinMinistoreSource = (typeof CoinMinistoreSource)[keyof typeof CoinMinistoreSource];

/** The blocks of the store where it is one list. */
export const StoreTabOptimizationSection = {
  BestOffers: 'best_offers',
  PremiumOffers: 'premium_offers',
  CoinPacks: 'coin_packs',
  Powerups: 'powerups',
} as const;
export type StoreTabOptimizationSection =
  (typeof StoreTabOptimizationSection)[keyof typeof StoreTabOptimizationSection];

/** The feature behind a small store. */
export const MinistoreContext = {
  Default: 'default',
  SoloChallenge: 'solo_challenge',
  GuildsTrophyBoost: 'guilds_trophy_boost',
  GuildsStore: 'guilds_store',
} as const;
export type MinistoreContext = (typeof MinistoreContext)[keyof typeof MinistoreContext];

const words = {
  buy: 'buy',
  coinMinistoreNew: 'coin_ministore_new',
  iapQuickHits: 'iap_quick_hits',
  miniStore: 'mini_store',
  oneList: 'one_list',
  removePowerups: 'remove_powerups',
  select: 'select',
  soloChallenge: 'solo_challenge',
  switchTab: 'switch_tab',
  tabs: 'tabs',
} as const;

/** Counts what players look at and buy in the store. */
export class StoreTaxonomy {
  static trackStorePackageSelect = this.step(words.select);
  static trackStorePackageBuy = this.step(words.buy);
  static trackStorePackageBuyCancelled = this.step(Taxonomy.cancelled);
  static trackStoreOutOfCoins = this.step(Taxonomy.outOfCoins);

  private static step(name: string) {
    return (context: string | undefined, packageId: string, isSoloChallenge: boolean): void =>
      this.countCurrency(context, packageId, name, undefined, isSoloChallenge);
  }

  static trackPurchaseSuccess(context: string | undefined, packageId: string, isSoloChallenge: boolean): void {
    this.countCurrency(context, packageId, Taxonomy.success, this.placeOf(context), isSoloChallenge);
  }

  static trackPurchaseError(
    context: string | undefined,
    packageId: string,
    isSoloChallenge: boolean,
    code?: string | number,
  ): void {
    const genus = code === undefined ? undefined : String(code);
    this.countCurrency(context, packageId, Taxonomy.error, genus, isSoloChallenge);
  }

  static trackCoinMinistoreViewed(classWord: string | undefined, context: string | undefined): void {
    count({
      counter: words.iapQuickHits,
      kingdom: Taxonomy.view,
      phylum: words.coinMinistoreNew,
      class: classWord,
      family: this.placeOf(context),
      value: this.coinBalance,
    });
  }

  static trackMinistoreBuyClicked(phylum: string, family: unknown, context: MinistoreContext): void {
    count({
      counter: words.miniStore,
      kingdom: Taxonomy.click,
      phylum,
      class: context,
      family: String(family),
      value: this.coinBalance,
      attribute: this.ministoreContextToAttribute(context),
    });
  }

  /** The event or the club in which the small store has opened. */
  static ministoreContextToAttribute(context: MinistoreContext): string | undefined {
    if (context === MinistoreContext.SoloChallenge) {
      const game = DependencyContainer.find(ScreenStoreTypes.Gameboard)?.attachedGame;
      const soloChallenges = DependencyContainer.find(DomainStoreTypes.SoloChallengeCommon);
      return game ? (soloChallenges?.getStoreByGame(game).getEventAndLevelString() ?? undefined) : undefined;
    }
    if (context === MinistoreContext.Default) return undefined;
    return DependencyContainer.find(DomainStoreTypes.Guilds)?.currentGuild?.guildId;
  }

  static trackStoreSwitchTab(context: string | undefined, tab: string): void {
    countFlow({ kingdom: Taxonomy.store, phylum: words.switchTab, class: tab, family: context });
  }

  static trackOptimizedPackageView(section: StoreTabOptimizationSection, packageId: string): void {
    this.countStore(Taxonomy.view, section, packageId);
  }

  static trackOptimizedInfoButtonClicked(section: StoreTabOptimizationSection | undefined, packageId: string): void {
    this.countStore(Taxonomy.info, section, packageId);
  }

  static trackOptimizedBuyButtonClicked(section: StoreTabOptimizationSection, packageId: string): void {
    this.countStore(words.buy, section, packageId);
  }

  static trackRemovePowerupUIView(isOneList: boolean): void {
    this.countStore(Taxonomy.view, words.removePowerups, isOneList ? words.oneList : words.tabs);
  }

  static trackRemovePowerupUICTA(isOneList: boolean): void {
    this.countStore(Taxonomy.click, words.removePowerups, isOneList ? words.oneList : words.tabs);
  }

  private static countStore(phylum: string, classWord: string | undefined, family?: string): void {
    countFlow({ kingdom: Taxonomy.store, phylum, class: classWord, family });
  }

  private static countCurrency(
    kingdom: string | undefined,
    phylum: string,
    step: string,
    genus: string | undefined,
    isSoloChallenge: boolean,
  ): void {
    const family = String(this.coinBalance);
    const attribute = isSoloChallenge ? words.soloChallenge : undefined;
    count({ counter: Taxonomy.currency, kingdom, phylum, class: step, family, genus, attribute });
  }

  /** On the board the kind of the game says more than the context. */
  private static placeOf(context: string | undefined): string | undefined {
    if (!DependencyContainer.get(ServiceTypes.Navigation).isOnGameboard) return context;
    return DependencyContainer.find(ScreenStoreTypes.Gameboard)?.attachedGame?.gameType ?? context;
  }

  private static get coinBalance(): number {
    return DependencyContainer.get(DomainStoreTypes.Economy).coinBalance;
  }
}
