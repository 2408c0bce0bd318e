/*
 * Draws one suggestion card and carries it from its entry to its removal. A press runs the card's
 * own handler first and then the store's onCellPress, whose answer decides whether the card fades
 * out; the store can also start that fade by itself through isCardOver. After the fade the parent
 * is told the card's index and has to drop the card from the row. The same index sets the entry
 * delay, the pulse and the name of the slide event, so it must not change while the card is shown.
 */
import { observer } from 'mobx-react-lite';
import { useRef, useState, type ReactNode } from 'react';
import {
  Animated,
  Easing,
  Image,
  StyleSheet,
  View,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  type TextStyle,
} from 'react-native';
import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { easings } from '@/ui/animation/easings';
import { FadeOutView } from '@/ui/animation/fadeViews';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { StandardGradientButton, type StandardButtonColours } from '@/ui/buttons/StandardGradientButton';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { Piece } from '@/ui/controls/Piece';
import { PulseAnimationWrapper } from '@/ui/controls/PulseAnimationWrapper';
import { DialogHorizontalSlideAnimation } from '@/ui/dialog/animations/dialogAnimations';
import { SkuUtils } from '@/ui/edition/SkuUtils';
import { useEventListener } from '@/ui/hooks/useEventListener';
import { FittingText } from '@/ui/platform/FittingText';
import { StyleCache } from '@/ui/theme/StyleCache';
import { backs, FontNames, NeutralColors, PrimaryColors, radii, StandardGradientButtonColors } from '@/ui/theme/tokens';
import type { ShownCellData } from '../models/AfterTurnCellData';
import { AfterTurnConstants, CommonAfterTurnStyles } from './AfterTurnConstants';

const { buttonHeight, buttonWidth, cellHeight, cellWidth, contentWidth, separatorWidth, slideAnimationKeyPrefix } =
  AfterTurnConstants;

/** Cards come in one after the other. */
export const kCellEntry = { delay: 200, duration: 900 } as const;
const kFade = { duration: 500 };
/**
 * Runs slightly past the final position and settles back, so a card seems to land.
 */
const entryEasing = Easing.out(Easing.back(0.6));

export interface AfterTurnBaseCellProps {
  /**
   * Its index is the card's original place in the row, counted from 0, not its place after others
   * have left.
   */
  readonly model: ShownCellData;
  /** The picture above the title. */
  readonly children?: ReactNode;
  readonly stripeColor: string;
  readonly background?: ReactNode;
  readonly titleStyle?: StyleProp<TextStyle>;
  readonly titleNumberOfLines?: number;
  /** Where the record has none. */
  readonly subtitle?: string | undefined;
  readonly subtitleStyle?: StyleProp<TextStyle>;
  /** In the subtitle's place. */
  readonly subcontent?: ReactNode;
  readonly buttonColors?: StandardButtonColours;
  readonly buttonTextStyle?: StyleProp<TextStyle>;
  /** In place of the button's text. */
  readonly buttonContent?: ReactNode;
  /** Over the left end of the button. */
  readonly buttonIcon?: ImageSourcePropType | undefined;
  readonly buttonIconImageStyle?: StyleProp<ImageStyle>;
  /**
   * Matters for the first card only, as no other one pulses.
   */
  readonly pulseColor?: string;
  /** The card's own step, before the store does the rest. */
  readonly onPressHandler?: (() => unknown) | undefined;
  /** Every card passes it on: whichever has faded must leave the row. */
  readonly onRemoveItem: (index: number) => void;
}

