import { Image, StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { NeutralColors } from '@/ui/theme/tokens';

const styles = StyleSheet.create({
  arrow: { width: 12, height: 22, marginHorizontal: 10, tintColor: NeutralColors.white },
});

/** To the other pages of the rewards. */
export const carouselPrevButton = (
  <Image source={Images.icon_pagination_arrow_left} resizeMode="contain" style={styles.arrow} />
);
export const carouselNextButton = (
  <Image source={Images.icon_pagination_arrow_right} resizeMode="contain" style={styles.arrow} />
);
