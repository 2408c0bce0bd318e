/*
 * Lays out settings rows as one card, followed by a group of switches. The rows do nothing when
 * pressed. The switches are controlled from outside: two share one state, and the third keeps a
 * fixed value whatever is asked of it.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { CardBottom, CardTop } from '@/ui/controls/cards';
import { PlayerSafetyCell } from '@/ui/controls/PlayerSafetyCell';
import { SettingsCell } from '@/ui/controls/SettingsCell';
import { SettingsDataCell } from '@/ui/controls/SettingsDataCell';
import { SettingsSectionDivider } from '@/ui/controls/SettingsSectionDivider';
import { SettingsSwitch } from '@/ui/controls/SettingsSwitch';
import { States } from './frame/States';

const kSecond = 1000;
/**
 * Resolves after 1000 milliseconds without a result and changes no state. The switch that uses it
 * has a constant value of false, so its request to turn on ends with the value as it was.
 */
const later = () => new Promise<void>(resolve => void setTimeout(resolve, kSecond));

function Switches() {
  // Drives the first and the last switch in opposite directions. At the start the first is on and
  // the last is off; turning the last one on calls setOn(false), which turns the first off.
  const [isOn, setOn] = useState(true);
  return (
    <View style={styles.rows}>
      <SettingsSwitch sign={Images.sign_setting_sound} title="Sounds" value={isOn} onValueChange={setOn} />
      <SettingsSectionDivider />
      <SettingsSwitch
        sign={Images.sign_setting_day}
        title="Refused after a second"
        value={false}
        onValueChange={later}
      />
      <SettingsSectionDivider />
      <SettingsSwitch
        sign={Images.sign_setting_tiles}
        title="Steinstile der Spieler zeigen"
        details="Die eigenen siehst du immer"
        value={!isOn}
        onValueChange={value => setOn(!value)}
      />
    </View>
  );
}

/**
 * The card is put together by hand: the top edge, the cells with a divider between neighbours,
 * then the bottom edge. A new cell needs its own divider, and must stay between the two edges to
 * look like part of the card.
 */
export default function Settings() {
  return (
    <>
      <CardTop style={styles.edge} />
      <SettingsCell picture={Images.picture_setting_facebook} title="Facebook" value="Connected" onPress={() => {}} />
      <SettingsSectionDivider />
      <SettingsCell sign={Images.sign_setting_out} title="Sign out" hasCaret={false} onPress={() => {}} />
      <SettingsSectionDivider />
      <PlayerSafetyCell
        sign={Images.sign_safety_block}
        title="Block Jonas"
        description="No more games or messages"
        onPress={() => {}}
      />
      <SettingsSectionDivider />
      <SettingsCell
        isWarning
        sign={Images.sign_setting_out}
        title="Report Jonas"
        details="Tell us what happened"
        onPress={() => {}}
      />
      <SettingsSectionDivider />
      <SettingsDataCell title="Country" data="Portugal" onPress={() => {}} />
      <CardBottom style={styles.edge} />
      <States title="Switches">
        <Switches />
      </States>
    </>
  );
}

const styles = StyleSheet.create({ edge: { height: 12 }, rows: { width: '100%' } });
