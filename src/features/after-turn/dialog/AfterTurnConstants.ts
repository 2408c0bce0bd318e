import { StyleSheet } from 'react-native';
import { BottomGameboardDrawerConstants } from '@/ui/dialog/gameboard/BottomGameboardDrawerConstants';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';

const { drawerOverflowHeight, mainContentBaseHeight } = BottomGameboardDrawerConstants;
const dialogHeaderHeight = 40;
const dialogCellListHeight = 230;

/** Measures of the drawer and its cards, in points. */
export const AfterTurnConstants = {
  avatarSize: 90,
  cellHeight: 208,
  cellWidth: 140,
  /** The rest of a card is its stripe. */
  contentWidth: 135,
  buttonWidth: 98,
  buttonHeight: 29,
  separatorWidth: 10,
  dialogHeaderHeight,
  dialogCellListHeight,
  dialogSlideFromBottomHeight: mainContentBaseHeight + drawerOverflowHeight + dialogHeaderHeight + dialogCellListHeight,
  /** With a card's index, the event that tells it to move into a gap. */
  slideAnimationKeyPrefix: 'AfterTurnCardSlideKey_',
} as const;

const { avatarSize } = AfterTurnConstants;

export const CommonAfterTurnStyles = StyleSheet.create({
  backgroundStyle: { position: 'absolute', right: 0, bottom: 0, left: 0, height: 145 },
  buttonTitle: { fontFamily: FontNames.museo500, fontSize: 14, color: NeutralColors.white, textAlign: 'center' },
  /** Long times reach over the picture. */
  clock: {
    position: 'absolute',
    top: 3,
    right: 1,
    paddingVertical: 2,
    paddingHorizontal: 4,
    borderRadius: 10,
    backgroundColor: NeutralColors.white,
  },
  clockImage: { width: 10, height: 10 },
  clockText: { fontSize: 13 },
  icon: { width: avatarSize, height: avatarSize },
  streak: { position: 'absolute', bottom: 2 },
});
