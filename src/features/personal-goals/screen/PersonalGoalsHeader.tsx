/*
 * Draws the top of the goals screen: a title row, a band with a subtitle, and a card with the
 * progress bar and its box. One scroll value drives the fold: the whole header rises, the title
 * row moves down by as much and so seems to stand still, and the subtitle fades. Offline, only the
 * title row and a lower band remain, and nothing folds. Presses go to the personal goals screen
 * store, which explains the goals, shows what a box may hold or claims one. The bar's icon is
 * shared through a ref, so that flying points can find it.
 */
import { observer } from 'mobx-react-lite';
import { type RefObject, useRef, useState } from 'react';
import { Animated, type HostInstance, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { measureAsync } from '@/core/utils/measureAsync';
import { replaceString } from '@/core/utils/texts';
import { PointsFlight, pointsImageSource, PointsPicture } from '@/features/season-pass';
import { FocusedBackLayer } from '@/shell/navigation/FocusedBackLayer';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { HeaderLeftButton } from '@/ui/controls/HeaderLeftButton';
import { SkuUtils } from '@/ui/edition/SkuUtils';
import { HeaderInfoButton } from '@/ui/headers/HeaderInfoButton';
import { HeroBand } from '@/ui/headers/HeroBand';
import { Gradient } from '@/ui/layout/Gradient';
import { useTopInset } from '@/ui/layout/topInset';
import { FittingText } from '@/ui/platform/FittingText';
import { ProgressBarWithReward } from '@/ui/progress/ProgressBarWithReward';
import { Fonts, layout, NeutralColors, semantic, ShadowStyles, spacing, velvetShadows } from '@/ui/theme/tokens';
import { PglColors } from '../featureColours';
import { PersonalGoalsTaxonomy } from '../PersonalGoalsTaxonomy';
import { coveredBy, foldedBy, heldBy, kExpandingHeaderOutputRange } from './headerFold';
import { PersonalGoalsDooberClaimButton } from './PersonalGoalsDooberClaimButton';

interface PersonalGoalsHeaderProps {
  /** How far the list is scrolled. */
  scrollPosition: Animated.Value;
}

/** What goals are for: keys fill the bar, and a full bar is a box. It folds while the player scrolls. */
export const PersonalGoalsHeader = observer(function PersonalGoalsHeader({ scrollPosition }: PersonalGoalsHeaderProps) {
  // Read inside the observer, so the header changes its layout as soon as the connection comes or
  // goes.
  const { isOnline } = DependencyContainer.get(DomainStoreTypes.Connectivity);
  // Built once, so that renders don't make new interpolations; a different scrollPosition passed
  // later would not be followed. Scrolled by 66, halfway between 44 and 88, the lift is -22, the
  // hold is 22 and the opacity is 0.5.
  const [fold] = useState(() => ({
    lift: { transform: [{ translateY: foldedBy(scrollPosition) }] },
    hold: { transform: [{ translateY: heldBy(scrollPosition) }] },
    cover: { opacity: coveredBy(scrollPosition) },
  }));
  // Created here because two siblings need it: the card's bar writes its icon into it, and the
  // flight takes it as its target. It is null until the bar has handed over its icon.
  const keyIcon = useRef<HostInstance>(null);
  // The order is also the drawing order: the card lies over the band, the title row over both, and
  // the flight on top. useTopInset is a hook although it stands within the JSX, so it must not
  // move behind the isOnline condition, or the number of hooks would change between renders.
  return (
    <Animated.View style={[styles.header, isOnline && fold.lift]}>
      <HeroBand style={isOnline ? styles.band : styles.bandOffline}>
        {isOnline && (
          <Animated.View style={[styles.subtitleBox, fold.cover]}>
            <Subtitle />
          </Animated.View>
        )}
      </HeroBand>
      {isOnline && <PointsCard iconRef={keyIcon} />}
      <Animated.View style={[styles.top, { top: useTopInset() }, isOnline && fold.hold]}>
        <FocusedBackLayer>
          <HeaderLeftButton />
        </FocusedBackLayer>
        <FittingText role="heading" numberOfLines={1} style={styles.title}>
          {loc('pgl_header_title')}
        </FittingText>
        <HeaderInfoButton accessibilityLabel={loc('pgl_header_info')} onPress={explain} />
      </Animated.View>
      <PointsFlight target={keyIcon} />
    </Animated.View>
  );
});

function explain(): void {
  PersonalGoalsTaxonomy.trackInfoButtonClicked();
  void DependencyContainer.get(ScreenStoreTypes.PersonalGoals).showFTUE();
}

/**
 * An observer of its own, so that finishing the last goal redraws the subtitle and not the whole
 * header.
 */
const Subtitle = observer(function Subtitle() {
  const { areAllActiveChallengesComplete } = DependencyContainer.get(ScreenStoreTypes.PersonalGoals);
  // Takes the place of %s, so each translation decides where in the sentence the picture stands.
  // The key is fixed, which suits a text with a single %s.
  const drawKey = () => <PointsPicture key="key" style={styles.inlineKey} />;
  return (
    <FittingText numberOfLines={2} style={styles.subtitle}>
      {areAllActiveChallengesComplete
        ? loc('pgl_header_subtitle_complete')
        : replaceString(loc('pgl_header_subtitle'), '%s', drawKey)}
    </FittingText>
  );
});

/** The season's card without a level: keys, the bar that they fill, and the box at its end. */
const PointsCard = observer(function PointsCard({ iconRef }: { iconRef: RefObject<HostInstance | null> }) {
  // showClaimableRewards switches the title and the claim button together. The bar shows its
  // numbers only once the reward track is known.
  const { displayGoal, displayProgress, rewardTrack, showClaimableRewards } = DependencyContainer.get(
    ScreenStoreTypes.PersonalGoals,
  );
  const { velvet, velvetBack } = SkuUtils.getColours();
  // BoxButton comes last so that it lies above the bar's picture of the box and gets the press.
  return (
    <Gradient colors={velvet} style={[styles.card, { boxShadow: velvetShadows.card(velvetBack) }]}>
      <View style={styles.cardTop}>
        <FittingText numberOfLines={1} style={styles.cardTitle}>
          {showClaimableRewards ? loc('pgl_gl_hud_reward_unlocked') : loc('pgl_gl_hud_reward_unlocking')}
        </FittingText>
        {showClaimableRewards && <PersonalGoalsDooberClaimButton buttonPressed={claimBox} />}
      </View>
      <ProgressBarWithReward
        goal={displayGoal}
        progress={displayProgress}
        hasNumbers={rewardTrack.isKnown}
        progressBarFillColor={PglColors.progressBarFillStart}
        progressBarFillRightColor={PglColors.progressBarFillEnd}
        rewardImageSource={Images.mystery_box_bronze_01}
        progressBarImage={pointsImageSource()}
        progressBarImageRef={icon => void (iconRef.current = icon)}
        style={styles.track}
      />
      <BoxButton />
    </Gradient>
  );
});

/** Lies over the picture of the box: a press tells what may be in it. */
function BoxButton() {
  // Refers to an empty view that fills the button and is there only to be measured.
  // collapsable={false} keeps Android from flattening it away, which would leave nothing to
  // measure.
  const place = useRef<HostInstance>(null);
  const tell = async () => {
    // Becomes null when the view is not mounted or measuring fails. The store is called all the
    // same and has to cope with a missing position.
    const position = place.current && (await measureAsync(place.current).catch(() => null));
    await DependencyContainer.get(ScreenStoreTypes.PersonalGoals).showMysteryBoxTooltip(position);
  };
  return (
    <BetterTouchableOpacity accessibilityLabel={loc('pgl_box_contents')} onPress={tell} style={styles.box}>
      <View ref={place} collapsable={false} style={StyleSheet.absoluteFill} />
    </BetterTouchableOpacity>
  );
}

/** One box at a time: each is a moment of its own. */
function claimBox(): void {
  // With three boxes waiting, a press claims the first and leaves two for later presses. With
  // none, box is undefined and an empty list is passed on.
  const [box] = DependencyContainer.get(DomainStoreTypes.PersonalGoals).personalDooberEventMysteryBoxes;
  void DependencyContainer.get(ScreenStoreTypes.PersonalGoals).claimPersonalDooberEventReward(false, box ? [box] : []);
}

/**
 * Half of 70 is 35. The band grows by this overhang, and the screen hands it to the list as its
 * top inset, so that the first row starts below the card.
 */
const kCardHeight = 70;
/** The card hangs over the band's lower edge by half. */
export const kHeaderOverhang = kCardHeight / 2;

/**
 * Leaving out the top inset, the card's upper edge lies 44 points below the title row: the band
 * adds 44 + 35, and the card reaches 35 up from its end. A full fold of 44 thus brings the card
 * right up to the title row. The box is centred in the card's height, as 8 + 54 + 8 makes 70.
 */
const styles = StyleSheet.create({
  header: { ...ShadowStyles.header, zIndex: 1 },
  band: {
    height: layout.kNavigationHeaderHeight + kExpandingHeaderOutputRange + kHeaderOverhang,
    paddingTop: layout.kNavigationHeaderHeight,
    paddingHorizontal: spacing.cellSide,
  },
  bandOffline: { height: layout.kNavigationHeaderHeight },
  top: {
    position: 'absolute',
    left: 0,
    right: 0,
    flexDirection: 'row',
    alignItems: 'center',
    height: layout.kNavigationHeaderHeight,
  },
  title: { ...Fonts.label4, flex: 1, marginRight: 32, color: NeutralColors.white, textAlign: 'center' },
  subtitleBox: { justifyContent: 'center', height: kExpandingHeaderOutputRange - 8 },
  subtitle: { ...Fonts.smallCta, color: NeutralColors.white, textAlign: 'center' },
  inlineKey: { width: 20, height: 16 },
  card: {
    position: 'absolute',
    right: spacing.listSide,
    bottom: -kHeaderOverhang,
    left: spacing.listSide,
    height: kCardHeight,
    paddingTop: 6,
    paddingHorizontal: 18,
    borderRadius: 18,
  },
  /** It ends where the box begins. */
  cardTop: { flexDirection: 'row', alignItems: 'center', gap: 8, height: 28, marginRight: 54, marginBottom: 5 },
  cardTitle: { ...Fonts.superscript1, flex: 1, color: NeutralColors.white },
  box: { position: 'absolute', right: 12, bottom: 8, width: 54, height: 54 },
  track: { backgroundColor: semantic.trayOnVelvet },
});
