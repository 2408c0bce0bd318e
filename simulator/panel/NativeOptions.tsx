/*
 * Draws a switch for each shared value whose name begins with the prefix and which is a boolean at
 * present. A press only posts the change to the app; the switch moves once the shared value itself
 * has changed.
 */
import { BridgeObservableNames, type BridgeObservableName } from '@/core/bridge/BridgeObservableNames';
import { Section, Toggle } from './controls';
import type { PanelDevice } from './PanelDevice';
import { useSharedValues } from './sharedValues';

const kPrefix = 'Settings';
const options = Object.values(BridgeObservableNames).filter(name => name.startsWith(kPrefix));

/** "SettingsSoundEnabled" is "Sound enabled". */
const titleOf = (name: BridgeObservableName) => {
  // A space goes between a small letter and the capital after it, so capitals in a row stay
  // together as one word.
  const words = name.slice(kPrefix.length).replace(/(?<=[a-z])(?=[A-Z])/g, ' ');
  return words.charAt(0) + words.slice(1).toLowerCase();
};

/** The native part's own page of settings: the options that the script knows, too. */
export function NativeOptions({ device }: { device: PanelDevice }) {
  const shared = useSharedValues(device);
  return (
    <Section title="Native settings">
      {options
        .filter(name => typeof shared[name] === 'boolean')
        .map(name => (
          <Toggle
            key={name}
            name={titleOf(name)}
            isOn={shared[name] === true}
            onChange={value => device.channel.post({ to: 'app', do: 'changeOption', name, value })}
          />
        ))}
    </Section>
  );
}
