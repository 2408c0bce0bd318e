// @vitest-environment jsdom
import { NavigationRouteContext } from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { EventEmitterService } from '@/core/events/EventEmitterService';
import { carouselPages, sectionsOutsideCarousel } from '../slots';
import { FeatureCarouselStore } from '../stores/FeatureCarouselStore';
import FeatureCarousel from './FeatureCarousel';

const count = vi.fn();
const logging = { info: () => {}, error: () => {} } as never;
/**
 * A real event bus, with a logger that does nothing, so events pass as they do in the app.
 */
const bus = new EventEmitterService(logging);
/**
 * The experiment names two sections only, which leaves the place of the others to the store.
 */
const ordering = { getVariable: () => ['Offers', 'WOTD'] };
const optimizationStore = { getOptimization: () => ordering, whenInitialized: Promise.resolve() };
DependencyContainer.override(ServiceTypes.Logging, logging)
  .override(ServiceTypes.EventEmitter, bus)
  .override(DomainStoreTypes.Analytics, { count })
  .override(DomainStoreTypes.Game, { games: [] })
  .override(ServiceTypes.Navigation, { currentRoute: 'GameList' as never })
  .override(ScreenStoreTypes.Tablet, { homeWidth: 390 });

/**
 * Each page renders its own section name as text, so the screen can be searched for it.
 */
const page = (section: string, isShown = true) => ({ section, isShown: () => isShown, Cell: () => <>{section}</> });

it('has the pages in the order of the experiment, and counts what the player sees', async () => {
  carouselPages.register(page('Referrals'), page('WOTD'), page('Subscriptions', false), page('Offers'));
  const store = new FeatureCarouselStore(optimizationStore as never);
  // 'Offers' and 'WOTD' come first, as the experiment has them, although they were registered in
  // another order. 'Referrals' is not named there and follows; 'Subscriptions' is not shown and
  // drops out.
  expect(store.sections.map(({ section }) => section)).toEqual(['Offers', 'WOTD', 'Referrals']);

  // Registered after the store was made, and still expected in its list. The two entries become
  // two pages, whose keys join section and entry, as in 'FlashEvents-7'.
  carouselPages.register({ ...page('FlashEvents'), entries: () => ['7', '9'] });
  // 'WOTD' is claimed by another place on the screen, so the carousel's own list has to leave it
  // out.
  sectionsOutsideCarousel.register(() => ['WOTD']);
  expect(store.carouselSections.map(({ key }) => key)).toEqual([
    'Offers',
    'Referrals',
    'FlashEvents-7',
    'FlashEvents-9',
  ]);

  DependencyContainer.override(ScreenStoreTypes.FeatureCarousel, store);
  // The route bears the same name as the `currentRoute` given to the navigation service above.
  const route = { key: 'home', name: 'GameList', params: undefined };
  render(
    <NavigationRouteContext.Provider value={route}>
      <FeatureCarousel />
    </NavigationRouteContext.Provider>,
  );
  // Lets pending promises and the updates that follow them settle before the screen is examined.
  await act(async () => {});
  expect(screen.getAllByText('Offers').length).toBeGreaterThan(0);
  // Compares the latest count only, and only these two fields of it; the first page, 'Offers', is
  // the one seen.
  expect(count.mock.lastCall).toMatchObject([{ kingdom: 'feature_carousel', phylum: 'Offers' }]);
});
