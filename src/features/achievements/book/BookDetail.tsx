/*
 * Shows a dialog about one book of the level map: its title and author, its length in pages and
 * the goods its level gives. showBookDetail is the way in; it counts the press first and then
 * hands the dialog to the dialog store. The component looks up the level and the player's progress
 * itself, so callers pass just the level and its genre.
 */
import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';
import { sprintf } from '@/core/text/sprintf';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { FittingText } from '@/ui/platform/FittingText';
import { Fonts, NeutralColors } from '@/ui/theme/tokens';
import { AchievementTaxonomy } from '../AchievementTaxonomy';
import type { GenreDefinition } from '../map/genres/GenreDefinition';
import '../map/texts/mapTexts';
import { authorOfBook, titleOfBook } from './bookTexts';
import { GoodsPicture } from './GoodsPicture';
import { goodsOfLevel, nameOfLevelGoods } from './goodsOfLevel';

interface BookDetailProps {
  level: number;
  genre: GenreDefinition;
}

/** What a book is called, how long it is, and what reaching its level brings. */
export const BookDetail = observer(function BookDetail({ genre, level }: BookDetailProps) {
  const { getLevel, maxLevel, playerLevel } = DependencyContainer.get(DomainStoreTypes.Achievements);
  // Pages are the experience needed to get from this level to the next. A level the store does not
  // know counts as 0 pages.
  const pages = getLevel(level)?.xp_to_next_level ?? 0;
  const goods = goodsOfLevel(level, genre);
  // The player's own level counts as reached: at level 12, book 12 is shown open and book 13
  // unfinished.
  const picture = level <= playerLevel ? genre.bookOpenImageForLevel(level)! : Images.level_book_unfinished;
  // The highest level has no next one to read towards, so a closing text takes the place of the
  // page count. Otherwise the count is used twice: as a bare number for loc to choose the text by,
  // and formatted for display inside it.
  return (
    <StandardDialog
      title={titleOfBook(level)}
      message={authorOfBook(level)}
      middleContent={
        <View style={styles.middle}>
          <Image source={picture} resizeMode="contain" style={styles.book} />
          <View style={styles.line}>
            <Image source={Images.icon_achievement_page} style={styles.page} />
            <Text style={styles.text}>
              {level < maxLevel
                ? sprintf(loc('lrm3_achievement_book_pages', { count: pages }), numberText(pages))
                : loc('lrm3_achievement_book_last')}
            </Text>
          </View>
          <View style={styles.line}>
            <GoodsPicture goods={goods} size={44} />
            <FittingText numberOfLines={2} style={[styles.text, styles.reward]}>
              {sprintf(loc('lrm3_achievement_book_reward'), nameOfLevelGoods(goods))}
            </FittingText>
          </View>
        </View>
      }
      buttonText={loc('dialog_ok')}
    />
  );
});

export function showBookDetail(level: number, genre: GenreDefinition): void {
  // This is the player's level, not the book's. With nobody logged in it is undefined, and the
  // record then goes out without a family.
  const ownLevel = DependencyContainer.get(DomainStoreTypes.User).loggedInUser?.level;
  AchievementTaxonomy.trackAchievementMapBookInfoClicked(ownLevel, level);
  DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => <BookDetail level={level} genre={genre} />);
}

/**
 * The reward may shrink within its row, so a long name gives way to the picture beside it instead
 * of pushing it out.
 */
const styles = StyleSheet.create({
  middle: { alignItems: 'center', gap: 12, paddingHorizontal: 16 },
  book: { width: 160, height: 134 },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8, minHeight: 48 },
  page: { width: 28, height: 28 },
  text: { ...Fonts.body, color: NeutralColors.quillInk },
  reward: { flexShrink: 1 },
});
