/*
 * Draws the word of the day as a card in the games list and opens the dictionary on it when
 * pressed. Word and meaning come from the WOTD store, the background from the Theme store. The
 * generic cell gets the title, word and picture as props, while the children draw this card's own
 * arrangement of them.
 */
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { LocaleCode } from '@/core/text/LocaleCode';
import { loc } from '@/core/text/loc';
import { type CarouselCellProps, pressOnCell } from '@/features/games-list';
import { GenericVerticalCarouselCell } from '@/features/games-list/later';
import { TileWord } from '@/ui/controls/TileWord';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors, PrimaryColors } from '@/ui/theme/tokens';
import { wordKey } from '../models/wordKey';
import { openDictionary } from '../openDictionary';
import '../texts/dictionaryTexts';

/** The word of the day, and the first that it means. */
export default observer(function WOTDCarouselCell(props: CarouselCellProps) {
  // Word and meaning are read from the store during rendering, so the observer follows when they
  // change.
  const wotdStore = DependencyContainer.get(DomainStoreTypes.WOTD);
  const { wotdBackground } = DependencyContainer.get(ScreenStoreTypes.Theme);
  // One key serves the description, the tiles and the dictionary that a press opens, so they can't
  // name different words. It is also what the effect depends on: a new word on a mounted card asks
  // for its definition, while other renderings don't.
  const shown = wordKey(wotdStore.word, LocaleCode.EN);
  // The card may stay open past midnight.
  useEffect(() => void wotdStore.fetchDefinitionIfNeeded(), [shown, wotdStore]);
  return (
    <GenericVerticalCarouselCell
      renderLeftHeader={() => null}
      title={loc('game_list_announcement_wotd')}
      description={shown}
      linePicture={Images.icon_wotd_calendar}
      backgroundImage={wotdBackground}
      layout={props.layout}
      onPress={pressOnCell(props, () => openDictionary(shown))}
    >
      <View style={styles.texts}>
        <FittingText role="heading" numberOfLines={1} maxFontSizeMultiplier={kLargestText} style={styles.title}>
          {loc('game_list_announcement_wotd')}
        </FittingText>
        <FittingText numberOfLines={1} maxFontSizeMultiplier={kLargestText} style={styles.meaning}>
          {wotdStore.meaning}
        </FittingText>
      </View>
      <Image source={Images.icon_wotd_calendar} style={styles.calendar} />
      <View style={styles.foot}>
        <TileWord word={shown} tileSize={34} maxWidth={kRoomForWord} />
        <View style={styles.button}>
          <FittingText numberOfLines={1} maxFontSizeMultiplier={kLargestText} style={styles.buttonTitle}>
            {loc('wotd_read')}
          </FittingText>
        </View>
      </View>
    </GenericVerticalCarouselCell>
  );
});

/** The card does not grow. */
const kLargestText = 1.15;
/**
 * The tiles share the foot with a button at least 84 wide. Together they take 260, and with 16 at
 * either side the card has to be 292 wide or more to keep them apart.
 */
const kRoomForWord = 176;
/**
 * Serves the picture and the texts' right inset. The texts end 76 from the right edge and the
 * picture reaches 74, so 2 are left between them; changing the size keeps that gap.
 */
const kCalendar = 60;

/**
 * Texts, picture and foot are placed absolutely, so none pushes another aside. Longer texts have
 * to fit by their single line and the limit on their scale.
 */
const styles = StyleSheet.create({
  texts: { position: 'absolute', top: 14, left: 16, right: 16 + kCalendar },
  title: { fontFamily: FontNames.museo700, fontSize: 21, lineHeight: 26, color: NeutralColors.white },
  meaning: { marginTop: 2, fontFamily: FontNames.museo300, fontSize: 16, lineHeight: 20, color: NeutralColors.white },
  calendar: { position: 'absolute', top: 14, right: 14, width: kCalendar, height: kCalendar },
  foot: {
    position: 'absolute',
    left: 16,
    right: 16,
    bottom: 15,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  /** All of the card is one button: this only says what it does. */
  button: {
    minWidth: 84,
    paddingHorizontal: 14,
    paddingVertical: 5,
    borderRadius: 17,
    alignItems: 'center',
    backgroundColor: NeutralColors.white,
  },
  buttonTitle: { fontFamily: FontNames.museo700, fontSize: 16, lineHeight: 22, color: PrimaryColors.denim },
});
