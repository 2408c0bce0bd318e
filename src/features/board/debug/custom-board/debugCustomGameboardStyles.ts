/*
 * Styles that the board's view and its editor share.
 */
import { StyleSheet } from 'react-native';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';

/**
 * The chosen space sets top and right widths again, because those of the plain space are more
 * specific than borderWidth and would win over it.
 */
export const debugCustomGameboardStyles = StyleSheet.create({
  space: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopWidth: 3,
    borderRightWidth: 2,
    borderRadius: 3,
    borderColor: '#0000000a',
  },
  spaceLabel: { fontFamily: FontNames.museo700, fontSize: 15, textAlign: 'center', color: NeutralColors.white },
  selectedSpace: { borderWidth: 5, borderTopWidth: 5, borderRightWidth: 5, borderColor: NeutralColors.quillInk },
  row: { flexDirection: 'row' },
  axisLabel: { width: 50, height: 50, lineHeight: 50, textAlign: 'center', color: NeutralColors.quillInk },
  board: { width: '100%' },
});
