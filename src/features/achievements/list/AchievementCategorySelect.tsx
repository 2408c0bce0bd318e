import { observer } from 'mobx-react-lite';
import { type Ref, useImperativeHandle } from 'react';
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import type { Picture } from '@/assets/Picture';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import type { IDeepLinkableObject } from '@/shell/links/DeepLinkInfo';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { AchievementColors } from '../featureColours';
import { AchievementCategory } from '../models/AchievementCategory';
import '../texts/achievementTexts';

const { All, Friends, Games, Trials, Words } = AchievementCategory;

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
    executeDeepLink: ({ tabKey }) => {
      const option = options.find(([category]) => category === tabKey);
      if (option) selectCategory(option[0]);
    },
  }));
  return (
    <View role="tablist" style={styles.bar}>
      {options.map(([category, on, off]) => {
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
            <FittingText numberOfLines={1} style={[styles.title, isSelected && styles.selected]}>
              {loc(`lrm3_achievement_category_${category}`)}
            </FittingText>
          </Pressable>
        );
      })}
    </View>
  );
});

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignSelf: 'center', width: '100%', maxWidth: 560, marginBottom: 8 },
  option: { flex: 1, alignItems: 'center', paddingHorizontal: 2 },
  picture: { width: 46, height: 49 },
  title: { fontFamily: FontNames.museo500, fontSize: 14, lineHeight: 18, color: NeutralColors.slate },
  selected: { fontFamily: FontNames.museo700, color: AchievementColors.chosen },
});
