import { StyleSheet } from 'react-native';
import { PrimaryColors, spacing } from '../theme/tokens';
import { InfoButton, type InfoButtonProps } from './InfoButton';

/** The "i" at the end of a screen's header, on a disc of its own. */
export const HeaderInfoButton = (props: Omit<InfoButtonProps, 'imageStyle'>) => (
  <InfoButton {...props} style={[styles.disc, props.style]} imageStyle={styles.sign} />
);

const kDisc = 26;

const styles = StyleSheet.create({
  disc: {
    alignItems: 'center',
    justifyContent: 'center',
    width: kDisc,
    height: kDisc,
    marginHorizontal: (spacing.touchTarget - kDisc) / 2,
    borderRadius: kDisc / 2,
    backgroundColor: PrimaryColors.denim,
  },
  sign: { width: 14, height: 14 },
});
