import { observer } from 'mobx-react-lite';
import { StyleSheet, Text, View } from 'react-native';
import { loc } from '@/core/text/loc';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { Piece } from '@/ui/controls/Piece';
import { useDependency } from '@/ui/hooks/useDependency';
import { FontNames, MainColors, PrimaryColors, tiles } from '@/ui/theme/tokens';
import { Card } from './Card';
import { kStartPageStore } from './StartPageStore';

const letters = ['L', 'U', 'C', 'K', 'Y', 'Q', 'Z'];

/** A setting that is there again after a restart. */
export const LuckyLetter = observer(function LuckyLetter() {
  const store = useDependency(kStartPageStore);
  return (
    <Card title={loc('debug_start_letter_title')} note={loc('debug_start_letter_note')}>
      <View role="radiogroup" style={styles.rack}>
        {letters.map(letter => {
          const isChosen = letter === store.luckyLetter;
          return (
            <BetterTouchableOpacity
              key={letter}
              accessibilityLabel={letter}
              accessibilityRole="radio"
              aria-checked={isChosen}
              activeOpacity={1}
              debounceDuration={0}
              onPress={() => store.choose(letter)}
              style={styles.place}
            >
              <Piece
                face={isChosen ? [PrimaryColors.sunflower, '#FFB52E'] : [tiles.own.top, tiles.own.bottom]}
                back={isChosen ? '#A85F0C' : tiles.own.back}
                radius={11}
                isSunk={isChosen}
                style={styles.tile}
              >
                <Text allowFontScaling={false} style={styles.letter}>
                  {letter}
                </Text>
              </Piece>
            </BetterTouchableOpacity>
          );
        })}
      </View>
    </Card>
  );
});

const styles = StyleSheet.create({
  rack: { flexDirection: 'row', gap: 6, paddingTop: 6, paddingBottom: 8 },
  place: { flex: 1, maxWidth: 48 },
  tile: { aspectRatio: 1 },
  letter: { fontFamily: FontNames.tile, fontSize: 27, lineHeight: 32, color: MainColors.tileLetter },
});
