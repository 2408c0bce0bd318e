// @vitest-environment jsdom
import { fireEvent, render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { CarouselCellTaxonomy } from './CarouselCellTaxonomy';
import { pressOnCell } from './carouselCells';
import { GenericVerticalCarouselCell } from './GenericVerticalCarouselCell';

/**
 * One mock takes the calls of the listener, the analytics store and the action, so their order can
 * be compared in a single list.
 */
const done = vi.fn();
DependencyContainer.override(DomainStoreTypes.Analytics, { count: record => done('counts', record.phylum) }).override(
  ServiceTypes.EventEmitter,
  { emit: () => {} },
);

const place = { index: 1, layout: 'FeatureCarousel' } as const;
const getOnClickTaxonomy = (section: string) =>
  CarouselCellTaxonomy.getFeatureCarouselCellClickTaxonomyParameters(section);

// The first row has an entry in the taxonomy's map, so 'WOTD' is counted as 'wotd'. The second has
// none and is counted under its own section name, while the listener hears the code's name in
// both.
it.each([
  ['WOTD', [['hears', 'WOTD'], ['counts', 'wotd'], ['acts']]],
  ['CommsChannel', [['hears', 'CommsChannel'], ['counts', 'CommsChannel'], ['acts']]],
])('tells and counts a press on %s before it acts, and acts once on quick taps', (section, expected) => {
  // The mock is shared by the tests, so earlier calls have to go before the full list is compared.
  done.mockClear();
  const extraOnClickHandler = (name: string) => done('hears', name);
  const press = pressOnCell({ ...place, section, getOnClickTaxonomy, extraOnClickHandler }, () => done('acts'));
  // The second click falls within the cell's debounce of 1000 ms, so each step is expected once.
  render(<GenericVerticalCarouselCell title={section} onPress={press} />);
  fireEvent.click(screen.getByText(section));
  fireEvent.click(screen.getByText(section));
  expect(done.mock.calls).toEqual(expected);
});

// Neither taxonomy nor listener is given here: `track` receives undefined and counts nothing.
it('acts also where nobody counts', () => {
  done.mockClear();
  pressOnCell({ ...place, section: 'Offers' }, () => done('acts'))();
  expect(done.mock.calls).toEqual([['acts']]);
});

it('shows a picture on a low-end device only when told to', () => {
  vi.spyOn(DeviceInfoService, 'isLowEndDevice').mockReturnValue(true);
  const cell = (isAlways: boolean) =>
    render(
      <GenericVerticalCarouselCell
        onPress={() => {}}
        backgroundImage={{ uri: 'https://pictures.test/tides.webp' }}
        disableBackgroundImageOptimization={isAlways}
      />,
    ).container.innerHTML.includes('tides.webp');
  // Each render has a container of its own, so the picture of one cell cannot show up in the
  // other's markup.
  expect([cell(false), cell(true)]).toEqual([false, true]);
});
