/*
 * Shows a row of tabs and passes the chosen category to the screen's store, which also says which
 * tab is selected. One table feeds it all: the order of the tabs, their pictures, their titles and
 * the categories that links can open. Presses and links both end in `selectCategory`, so the two
 * ways can't differ in their effect.
 */
import { observer } from 'mobx-react-lite';
import { type Ref, useImperativeHandle } from 'react';
import { Image, Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Images } from '@/assets/images';
import type { Picture } from '@/assets/Picture';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import type { IDeepLinkableObject } from '@/shell/links/DeepLinkInfo';
import { commonFontSize } from '@/ui/platform/commonFontSize';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { AchievementColors } from '../featureColours';
import { AchievementCategory } from '../models/AchievementCategory';
import '../texts/achievementTexts';

const { All, Friends, Games, Trials, Words } = AchievementCategory;

/**
 * The category's value is also the end of its title's text key and what a link's `tabKey` is
 * compared with, so a new entry needs a matching text. The pictures are functions, so each is
 * looked up when its tab is drawn and not when the module loads.
 */
const options: readonly (readonly [AchievementCategory, on: () => Picture, off: () => Picture])[] = [
  [All, () => Images.icon_category_all_on, () => Images.icon_category_all_off],
  [Words, () => Images.icon_category_words_on, () => Images.icon_category_words_off],
  [Games, () => Images.icon_category_games_on, () => Images.icon_category_games_off],
  [Trials, () => Images.icon_category_trials_on, () => Images.icon_category_trials_off],
  [Friends, () => Images.icon_category_friends_on, () => Images.icon_category_friends_off],
];

/** Chooses which achievements the list shows. */
export const AchievementCategorySelect = observer(function AchievementCategorySelect({
  ref,
}: {
  ref?: Ref<IDeepLinkableObject>;
}) {
  const { selectCategory, selectedCategory } = DependencyContainer.get(ScreenStoreTypes.Achievement);
  useImperativeHandle(ref, () => ({
    // Every link, also to the category that is open: one that nobody takes would undo the player’s next choice.
    canHandleDeepLink: ({ tabKey }) => tabKey !== undefined,
    // An unknown `tabKey` is accepted but changes nothing. The value passed on comes from the
    // table, not from the link, so the store gets only categories that have a tab.
    executeDeepLink: ({ tabKey }) => {
      const option = options.find(([category]) => category === tabKey);
      if (option) selectCategory(option[0]);
    },
  }));
  // Kept in the order of `options`, because the tabs below pick their titles by place.
  const titles = options.map(([category]) => loc(`lrm3_achievement_category_${category}`));
  // The width left for one title. A window of 390 points gives 390 / 5 - 4 = 74; one of 800 is
  // held to 560 and gives 560 / 5 - 4 = 108.
  const room = Math.min(useWindowDimensions().width, kWidest) / options.length - 2 * kSide;
  // One size for all five, so that a long title doesn't stand smaller than its neighbours. The
  // titles turn off font scaling, as the system's setting would upset this measure.
  const fontSize = commonFontSize(titles, 14, room);
  return (
    <View role="tablist" style={styles.bar}>
      {options.map(([category, on, off], place) => {
        // Decides on picture, font and the state that screen readers announce, so these change
        // together.
        const isSelected = category === selectedCategory;
        return (
          <Pressable
            key={category}
            role="tab"
            accessibilityState={{ selected: isSelected }}
            onPress={() => selectCategory(category)}
            style={styles.option}
          >
            <Image source={isSelected ? on() : off()} style={styles.picture} />
            <FittingText
              numberOfLines={1}
              allowFontScaling={false}
              style={[styles.title, isSelected && styles.selected, { fontSize }]}
            >
              {titles[place]}
            </FittingText>
          </Pressable>
        );
      })}
    </View>
  );
});

/** In points: the whole bar, and beside each title. */
const kWidest = 560;
/**
 * Used for both the padding and the sum for `room`, which keeps the measured width true to the
 * drawn one.
 */
const kSide = 2;

/**
 * `maxWidth` is the same limit as in `room`; with a different one the font size would be worked
 * out for tabs of another width.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignSelf: 'center', width: '100%', maxWidth: kWidest, marginBottom: 8 },
  option: { flex: 1, alignItems: 'center', paddingHorizontal: kSide },
  picture: { width: 46, height: 49 },
  title: { fontFamily: FontNames.museo500, lineHeight: 18, color: NeutralColors.slate },
  selected: { fontFamily: FontNames.museo700, color: AchievementColors.chosen },
});
