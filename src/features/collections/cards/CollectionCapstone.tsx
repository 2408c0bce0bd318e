/*
 * Shows a collection's prize in a frame that is locked, opening or open. The state comes from the
 * caller or, failing that, from the collection, and goes down to the frame, the prize and the
 * words, which each pick their look from it. While it is Animating, the locked and the open prize
 * are both mounted and fade across each other as the frame grows. The parts share no clock: their
 * delays all start from the same constant, so a change to one has to be checked against the
 * others.
 */
import { observer } from 'mobx-react-lite';
import { type ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { CoinProductType } from '@/features/economy';
import { between } from '@/ui/animation/between';
import { FadeInView, FadeOutView } from '@/ui/animation/fadeViews';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { useTransition } from '@/ui/animation/useTransition';
import { LockIcon } from '@/ui/controls/LockIcon';
import { RaysLottieData } from '@/ui/overlay/lottie/raysAnimations';
import { OverlayLottie } from '@/ui/overlay/OverlayLottie';
import { linearGradient } from '@/ui/theme/linearGradient';
import { FittingText } from '@/ui/platform/FittingText';
import { StyleCache } from '@/ui/theme/StyleCache';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { CollectionColors, inkOn } from '../featureColours';
import type { CollectionItemModel } from '../models/CollectionItemModel';
import type { CollectionModel } from '../models/CollectionModel';
import { CollectionTheme } from '../models/collectionTheme';
import { CapstoneAnimationState, kCapstoneAnimationDelay, kCapstoneAnimationDuration } from '../stores/UnlockMoments';
import { numberWord } from '../models/countWords';
import { lottieStarsAnimData } from './capstoneStars';
import { CollectionItemCard } from './CollectionItemCard';
import { CollectionPicture } from './CollectionPicture';
import { CollectionProgressBar } from './CollectionProgressBar';

/** In points: while something is missing, and once the prize is the player's. */
export const kCapstoneProgressHeight = 150;
/**
 * The card reaches down to 182 (top 10 plus 172), too far for the locked height of 150, which is
 * why the frame has to grow.
 */
export const kCapstoneCompleteHeight = 200;

const { Animating, Locked, Unlocked } = CapstoneAnimationState;
const kTile = 88;
const [kCardWidth, kCardHeight] = [112, 172];

/** In milliseconds from the beginning of the reveal. */
const moves = {
  progressGoes: { delay: kCapstoneAnimationDelay + 200, duration: 300 },
  lockedGoes: { delay: kCapstoneAnimationDelay + 500, duration: 400 },
  cardComes: { delay: kCapstoneAnimationDelay + 700, duration: 300 },
} as const;

interface CollectionCapstoneProps {
  collection: CollectionModel;
  /** On the collection's own screen the prize opens before the player's eyes. Elsewhere it is as it is. */
  state?: CapstoneAnimationState;
  disableTap?: boolean;
}

/** The prize for everything: how much is missing, and then the prize itself. */
export const CollectionCapstone = observer(function CollectionCapstone({
  collection,
  state = collection.isCapstoneUnlocked ? Unlocked : Locked,
  disableTap = false,
}: CollectionCapstoneProps) {
  const { capstone, collectionThemeConfig: colours } = collection;
  // A collection may have no prize. Leaving here is allowed because no hook is called directly in
  // this body; those for the growth live in GrowingFrame.
  if (!capstone) return null;
  // Rays and stars wait for the end of the reveal and are left out for players who want less
  // motion.
  const isShining = state === Unlocked && !isMotionReduced();
  const { end, middle, start } = colours.capstoneBackground;
  const styles = styleCache.getOrCreateStyle(
    linearGradient([start, middle, end], kDiagonal),
    colours.capstoneBorder.start,
  );
  // The order of the children is the order of the layers: the rays lie behind the card, the stars
  // and words above it. Both conditions on the state hold while it is Animating, which makes the
  // crossfade possible. A prize that was already open gets its card with a duration of 0, so it is
  // simply there.
  return (
    <GrowingFrame state={state} style={styles.frame}>
      <CollectionPicture collection={collection} name="capstone_innercell_bg" resizeMode="cover" style={fixed.ground} />
      {state !== Unlocked && (
        <Leaving isLeaving={state === Animating} timing={moves.lockedGoes} style={fixed.whole}>
          <LockedPrize capstone={capstone} />
        </Leaving>
      )}
      {isShining && <OverlayLottie loop source={RaysLottieData} style={fixed.rays} />}
      {state !== Locked && (
        <FadeInView animationConfig={state === Animating ? moves.cardComes : { duration: 0 }} style={fixed.card}>
          <CollectionItemCard
            collectionItem={capstone}
            collectionModel={collection}
            colors={colours}
            coinIconSource={{ uri: capstone.collectionCoinImageSource }}
            isCollectionActive={collection.isActive}
            width={kCardWidth}
            height={kCardHeight}
            disableTap={disableTap}
          />
        </FadeInView>
      )}
      {isShining && <OverlayLottie loop source={lottieStarsAnimData} style={fixed.stars} />}
      <Words collection={collection} capstone={capstone} state={state} />
    </GrowingFrame>
  );
});

/** Grows by the room that the prize's card needs, and moves the list below along. */
function GrowingFrame({
  children,
  state,
  style,
}: {
  children: ReactNode;
  state: CapstoneAnimationState;
  style: object;
}) {
  // The native driver can't animate a height, so it has to be off. Reduced motion sets only the
  // duration to 0; the delay remains, and the frame then changes size in one step.
  const timing = {
    delay: kCapstoneAnimationDelay,
    duration: isMotionReduced() ? 0 : kCapstoneAnimationDuration,
    useNativeDriver: false,
  };
  const growth = useTransition({ isActive: state === Animating }, timing);
  const growing = between(growth, kCapstoneProgressHeight, kCapstoneCompleteHeight);
  // Only Animating follows the transition. The settled states take fixed heights, so a prize
  // already won starts at 200, and the switch from Animating to Unlocked causes no jump because
  // the growth ends there too.
  const height = state === Locked ? kCapstoneProgressHeight : state === Unlocked ? kCapstoneCompleteHeight : growing;
  return <Animated.View style={[style, { height }]}>{children}</Animated.View>;
}

interface LeavingProps {
  isLeaving: boolean;
  timing: { readonly delay: number; readonly duration: number };
  style?: object;
  children: ReactNode;
}
/**
 * Fades its children out but leaves removing them to the parent, once the state is Unlocked.
 * Counted from the shared delay, the progress bar goes from 200 to 500 ms, the locked prize from
 * 500 to 900, and the card comes from 700 to 1000, so the last two overlap by 200 ms.
 */
const Leaving = ({ children, isLeaving, style, timing }: LeavingProps) => (
  <FadeOutView isActive={isLeaving} animationConfig={timing} style={style}>
    {children}
  </FadeOutView>
);

/**
 * An observer of its own, so that observables read while the preview is made redraw this part and
 * not the entire frame.
 */
const LockedPrize = observer(function LockedPrize({ capstone }: { capstone: CollectionItemModel }) {
  const { collectionItemPreview } = DependencyContainer.get(ScreenStoreTypes.Collections);
  return (
    <>
      <View style={fixed.tile}>{collectionItemPreview(capstone, kTile)}</View>
      <View style={fixed.lock}>
        <LockIcon />
      </View>
    </>
  );
});

interface WordsProps {
  collection: CollectionModel;
  capstone: CollectionItemModel;
  state: CapstoneAnimationState;
}

const Words = observer(function Words({ capstone, collection, state }: WordsProps) {
  // Taken off the store and called without it, like `collectionItemPreview` above, so both have to
  // work without `this` being supplied by the call.
  const { getLocalizedNameForItem } = DependencyContainer.get(ScreenStoreTypes.Collections);
  const name = getLocalizedNameForItem(capstone);
  const { capstoneUnlockGoal: goal, capstoneUnlockProgress: progress, collectionThemeConfig } = collection;
  const { theme } = collectionThemeConfig;
  const isLight = theme === CollectionTheme.Light;
  const ink = { color: inkOn(theme) };
  // On a light theme the hint and the text share the ink of the name. Any other theme gives them
  // two colours of their own.
  const [hint, text] = isLight
    ? [ink, ink]
    : [{ color: CollectionColors.prizeHint }, { color: CollectionColors.prizeText }];
  // Still false while Animating: the instruction and the fading bar stay until the state is
  // Unlocked, and only then do the ribbon and the words for an owned prize replace them.
  const hasAll = state === Unlocked;
  return (
    <View style={fixed.words}>
      {hasAll ? (
        <View style={fixed.ribbon}>
          <CollectionPicture
            collection={collection}
            name="banner_capstone_reward"
            resizeMode="stretch"
            style={fixed.ribbonPicture}
          />
          <FittingText numberOfLines={1} style={[fixed.hint, fixed.onRibbon]}>
            {loc('collections_capstone_reward_text')}
          </FittingText>
        </View>
      ) : (
        <FittingText numberOfLines={1} style={[fixed.hint, hint]}>
          {loc('collections_capstone_reward_text')}
        </FittingText>
      )}
      <FittingText role="heading" numberOfLines={1} style={[fixed.name, ink]}>
        {capstone.product_type === CoinProductType.Tileset ? sprintf(loc('collection_tiles_name'), name) : name}
      </FittingText>
      <FittingText numberOfLines={1} style={[fixed.text, text]}>
        {hasAll
          ? loc('collection_capstone_owned')
          : sprintf(loc('collections_capstone_instruction_text'), numberWord(goal))}
      </FittingText>
      {!hasAll && (
        <Leaving isLeaving={state === Animating} timing={moves.progressGoes} style={fixed.bar}>
          <View
            accessible
            role="img"
            accessibilityLabel={sprintf(loc('collections_capstone_items_unlocked_text'), progress, goal)}
          >
            <CollectionProgressBar collection={collection} />
          </View>
        </Leaving>
      )}
    </View>
  );
});

/**
 * From the top left corner to the bottom right. Like the styles below, it is declared after the
 * component but read only when that renders.
 */
const kDiagonal = { start: { x: 0, y: 0 }, end: { x: 1, y: 1 } };

/**
 * Holds just the frame, the one style that depends on the collection's colours. What is the same
 * for every collection belongs in `fixed`.
 */
const styleCache = new StyleCache((backgroundImage: string, borderColor: string) =>
  StyleSheet.create({
    frame: {
      marginTop: 6,
      marginHorizontal: 12,
      borderWidth: 2.5,
      borderRadius: 20,
      borderColor,
      backgroundImage,
      boxShadow: `0 5px 0 ${CollectionColors.prizeBack}`,
      overflow: 'hidden',
    },
  }),
);

/**
 * The places depend on each other. Card, rays and stars share a centre at 68 across and 96 down:
 * 12 + 112 / 2 and 10 + 172 / 2 for the card, -112 + 360 / 2 and -84 + 360 / 2 for the rays.
 * Moving the card means moving all three. The card ends at 124, and the words begin at 135. The
 * ground is always 200 high, so the growing frame uncovers more of it instead of stretching it.
 * Rays and stars let touches through, or the stars would keep them from the card.
 */
const fixed = StyleSheet.create({
  whole: { ...StyleSheet.absoluteFill },
  ground: { position: 'absolute', top: 0, left: 0, width: 366, height: 200 },
  tile: { position: 'absolute', top: 22, left: 22, transform: [{ rotate: '-6deg' }] },
  lock: { position: 'absolute', top: 94, left: 92, width: 37, height: 39 },
  card: { position: 'absolute', top: 10, left: 12 },
  rays: { position: 'absolute', top: -84, left: -112, width: 360, height: 360, pointerEvents: 'none' },
  stars: { position: 'absolute', top: -4, left: -2, width: 140, height: 200, pointerEvents: 'none' },
  words: { position: 'absolute', top: 14, right: 14, bottom: 15, left: 135 },
  hint: { fontFamily: FontNames.museo500, fontSize: 14, lineHeight: 18 },
  ribbon: {
    height: 30,
    maxWidth: 190,
    marginTop: 14,
    marginBottom: 8,
    justifyContent: 'center',
    paddingHorizontal: 20,
  },
  ribbonPicture: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
  onRibbon: { marginBottom: 3, color: NeutralColors.white, textAlign: 'center' },
  name: { fontFamily: FontNames.museo700, fontSize: 24, lineHeight: 27 },
  text: { marginTop: 3, fontFamily: FontNames.museo300, fontSize: 15, lineHeight: 18 },
  bar: { position: 'absolute', right: 0, bottom: 0, left: 0 },
});
