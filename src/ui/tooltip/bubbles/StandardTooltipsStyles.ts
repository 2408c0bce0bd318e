import { StyleSheet } from 'react-native';
import { Fonts, layout, NeutralColors } from '../../theme/tokens';

export const kTooltipWidth = 282;

/** Centres a white tooltip in the tablet's secondary column. */
export const kSpacingToCenterTooltipInSecondaryScreen = (layout.kTabletSecondaryScreenWidth - kTooltipWidth) / 2;

/** Make the white standard tooltip of a `Tooltip`. */
export const StandardTooltipsStyles = StyleSheet.create({
  tooltipArrow: {
    borderTopColor: NeutralColors.white,
    borderBottomColor: NeutralColors.white,
    borderBottomWidth: 12,
    borderLeftWidth: 9,
    borderRightWidth: 9,
  },
  tooltipBackground: {
    justifyContent: 'center',
    width: kTooltipWidth,
    borderRadius: 10,
    backgroundColor: NeutralColors.white,
  },
  tooltipText: { ...Fonts.body, color: NeutralColors.quillInk, textAlign: 'center' },
});
