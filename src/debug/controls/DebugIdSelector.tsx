import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { DebugNumberField } from './DebugNumberField';

export interface DebugIdSelectorProps {
  title?: string | undefined;
  /** Stands in the field at first. */
  defaultValue?: number | undefined;
  /** Zero and negative numbers are ids too. */
  canAcceptZero?: boolean | undefined;
  confirmHandler?: ((id: number) => unknown) | undefined;
}

const kUsualId = 2;

/** A dialog that asks for the id of something. */
export const DebugIdSelector = ({
  title = 'Enter an ID',
  defaultValue,
  canAcceptZero = false,
  confirmHandler,
}: DebugIdSelectorProps) => {
  const [text, setText] = useState(String(defaultValue || kUsualId));
  const id = Number(text);
  const isAccepted = Number.isSafeInteger(id) && (canAcceptZero || id > 0);
  return (
    <StandardDialog
      title={title}
      middleContent={
        <View style={styles.middle}>
          <DebugNumberField label={title} value={text} onChangeText={setText} isAccepted={isAccepted} />
        </View>
      }
      buttonText="OK"
      buttonProps={{ disabled: !isAccepted }}
      onPress={() => confirmHandler?.(id)}
    />
  );
};

const styles = StyleSheet.create({
  middle: { alignItems: 'center', marginBottom: 20 },
});
