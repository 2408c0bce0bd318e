/*
 * Builds a sheet with a title, a line of explanation and three rows of stars for winning, a tie
 * and losing. Its parts come in one after another, counted from the turn of the middle content in
 * the surrounding sequence, or from 0 where there is none. The numbers of stars come from the
 * quick play store if there is one, otherwise from fixed values. Behind the rows a plate widens
 * from its middle, starting together with them.
 */
import { observer } from 'mobx-react-lite';
import { type ReactNode, useContext, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { loc } from '@/core/text/loc';
import { easings } from '../../animation/easings';
import { isMotionReduced } from '../../animation/reducedMotion';
import { DialogFadeAndScalingAnimation } from '../../dialog/animations/dialogAnimations';
import { useMountEffect } from '../../hooks/useMountEffect';
import { FittingText } from '../../platform/FittingText';
import { StyleCache } from '../../theme/StyleCache';
import { FontNames, NeutralColors, StartOfGameColors } from '../../theme/tokens';
import { QuickPlayEventsStars } from './QuickPlayEventsStars';
import { StartOfGameElement } from './StartOfGameAnimationSequence';
import { StartOfGameOverlayContext } from './StartOfGameElementAnimation';
import './texts/startOfGameTexts';

/** Until quick play tells its own. */
const usualStars = { wordRivalsWinStars: 5, wordRivalsTieStars: 3, wordRivalsLoseStars: 1 };

/** In milliseconds, for each part of the block. */
const kStep = 300;
/**
 * Longer than one step, so the plate is still widening for 200 ms after the rows are fully there.
 */
const kWidening = 500;

interface WordRivalsStartOfGameStarsProps {
  /** What brings them. */
  subtitle?: string | undefined;
  children?: ReactNode;
}

/** A sheet at the lower edge of the screen: how many stars a game of word rivals brings. */
export const WordRivalsStartOfGameStars = observer(({ children, subtitle }: WordRivalsStartOfGameStarsProps) => {
  const sequence = useContext(StartOfGameOverlayContext)?.animationSequence;
  // With every element present and the usual timing this is 2950, so the title comes at 2950, the
  // explanation at 3250 and the rows at 3550.
  const begin = sequence?.getAnimationParams(StartOfGameElement.MiddleContent).entryDelay ?? 0;
  // Looked up while rendering, so the observer renders again when observable numbers in the store
  // change.
  const stars = DependencyContainer.find(DomainStoreTypes.QuickPlayEvents) ?? usualStars;
  const { bottom } = DeviceInfoService.safeArea();
  const isSmall = DeviceInfoService.isSmallScreenDevice();
  const styles = styleCache.getOrCreateStyle(isSmall, bottom);
  // A plain function and not a component: a component declared here would be a new type on each
  // render, and its entry would start over.
  const part = (place: number, content: ReactNode) => (
    <DialogFadeAndScalingAnimation entryDelay={begin + place * kStep} entryDuration={kStep}>
      {content}
    </DialogFadeAndScalingAnimation>
  );
  // Each row has as many places as a win has stars, so the rows line up. With the usual numbers a
  // tie shows 3 shining and 2 empty, a loss 1 and 4.
  const row = (label: string, count: number) => (
    <View style={styles.row}>
      <FittingText numberOfLines={1} style={styles.label}>
        {label}
      </FittingText>
      <QuickPlayEventsStars
        count={count}
        maxCount={stars.wordRivalsWinStars}
        starImage={Images.qpe_icon_star_small}
        starStyle={styles.star}
      />
    </View>
  );
  return (
    <View style={styles.block}>
      {part(
        0,
        <FittingText numberOfLines={1} style={styles.title}>
          {loc('lrm3_word_rivals_stars_how_to_win')}
        </FittingText>,
      )}
      {part(
        1,
        <FittingText numberOfLines={isSmall ? 1 : 2} style={styles.subtitle}>
          {subtitle ?? loc('lrm3_word_rivals_stars_score_points')}
        </FittingText>,
      )}
      <View style={styles.box}>
        <WideningPlate delay={begin + 2 * kStep} style={styles.plate} />
        {part(
          2,
          <>
            {row(loc('lrm3_word_rivals_stars_win'), stars.wordRivalsWinStars)}
            {row(loc('lrm3_word_rivals_stars_tie'), stars.wordRivalsTieStars)}
            {row(loc('lrm3_word_rivals_stars_lose'), stars.wordRivalsLoseStars)}
          </>,
        )}
      </View>
      {children}
    </View>
  );
});

const WideningPlate = ({ delay, style }: { delay: number; style: object }) => {
  // With reduced motion it starts at full width, and the movement from 1 to 1 changes nothing.
  const [scaleX] = useState(() => new Animated.Value(isMotionReduced() ? 1 : 0));
  useMountEffect(() => {
    const timing = { toValue: 1, delay, duration: kWidening, easing: easings.ease, useNativeDriver: true };
    const widening = Animated.timing(scaleX, timing);
    widening.start();
    return () => widening.stop();
  });
  return <Animated.View style={[style, { transform: [{ scaleX }] }]} />;
};

/**
 * The widest the sheet gets; on a wider screen it stays centred.
 */
const kSheetWidth = 560;

/**
 * The negative margin and the additional padding cancel out: with a safe area of 34, the sheet
 * reaches 34 points further down, and its content still ends 16 above that area. Three rows of 50
 * fit into the box of 164, or three of 40 into 130 on a small screen. At full size the label, the
 * gap and five stars need 104 + 14 + 215 = 333 points.
 */
const styleCache = new StyleCache((isSmall: boolean, safeArea: number) =>
  StyleSheet.create({
    block: {
      alignSelf: 'center',
      width: '100%',
      maxWidth: kSheetWidth,
      // The screen's lower edge lies within the sheet.
      marginBottom: -safeArea,
      paddingTop: isSmall ? 10 : 19,
      paddingHorizontal: 20,
      paddingBottom: safeArea + (isSmall ? 8 : 16),
      borderTopLeftRadius: 24,
      borderTopRightRadius: 24,
      backgroundImage: `linear-gradient(${StartOfGameColors.sheet.join()})`,
      boxShadow: `0 -4px 0 ${StartOfGameColors.sheetEdge}, 0 -14px 30px rgba(10,2,50,0.35)`,
    },
    title: {
      fontFamily: FontNames.museo700,
      fontSize: isSmall ? 21 : 24,
      textAlign: 'center',
      color: NeutralColors.quillInk,
    },
    subtitle: {
      marginTop: 4,
      marginBottom: isSmall ? 8 : 16,
      fontFamily: FontNames.museo300,
      fontSize: 16,
      textAlign: 'center',
      color: NeutralColors.slate,
    },
    box: { justifyContent: 'center', height: isSmall ? 130 : 164 },
    plate: { ...StyleSheet.absoluteFill, borderRadius: 20, backgroundColor: StartOfGameColors.sheetPlate },
    row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', height: isSmall ? 40 : 50, gap: 14 },
    label: {
      width: 104,
      fontFamily: FontNames.museo700,
      fontSize: 19,
      textAlign: 'right',
      color: NeutralColors.quillInk,
    },
    star: isSmall ? { width: 30, height: 30 } : { width: 43, height: 43 },
  }),
);
