import { observer } from 'mobx-react-lite';
import type { ComponentType, ReactNode } from 'react';
import { bannerAdHeight } from '@/ui/layout/bannerAdHeight';
import { TopInsetContext } from '@/ui/layout/topInset';
import { BannerAdBackground } from '../tablet/featureParts';

/** Room for the banner, which also keeps clear of the system's bar, and below it a header or a whole screen. */
export const BelowBanner = observer(function BelowBanner({ children }: { children: ReactNode }) {
  return (
    <>
      <BannerAdBackground />
      <TopInsetContext value={bannerAdHeight() > 0 ? 0 : undefined}>{children}</TopInsetContext>
    </>
  );
});

/** The same for a whole screen. */
export const belowBanner =
  (Screen: ComponentType): ComponentType =>
  () => (
    <BelowBanner>
      <Screen />
    </BelowBanner>
  );
