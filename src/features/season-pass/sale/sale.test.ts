import type { ReactElement } from 'react';
import { expect, it, vi } from 'vitest';
import { kStoreTempNoAdsProductId } from '@/core/catalogue/productIds';
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { kDayInMillis, kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { controls } from '@simulator/server/control';
import { killApp, pass, turn } from '../../../../tools/test/playInMemory';
import { play as playGame } from '../../../../tools/test/players';
import { phone } from '../../../../tools/test/player';
import { SeasonPassVIPUnlockFlowResult as Result } from '../models/SeasonPassVIPUnlockFlowResult';
import { SeasonPassPurchaseDialogTaxonomy as Origin } from '../taxonomy/words';

phone.addFeatures('personal-goals', 'solo-challenge');

async function launch() {
  const game = await playGame();
  await pass(20 * kSecondInMillis);
  const { simulatedDevice } = await import('@simulator/device/simulatedDevice');
  const { paymentSheet } = await import('@simulator/device/paymentSheet');
  const askToPay = vi.spyOn(paymentSheet, 'ask').mockResolvedValue(true);
  const { app } = game;
  const season = app.get(DomainStoreTypes.SeasonPass);
  const screens = app.get(ScreenStoreTypes.SeasonPass);
  const economy = app.get(DomainStoreTypes.Economy);
  const dialogs = app.get(ScreenStoreTypes.Dialog);
  const results: Result[] = [];
  app.get(ServiceTypes.EventEmitter).addListener(AppEvents.SeasonPassVIPUnlockFlowResult, (result: Result) => {
    results.push(result);
  });
  const answerPayments = (payments: 'accepted' | 'declined') => simulatedDevice.change({ payments });
  const isOnSale = () => season.passOffers.isVipOnSale;
  const titles = () =>
    dialogs.dialogsOnScreen.map(dialog => (dialog.render() as ReactElement<{ title?: string }>).props.title);
  return { ...game, answerPayments, askToPay, dialogs, economy, isOnSale, results, screens, season, titles };
}

/** Maya stands on the twelfth level, and lacks the VIP side. */
async function play(passes = 'one') {
  await phone.reset();
  turn('Goals', 'Maya’s progress', 'season');
  turn('Season', 'Has the VIP side', false);
  turn('Season', 'Passes on sale', passes);
  return launch();
}

const kTides = 'season_pass_tides_tier_4';

it('sells the VIP side once, however often it is pressed, and with it the rewards of all levels reached', async () => {
  const { isOnSale, results, screens, season } = await play();
  expect([isOnSale(), season.vipPackage?.localizedCost, season.isPremiumAdsFreeEnabled]).toEqual([
    true,
    '$9.99',
    false,
  ]);
  expect(screens.passPreviews.vipRewardCounts).toEqual({ now: 12, later: 18 });
  for (let press = 0; press < 3; press += 1) void screens.purchaseVIP(Origin.UpgradeBannerRewards);
  await pass(2 * kSecondInMillis);
  expect([season.hasVIPForCurrentSeason, isOnSale(), screens.isShowingVIPPurchaseFlow]).toEqual([true, false, true]);
  await pass(kMinuteInMillis);
  expect(results).toEqual([Result.Success]);
  expect(season.sortedLevelClaimableByRewardType('VIP').length).toBe(12);
  expect(season.vipPurchasedAtEarliestFreeClaimableLevel).toBe(10);
});

it('has offers show what developers choose, and then again what the season does', async () => {
  const { passPreviews } = (await play()).screens;
  const first = () => passPreviews.previewVipRewards.topRewards.map(({ type }) => type);
  const ofSeason = first();
  passPreviews.debugOverrideVIPTopPreview(2);
  expect(first()).toEqual(['ProfileFrame', 'Sticker', 'TileStyle']);
  passPreviews.debugOverrideVIPBottomPreview(2);
  expect(passPreviews.previewVipRewards.bottomCells.map(({ type }) => type)).toEqual(['MysteryBox', 'Badge']);
  passPreviews.debugOverrideVIPTopPreview(4);
  expect(first()).toEqual(ofSeason);
});

it('ends with a word to whoever waits, whatever happens', async () => {
  const { answerPayments, dialogs, results, screens } = await play();
  const dismissTop = () => dialogs.dialogsOnScreen.at(-1)?.dismiss();
  await screens.showVIPUnlockDialog(Origin.PremiumGoal);
  await pass(kSecondInMillis);
  // Somebody else closes it: a link, say.
  void dismissTop();
  await pass(kSecondInMillis);
  answerPayments('declined');
  void screens.purchaseVIP(Origin.PremiumGoal);
  await pass(5 * kSecondInMillis);
  expect(screens.isShowingVIPPurchaseFlow).toBe(false);
  await screens.purchasePassBundle('free_bundle', Origin.Other);
  await screens.purchasePassBundle('nothing_like_it', Origin.Other);
  expect(results).toEqual([Result.Canceled, Result.Failure, Result.Canceled, Result.Failure]);
});

it('has it at the next start when the answer got lost', async () => {
  const { screens } = await play();
  turn('Economy', 'Purchases', 'are paid, but never confirmed');
  void screens.purchaseVIP(Origin.StoreOfferCell);
  await pass(5 * kSecondInMillis);
  killApp();
  turn('Economy', 'Purchases', 'are paid');
  const later = await launch();
  expect([later.season.hasVIPForCurrentSeason, later.isOnSale()]).toEqual([true, false]);
  expect(later.season.vipPurchasedAtEarliestFreeClaimableLevel).toBe(10);
});

it('opens no payment for what another device has bought while this one slept, however soon the player presses', async () => {
  const { askToPay, screens, setForeground, titles } = await play();
  setForeground(false);
  await pass(kMinuteInMillis);
  turn('Season', 'Has the VIP side', true);
  controls['PUT faults']!({ body: { route: '*', delay: kSecondInMillis } });
  setForeground(true);
  void screens.purchaseVIP(Origin.StoreOfferCell);
  await pass(10 * kSecondInMillis);
  expect([askToPay.mock.calls.length, titles()]).toEqual([0, ['You have it already']]);
});

it('says once that another device has bought it, too, while the payment was open on both', async () => {
  const { askToPay, screens, season, titles } = await play();
  askToPay.mockImplementation(async () => {
    turn('Season', 'Has the VIP side', true);
    return true;
  });
  void screens.purchaseVIP(Origin.StoreOfferCell);
  await pass(10 * kSecondInMillis);
  expect([season.hasVIPForCurrentSeason, titles()]).toEqual([true, ['It’s yours already']]);
  killApp();
  const later = await launch();
  await pass(kMinuteInMillis);
  expect(later.dialogs.dialogsOnScreen).toEqual([]);
});

it('lets players choose between passes, of which one takes the ads away until the season ends', async () => {
  const { economy, screens, season } = await play('three');
  const { passOffers } = season;
  expect(passOffers.pricedPassBundles.map(({ localizedCost }) => localizedCost)).toEqual(['$12.99', '$9.99']);
  expect([season.vipPackage?.package_identifier, season.isPremiumAdsFreeEnabled]).toEqual([`${kTides}_ads_free`, true]);
  expect([passOffers.upsellBundleType, screens.isAdsFreeUpsellDisplayable]).toEqual(['basic', true]);
  void screens.purchasePassBundle(`${kTides}_ads_free`, Origin.Other);
  await pass(5 * kSecondInMillis);
  const ends = Date.parse(String(economy.inventoryItemMap.get(kStoreTempNoAdsProductId)?.expires));
  const seasonEnds = Date.now() + season.timeLeftInCurrentSeason;
  expect([economy.hasNoAds, Math.abs(ends - seasonEnds) < kMinuteInMillis]).toEqual([true, true]);
});

it('offers nothing where there is nothing to sell, no line or no season', async () => {
  const { isOnSale, screens, setOnline } = await play();
  setOnline(false);
  await pass(kSecondInMillis);
  expect([isOnSale(), await screens.showVIPUnlockDialog(Origin.PremiumGoal)]).toEqual([false, false]);
  setOnline(true);
  await pass(kSecondInMillis);
  expect(isOnSale()).toBe(true);
  await screens.showVIPUnlockDialog(Origin.Other);
  await pass(kSecondInMillis);
  turn('Season', 'End the season', null);
  await pass(kSecondInMillis);
  expect([isOnSale(), screens.passPreviews.vipRewardCounts]).toEqual([false, { now: 0, later: 0 }]);
  killApp();
  expect((await play('none')).isOnSale()).toBe(false);
});

it('opens the next level for the coins that the player has seen', async () => {
  const { economy, screens, season } = await play();
  // 160 points are missing.
  expect([season.coinCatchUp.isCatchUpEligible(), season.coinCatchUp.coinCatchUpCost]).toEqual([true, 500]);
  const coins = economy.coinBalance;
  // Keys come on another device, and this one has not heard of them.
  const buying = screens.levelPurchase.purchaseCoinCatchUp(450);
  await pass(5 * kSecondInMillis);
  expect([await buying, economy.coinBalance, season.currentUnlockLevel]).toEqual([false, coins, 11]);
  const again = [screens.levelPurchase.purchaseCoinCatchUp(500), screens.levelPurchase.purchaseCoinCatchUp(500)];
  await pass(5 * kSecondInMillis);
  expect([await Promise.all(again), economy.coinBalance, season.currentUnlockLevel]).toEqual([
    [true, false],
    coins - 500,
    12,
  ]);
});

it('sells levels only from their day on', async () => {
  const { season } = await play();
  const { catchUpAvailableDays, isCatchUpEligible } = season.coinCatchUp;
  expect([0, 1, 11, 12, 22].map(level => catchUpAvailableDays[level])).toEqual([-1, 3, 3, 14, 30]);
  expect([isCatchUpEligible(-1), isCatchUpEligible(0), isCatchUpEligible(29)]).toEqual([false, true, false]);
});

it('stands among the refills of tickets three times a day', async () => {
  const { screens } = await play();
  const openRefill = () => {
    screens.checkTimeToResetSCNonPremiumBannerCounters();
    const isShown = screens.shouldShowSCNonPremiumBanner;
    if (isShown) screens.unaskedOffers.countTicketsOffer();
    return isShown;
  };
  expect([1, 2, 3, 4].map(openRefill)).toEqual([true, true, true, false]);
  vi.setSystemTime(Date.now() + kDayInMillis);
  expect(openRefill()).toBe(true);
});