/** The frame of all suggestions. */
export const AfterTurnBaseCell = observer(function AfterTurnBaseCell(props: AfterTurnBaseCellProps) {
  const { model, children, stripeColor, background, onRemoveItem } = props;
  const { press, isLeaving } = useCellPress(props);
  // Read during render, so this observer redraws when the store's answer changes, and the card
  // fades without having been pressed.
  const isOver = DependencyContainer.get(ScreenStoreTypes.AfterTurn).isCardOver(model);
  const offset = useSlideIntoGap(model.index);
  // Two movements are kept on separate layers: the outer view closes gaps, the inner one brings
  // the card in, so neither overwrites the other's position. The entry delay grows with the index:
  // card 0 waits 200 ms, card 2 waits 600 ms.
  return (
    <Animated.View style={{ transform: [{ translateX: offset }] }}>
      <DialogHorizontalSlideAnimation
        entryDelay={(model.index + 1) * kCellEntry.delay}
        entryDuration={kCellEntry.duration}
        entryEasing={entryEasing}
      >
        <FadeOutView isActive={isLeaving || isOver} animationConfig={kFade} callback={() => onRemoveItem(model.index)}>
          <BetterTouchableOpacity activeOpacity={1} accessible={false} accessibilityRole="none" onPress={press}>
            <Piece
              face={NeutralColors.white}
              back={SkuUtils.getColours().velvetBack}
              depth={backs.cardToActOn}
              radius={radii.cell}
              style={styles.card}
              faceStyle={styles.face}
            >
              <View style={stripeStyles.getOrCreateStyle(stripeColor).stripe} />
              <View style={styles.content}>
                {background}
                <View style={styles.picture}>{children}</View>
                <CellTexts {...props} />
                <CellButton {...props} onPress={press} />
              </View>
            </Piece>
          </BetterTouchableOpacity>
        </FadeOutView>
      </DialogHorizontalSlideAnimation>
    </Animated.View>
  );
});

/**
 * Subcontent takes the whole place of the subtitle. Otherwise the model's subtitle wins, and the
 * one from the props fills in only when the model has null or undefined.
 */
const CellTexts = ({
  model,
  titleStyle,
  titleNumberOfLines = 1,
  subtitle,
  subtitleStyle,
  subcontent,
}: AfterTurnBaseCellProps) => (
  <>
    <FittingText numberOfLines={titleNumberOfLines} style={[styles.title, titleStyle]}>
      {model.title}
    </FittingText>
    {subcontent ?? (
      <FittingText numberOfLines={1} style={[styles.subtitle, subtitleStyle]}>
        {model.subtitle ?? subtitle}
      </FittingText>
    )}
  </>
);

/**
 * The onPress in these props is the guarded press from useCellPress, not the card's own
 * onPressHandler. If buttonContent is given, the model's button text and the text styles are not
 * used.
 */
function CellButton({
  model,
  buttonColors = StandardGradientButtonColors.Primary.denim,
  buttonTextStyle,
  buttonContent,
  buttonIcon,
  buttonIconImageStyle,
  pulseColor = PrimaryColors.denim,
  onPress,
}: AfterTurnBaseCellProps & { readonly onPress: () => unknown }) {
  const button = (
    <StandardGradientButton
      buttonStyle={buttonColors}
      height={buttonHeight}
      fixedWidth={buttonWidth}
      shadowHeight={backs.small}
      onPress={onPress}
    >
      {buttonContent ?? (
        <FittingText
          numberOfLines={1}
          minimumFontScale={0.1}
          style={[
            CommonAfterTurnStyles.buttonTitle,
            buttonIcon ? styles.textBesideIcon : styles.text,
            { color: buttonColors.fontColor },
            buttonTextStyle,
          ]}
        >
          {model.buttonText}
        </FittingText>
      )}
    </StandardGradientButton>
  );
  // Looks at the original index, so when the first card leaves, the one that moves up does not
  // begin to pulse. A model can opt out with preventCtaPulse.
  const isPulsing = model.index === 0 && !model.preventCtaPulse;
  return (
    <View style={styles.button}>
      {isPulsing ? (
        <PulseAnimationWrapper
          eventKey={AppEvents.PulsingAnimationAfterTurnCell}
          pulseColor={pulseColor}
          pulseDistanceScaleX={1.1}
          pulseDistanceScaleY={1.4}
          iterations={3}
          duration={700}
        >
          {button}
        </PulseAnimationWrapper>
      ) : (
        button
      )}
      {buttonIcon && <Image source={buttonIcon} style={[styles.buttonIcon, buttonIconImageStyle]} />}
    </View>
  );
}

