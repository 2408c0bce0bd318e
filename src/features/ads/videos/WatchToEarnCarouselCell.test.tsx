// @vitest-environment jsdom
import { fireEvent, render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import WatchToEarnCarouselCell from './WatchToEarnCarouselCell';

it.each([
  ['stays where no film came', false, 0],
  ['is gone for the day after a film', true, 1],
])('the offer %s', async (_case, isEarned, expected) => {
  const registerFeatureCarouselClick = vi.fn();
  const films = { reportSurfaced() {}, showWatchToEarn: async () => isEarned, registerFeatureCarouselClick };
  DependencyContainer.override(ScreenStoreTypes.WatchToEarn, { ...films, coinRewardAmount: 10 })
    .override(DomainStoreTypes.Analytics, { count() {} })
    .override(ServiceTypes.EventEmitter, { emit() {} });
  const { container, unmount } = render(
    <WatchToEarnCarouselCell index={0} layout={'FeatureCarousel' as never} section="w2e" />,
  );
  fireEvent.click(screen.getByLabelText('w2e_feature_carousel_title'));
  await Promise.resolve();
  await Promise.resolve();
  expect(registerFeatureCarouselClick).toHaveBeenCalledTimes(expected);
  expect(container.textContent).toContain('w2e_feature_carousel');
  unmount();
});
