/*
 * Draws a module's localized text in a full-width row, with the module's style fields laid over
 * the text defaults. It has nothing to fetch, so it reports itself complete as soon as it mounts.
 */
import { StyleSheet, Text, type TextStyle, View } from 'react-native';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { FontNames, spacing } from '@/ui/theme/tokens';
import { CommsChannelEntryModel } from '../../models/CommsChannelEntryModel';
import { TextModuleDefaults } from '../../models/commsChannelScreenDefaults';
import type { CommsModuleProps } from '../../models/CommsModule';
import { fieldsOf, pageColour } from '../../models/fieldsOf';
import { shiftOf } from './shiftOf';

/**
 * The weight is chosen by font family, not by a fontWeight style. A null weight or one without an
 * entry, such as 400, falls back to museo300.
 */
const fonts: ReadonlyMap<number | null, string> = new Map([
  [300, FontNames.museo300],
  [500, FontNames.museo500],
  [700, FontNames.museo700],
  [900, FontNames.museo900],
]);
/** As a share of the letters' size. */
const kLineHeight = 1.3;

export function CommsTextModule({ module, moduleLoadComplete }: CommsModuleProps) {
  useMountEffect(moduleLoadComplete);
  const { fontSize, fontWeight, textAlign, textColor } = fieldsOf(TextModuleDefaults, module);
  const size = fontSize ?? TextModuleDefaults.fontSize;
  // With undefined as the fallback the row can stay without a ground, whereas the text colour
  // below falls back to a default.
  const backgroundColor = pageColour(module.backgroundColor as string, undefined);
  return (
    <View style={[styles.row, { backgroundColor }, shiftOf(module)]}>
      <Text
        style={{
          fontFamily: fonts.get(fontWeight) ?? FontNames.museo300,
          fontSize: size,
          lineHeight: size * kLineHeight,
          color: pageColour(textColor, TextModuleDefaults.textColor),
          textAlign: (textAlign ?? TextModuleDefaults.textAlign) as TextStyle['textAlign'],
        }}
      >
        {CommsChannelEntryModel.getConfigLocalization(module, 'text')}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({ row: { width: '100%', paddingHorizontal: spacing.cellSide } });
