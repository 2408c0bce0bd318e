import { useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { AccentColors, Fonts, MainColors, NeutralColors, radii } from '@/ui/theme/tokens';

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
          <TextInput
            accessibilityLabel={title}
            value={text}
            onChangeText={setText}
            keyboardType="numeric"
            selectTextOnFocus
            style={[styles.field, !isAccepted && styles.refused]}
          />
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
  field: {
    ...Fonts.body,
    width: 180,
    height: 44,
    borderWidth: 1,
    borderColor: MainColors.cellDivider,
    borderRadius: radii.chip,
    textAlign: 'center',
    color: NeutralColors.quillInk,
    backgroundColor: NeutralColors.white,
  },
  refused: { borderColor: AccentColors.scarlet },
});
