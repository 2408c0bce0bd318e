import { observer } from 'mobx-react-lite';
import { type Ref, useImperativeHandle, useState } from 'react';
import { Animated, Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, follow, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { loc } from '@/core/text/loc';
import { easings } from '@/ui/animation/easings';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { BetterTouchableHighlightWithTooltip } from '@/ui/tooltip/controlsWithTooltip';
import { kAtOnce } from '@/ui/tooltip/kAtOnce';
import { GuildsDailyPuzzleGameState, WordValidityState } from '../models/puzzleNames';

export interface WordStateWidgetHandle {
  /** The guess has been played. */
  startFadeOutAnimation(): void;
}

interface WordStateWidgetProps {
  readonly size: number;
  readonly style?: StyleProp<ViewStyle>;
  /** In place of what the dictionary says of the typed letters. */
  readonly validityState?: WordValidityState | undefined;
  readonly ref?: Ref<WordStateWidgetHandle>;
}

/** In milliseconds. */
const kFade = { delay: 60, duration: 160 };

const Explanation = () => (
  <View style={styles.explanation}>
    <Image source={Images.icon_invalid_clubs_daily_puzzle} style={styles.sign} />
    <FittingText numberOfLines={1} minimumFontScale={0.6} style={styles.text}>
      {loc('guilds_daily_puzzle_word_state_tooltip')}
    </FittingText>
  </View>
);

/** Says why the letters cannot be played. */
function explain(): void {
  const { currentGuessValidity } = DependencyContainer.get(DomainStoreTypes.GuildsDailyPuzzle);
  if (currentGuessValidity !== WordValidityState.Invalid) return;
  DependencyContainer.get(ServiceTypes.EventEmitter).emitWithType(AppEvents.GuildsDailyPuzzleWordStateTooltip, kAtOnce);
}

/** The first time that a player lays no word, the widget explains itself. */
function useFirstExplanation(): void {
  const uiStore = DependencyContainer.get(ScreenStoreTypes.GuildsDailyPuzzle);
  useMountEffect(() => {
    if (uiStore.hasSeenInvalidWordStateTooltip) return undefined;
    return follow(
      'GuildsDailyPuzzleWordStateWidget.guessValidity',
      () => DependencyContainer.get(DomainStoreTypes.GuildsDailyPuzzle).currentGuessValidity,
      () => !uiStore.hasSeenInvalidWordStateTooltip && explain(),
    );
  });
}

/** Whether the typed letters are a word. */
export const GuildsDailyPuzzleWordStateWidget = observer(function GuildsDailyPuzzleWordStateWidget({
  ref,
  size,
  style,
  validityState,
}: WordStateWidgetProps) {
  const store = DependencyContainer.get(DomainStoreTypes.GuildsDailyPuzzle);
  const uiStore = DependencyContainer.get(ScreenStoreTypes.GuildsDailyPuzzle);
  const [wordStateOpacity] = useState(() => new Animated.Value(1));
  const startFadeOutAnimation = () =>
    Animated.timing(wordStateOpacity, {
      ...kFade,
      toValue: 0,
      easing: easings.inOutCubic,
      useNativeDriver: true,
    }).start();
  useImperativeHandle(ref, () => ({ startFadeOutAnimation }));

  useFirstExplanation();

  const validity = validityState ?? store.currentGuessValidity;
  const isValid = validity === WordValidityState.Valid || store.currentGame?.state === GuildsDailyPuzzleGameState.Win;
  return (
    <Animated.View style={[{ width: size, height: size, opacity: wordStateOpacity }, style]}>
      <BetterTouchableHighlightWithTooltip
        event={AppEvents.GuildsDailyPuzzleWordStateTooltip}
        useStandardTooltip
        tooltipPosition="above"
        arrowAlignment="right"
        verticalDistanceBetweenTooltipAndComponent={6}
        tooltipContent={Explanation}
        onTooltipShown={() => uiStore.markInvalidWordStateTooltipSeen()}
        underlayColor="transparent"
        accessibilityLabel={isValid ? undefined : loc('guilds_daily_puzzle_word_state_tooltip')}
        disabled={isValid}
        onPress={explain}
      >
        <Image
          source={isValid ? Images.icon_valid_clubs_daily_puzzle : Images.icon_invalid_clubs_daily_puzzle}
          resizeMode="contain"
          style={{ width: size, height: size }}
        />
      </BetterTouchableHighlightWithTooltip>
    </Animated.View>
  );
});

const styles = StyleSheet.create({
  explanation: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  sign: { width: 22, height: 22 },
  text: { flexShrink: 1, fontFamily: FontNames.museo500, fontSize: 16, lineHeight: 21, color: NeutralColors.quillInk },
});
