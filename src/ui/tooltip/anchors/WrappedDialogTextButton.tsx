import { type Ref, useImperativeHandle } from 'react';
import { View } from 'react-native';
import type { ButtonBaseProps } from '../../dialog/standard/ButtonBase';
import { StandardDialogTextButton } from '../../dialog/standard/dialogButtons';
import type { AnchorHandle } from './AnchorHandle';

type WrappedDialogTextButtonProps = Omit<ButtonBaseProps, 'ref'> & { ref?: Ref<AnchorHandle> | undefined };

/** A dialog's underlined text button that a tooltip can point at. */
export const WrappedDialogTextButton = ({ ref, ...props }: WrappedDialogTextButtonProps) => {
  useImperativeHandle(ref, () => ({ executeTooltip: () => void props.onPress?.(null) }));
  return (
    <View collapsable={false}>
      <StandardDialogTextButton {...props} />
    </View>
  );
};
