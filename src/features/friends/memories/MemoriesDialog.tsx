/*
 * Shows a memory full screen: logo, title, photos with a badge, subtitle and the two answers, over
 * a gradient with faint photos. MemoriesDialog picks the memory and the players and renders
 * nothing unless all are there. Memory then lays out the screen, starts the entrance animation and
 * tracks the view. The memory travels down both as a prop and through MemoryContext, from which
 * the gradient and the badge read it. Props given by the parent replace single parts and are
 * passed on to the pieces that use them.
 */
import { observer } from 'mobx-react-lite';
import { type ReactNode, useRef, useState } from 'react';
import { Image, type ImageSourcePropType, type StyleProp, type TextStyle, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { numberText } from '@/core/text/numberText';
import { sprintf } from '@/core/text/sprintf';
import { GameListTaxonomy } from '@/features/games-list';
import type { UserModel } from '@/features/players';
import { AnimatedElement } from '@/ui/animation/AnimatedElement';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { AnimationCoordinator } from '@/ui/animation/timeline/AnimationCoordinator';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { OverlaySafeArea } from '@/ui/overlay/OverlaySafeArea';
import { OverlayLottie } from '@/ui/overlay/OverlayLottie';
import { StandardOverlayAnimation } from '@/ui/overlay/StandardOverlayAnimation';
import { particlesAnimation } from '@/ui/overlay/lottie/particlesAnimation';
import { RaysLightLottieData } from '@/ui/overlay/lottie/raysAnimations';
import { ImageBackground } from '@/ui/pictures/ImageBackground';
import { FittingText } from '@/ui/platform/FittingText';
import { memoriesAnimationSet } from './memoriesAnimationSet';
import { MemoriesAnswers } from './MemoriesAnswers';
import { MemoriesBackgroundGradient, MemoriesScreen } from './MemoriesBackgroundGradient';
import { MemoriesBadgeMetric } from './MemoriesBadgeMetric';
import { dialogStyles as styles, kLargestText, lightStyles, memoriesLayout } from './memoriesDialogStyles';
import type { MemoriesModel } from './MemoriesModel';
import { MemoriesPolaroid } from './MemoriesPolaroid';
import { memoryWords } from './memoryWords';
import { MemoryContext } from './useMemory';

/** Each takes the place of what the memory itself would bring. */
interface MemoriesDialogProps {
  /**
   * An empty string counts as a title, since only null and undefined fall back to the words of the
   * memory.
   */
  readonly title?: string;
  /**
   * Shown as it is. The name and the figure are filled into the memory's own subtitle, not into
   * this one.
   */
  readonly subtitle?: string;
  readonly textStyle?: StyleProp<TextStyle>;
  /**
   * Taken before the friend the memory names, who then need not be known to the user store.
   */
  readonly opponent?: UserModel;
  readonly backgroundImage?: ImageSourcePropType;
  readonly imageBehindPolaroids?: ImageSourcePropType;
  /** Any of these four removes the faint photo in its place. */
  readonly topFloatingImage?: unknown;
  /**
   * The test is for undefined, so null removes the photo as well. The value itself is never drawn
   * here.
   */
  readonly rightFloatingImage?: unknown;
  readonly leftFloatingImage?: unknown;
  readonly bottomFloatingImage?: unknown;
  readonly logo?: ImageSourcePropType;
  readonly ctaButtonTitle?: string;
  readonly buttonTextColor?: string;
  /**
   * If it returns null or undefined, the usual badge appears. Returning false leaves the place
   * empty.
   */
  readonly badge?: () => ReactNode;
  /**
   * Follows the same rule as badge: null or undefined brings back the usual gradient.
   */
  readonly dialogGradient?: () => ReactNode;
}

/** Milliseconds until the photos have landed. */
const kLanding = 600;

/** Recalls what the player has been through with a friend, and offers another game. */
export const MemoriesDialog = observer(function MemoriesDialog(props: MemoriesDialogProps) {
  const userStore = DependencyContainer.get(DomainStoreTypes.User);
  const { currentMemories } = DependencyContainer.get(DomainStoreTypes.Memories);
  // useState keeps the memory from the first render. The store may move on to another one while
  // the dialog is open or closing, and the texts, the photos and the answers must go on speaking
  // of the same memory.
  const [memory] = useState(currentMemories);
  const opponent = props.opponent ?? userStore.getUser(memory.user_id);
  const { loggedInUser } = userStore;
  // Memory mounts only past this point, so its mount effect neither plays nor tracks anything for
  // a dialog that has nothing to show.
  if (!opponent || !loggedInUser || !memory.id) return null;
  return (
    <MemoryContext value={memory}>
      <Memory {...props} memory={memory} opponent={opponent} player={loggedInUser} />
    </MemoryContext>
  );
});

interface MemoryProps extends MemoriesDialogProps {
  readonly memory: MemoriesModel;
  readonly opponent: UserModel;
  readonly player: UserModel;
}

/**
 * The rest of the props holds just the replacements, without the memory and the players, so these
 * are handed on to Photos by name.
 */
const Memory = observer(function Memory({ memory, opponent, player, ...props }: MemoryProps) {
  const layout = memoriesLayout();
  // Filled by the AnimationCoordinator through setPlay. A ref is enough, because nothing rendered
  // depends on it.
  const play = useRef<(name: string) => void>(undefined);
  // React runs the effects of children before those of their parent, so a play function that the
  // coordinator hands over while mounting is already in the ref here. If there is none, the call
  // is skipped and the view is still tracked.
  useMountEffect(() => {
    play.current?.(memoriesAnimationSet.name);
    GameListTaxonomy.trackMemoriesDialogViewed(memory);
  });
  // A deep copy for each mounted dialog, so changes made to it cannot reach the shared set. The
  // initialiser function runs once, which keeps the same array for later renders.
  const [animationSets] = useState(() => [structuredClone(memoriesAnimationSet)]);
  const words = memoryWords(memory.memory_type);
  const { isNostalgic } = memory;
  // The kind of memory decides the logo and the light, while the words depend on its memory_type.
  const logo = isNostalgic ? Images.logo_flashback_nostalgic : Images.logo_flashback_rivalry;
  return (
    <StandardOverlayAnimation style={styles.screen}>
      <ImageBackground source={props.backgroundImage} style={styles.screen}>
        {props.dialogGradient?.() ?? <MemoriesBackgroundGradient screen={MemoriesScreen.Dialog} />}
        <View style={[styles.light, isNostalgic ? lightStyles.nostalgic : lightStyles.rivalry]} />
        <View style={styles.column}>
          <FaintPhotos {...props} />
          <OverlaySafeArea>
            <AnimationCoordinator animationSets={animationSets} setPlay={set => (play.current = set)}>
              <View style={styles.content}>
                <View style={layout.logoPlace}>
                  <AnimatedElement name="flashbackLogo">
                    <Image source={props.logo ?? logo} resizeMode="contain" style={layout.logo} />
                  </AnimatedElement>
                </View>
                <AnimatedElement name="title">
                  <FittingText
                    numberOfLines={2}
                    maxFontSizeMultiplier={kLargestText}
                    style={[layout.title, props.textStyle]}
                  >
                    {props.title ?? words.title}
                  </FittingText>
                </AnimatedElement>
                <Photos {...props} memory={memory} opponent={opponent} player={player} />
                <AnimatedElement name="subtitle">
                  <FittingText numberOfLines={3} maxFontSizeMultiplier={kLargestText} style={layout.subtitle}>
                    {props.subtitle ?? sprintf(words.subtitle, opponent.displayName, numberText(memory.rivalry_stat))}
                  </FittingText>
                </AnimatedElement>
                <MemoriesAnswers memory={memory} title={props.ctaButtonTitle} textColor={props.buttonTextColor} />
              </View>
            </AnimationCoordinator>
          </OverlaySafeArea>
        </View>
      </ImageBackground>
    </StandardOverlayAnimation>
  );
});

/** The two players, and what the memory counts. */
const Photos = observer(function Photos({ badge, imageBehindPolaroids, memory, opponent, player }: MemoryProps) {
  const layout = memoriesLayout();
  return (
    <View style={layout.middlePlace}>
      <View style={layout.middle}>
        <BehindPhotos image={imageBehindPolaroids} />
        <AnimatedElement name="polaroid">
          <MemoriesPolaroid currentUser={player} opponent={opponent} />
        </AnimatedElement>
        <AnimatedElement name="badge" style={styles.badge}>
          {badge?.() ?? <MemoriesBadgeMetric title={memoryWords(memory.memory_type).badgeLabel} />}
        </AnimatedElement>
      </View>
    </View>
  );
});

/** Photos of tiles, strewn over the background. */
const FaintPhotos = (props: MemoriesDialogProps) => (
  <View style={styles.faintPhotos}>
    {props.topFloatingImage === undefined && <Image source={Images.bgpolaroid1_flashback} style={styles.topPhoto} />}
    {props.leftFloatingImage === undefined && <Image source={Images.bgpolaroid3_flashback} style={styles.leftPhoto} />}
    {props.rightFloatingImage === undefined && (
      <Image source={Images.bgpolaroid2_flashback} style={styles.rightPhoto} />
    )}
    {props.bottomFloatingImage === undefined && (
      <Image source={Images.bgpolaroid4_flashback} style={styles.bottomPhoto} />
    )}
  </View>
);

/**
 * Later siblings are drawn over earlier ones, so the image lies under the rays and the rays under
 * the particles. Both animations wait for kLanding, 600 ms, and the rays then loop. With reduced
 * motion the rays are still mounted but do not start by themselves, while the particles are left
 * out altogether.
 */
const BehindPhotos = ({ image }: { readonly image: ImageSourcePropType | undefined }) => (
  <View style={styles.behind}>
    {image && <Image source={image} style={styles.behindImage} />}
    <OverlayLottie
      source={RaysLightLottieData}
      loop
      delay={kLanding}
      autoPlayDisabled={isMotionReduced()}
      style={styles.rays}
    />
    {!isMotionReduced() && <OverlayLottie source={particlesAnimation} delay={kLanding} style={styles.confetti} />}
  </View>
);
