import { observer } from 'mobx-react-lite';
import type { Picture } from '@/assets/Picture';
import { SettingsSwitch } from '@/ui/controls/SettingsSwitch';

interface SwitchCell {
  readonly sign: Picture;
  readonly title: () => string;
  /** Observable. */
  readonly isOn: () => boolean;
  /** Counts the change, then makes it. */
  readonly change: (isWanted: boolean) => void | Promise<void>;
}

/** A row that turns one thing on and off. It is drawn again by itself. */
export const switchCell = ({ sign, title, isOn, change }: SwitchCell) =>
  observer(function SettingsSwitchCell() {
    return <SettingsSwitch sign={sign} title={title()} value={isOn()} onValueChange={change} />;
  });
