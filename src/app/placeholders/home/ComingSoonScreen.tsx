import { useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { StatusBar } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { OttoPage } from '@/ui/layout/OttoPage';
import { ScreenBackground } from '@/ui/layout/ScreenBackground';
import type { ComingFeature } from './comingFeatures';
import './texts/homeTexts';

/** Keeps the place of a part of the game that is still to come, and says so. */
export default observer(function ComingSoonScreen() {
  const name = useRoute().name as ComingFeature;
  return (
    <ScreenBackground>
      <StatusBar barStyle="light-content" />
      <OttoPage
        picture={Images[`image_soon_${name}`]}
        word={loc('placeholder_soon')}
        text={loc(`placeholder_soon_${name}`)}
      />
    </ScreenBackground>
  );
});
