// @vitest-environment jsdom
import { fireEvent, render, screen } from '@testing-library/react';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { kStoreCoinProductId, kStoreHeatMapProductId } from '@/core/catalogue/productIds';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { LoggingService } from '@/core/logging/LoggingService';
import { setupi18n } from '@/core/text/translations';
import type { INavigationService } from '@/shell/navigation/NavigationService';
import { InsufficientCoinsDialog } from '../dialogs/InsufficientCoinsDialog';
import type { EconomyStore } from '../stores/EconomyStore';
import CoinWallet from './CoinWallet';
import DynamicThumbnail from './DynamicThumbnail';

/**
 * Async, so that code which awaits the navigation gets a promise.
 */
const navigate = vi.fn(async () => {});
/**
 * Stands in for the economy store with just the members these tests need. The tests change it in
 * place, and the setup before each test puts the balance and the sale flag back.
 */
const purse = { coinBalance: 9999, isReadyForIAP: true, productMap: new Map(), getPackageModel };
function getPackageModel(id: unknown) {
  return id === 'lrm3_word_finder_5' ? { thumbnail_image: 'pack_wf_medium' } : undefined;
}

// The mock and the purse are shared by the whole file, so calls and values left by one test would
// otherwise reach the next.
beforeEach(async () => {
  await setupi18n('en');
  navigate.mockClear();
  purse.coinBalance = 9999;
  purse.isReadyForIAP = true;
  DependencyContainer.override(ServiceTypes.Logging, new LoggingService())
    .override(ServiceTypes.Navigation, { navigate } as Partial<INavigationService> as INavigationService)
    .override(DomainStoreTypes.Economy, purse as unknown as EconomyStore);
});

// The rows follow the branches of the thumbnail: an address in capitals, a known package, a
// picture's name, and a product. An unknown name falls back to the bronze box. '__proto__' must do
// so as well, since a bare lookup on a plain object would find the prototype.
it.each([
  ['HTTPS://art.test/box.png', false, 'HTTPS://art.test/box.png'],
  ['lrm3_word_finder_5', false, 'pack_wf_medium'],
  ['mystery_box_club_gold_01', true, 'mystery_box_gold_06'],
  ['no such box', true, 'mystery_box_bronze_07'],
  ['__proto__', true, 'mystery_box_bronze_07'],
  [kStoreHeatMapProductId, false, 'icon_powerup_hm_toolbox'],
])('draws what %s stands for', (assetUrl, forceUsePackageThumbnail, picture) => {
  const { container } = render(
    <DynamicThumbnail assetUrl={assetUrl} forceUsePackageThumbnail={forceUsePackageThumbnail} />,
  );
  // Searches the whole markup, so it does not matter which element or attribute holds the
  // picture's name.
  expect(container.innerHTML).toContain(picture);
});

describe('the wallet', () => {
  // 9999 and 10,000 are the two sides of the limit, and 0 must be shown as a number, not left
  // blank.
  it.each([
    [0, '0'],
    [9999, '9999'],
    [10_000, '9999+'],
  ])('tells %d as %s', (coins, text) => {
    // The purse is a plain object that nothing observes, so the balance has to be set before the
    // render.
    purse.coinBalance = coins;
    render(<CoinWallet />);
    fireEvent.click(screen.getByText(text));
    expect(navigate).toHaveBeenCalledWith({ routeName: 'Store' });
  });

  it('rests while it is disabled, and takes what its owner gives', () => {
    const onPress = vi.fn();
    render(<CoinWallet disabled onPress={onPress} text="12" />);
    fireEvent.click(screen.getByText('12'));
    // Both counts must be 0: the press reaches neither the caller's handler nor the wallet's own
    // way to the store.
    expect([onPress, navigate].map(({ mock }) => mock.calls.length)).toEqual([0, 0]);
  });
});

describe('too few coins', () => {
  const getMore = () => fireEvent.click(screen.getByText('Get more coins'));

  it('lead to the store, and to the small one once there is one', () => {
    const { unmount } = render(<InsufficientCoinsDialog message="Not enough for a second try" />);
    // getByText throws when the text is absent, so this line is a check in itself.
    screen.getByText('Not enough for a second try');
    getMore();
    expect(navigate).toHaveBeenCalledWith({ routeName: 'Store' });
    // Removes the first dialog, as getByText also throws when it finds two matching buttons.
    unmount();
    const showDefaultMinistore = vi.fn();
    // Registered only now, so the first half runs without it and goes to the store screen.
    DependencyContainer.override(ScreenStoreTypes.Store, { showDefaultMinistore });
    render(<InsufficientCoinsDialog />);
    getMore();
    expect(showDefaultMinistore).toHaveBeenCalledWith(kStoreCoinProductId);
  });

  it('are only told of while no coins are for sale', () => {
    purse.isReadyForIAP = false;
    render(<InsufficientCoinsDialog />);
    screen.getByText('You don’t have enough coins for this yet.');
    // queryByText gives null for a missing button, where getByText would throw.
    expect(screen.queryByText('Get more coins')).toBeNull();
  });
});
