/*
 * Drives one offer with hand-made stores and a listener caught from `follow`, so the test can
 * change moves, season and sale from outside.
 */
import { expect, it } from 'vitest';
import { PyxoEvent } from '@/core/events/PyxoEvent';
import { AfterTurnOffer, ShownOffers } from './AfterTurnOffer';

it('comes after ten moves, five times in each season, and never to those who cannot buy it', () => {
  let countMove = () => {};
  const season = { currentSeasonPassChallenge: { id: 1 }, passOffers: { isVipOnSale: true } };
  const variables: Record<string, unknown> = {
    surfacing_banner: true,
    surfacing_banner_moves: 10,
    surfacing_banner_impressions: 5,
  };
  const offer = new AfterTurnOffer(
    { shownOffers: new ShownOffers() },
    season as never,
    { getOptimization: () => ({ getVariable: (name: string) => variables[name] }) } as never,
    {
      addListener: (event: string, listen: () => void) => event === PyxoEvent.PostHubixMoves && (countMove = listen),
    } as never,
  );
  offer.follow();
  // Makes the moves, then does what the banner does when it appears: resets the moves and counts
  // one view.
  const shownAfter = (moves: number): boolean => {
    for (let move = 0; move < moves; move += 1) countMove();
    const isShown = offer.shouldShowAtuxBanner;
    if (isShown) {
      offer.resetCurrentMovesToShowAtuxBannerCount();
      offer.incrementSeenAtuxBannerCount();
    }
    return isShown;
  };
  expect([9, 1, 9, 1].map(shownAfter)).toEqual([false, true, false, true]);
  // Two views came before, so the third here is the fifth and last of the season.
  expect([10, 10, 10, 10].map(shownAfter)).toEqual([true, true, true, false]);
  season.currentSeasonPassChallenge.id = 2;
  // The refused try left its ten moves standing, and the new season starts from 0 views: no
  // further move is needed.
  expect(shownAfter(0)).toBe(true);
  season.passOffers.isVipOnSale = false;
  expect(shownAfter(10)).toBe(false);
});
