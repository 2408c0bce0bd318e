import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { observer } from 'mobx-react-lite';
import { loc } from '@/core/text/loc';
import { FittingText } from '../platform/FittingText';
import '../texts/uiTexts';
import { FontNames, MainColors, NeutralColors } from '../theme/tokens';

const kLongWord = 5;

/** Marks what the player has not seen yet, in the player's word for "new". */
export const NewBadge = observer(function NewBadge({ style }: { style?: StyleProp<ViewStyle> }) {
  const text = loc('create_game_dialog_badge_new');
  return (
    <View style={[styles.badge, style]}>
      <FittingText
        numberOfLines={1}
        minimumFontScale={0.8}
        style={[styles.text, { fontSize: text.length > kLongWord ? 8 : 11 }]}
      >
        {text}
      </FittingText>
    </View>
  );
});

const styles = StyleSheet.create({
  badge: {
    height: 18,
    borderRadius: 9,
    paddingHorizontal: 5,
    backgroundColor: MainColors.scoreBubble,
    alignItems: 'center',
    justifyContent: 'center',
  },
  text: { width: '100%', fontFamily: FontNames.helvetica, color: NeutralColors.white, textAlign: 'center' },
});
