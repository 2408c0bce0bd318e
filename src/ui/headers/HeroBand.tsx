import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View, type ViewProps } from 'react-native';
import { Images } from '@/assets/images';
import { rightwards } from '../theme/linearGradient';
import { SkuUtils } from '../edition/SkuUtils';
import { Gradient } from '../layout/Gradient';
import { useTopInset } from '../layout/topInset';

export interface HeroBandProps extends ViewProps {
  /** From left to right. */
  readonly colors?: readonly string[] | undefined;
}

/** The edition's colours, or a screen's own, behind the system's bar and what stands below it. */
export const HeroBand = observer(function HeroBand({ colors, style, children }: HeroBandProps) {
  const { hero, heroVeil } = SkuUtils.getColours();
  return (
    <Gradient colors={colors ?? hero} {...rightwards} style={{ paddingTop: useTopInset() }}>
      {heroVeil && !colors && <View style={[styles.fill, { backgroundColor: heroVeil }]} />}
      <Image source={Images.bg_tiles} style={[styles.fill, styles.picture]} />
      <View style={style}>{children}</View>
    </Gradient>
  );
});

const styles = StyleSheet.create({
  fill: { ...StyleSheet.absoluteFill },
  picture: { width: '100%', height: '100%', resizeMode: 'cover' },
});
