import { observer } from 'mobx-react-lite';
import { useEffect, useEffectEvent, useState } from 'react';
import { Image, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { spokenLabel } from '@/core/text/spokenLabel';
import { StandardGradientButton } from '@/ui/buttons/StandardGradientButton';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { Piece } from '@/ui/controls/Piece';
import { useComputed } from '@/ui/hooks/useComputed';
import { useAnnouncement } from '@/ui/platform/announce';
import { FittingText } from '@/ui/platform/FittingText';
import { StyleCache } from '@/ui/theme/StyleCache';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { KeyColors } from '../featureColours';
import { DailyPuzzleLayout, WordValidityState } from '../models/puzzleNames';
import { LetterSign } from '../tile/LetterSign';
import { spokenState } from '../tile/spokenGuess';
import { KeyStates } from './KeyStates';

const rows = ['QWERTYUIOP', 'ASDFGHJKL', 'ZXCVBNM'];
const kMostKeys = 10;
const kGap = 5;
const kSide = 5;
const kSign = 9;

const game = () => DependencyContainer.get(DomainStoreTypes.GuildsDailyPuzzle).currentGame;

function removeLetter(): void {
  const { isCurrentGuessValidLength } = DependencyContainer.get(DomainStoreTypes.GuildsDailyPuzzle);
  const { isWaitingForServiceCall } = DependencyContainer.get(ScreenStoreTypes.GuildsDailyPuzzle);
  // The last guess stands there until its answer comes.
  if (!(isCurrentGuessValidLength && isWaitingForServiceCall)) game()?.removeLetterFromGuess();
}

interface KeyProps {
  readonly letter: string;
  readonly states: KeyStates;
  readonly width: number;
  readonly height: number;
}

/** A letter, in the colour of what is known of it. */
const Key = observer(function Key({ height, letter, states, width }: KeyProps) {
  const state = useComputed(letter, states.stateOf);
  const [shown, setShown] = useState(state);
  const showLater = useEffectEvent(() => {
    if (state === shown) return undefined;
    const timer = setTimeout(() => setShown(state), states.delayOf(letter));
    return () => clearTimeout(timer);
  });
  useEffect(() => showLater(), [state]);
  const { back, face, text } = KeyColors[shown === 'current_guess' ? 'unknown' : (shown ?? 'unknown')];
  const styles = keyStyles.getOrCreateStyle(width, height);
  const isSunk = shown === 'not_found';
  return (
    <BetterTouchableOpacity
      accessibilityRole="button"
      aria-label={letter}
      aria-valuetext={spokenState(state)}
      activeOpacity={1}
      debounceDuration={0}
      onPress={() => game()?.addLetterToGuess(letter)}
      hitSlop={kKeySlop}
    >
      <Piece face={face} back={back} depth={isSunk ? 0 : 4} light={isSunk ? 0 : 0.7} radius={10} style={styles.key}>
        {isSunk && <View style={styles.sunk} />}
        <Text allowFontScaling={false} style={[styles.letter, { color: text }]}>
          {letter}
        </Text>
        <LetterSign state={shown} size={kSign} colour={text} style={styles.sign} />
      </Piece>
    </BetterTouchableOpacity>
  );
});

/** Each press between two keys meets one of them. */
const kKeySlop = { top: 4, right: kGap / 2, bottom: 4, left: kGap / 2 };

const DeleteKey = ({ height, width }: { readonly height: number; readonly width: number }) => {
  const { back, face } = KeyColors.unknown;
  return (
    <BetterTouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={loc('guilds_daily_puzzle_key_delete')}
      activeOpacity={1}
      debounceDuration={0}
      onPress={removeLetter}
      hitSlop={kKeySlop}
    >
      <Piece face={face} back={back} depth={4} light={0.7} radius={10} style={{ width, height }}>
        <Image source={Images.icon_key_delete} tintColor={NeutralColors.quillInk} />
      </Piece>
    </BetterTouchableOpacity>
  );
};

/** In milliseconds. Players who type on hear the whole of it at the end. */
const kTypingPause = 400;

/** A key says nothing of what stands on the board now. */
const TypedLetters = observer(function TypedLetters() {
  const { currentGame, currentGuessValidity } = DependencyContainer.get(DomainStoreTypes.GuildsDailyPuzzle);
  const isUnknown = currentGuessValidity === WordValidityState.Invalid;
  const typed = spokenLabel(
    ...Array.from(currentGame?.currentGuess ?? ''),
    isUnknown && loc('guilds_daily_puzzle_word_state_tooltip'),
  );
  useAnnouncement(typed, kTypingPause);
  return null;
});

/** Sends the word. */
const GuessButton = observer(function GuessButton({
  height,
  width,
}: {
  readonly height: number;
  readonly width: number;
}) {
  const { canSubmitCurrentGuess } = DependencyContainer.get(DomainStoreTypes.GuildsDailyPuzzle);
  const { isWaitingForServiceCall, submitCurrentGuess } = DependencyContainer.get(ScreenStoreTypes.GuildsDailyPuzzle);
  return (
    <StandardGradientButton
      height={height}
      fixedWidth={width}
      shadowHeight={5}
      disabled={!canSubmitCurrentGuess || isWaitingForServiceCall}
      onPress={submitCurrentGuess}
      style={styles.guess}
    >
      <FittingText numberOfLines={1} maxFontSizeMultiplier={1.2} style={styles.guessText}>
        {loc('guilds_daily_puzzle_guess')}
      </FittingText>
    </StandardGradientButton>
  );
});

/** The letters of all words here, whatever language the player speaks. */
export const PuzzleKeyboard = observer(function PuzzleKeyboard({ width }: { readonly width?: number | undefined }) {
  const window = useWindowDimensions();
  const [states] = useState(() => new KeyStates());
  const { puzzleLayout } = DependencyContainer.get(ScreenStoreTypes.GuildsDailyPuzzle);
  const isSmall = puzzleLayout === DailyPuzzleLayout.PhoneSmall;
  const height = isSmall ? 40 : 48;
  const room = (width ?? window.width) - 2 * kSide;
  const keyWidth = Math.floor((room - (kMostKeys - 1) * kGap) / kMostKeys);
  return (
    <View style={[styles.keyboard, isSmall && styles.small]}>
      {rows.map((letters, place) => (
        <View key={letters} style={styles.row}>
          {Array.from(letters).map(letter => (
            <Key key={letter} letter={letter} states={states} width={keyWidth} height={height} />
          ))}
          {place === rows.length - 1 && <DeleteKey width={2 * keyWidth + kGap} height={height} />}
        </View>
      ))}
      <TypedLetters />
      <GuessButton height={isSmall ? 44 : 54} width={room - 48} />
    </View>
  );
});

const keyStyles = new StyleCache((width: number, height: number) =>
  StyleSheet.create({
    key: { width, height },
    letter: { fontFamily: FontNames.museo700, fontSize: 21 },
    sign: { position: 'absolute', top: 3, right: 3 },
    sunk: {
      ...StyleSheet.absoluteFill,
      borderRadius: 10,
      boxShadow: `inset 0 3px 0 ${KeyColors.not_found.back}`,
    },
  }),
);

const styles = StyleSheet.create({
  keyboard: { gap: 9, paddingTop: 8 },
  small: { gap: 7, paddingTop: 4 },
  row: { flexDirection: 'row', justifyContent: 'center', gap: kGap },
  guess: { alignSelf: 'center', marginTop: 6 },
  guessText: { fontFamily: FontNames.museo700, fontSize: 23, lineHeight: 29, color: NeutralColors.white },
});
