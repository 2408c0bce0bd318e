import { observer } from 'mobx-react-lite';
import { type ReactNode, useRef, useState } from 'react';
import { Image, ImageBackground, type ImageSourcePropType, type StyleProp, type TextStyle, View } from 'react-native';
import { Images } from '@/assets/images';
import { GameCreateType } from '@/core/bridge/GameCreateType';
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';
import { sprintf } from '@/core/text/sprintf';
import { GameListTaxonomy } from '@/features/games-list';
import type { UserModel } from '@/features/players';
import { AnimatedElement } from '@/ui/animation/AnimatedElement';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { AnimationCoordinator } from '@/ui/animation/timeline/AnimationCoordinator';
import { StandardGradientButton } from '@/ui/buttons/StandardGradientButton';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { useDependency } from '@/ui/hooks/useDependency';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { OverlaySafeArea } from '@/ui/overlay/OverlaySafeArea';
import { OverlayLottie } from '@/ui/overlay/OverlayLottie';
import { StandardOverlayAnimation } from '@/ui/overlay/StandardOverlayAnimation';
import { particlesAnimation } from '@/ui/overlay/lottie/particlesAnimation';
import { RaysLightLottieData } from '@/ui/overlay/lottie/raysAnimations';
import { useHardwareBack } from '@/ui/platform/BackButtonInterceptor';
import { FittingText } from '@/ui/platform/FittingText';
import { MemoriesColor, MomentColors, NeutralColors } from '@/ui/theme/tokens';
import { memoriesAnimationSet } from './memoriesAnimationSet';
import { MemoriesBackgroundGradient, MemoriesScreen } from './MemoriesBackgroundGradient';
import { MemoriesBadgeMetric } from './MemoriesBadgeMetric';
import { dialogStyles as styles, kLargestText, lightStyles, memoriesLayout } from './memoriesDialogStyles';
import type { MemoriesModel } from './MemoriesModel';
import { MemoriesPolaroid } from './MemoriesPolaroid';
import { memoryWords } from './memoryWords';
import { MemoryContext } from './useMemory';

/** Each takes the place of what the memory itself would bring. */
export interface MemoriesDialogProps {
  readonly title?: string;
  readonly subtitle?: string;
  readonly textStyle?: StyleProp<TextStyle>;
  readonly opponent?: UserModel;
  readonly backgroundImage?: ImageSourcePropType;
  readonly imageBehindPolaroids?: ImageSourcePropType;
  /** Any of these four removes the faint photo in its place. */
  readonly topFloatingImage?: unknown;
  readonly rightFloatingImage?: unknown;
  readonly leftFloatingImage?: unknown;
  readonly bottomFloatingImage?: unknown;
  readonly logo?: ImageSourcePropType;
  readonly ctaButtonTitle?: string;
  readonly buttonTextColor?: string;
  readonly badge?: () => ReactNode;
  readonly dialogGradient?: () => ReactNode;
}

/** Milliseconds until the photos have landed. */
const kLanding = 600;

