/*
 * Celebrates a new level on a full overlay: the book rises, then heading, pages, reward and
 * buttons fade in. `useEntrance` owns the two animated values and `isOver`; a tap on the overlay
 * calls `showAll` and skips to the end. The lower part takes no touches before `isOver`, so early
 * taps reach the overlay and not a button that can't be seen yet. The map button tracks the press
 * and then sets the dialog's result to true.
 */
import { observer } from 'mobx-react-lite';
import { Animated, Image, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';
import { spokenLabel } from '@/core/text/spokenLabel';
import { sprintf } from '@/core/text/sprintf';
import { RewardsOverlay } from '@/features/rewards/later';
import { between } from '@/ui/animation/between';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { HighlightText } from '@/ui/controls/HighlightText';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { DialogBackButtonHandler } from '@/ui/dialog/standard/DialogBackButtonHandler';
import { OverlayPrimaryButton, OverlayTextButton } from '@/ui/overlay/standard/overlayButtons';
import { useAnnouncement } from '@/ui/platform/announce';
import { FittingText } from '@/ui/platform/FittingText';
import { AccentColors, FontNames, Fonts, NeutralColors, semantic } from '@/ui/theme/tokens';
import { AchievementTaxonomy } from '../AchievementTaxonomy';
import { GoodsPicture } from '../book/GoodsPicture';
import { goodsOfLevel } from '../book/goodsOfLevel';
import { LevelMapColors } from '../map/featureColours';
import '../map/texts/mapTexts';
import { kNewBookHeight, kNewBookWidth, NewBook } from './NewBook';
import { useEntrance } from './useEntrance';

/** In points: below it there is no room for the reward. */
const kLowWindow = 700;
/**
 * In points: the widest that the book is drawn, so that it doesn't fill a tablet's whole width.
 */
const kLargest = 430;

/** The player has reached a level. Its result is true when they want to see the map. */
export const AchievementLevelUpDialog = observer(function AchievementLevelUpDialog({ level }: { level: number }) {
  const controller = useDialogController();
  const { loggedInUser } = DependencyContainer.get(DomainStoreTypes.User);
  // `otto` drives the book, and `words` the heading and the lower part, so these two fade
  // together.
  const { isOver, otto, showAll, words } = useEntrance();
  const { height, width } = useWindowDimensions();
  // Fits the book to the window's width: 390 points give 390 / 390 = 1, 320 give about 0.82, and
  // anything from 430 up gives about 1.10.
  const scale = Math.min(width, kLargest) / kNewBookWidth;
  // Tracking gets the level of the logged-in user, which is not the `level` prop, and undefined if
  // there is no user. The controller is optional too, so without a dialog around it the press is
  // only tracked.
  const goToMap = () => {
    AchievementTaxonomy.trackLevelUpDialogGoToRewards(loggedInUser?.level);
    controller?.setResult(true);
  };
  const title = sprintf(loc('lrm3_achievement_levelUp'), numberText(level));
  const subtitle = loc('lrm3_achievement_new_book');
  // Speaks title and subtitle as one label, without waiting for the heading, which is still
  // transparent at the start.
  useAnnouncement(spokenLabel(title, subtitle));
  // Starts the book its full 290 points lower and brings it to 0 as `otto` goes from 0 to 1. With
  // reduced motion it stays in place and only its opacity changes.
  const rise = isMotionReduced() ? 0 : between(otto, kNewBookHeight, 0);
  // Transforms don't change the layout, so the stage sets its height to `kNewBookHeight * scale`
  // itself; at a scale of 0.82 that is about 238 points instead of 290. `scale` stands before
  // `translateY`, so the rise shrinks and grows with the book. Once the entrance is over,
  // `box-none` lets the buttons take presses while the space around them still passes taps on to
  // the overlay. `FullPages` gets `level - 1`, as it is that level's pages which were filled to
  // get here.
  return (
    <RewardsOverlay onTap={showAll}>
      <DialogBackButtonHandler />
      <Animated.View style={[styles.heading, { opacity: words }]}>
        <FittingText role="heading" numberOfLines={1} style={styles.title}>
          {title}
        </FittingText>
        <FittingText numberOfLines={2} style={styles.subtitle}>
          {subtitle}
        </FittingText>
      </Animated.View>
      <View style={[styles.stage, { height: kNewBookHeight * scale }]}>
        <Animated.View style={{ opacity: otto, transform: [{ scale }, { translateY: rise }] }}>
          <NewBook level={level} />
        </Animated.View>
      </View>
      <Animated.View pointerEvents={isOver ? 'box-none' : 'none'} style={[styles.foot, { opacity: words }]}>
        <FullPages level={level - 1} />
        {height >= kLowWindow && <WaitingReward level={level} />}
        <View>
          <OverlayPrimaryButton text={loc('lrm3_achievement_go_to_map')} onPress={goToMap} />
          <OverlayTextButton style={styles.notNow} text={loc('lrm3_achievement_not_now')} />
        </View>
      </Animated.View>
    </RewardsOverlay>
  );
});

/** The book before was read to its end. */
const FullPages = observer(function FullPages({ level }: { level: number }) {
  // For a new level 8 this is level 7, and its `xp_to_next_level` is the number of pages shown as
  // read.
  const pages = DependencyContainer.get(DomainStoreTypes.Achievements).getLevel(level)?.xp_to_next_level;
  // An unknown level or one with 0 pages leaves the row out, rather than praising 0 pages.
  if (!pages) return null;
  return (
    <View style={styles.pages}>
      <Image source={Images.icon_achievement_page} style={styles.page} />
      <HighlightText style={styles.pagesText}>
        {sprintf(loc('lrm3_achievement_pages_read'), numberText(pages))}
      </HighlightText>
      <View style={styles.tick}>
        <Image source={Images.icon_checkmark_without_container} resizeMode="contain" style={styles.mark} />
      </View>
    </View>
  );
});

/**
 * Shown only in windows at least `kLowWindow` high, so nothing that the player needs may stand
 * here alone.
 */
const WaitingReward = observer(function WaitingReward({ level }: { level: number }) {
  // Without a genre the picture is left out and the line about the map stays.
  const genre = DependencyContainer.get(ScreenStoreTypes.LevelMap).getGenreDefinitionFromLevel(level);
  return (
    <View style={styles.reward}>
      {genre && <GoodsPicture goods={goodsOfLevel(level, genre)} size={66} />}
      <Text style={styles.waits}>{loc('lrm3_achievement_go_to_map_description')}</Text>
    </View>
  );
});

/**
 * Heading, stage, pages and reward all have `pointerEvents: 'none'`, so that taps on them go
 * through to the overlay. A control placed inside one of them would get no presses.
 */
const styles = StyleSheet.create({
  heading: { alignItems: 'center', paddingTop: 24, paddingHorizontal: 20, pointerEvents: 'none' },
  title: { fontFamily: FontNames.museo900, fontSize: 34, lineHeight: 41, color: NeutralColors.white },
  subtitle: { ...Fonts.label2, marginTop: 2, textAlign: 'center', color: semantic.textOnVelvet },
  stage: { alignItems: 'center', justifyContent: 'center', marginTop: 12, pointerEvents: 'none' },
  foot: { flex: 1, alignItems: 'stretch', justifyContent: 'space-evenly', paddingBottom: 8 },
  pages: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: 7,
    height: 44,
    paddingRight: 12,
    paddingLeft: 8,
    borderRadius: 22,
    backgroundColor: LevelMapColors.pagesTray,
    pointerEvents: 'none',
  },
  page: { width: 32, height: 32 },
  pagesText: { ...Fonts.label2, color: NeutralColors.white },
  tick: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 22,
    height: 22,
    borderRadius: 11,
    backgroundColor: AccentColors.leaf,
  },
  mark: { width: 14, height: 14, tintColor: NeutralColors.white },
  reward: { alignItems: 'center', gap: 6, pointerEvents: 'none' },
  waits: { ...Fonts.label2, textAlign: 'center', color: NeutralColors.white },
  notNow: { marginTop: 12 },
});
