import { useState } from 'react';
import { View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { DebugNumberField } from '@/debug/controls/DebugNumberField';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';

interface DebugLevelSelectorProps {
  confirmHandler: (level: number) => unknown;
  /** The level to begin with. */
  defaultValue: number;
}

/** A dialog that asks for a level. */
const DebugLevelSelector = ({ confirmHandler, defaultValue }: DebugLevelSelectorProps) => {
  const [text, setText] = useState(String(defaultValue));
  const level = Number(text);
  const isValid = Number.isInteger(level) && level > 0;
  return (
    <StandardDialog
      title="Enter a Level"
      middleContent={
        <View style={{ alignItems: 'center' }}>
          <DebugNumberField label="Level" value={text} onChangeText={setText} isAccepted={isValid} />
        </View>
      }
      buttonText="Show"
      buttonProps={{ disabled: !isValid }}
      onPress={() => confirmHandler(level)}
    />
  );
};

export function showDebugLevelSelector(confirmHandler: (level: number) => unknown, defaultValue = 1): void {
  DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => (
    <DebugLevelSelector confirmHandler={confirmHandler} defaultValue={defaultValue} />
  ));
}
