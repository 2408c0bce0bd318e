import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, Text, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { LocaleCode } from '@/core/text/LocaleCode';
import { loc } from '@/core/text/loc';
import { BetterTouchableHighlight } from '@/ui/controls/BetterTouchableHighlight';
import { FontNames, Fonts, NeutralColors, semantic } from '@/ui/theme/tokens';
import { wordKey } from '../models/wordKey';
import '../texts/dictionaryTexts';

export const kTopSectionHeight = 97;

/** The word of the day. */
export const WordListTopSection = observer(function WordListTopSection({
  onPress,
}: {
  onPress: (word: string) => void;
}) {
  const { word } = DependencyContainer.get(DomainStoreTypes.WOTD);
  const { wotdIcon } = DependencyContainer.get(ScreenStoreTypes.Theme);
  const shown = wordKey(word, LocaleCode.EN);
  return (
    <BetterTouchableHighlight onPress={() => onPress(shown)} style={styles.row}>
      <Image source={wotdIcon} style={styles.icon} />
      <View>
        <Text style={styles.label}>{loc('game_list_announcement_wotd')}</Text>
        <Text style={styles.word}>{shown}</Text>
      </View>
    </BetterTouchableHighlight>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, height: kTopSectionHeight, paddingLeft: 11 },
  icon: { width: 56, height: 56 },
  label: { ...Fonts.label2, color: semantic.quietTextOnVelvet },
  word: { fontFamily: FontNames.museo700, fontSize: 24, color: NeutralColors.white },
});