/** Card and button do the same, one thing at a time: what a card does may cost coins. */
function useCellPress({ model, onPressHandler }: AfterTurnBaseCellProps) {
  const afterTurnUIStore = DependencyContainer.get(ScreenStoreTypes.AfterTurn);
  const loggingService = DependencyContainer.get(ServiceTypes.Logging);
  // A ref rather than state, because it has to block a second tap at once. State would show its
  // new value only after the next render, and a quick double tap would run the action twice.
  const isPending = useRef(false);
  // State, because the change must cause a render that starts the fade.
  const [isLeaving, setLeaving] = useState(false);
  const press = async () => {
    // The two checks cover different times: isPending while the action is running, isLeaving
    // during the fade, when the pending flag has already been cleared.
    if (isPending.current || isLeaving) return;
    isPending.current = true;
    try {
      // Awaited before the store is called. If the handler throws or rejects, onCellPress is
      // skipped, the error is logged and the card stays.
      await onPressHandler?.();
      const { shouldRemoveCell } = await afterTurnUIStore.onCellPress(model);
      if (shouldRemoveCell) setLeaving(true);
    } catch (error) {
      loggingService.error(`AfterTurnBaseCell press ${model.cellType}`, error);
    } finally {
      // In finally, so that a failed press can be tried again; otherwise one error would leave the
      // card dead until it is mounted anew.
      isPending.current = false;
    }
  };
  return { press, isLeaving };
}

/** A card that follows one that has gone moves to the left. */
function useSlideIntoGap(index: number): Animated.Value {
  // Created once and kept, since a new value on a redraw would cut a running slide short.
  const [offset] = useState(() => new Animated.Value(0));
  useEventListener(`${slideAnimationKeyPrefix}${index}`, () => {
    // With reduced motion the offset stays at 0 and the card simply stands in its new place.
    if (isMotionReduced()) return;
    // By now the layout has already moved the card one place to the left. An offset of 140 + 10 =
    // 150 puts it back where it was, and the animation to 0 then closes the gap.
    offset.setValue(cellWidth + separatorWidth);
    Animated.timing(offset, { toValue: 0, easing: easings.outEase, useNativeDriver: true }).start();
  });
  return offset;
}

/**
 * The stripe gets what the content leaves of the card's width: 140 - 135 = 5. The styles are
 * cached by colour, so cards of the same colour share them.
 */
const stripeStyles = new StyleCache((backgroundColor: string) =>
  StyleSheet.create({ stripe: { width: cellWidth - contentWidth, backgroundColor } }),
);

/**
 * The picture takes the height that texts and button leave, and the subtitle's minimum height
 * keeps its line even without text. The icon is 32 wide and begins 14 left of the button, so it
 * covers 18 of it, which is the left margin of textBesideIcon. With its 74 that makes 92, within
 * the button's 98.
 */
const styles = StyleSheet.create({
  card: { width: cellWidth, height: cellHeight },
  face: { flexDirection: 'row', alignItems: 'stretch', justifyContent: 'flex-start', overflow: 'hidden' },
  content: { width: contentWidth, alignItems: 'center' },
  picture: { flex: 1, alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center' },
  title: {
    width: '90%',
    fontFamily: FontNames.museo700,
    fontSize: 17,
    lineHeight: 19,
    color: NeutralColors.quillInk,
    textAlign: 'center',
  },
  subtitle: {
    width: '94%',
    minHeight: 18,
    marginTop: 2,
    fontFamily: FontNames.museo500,
    fontSize: 14,
    lineHeight: 18,
    color: NeutralColors.slate,
    textAlign: 'center',
  },
  button: { marginTop: 12, marginBottom: 13 },
  text: { maxWidth: buttonWidth - 16 },
  textBesideIcon: { maxWidth: 74, marginLeft: 18 },
  buttonIcon: { position: 'absolute', bottom: -2, left: -14, width: 32, height: 32 },
});
