import { StyleSheet } from 'react-native';
import { FontNames, MainColors, NeutralColors, radii } from '@/ui/theme/tokens';

/** The nominal height of one row. */
export const kDebugMenuCellHeight = 40;

/** The texts and cards of everything in the developers' menu. */
export const debugMenuStyles = StyleSheet.create({
  cellHeadingText: { fontFamily: FontNames.museo700, fontSize: 15, lineHeight: 20, color: NeutralColors.quillInk },
  cellBodyText: {
    width: '100%',
    fontFamily: FontNames.museo300,
    fontSize: 14,
    lineHeight: 19,
    color: NeutralColors.quillInk,
  },
  /** Cells lie under their section's header like the lines of one card. */
  cellCard: {
    width: '100%',
    marginTop: 1,
    borderRadius: 0,
    boxShadow: 'none',
    backgroundColor: MainColors.cardBackground,
  },
  sectionHeaderText: { fontFamily: FontNames.museo500, fontSize: 15, lineHeight: 20, color: NeutralColors.quillInk },
  subSectionHeaderText: { fontFamily: FontNames.museo500, fontSize: 13, lineHeight: 17, color: NeutralColors.slate },
  subSectionHeaderSmallText: {
    fontFamily: FontNames.museo700,
    fontSize: 11,
    lineHeight: 15,
    color: NeutralColors.black,
  },
  sectionGroupHeaderText: {
    marginTop: 12,
    paddingVertical: 5,
    borderRadius: radii.cell,
    fontFamily: FontNames.museo500,
    fontSize: 20,
    lineHeight: 25,
    textAlign: 'center',
    color: NeutralColors.quillInk,
    backgroundColor: NeutralColors.white,
  },
});
