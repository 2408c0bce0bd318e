import { observer } from 'mobx-react-lite';
import type { ComponentType, ReactNode } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { SkuUtils } from '@/ui/edition/SkuUtils';
import { bannerAdRoom } from '@/ui/layout/bannerAdHeight';
import { TopInsetContext } from '@/ui/layout/topInset';
import { useHeldRoom } from '@/ui/layout/HeldRoomStore';
import { BannerAdBackground } from '../tablet/featureParts';

/** Room for the banner, which also keeps clear of the system's bar, and below it a header or a whole screen. */
export const BelowBanner = observer(function BelowBanner({ children }: { children: ReactNode }) {
  // Upright and sideways a tablet has different banners.
  const room = useHeldRoom(`BannerAd${useWindowDimensions().width}`, bannerAdRoom());
  return (
    <>
      <View style={{ minHeight: room, backgroundColor: SkuUtils.getColours().velvet[1] }}>
        <BannerAdBackground />
      </View>
      <TopInsetContext value={room > 0 ? 0 : undefined}>{children}</TopInsetContext>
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
