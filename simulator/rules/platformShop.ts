/** What the shops of the platforms sell for this app. The server knows the packages behind it. */
const coinPacks = [
  ['small', 300, 0.99],
  ['medium', 1000, 2.99],
  ['large', 1800, 4.99],
  ['xlarge', 4000, 9.99],
  ['xxlarge', 8500, 19.99],
  ['xxxlarge', 23_000, 49.99],
] as const;

/** Each edition has its own goods on each platform. The request's client id tells which of them a phone can buy. */
const clients = [
  { isLrm2: true, platform: 'android', ids: ['3', '13'], prefix: 'com.vantrel.lrm2.coin.' },
  { isLrm2: true, platform: 'ios', ids: ['1', '7'], prefix: 'com.vantrel.newlorimo.coin.' },
  { isLrm2: false, platform: 'android', ids: ['4', '14'], prefix: 'com.vantrel.lorimo3.coin.' },
  { isLrm2: false, platform: 'ios', ids: ['2', '8'], prefix: 'com.vantrel.lrm3.coin.' },
] as const;

export const clientIdsOf = (platform: string, edition: string) =>
  clients.find(client => client.platform === platform && client.isLrm2 === (edition === 'lrm2'))!.ids;

/** Whether a phone is offered a package: all are for everybody, but those of other phones' shops. */
export const isSoldTo = (clientId: string | undefined, packageId: string): boolean => {
  const owner = clients.find(({ prefix }) => packageId.startsWith(prefix));
  return !owner || !clientId || owner.ids.some(id => id === clientId);
};

export const coinGoods = clients.flatMap(({ prefix }) =>
  coinPacks.map(([size, coins, dollars]) => ({ id: `${prefix}pack_coins_${size}`, size, coins, dollars })),
);

/** In dollars. */
export const dollarPrices: Readonly<Record<string, number>> = {
  ...Object.fromEntries(coinGoods.map(({ id, dollars }) => [id, dollars])),
  no_ads_month: 3.99,
  no_ads_for_ever: 19.99,
  no_ads_new_players: 0.99,
  no_banners_month: 1.99,
  lrm3_bundle_ads_free: 7.99,
  lrm3_bundle_powerup: 4.99,
  lrm3_offer_tides: 4.99,
  lrm3_offer_comeback: 1.99,
  ...Object.fromEntries(
    ['embers', 'tides', 'blooms', 'stars'].flatMap(season => [
      [`season_pass_premium_${season}`, 9.99],
      [`season_pass_${season}_tier_4_basic`, 9.99],
      [`season_pass_${season}_tier_4_ads_free`, 12.99],
    ]),
  ),
};
