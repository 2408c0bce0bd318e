/*
 * Lays a level's number, title and author as live text over a picture of an open book. The text
 * boxes are placed in the picture's own 390 by 290 points, and nothing here adapts to the window.
 * Whoever shows the book at another size scales it as a whole, which keeps words and pages
 * together; the exported width and height are there for that sum.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { Images } from '@/assets/images';
import { numberText } from '@/core/text/numberText';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { authorOfBook, titleOfBook } from '../book/bookTexts';
import { LevelMapColors } from '../map/featureColours';

/** The picture’s own size, in points. */
export const [kNewBookWidth, kNewBookHeight] = [390, 290];

/** Otto holds the new level’s book open. */
export const NewBook = ({ level }: { level: number }) => (
  <View style={styles.scene}>
    <Image source={Images.image_new_book} style={styles.scene} />
    <Text allowFontScaling={false} style={styles.level}>
      {numberText(level)}
    </Text>
    <View style={styles.page}>
      <FittingText numberOfLines={4} minimumFontScale={0.75} maxFontSizeMultiplier={1} style={styles.title}>
        {titleOfBook(level)}
      </FittingText>
      <FittingText numberOfLines={1} maxFontSizeMultiplier={1} style={styles.author}>
        {authorOfBook(level)}
      </FittingText>
    </View>
  </View>
);

/**
 * Offsets and widths are measured on the picture, so a new picture needs new ones. The slight
 * skews, 3 degrees for the number and 1 for the text, tilt the words along with the pages. The
 * components above keep the system's font size from enlarging these texts, as the pages can't
 * grow; the title may shrink to 0.75 of its 16 points, which is 12.
 */
const styles = StyleSheet.create({
  scene: { width: kNewBookWidth, height: kNewBookHeight },
  level: {
    position: 'absolute',
    top: 150,
    left: 62,
    width: 118,
    fontFamily: FontNames.museo900,
    fontSize: 74,
    lineHeight: 84,
    textAlign: 'center',
    color: LevelMapColors.book,
    transform: [{ skewY: '-3deg' }],
  },
  page: {
    position: 'absolute',
    top: 148,
    left: 212,
    justifyContent: 'center',
    width: 116,
    height: 84,
    transform: [{ skewY: '-1deg' }],
  },
  title: {
    fontFamily: FontNames.museo700,
    fontSize: 16,
    lineHeight: 18,
    textAlign: 'center',
    color: NeutralColors.quillInk,
  },
  author: {
    marginTop: 3,
    fontFamily: FontNames.museo500,
    fontSize: 14,
    lineHeight: 17,
    textAlign: 'center',
    color: LevelMapColors.author,
  },
});