/** Recalls what the player has been through with a friend, and offers another game. */
export const MemoriesDialog = observer(function MemoriesDialog(props: MemoriesDialogProps) {
  const userStore = useDependency(DomainStoreTypes.User);
  const { currentMemories } = useDependency(DomainStoreTypes.Memories);
  const [memory] = useState(currentMemories);
  const opponent = props.opponent ?? userStore.getUser(memory.user_id);
  const { loggedInUser } = userStore;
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

const Memory = observer(function Memory({ memory, opponent, player, ...props }: MemoryProps) {
  const answers = useAnswers(memory);
  const layout = memoriesLayout();
  const play = useRef<(name: string) => void>(undefined);
  useMountEffect(() => {
    play.current?.(memoriesAnimationSet.name);
    GameListTaxonomy.trackMemoriesDialogViewed(memory);
  });
  const [animationSets] = useState(() => [structuredClone(memoriesAnimationSet)]);
  const words = memoryWords(memory.memory_type);
  const { isNostalgic } = memory;
  const buttonColour = isNostalgic ? MemoriesColor.nostalgicButtonColor : MemoriesColor.rivalryButtonColor;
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
                <View style={layout.middlePlace}>
                  <View style={layout.middle}>
                    <BehindPhotos image={props.imageBehindPolaroids} />
                    <AnimatedElement name="polaroid">
                      <MemoriesPolaroid currentUser={player} opponent={opponent} />
                    </AnimatedElement>
                    <AnimatedElement name="badge" style={styles.badge}>
                      {props.badge?.() ?? <MemoriesBadgeMetric title={words.badgeLabel} />}
                    </AnimatedElement>
                  </View>
                </View>
                <AnimatedElement name="subtitle">
                  <FittingText numberOfLines={3} maxFontSizeMultiplier={kLargestText} style={layout.subtitle}>
                    {props.subtitle ?? sprintf(words.subtitle, opponent.displayName, numberText(memory.rivalry_stat))}
                  </FittingText>
                </AnimatedElement>
                <View style={styles.buttons}>
                  <AnimatedElement name="buttonMain">
                    <StandardGradientButton
                      height={layout.buttonHeight}
                      minWidth={235}
                      shadowHeight={5}
                      paddingHorizontal={24}
                      buttonStyle={{
                        fontColor: buttonColour,
                        shadowColor: isNostalgic ? MomentColors.nostalgicButtonBack : MomentColors.rivalryButtonBack,
                        gradientTopColor: NeutralColors.white,
                        gradientBottomColor: MomentColors.buttonBottom,
                      }}
                      onPress={answers.playAgain}
                    >
                      <FittingText
                        numberOfLines={1}
                        style={[layout.buttonText, { color: props.buttonTextColor ?? buttonColour }]}
                      >
                        {props.ctaButtonTitle ?? loc('memories_cta_text')}
                      </FittingText>
                    </StandardGradientButton>
                  </AnimatedElement>
                  <AnimatedElement name="buttonNotNow">
                    <BetterTouchableOpacity
                      accessibilityRole="button"
                      onPress={() => void answers.decline()}
                      style={styles.link}
                    >
                      <FittingText numberOfLines={1} style={layout.linkText}>
                        {loc('react_ux_dialog_close_button')}
                      </FittingText>
                    </BetterTouchableOpacity>
                  </AnimatedElement>
                </View>
              </View>
            </AnimationCoordinator>
          </OverlaySafeArea>
        </View>
      </ImageBackground>
    </StandardOverlayAnimation>
  );
});

/** Either answer is the end of the memory, but for a game that could not be made. */
function useAnswers(memory: MemoriesModel) {
  const memoriesStore = useDependency(DomainStoreTypes.Memories);
  const userGameUIStore = useDependency(ScreenStoreTypes.UserGame);
  const loggingService = useDependency(ServiceTypes.Logging);
  const controller = useDialogController();
  const isBusy = useRef(false);

  const dismissAndConsumeMemory = async (word: string) => {
    GameListTaxonomy.trackMemoriesCellHiddenFromGameList(memory, word);
    await controller?.dismiss();
    await memoriesStore.consumeMemories(memory);
  };
  const decline = async () => {
    if (isBusy.current) return;
    isBusy.current = true;
    GameListTaxonomy.trackMemoriesDialogClicked(memory, 'no');
    await dismissAndConsumeMemory('not_now');
  };
  const playAgain = async () => {
    if (isBusy.current) return;
    isBusy.current = true;
    GameListTaxonomy.trackMemoriesDialogClicked(memory, 'yes');
    try {
      const { Memories: createType } = GameCreateType;
      const game = await userGameUIStore.startCreateGameFlow({ createType, opponentId: memory.user_id });
      if (game) {
        void memoriesStore.generateShareableLink(game.id);
        await dismissAndConsumeMemory('game_created');
      }
    } catch (error) {
      loggingService.error('Failed to create a game with gameType: memories', error);
    } finally {
      isBusy.current = false;
    }
  };
  useHardwareBack(() => {
    void decline();
    return true;
  });
  return { decline, playAgain };
}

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
