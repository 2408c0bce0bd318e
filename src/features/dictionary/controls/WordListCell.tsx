import { observer } from 'mobx-react-lite';
import { StyleSheet, Text, View } from 'react-native';
import { BetterTouchableHighlight } from '@/ui/controls/BetterTouchableHighlight';
import { Avatar } from '@/ui/players/Avatar';
import { AvatarSize, FontNames, NeutralColors, PrimaryColors } from '@/ui/theme/tokens';
import type { WordListCellModel } from '../models/wordListModels';

export const kWordListCellHeight = 78;

interface WordListCellProps {
  model: WordListCellModel;
  /** The last of its section. */
  isLast?: boolean;
  onPress: (word: string) => void;
}

export const WordListCell = observer(function WordListCell({ model, isLast = false, onPress }: WordListCellProps) {
  const { indentWord, opponent, showColorAccent, textMain, textSecondary } = model;
  const colour = showColorAccent && styles.accent;
  return (
    <BetterTouchableHighlight underlayColor={kUnderlay} onPress={() => onPress(textMain)} style={styles.row}>
      {opponent ? (
        <Avatar user={opponent} size={AvatarSize.Small} style={styles.avatar} />
      ) : (
        indentWord && <View style={styles.indent} />
      )}
      <View style={[styles.texts, !isLast && styles.divided]}>
        <Text numberOfLines={1} style={[styles.word, colour]}>
          {textMain}
        </Text>
        <Text style={[styles.points, colour]}>{textSecondary}</Text>
      </View>
    </BetterTouchableHighlight>
  );
});

/** The texts are white and stay readable under the finger. */
const kUnderlay = `${NeutralColors.titanium}33`;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', height: kWordListCellHeight, paddingLeft: 16 },
  avatar: { marginRight: 11 },
  indent: { width: AvatarSize.Small + 12 },
  texts: { flex: 1, flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch' },
  divided: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: `${NeutralColors.white}33` },
  word: { flex: 1, fontFamily: FontNames.museo700, fontSize: 19, letterSpacing: 0.5, color: NeutralColors.white },
  points: { marginRight: 16, fontFamily: FontNames.museo700, fontSize: 19, color: NeutralColors.white },
  accent: { color: PrimaryColors.sunflower },
});
