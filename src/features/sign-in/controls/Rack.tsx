import { StyleSheet, type ViewProps } from 'react-native';
import { SkuUtils } from '@/ui/edition/SkuUtils';
import { Gradient } from '@/ui/layout/Gradient';
import { shadeColor } from '@/ui/theme/colourHelpers';
import { boxShadows } from '@/ui/theme/tokens';

/** A strip of the edition's velvet across a card, for tiles. */
export const Rack = ({ style, ...props }: ViewProps) => {
  const { deep } = SkuUtils.getColours();
  return <Gradient {...props} colors={[shadeColor(deep, -15), deep]} style={[styles.rack, style]} />;
};

const styles = StyleSheet.create({
  rack: { marginHorizontal: -16, paddingVertical: 12, boxShadow: boxShadows.tileRack },
});
