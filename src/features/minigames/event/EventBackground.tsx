import { observer } from 'mobx-react-lite';
import { StatusBar } from 'react-native';
import { GradientBackground } from '@/ui/layout/GradientBackground';
import type { MinigameEvent } from '../models/MinigameEvent';
import { MinigameEventImageName } from '../models/minigameNames';
import { isOnLight } from './inkOf';

const { background_footer, background_header } = MinigameEventImageName;

/** Width to height of the pictures along the edges. */
const kHeaderAspectRatio = 390 / 260;
export const kBackgroundFooterAspectRatio = 390 / 220;

/** The colours and pictures of an event, behind a whole screen. */
export const EventBackground = observer(({ event, hideHeader }: { event: MinigameEvent; hideHeader?: boolean }) => {
  const { backgroundGradient } = event.themeConfig;
  return (
    <>
      <StatusBar barStyle={isOnLight(event) ? 'dark-content' : 'light-content'} />
      <GradientBackground
        linearGradientStartColor={backgroundGradient.start}
        linearGradientEndColor={backgroundGradient.end}
        headerImage={event.getAssetSourceByKey(background_header)?.uri}
        footerImage={event.getAssetSourceByKey(background_footer)?.uri}
        hideHeader={hideHeader}
        overrideHeaderAspectRatio={kHeaderAspectRatio}
        overrideFooterAspectRatio={kBackgroundFooterAspectRatio}
        overrideBorderWidth={0}
        overrideBorderRadius={0}
      />
    </>
  );
});
