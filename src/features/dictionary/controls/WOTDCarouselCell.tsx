import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { LocaleCode } from '@/core/text/LocaleCode';
import { loc } from '@/core/text/loc';
import { type CarouselCellProps, pressOnCell } from '@/features/games-list';
import { GenericVerticalCarouselCell } from '@/features/games-list/later';
import { TileWord } from '@/ui/controls/TileWord';
import { useDependency } from '@/ui/hooks/useDependency';
import { wordKey } from '../models/wordKey';
import { openDictionary } from '../openDictionary';
import '../texts/dictionaryTexts';

/** The word of the day in the carousel of home. */
export default observer(function WOTDCarouselCell(props: CarouselCellProps) {
  const { word } = useDependency(DomainStoreTypes.WOTD);
  const { wotdBackground } = useDependency(ScreenStoreTypes.Theme);
  const shown = wordKey(word, LocaleCode.EN);
  return (
    <GenericVerticalCarouselCell
      headerTitle={loc('game_list_announcement_wotd')}
      backgroundImage={wotdBackground}
      layout={props.layout}
      onPress={pressOnCell(props, () => openDictionary(shown))}
    >
      <View style={styles.word}>
        <TileWord word={shown} tileSize={40} maxWidth={300} />
      </View>
    </GenericVerticalCarouselCell>
  );
});

const styles = StyleSheet.create({ word: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
