/*
 * Builds two introductions on one dialog frame: three fixed pages for new players, and two pages
 * with the player's own numbers for those who return. Each page pairs a `content` callback that
 * draws its picture with a body text that is made beforehand. The second dialog reads its counts
 * from the stores and asks for win and loss statistics on mounting if they are missing. Its first
 * picture looks up the genre of the player's level by itself, and its second shares a ref with the
 * dialog for the sparks.
 */
import { observer } from 'mobx-react-lite';
import { useRef } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import type { Picture } from '@/assets/Picture';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';
import { sprintf } from '@/core/text/sprintf';
import { HighlightText } from '@/ui/controls/HighlightText';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { particlesAnimation } from '@/ui/overlay/lottie/particlesAnimation';
import type { LottieHandle } from '@/ui/overlay/LottiePlayerProps';
import { OverlayLottie } from '@/ui/overlay/OverlayLottie';
import { LevelBook } from '../book/LevelBook';
import '../map/texts/mapTexts';
import { AchievementFTUEDialog } from './AchievementFTUEDialog';
import { AchievementFTUESlideContent } from './AchievementFTUESlideContent';

/**
 * Gives each picture a square box of the given size, and `contain` keeps its proportions inside: a
 * size of 84 means at most 84 by 84. The index can serve as key because the lists are fixed and
 * never reordered.
 */
const Pictures = ({ of }: { of: readonly (readonly [Picture, size: number])[] }) => (
  <AchievementFTUESlideContent>
    {of.map(([source, height], index) => (
      <Image key={index} source={source} resizeMode="contain" style={{ width: height, height }} />
    ))}
  </AchievementFTUESlideContent>
);

/**
 * A plain function, not a component: it returns the element that the dialog takes as
 * `slideBodyText`.
 */
const text = (message: string) => <HighlightText>{message}</HighlightText>;

/**
 * A function, so that the texts are looked up at each render and not once when the module loads.
 * Both dialogs spread its result, which keeps their headings and button the same.
 */
const frame = () => ({
  subtitle: loc('lrm3_achievement_ftue_introducing'),
  title: loc('lrm3_achievement_ftue_v2_large_title'),
  buttonText: loc('lrm3_achievement_go_to_map'),
});

/** What achievements and levels are about, for players who are new to them. */
export const AchievementNewUserFTUEDialog = () => (
  <AchievementFTUEDialog
    {...frame()}
    slides={[
      {
        // Pictures go from left to right in the order of the list, here the achievement first and
        // then the page.
        content: () => (
          <Pictures
            of={[
              [Images.achievement_vowels, 84],
              [Images.icon_achievement_page, 60],
            ]}
          />
        ),
        slideBodyText: text(loc('lrm3_achievement_dialog_page_1_message')),
      },
      {
        // The page that closed the slide before opens this one, now followed by a book.
        content: () => (
          <Pictures
            of={[
              [Images.icon_achievement_page, 60],
              [Images.book_level, 92],
            ]}
          />
        ),
        slideBodyText: text(loc('lrm3_achievement_dialog_page_2_message')),
      },
      {
        // Both pictures are larger than the pages' 60, yet fit the panel: 100 + 14 gap + 84 = 198
        // of 272 points.
        content: () => (
          <Pictures
            of={[
              [Images.level_book_current_01, 100],
              [Images.mystery_box_03, 84],
            ]}
          />
        ),
        slideBodyText: text(loc('lrm3_achievement_dialog_page_3_message')),
      },
    ]}
  />
);

/** How far players have come already, for those who are credited with games of old. */
export const AchievementReactivatedUserFTUEDialog = observer(function AchievementReactivatedUserFTUEDialog() {
  const statsStore = DependencyContainer.get(DomainStoreTypes.Stats);
  const { currentUserId } = DependencyContainer.get(DomainStoreTypes.User);
  const { completedAchievementTierCount, playerLevel } = DependencyContainer.get(DomainStoreTypes.Achievements);
  // Filled by `OverlayLottie` on the second slide and handed to the dialog, so it is null until
  // that slide's content is mounted.
  const sparks = useRef<LottieHandle>(null);
  // Undefined while there are no statistics; the text below then takes its form without games.
  const counts = statsStore.loggedInUserStats?.winLossCount;
  // Looks at the counts of the first render only: statistics that are present, or a missing user
  // id, mean no request. A failed request is swallowed, so it neither raises an unhandled
  // rejection nor disturbs the dialog.
  useMountEffect(() => {
    // Without an answer the text does without the number.
    if (!counts && currentUserId) statsStore.fetchUserStats([currentUserId]).catch(() => {});
  });
  // The order matters, as `sprintf` gets tiers first and the level second, after the number of
  // games where there is one.
  const reached = [numberText(completedAchievementTierCount), numberText(playerLevel)];
  // Each count may be missing and then adds 0: 12 wins, 7 losses and no ties give 19. Without
  // `winLossCount` the result is undefined instead of a sum.
  const games = counts && (counts.winCount ?? 0) + (counts.lossCount ?? 0) + (counts.tieCount ?? 0);
  // Undefined and 0 both lead to the second text, so nobody is told of 0 games.
  const message = games
    ? sprintf(loc('lrm3_achievement_dialog_v2_page_1_react_message'), numberText(games), ...reached)
    : sprintf(loc('lrm3_achievement_dialog_v2_page_1_react_message_without_games'), ...reached);
  // The entries of `lottieRefs` stand in the order of `slides`: undefined for the book, which has
  // no animation here, and `sparks` for the box. Slides that are added or moved need the same
  // change there.
  return (
    <AchievementFTUEDialog
      {...frame()}
      lottieRefs={[undefined, sparks]}
      slides={[
        { content: () => <OwnBook />, slideBodyText: text(message) },
        {
          // The sparks come before the box, so they are drawn behind it. `autoPlayDisabled` keeps
          // them from starting on mounting, which leaves the start to whoever holds the ref.
          content: () => (
            <View style={styles.rewards}>
              <OverlayLottie autoPlayDisabled ref={sparks} source={particlesAnimation} style={styles.sparks} />
              <Image source={Images.mystery_box_03} resizeMode="contain" style={styles.box} />
            </View>
          ),
          slideBodyText: text(loc('lrm3_achievement_dialog_v2_page_2_react_message')),
        },
      ]}
    />
  );
});

/**
 * An observer of its own, because the dialog above doesn't track what is read in here. It follows
 * level and genres itself.
 */
const OwnBook = observer(function OwnBook() {
  const { playerLevel } = DependencyContainer.get(DomainStoreTypes.Achievements);
  // Without loaded genres the list is empty, the search finds nothing and the slide shows its text
  // without a book.
  const genres = DependencyContainer.get(ScreenStoreTypes.LevelMap).genres ?? [];
  // Both ends belong to the genre: with levels 11 to 20, a player at 11 or at 20 gets this genre,
  // and one at 21 the next.
  const genre = genres.find(({ maxLevel, minLevel }) => minLevel <= playerLevel && playerLevel <= maxLevel);
  return (
    genre && (
      <View style={styles.book}>
        <LevelBook isLeft level={playerLevel} genre={genre} includeFacePile={false} includeRewards={false} />
      </View>
    )
  );
});

/**
 * The rewards area is as high as `kSlideHeight`, and `sparks` lets touches through although it
 * covers all of it.
 */
const styles = StyleSheet.create({
  book: { paddingTop: 60 },
  rewards: { alignItems: 'center', justifyContent: 'center', width: 266, height: 220 },
  sparks: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  box: { width: 150, height: 140 },
});
