import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { kDialogTopOverflowContentMaxHeight } from '@/ui/dialog/dialogConstants';

interface EventLogoProps {
  readonly logo: ImageSourcePropType;
  /** What the logo's tiles stand on: a picture with the same frame as the logo. */
  readonly tileStand?: ImageSourcePropType | undefined;
}

/** Stands half above the card of an event's dialog. */
export const EventLogo = ({ logo, tileStand }: EventLogoProps) => (
  <View>
    <Image source={logo} style={styles.logo} />
    {tileStand && <Image source={tileStand} style={[styles.logo, styles.tileStand]} />}
  </View>
);

const styles = StyleSheet.create({
  logo: {
    width: kDialogTopOverflowContentMaxHeight * 1.75,
    height: kDialogTopOverflowContentMaxHeight,
    resizeMode: 'contain',
  },
  tileStand: { position: 'absolute' },
});
