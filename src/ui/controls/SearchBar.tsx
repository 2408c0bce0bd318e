/*
 * Keeps the text of a search field and tells its owner about edits, submission and focus. Typing,
 * the clear button and the imperative handle all meet in one change function, which updates the
 * state and then reports the new text. The clear button exists only while there is text, and an
 * owner can replace what it does. Focus is tracked separately and affects just the bar's outline.
 */
import { useImperativeHandle, useRef, useState, type ComponentRef, type Ref } from 'react';
import {
  Image,
  LayoutAnimation,
  StyleSheet,
  TextInput,
  View,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { AnimationUtils } from '../animation/AnimationUtils';
import { Fonts, NeutralColors, semantic } from '../theme/tokens';
import '../texts/uiTexts';
import { ImageButton } from './ImageButton';

export interface SearchBarHandle {
  /**
   * Empties the field and reports the empty text as typing would, even if it was empty already.
   * Focus stays as it is.
   */
  clear(): void;
  clearTextFieldAndFocus(): void;
}

export interface SearchBarProps {
  /** What the field begins with, where the last search was kept. */
  initialText?: string | undefined;
  placeholder?: string | undefined;
  /** Told of every keystroke. */
  onChangeText?: ((text: string) => void) | undefined;
  /** Told when the player asks for the search. */
  onEnter?: ((text: string) => void) | undefined;
  onSearchFieldFocus?: (() => void) | undefined;
  /** Takes the place of emptying the field when the clear button is pressed. */
  overrideOnClosePress?: (() => void) | undefined;
  /** Moves what changes its place when the clear button comes and goes. */
  animateChanges?: boolean | undefined;
  /** The clear button leaves the keyboard open. */
  shouldKeepFocusOnEmptyInput?: boolean | undefined;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  ref?: Ref<SearchBarHandle> | undefined;
}

/** A field to look something up. */
export function SearchBar({
  initialText = '',
  placeholder,
  onChangeText,
  onEnter,
  onSearchFieldFocus,
  overrideOnClosePress,
  animateChanges = false,
  shouldKeepFocusOnEmptyInput = false,
  style,
  textStyle,
  ref,
}: SearchBarProps) {
  // The initial text is read on the first render only. Later changes of that prop do not reach the
  // field; the handle can empty it but not set other text.
  const [text, setText] = useState(initialText);
  const [isFocused, setFocused] = useState(false);
  const input = useRef<ComponentRef<typeof TextInput>>(null);

  const change = (newText: string) => {
    // The button comes or goes only when the text turns from empty to filled or back: 'a' to ''
    // counts, 'a' to 'ab' does not.
    const isButtonMoving = (text === '') !== (newText === '');
    if (animateChanges && isButtonMoving) {
      // This has to come before the state update, as it applies to the next layout that follows.
      AnimationUtils.configureNextLayoutAnimation(LayoutAnimation.Presets.easeInEaseOut);
    }
    setText(newText);
    onChangeText?.(newText);
  };
  const clear = () => change('');
  const focus = () => input.current?.focus();
  // These call the plain clear and bypass the owner's override, so an override may itself call
  // them without coming back to itself.
  useImperativeHandle(ref, () => ({
    clear,
    clearTextFieldAndFocus: () => {
      clear();
      focus();
    },
  }));

  const pressClear = () => {
    // With an override the text and the focus stay untouched, and no change is reported from here.
    // The owner must do whatever emptying it wants.
    if (overrideOnClosePress) return overrideOnClosePress();
    clear();
    // Pressing the button may have taken the focus from the input, so it is asked for again.
    // Otherwise blurring dismisses the keyboard and the focused outline.
    if (shouldKeepFocusOnEmptyInput) focus();
    else input.current?.blur();
  };
  return (
    <View style={[styles.bar, isFocused && styles.focusedBar, style]}>
      <Image source={Images.icon_search_dictionary} style={styles.icon} />
      <TextInput
        ref={input}
        value={text}
        onChangeText={change}
        onSubmitEditing={() => onEnter?.(text)}
        onFocus={() => {
          setFocused(true);
          onSearchFieldFocus?.();
        }}
        onBlur={() => setFocused(false)}
        placeholder={placeholder}
        accessibilityLabel={placeholder}
        // The placeholder stands in one line.
        maxFontSizeMultiplier={1.1}
        placeholderTextColor={NeutralColors.slate}
        returnKeyType="search"
        autoCorrect={false}
        style={[styles.field, textStyle]}
      />
      {text !== '' && <ClearButton onPress={pressClear} />}
    </View>
  );
}

const ClearButton = ({ onPress }: { onPress: () => void }) => (
  <ImageButton
    normal={Images.icon_search_close_on}
    pressed={Images.icon_search_close_on}
    accessibilityLabel={loc('search_clear')}
    activeOpacity={0.5}
    hitSlop={14}
    onPress={onPress}
    style={styles.clear}
    imageStyle={styles.clearImage}
  />
);

/**
 * The bar's corner radius is half of this, which keeps its ends fully round when the height
 * changes.
 */
const kHeight = 50;

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    height: kHeight,
    paddingHorizontal: 6,
    borderRadius: kHeight / 2,
    backgroundColor: NeutralColors.white,
    boxShadow: `inset 0 0 0 1.5px ${semantic.fieldEdge}, inset 0 4px 0 ${semantic.fieldShade}`,
  },
  focusedBar: { boxShadow: `inset 0 0 0 2px ${semantic.act}, inset 0 4px 0 ${semantic.fieldShade}` },
  icon: { width: 20, height: 20, marginHorizontal: 8 },
  field: {
    ...Fonts.body,
    flex: 1,
    minWidth: 0,
    height: '100%',
    padding: 0,
    fontSize: 17,
    lineHeight: undefined,
    color: NeutralColors.quillInk,
    // The bar itself shows the focus.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  clear: { marginRight: 10 },
  clearImage: { width: 17, height: 17 },
});
