import type { ReactElement, ReactNode } from 'react';
import { StyleSheet, type TextProps, View } from 'react-native';
import { TouchableScale, type TouchableScaleProps } from '../../controls/TouchableScale';
import { FittingText } from '../../platform/FittingText';
import { usePressThenDismiss } from './usePressThenDismiss';

export interface ButtonBaseProps extends Omit<TouchableScaleProps, 'children' | 'scale'> {
  /** Text, or text pieces and images for one line: a label, a coin and a price. */
  text?: ReactNode;
  textProps?: TextProps;
  /** The dialog stays when the button is pressed. */
  keepOpenOnPress?: boolean;
  /** Takes the finished touchable and answers what to draw in its place: a gradient around it, a view that measures it. */
  wrapper?: (touchable: ReactElement) => ReactElement;
  /** Puts the text on something, or something in its place: a sign that the dialog waits. */
  drawFace?: (label: ReactElement) => ReactElement;
}

/** A button that closes its dialog once its handler has run. */
export const ButtonBase = ({
  text,
  textProps,
  keepOpenOnPress = false,
  onPress,
  wrapper = touchable => touchable,
  drawFace = label => label,
  ...touchableProps
}: ButtonBaseProps) => {
  const press = usePressThenDismiss(onPress, keepOpenOnPress);
  const label = (
    <FittingText numberOfLines={1} {...textProps} style={[styles.text, textProps?.style]}>
      {text}
    </FittingText>
  );
  return (
    <View style={styles.row}>
      {wrapper(
        <TouchableScale {...touchableProps} scale={0.95} onPress={press}>
          {drawFace(label)}
        </TouchableScale>,
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { width: '100%', alignItems: 'stretch', justifyContent: 'center' },
  text: {
    alignSelf: 'stretch',
    marginHorizontal: 14,
    lineHeight: 31,
    textAlign: 'center',
    textAlignVertical: 'center',
  },
});
