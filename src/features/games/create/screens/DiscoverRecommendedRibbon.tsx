import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { ImageBackground } from '@/ui/pictures/ImageBackground';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import '../texts/createGameTexts';

/** The title of the players whom the app recommends. */
export const DiscoverRecommendedRibbon = observer(() => (
  <ImageBackground source={Images.bg_margenta_ribbon} style={styles.ribbon}>
    <FittingText numberOfLines={1} style={styles.text}>
      {loc('create_game_list_discover_recommended')}
    </FittingText>
  </ImageBackground>
));

const styles = StyleSheet.create({
  ribbon: { justifyContent: 'center', width: 164, height: 30, paddingHorizontal: 12 },
  text: { fontFamily: FontNames.museo700, fontSize: 15, color: NeutralColors.white },
});
