import { useState } from 'react';
import { View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { SettingsRow, type SettingsRowTexts } from './SettingsRow';
import { Toggle } from './Toggle';

interface SettingsSwitchProps extends SettingsRowTexts {
  readonly value: boolean;
  /**
   * The switch shows `value`, whatever is asked of it. Where the change has to wait, answer a promise: the switch stands
   * where the player has put it until then, and slides back if `value` has not followed.
   */
  readonly onValueChange: (newValue: boolean) => void | Promise<void>;
  readonly style?: StyleProp<ViewStyle>;
  readonly textStyle?: StyleProp<TextStyle>;
  readonly toggleStyle?: StyleProp<ViewStyle>;
}

/** A row of settings that is turned on and off. */
export function SettingsSwitch({ value, onValueChange, style, textStyle, toggleStyle, ...texts }: SettingsSwitchProps) {
  const [waitsFor, setWaitsFor] = useState<boolean>();
  const change = (newValue: boolean) => {
    const settled = onValueChange(newValue);
    if (!settled) return;
    setWaitsFor(newValue);
    void settled.finally(() => setWaitsFor(undefined));
  };
  return (
    <SettingsRow {...texts} style={style} textStyle={textStyle}>
      <View style={toggleStyle}>
        <Toggle
          value={waitsFor ?? value}
          disabled={waitsFor !== undefined}
          onValueChange={change}
          accessibilityLabel={[texts.title, texts.details].filter(Boolean).join(', ')}
        />
      </View>
    </SettingsRow>
  );
}
