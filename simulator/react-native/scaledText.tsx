import type { ComponentType } from 'react';
import { Animated as WebAnimated, StyleSheet, Text as WebText, TextInput as WebTextInput } from 'react-native-web';
import { simulatedDevice } from '../device/simulatedDevice';

type TextProps = { style?: unknown; allowFontScaling?: boolean; maxFontSizeMultiplier?: number | null };

/** Fixed while the app runs, so that text of the usual size costs nothing more. */
const { textSize } = simulatedDevice.settings;

function scaledStyle({ style, maxFontSizeMultiplier }: TextProps) {
  const { fontSize, lineHeight, ...rest } = StyleSheet.flatten(style as never) as Record<string, unknown>;
  const scale = Math.min(textSize, maxFontSizeMultiplier || Infinity);
  const scaled = (size: unknown) => (typeof size === 'number' ? size * scale : size);
  return { ...rest, fontSize: scaled(fontSize), lineHeight: scaled(lineHeight) };
}

/** Text grows with the size that the player chose in the system's settings, unless the app forbids it. */
const scaling = (Component: ComponentType<TextProps>) => (props: TextProps) =>
  props.allowFontScaling === false || !props.style ? (
    <Component {...props} />
  ) : (
    <Component {...props} style={scaledStyle(props)} />
  );

const withTextSize = <Component,>(component: Component): Component =>
  textSize === 1 ? component : (scaling(component as ComponentType<TextProps>) as Component);

export const Text = withTextSize(WebText);
export const TextInput = withTextSize(WebTextInput);
export const AnimatedText: typeof WebAnimated.Text =
  textSize === 1 ? WebAnimated.Text : WebAnimated.createAnimatedComponent(Text);
