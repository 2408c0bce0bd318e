import { StyleSheet } from 'react-native';
import { boxShadows, FontNames, MainColors, NeutralColors, radii, spacing } from '@/ui/theme/tokens';
import { FriendConstants } from '../models/FriendConstants';

/** A friend's row in a card: the picture, two lines of text and a button. */
export const friendRowStyles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 13,
    height: FriendConstants.cellHeight,
    marginHorizontal: spacing.listSide,
    paddingLeft: 16,
    paddingRight: 14,
    backgroundColor: MainColors.cardBackground,
  },
  divided: { borderTopWidth: 1, borderTopColor: MainColors.cellDivider },
  first: { borderTopLeftRadius: radii.card, borderTopRightRadius: radii.card },
  last: {
    borderBottomLeftRadius: radii.card,
    borderBottomRightRadius: radii.card,
    boxShadow: boxShadows.card,
  },
  texts: { flex: 1, justifyContent: 'center', gap: 2, height: '100%' },
  name: {
    fontFamily: FontNames.museo700,
    fontSize: 18,
    lineHeight: 23,
    textAlign: 'left',
    color: NeutralColors.quillInk,
  },
  note: {
    fontFamily: FontNames.museo300,
    fontSize: 15,
    lineHeight: 19,
    textAlign: 'left',
    color: NeutralColors.slate,
  },
});
