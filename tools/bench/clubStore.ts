/*
 * Renders the whole screen of a club's store to a string and holds the median to 100 milliseconds.
 * The features behind the goods are bound first, then the stores for clubs, leagues and the screen
 * give way to fixed answers, while the economy store stays real and is filled with the same goods
 * that the sections list. One render is checked for the player's league before the timed ones
 * begin.
 */
import { NavigationContext } from '@react-navigation/native';
import { runInAction } from 'mobx';
import { createElement } from 'react';
import { renderToString } from 'react-dom/server';
import { kGuildsCoin } from '@/core/catalogue/productIds';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { GuildsStoreScreen } from '@/features/club-events/store/screen/GuildsStoreScreen';
import { CoinProductType, registerEconomy } from '@/features/economy';
import { registerProfileFrames } from '@/features/profile-frames';
import { registerStickers } from '@/features/stickers';
import { registerTileSets } from '@/features/tile-sets';
import { compare, type Bench } from './Bench';
import { bindLater } from './bindAll';

/**
 * The order matters: a lower index is a higher league, and `kOwn` points at gold.
 */
const leagues = ['platinum', 'gold', 'silver', 'bronze'];
const kOwn = 1;
const kThings = 40;
const types = [CoinProductType.ProfileFrame, CoinProductType.Tileset, CoinProductType.Sticker] as const;

const sections = leagues.map(league => ({
  title: league,
  data: Array.from({ length: kThings }, (_, place) => {
    // League and place make each of the 160 identifiers unique. The type goes round by place: 0 is
    // a profile frame, 1 a tile set, 2 a sticker and 3 a profile frame again.
    const product_identifier = `${types[place % types.length]}_${league}_${place}`;
    const itemData = { product_identifier, cost: place, currency_product_identifier: kGuildsCoin };
    return { itemKey: `${league}-${place}`, league, itemData };
  }),
}));

export default {
  name: `Opening a club’s store with ${leagues.length} leagues of ${kThings} things`,
  baseline: 'the longest that players do not notice',
  aim: 1,
  isLimit: true,
  async run() {
    // This also binds the rest of the app, so it has to run before the overrides and before the
    // economy store is asked for.
    bindLater(registerEconomy, registerProfileFrames, registerStickers, registerTileSets);
    DependencyContainer.override(ServiceTypes.LocalStorage, { hydrate: async () => false } as never);
    DependencyContainer.override(DomainStoreTypes.GuildsStore, { guildItemsData: sections } as never);
    DependencyContainer.override(DomainStoreTypes.Guilds, { currentGuild: undefined } as never);
    DependencyContainer.override(DomainStoreTypes.GuildsLeaderboard, {
      currentLeague: leagues[kOwn],
      currentTier: `guilds-${leagues[kOwn]}-3`,
      isEnabled: true,
      leagues,
    } as never);
    DependencyContainer.override(ScreenStoreTypes.GuildsLeaderboard, {
      // Own league and those below it are open: gold, silver and bronze, but not platinum at index
      // 0. A name outside the list gives -1 and counts as locked.
      hasUnlockedLeague: (league: string) => leagues.indexOf(league) >= kOwn,
      leagueBadgeSource: () => undefined,
      leagueCardBorderColor: () => '#000000',
      leagueCardBottomColor: () => '#000000',
      leagueCardTopColor: () => '#000000',
      leagueRibbonWideSource: () => undefined,
      tierBadgeMedium: () => undefined,
    } as never);
    DependencyContainer.override(ScreenStoreTypes.GuildsStoreScreen, {
      coinBalance: 0,
      initialScrollIndex: kOwn,
      shouldShowFTUE: false,
    } as never);
    const economyStore = DependencyContainer.get(DomainStoreTypes.Economy);
    // One action holds back reactions until all products are in.
    runInAction(() => {
      // The type is worked out from the place just as in the identifier, so a product's type and
      // its name agree.
      for (const { data } of sections)
        for (const [place, { itemData }] of data.entries())
          economyStore.updateCoinProduct({ ...itemData, product_type: types[place % types.length] });
    });
    // Stands in for the navigator, which does not exist here: the screen counts as focused, and a
    // listener gets back a function to unsubscribe that does nothing.
    const navigation = { addListener: () => () => {}, isFocused: () => true };
    const page = createElement(GuildsStoreScreen);
    const open = () => renderToString(createElement(NavigationContext.Provider, { value: navigation as never }, page));
    // The capital letter matters: the data has only 'gold', so identifiers or keys in the output
    // cannot satisfy this check.
    if (!open().includes('Gold')) throw new Error('The club’s own league is not in sight');
    // Ten renders warm up and twenty count.
    const { ours } = await compare(20, { ours: open });
    return { ours, baseline: 100 };
  },
} satisfies Bench;
