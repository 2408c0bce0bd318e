/*
 * Puts together all the switches for one simulated device: its state, its model, things to do with
 * it, and the sections for its board, native games and campaigns. Most controls are bound to a
 * setting: they read it through `useSettings` and write it with `simulated.change`, so the
 * device's settings are the one place where it is kept. What is no setting, such as a press of the
 * back button, goes to the app as a message or to a method of the device.
 */
import { useState } from 'react';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { editions } from '@/ui/theme/tokens';
import { appStates, isTablet, models, type DeviceSettings } from '../device/deviceSettings';
import { BoardDialogs } from './BoardDialogs';
import { BoardPurse } from './BoardPurse';
import { Campaigns } from './Campaigns';
import { GiftLinks } from './GiftLinks';
import { NativeGames } from './NativeGames';
import { NativeOptions } from './NativeOptions';
import { Menu, option, Piece, Section, Segments } from './controls';
import { useSettings, type PanelDevice } from './PanelDevice';

/** The six that the app speaks, then some that it does not. */
const languages = {
  'en-US': 'English',
  'es-ES': 'Español',
  'fr-FR': 'Français',
  'de-DE': 'Deutsch',
  'it-IT': 'Italiano',
  'pt-BR': 'Português',
  'en-GB': 'English (UK)',
  'es-MX': 'Español (México)',
  'pt-PT': 'Português (Portugal)',
  'nl-NL': 'Nederlands',
  'ja-JP': '日本語',
  'ar-EG': 'العربية',
};

/**
 * Makes one of three states out of two settings, for the control that shows them as one. The way
 * back is `appStates`, whose entry for the chosen state is handed to `change`.
 */
const stateOf = ({ isRunning, foreground }: DeviceSettings): keyof typeof appStates => {
  // Asked first, because a closed app is closed whatever `foreground` says: not running but in
  // front still gives 'closed'.
  if (!isRunning) return 'closed';
  return foreground ? 'front' : 'back';
};

/**
 * The order here is the order in the panel. All sections get the same device and none passes
 * anything to another; they meet in its settings and its channel.
 */
export const DeviceSwitches = ({ device }: { device: PanelDevice }) => (
  <>
    <Now device={device} />
    <Model device={device} />
    <DeviceActions device={device} />
    <NativeGames device={device} />
    <BoardPurse device={device} />
    <NativeOptions device={device} />
    <BoardDialogs device={device} />
    <Campaigns device={device} />
  </>
);

/** Has a control show and change one of the device's settings. */
function useBinding(device: PanelDevice) {
  const settings = useSettings(device);
  // The result is spread into a control as its value and handler. `Key` ties the two together, so
  // options of the wrong type for a setting don't compile: `bind('pace')` takes numbers,
  // `bind('online')` booleans.
  return <Key extends keyof DeviceSettings>(key: Key) => ({
    value: settings[key],
    // The computed key names just the one setting: choosing 'Offline' calls `change({ online:
    // false })`.
    onChange: (value: DeviceSettings[Key]) => device.simulated.change({ [key]: value }),
  });
}

/** What changes while the app runs. */
function Now({ device }: { device: PanelDevice }) {
  // Needed next to `bind` for the app's state, which rests on two settings and so can't be bound
  // to a single key.
  const settings = useSettings(device);
  const bind = useBinding(device);
  return (
    <Section title="Now">
      <Segments name="Network" {...bind('online')} options={[option(true, 'Online'), option(false, 'Offline')]} />
      <Segments
        name="App"
        value={stateOf(settings)}
        options={[option('front', 'In front'), option('back', 'In the background'), option('closed', 'Closed')]}
        onChange={state => device.simulated.change(appStates[state])}
      />
      <Segments name="Widget" {...bind('hasWidget')} options={[option(true, 'On'), option(false, 'Off')]} />
      <Segments
        name="Payments"
        {...bind('payments')}
        options={[option('accepted', 'Accepted'), option('pending', 'Pending'), option('declined', 'Declined')]}
      />
      <OtherApps device={device} />
      <Segments
        name="Access to Facebook"
        {...bind('isSocialAccessExpired')}
        options={[option(false, 'Given'), option(true, 'Expired')]}
      />
      <Segments
        name="Identity service"
        {...bind('hasIdentityService')}
        options={[option(true, 'On'), option(false, 'Off')]}
      />
      <Menu
        name="Language"
        {...bind('language')}
        options={Object.entries(languages).map(([tag, title]) => option(tag, title))}
      />
      <Segments
        name="Shows"
        {...bind('shows')}
        options={[option('app', 'The app'), option('gallery', 'Its controls')]}
      />
      <Segments name="Pace" {...bind('pace')} options={[option(1, 'Usual'), option(3, 'Three times as fast')]} />
      <Segments name="Colours" {...bind('scheme')} options={[option('light', 'Light'), option('dark', 'Dark')]} />
    </Section>
  );
}

/** What kind of device it is, and which edition it runs. */
function Model({ device }: { device: PanelDevice }) {
  // Read here as well because two rows depend on other settings: how the device is held is asked
  // for tablets only, and a new edition can be there for any edition but 'lrm3'. Hiding a row does
  // not itself change its setting.
  const settings = useSettings(device);
  const bind = useBinding(device);
  return (
    <Section title="Device">
      <Menu
        name="Model"
        {...bind('model')}
        options={Object.entries(models).map(([model, { title }]) => option(model as keyof typeof models, title))}
      />
      {isTablet(settings) && (
        <Segments name="Held" {...bind('upright')} options={[option(false, 'Sideways'), option(true, 'Upright')]} />
      )}
      <Segments name="Platform" {...bind('platform')} options={[option('ios', 'iOS'), option('android', 'Android')]} />
      <Segments
        name="Edition"
        {...bind('edition')}
        options={(['lrm1', 'lrm2', 'lrm3'] as const).map(edition => ({
          value: edition,
          hint: edition,
          title: <Edition edition={edition} />,
        }))}
      />
      {settings.edition !== 'lrm3' && (
        <Segments
          name="New edition"
          {...bind('hasNewEdition')}
          options={[option(false, 'Not there'), option(true, 'Installed')]}
        />
      )}
      <Segments
        name="Text size"
        {...bind('textSize')}
        options={[option(0.85, 'Small'), option(1, 'Usual'), option(1.3, 'Large'), option(1.6, 'Largest')]}
      />
      <Segments name="Screen reader" {...bind('hasReader')} options={[option(false, 'Off'), option(true, 'On')]} />
    </Section>
  );
}

/**
 * The keys are names of settings and the values their titles. Another app needs a boolean setting
 * of the same name; its button then follows from the entry.
 */
const otherApps = { hasMail: 'Mail', hasMessages: 'SMS', hasWhatsApp: 'WhatsApp', hasMessenger: 'Messenger' } as const;

/** Those through which players invite each other. */
function OtherApps({ device }: { device: PanelDevice }) {
  // Any number of these can be installed together, so they are checkboxes in the look of segments,
  // and each click turns its own setting round and leaves the others.
  const settings = useSettings(device);
  return (
    <div className="row">
      <span className="row-name">Installed</span>
      <div className="segments" role="group" aria-label="Installed">
        {(Object.keys(otherApps) as (keyof typeof otherApps)[]).map(app => (
          <button
            key={app}
            role="checkbox"
            aria-checked={settings[app]}
            onClick={() => device.simulated.change({ [app]: !settings[app] })}
          >
            {otherApps[app]}
          </button>
        ))}
      </div>
    </div>
  );
}

/**
 * Serves as the title of a segment, with the name and the accent colour taken from the theme, so
 * both follow a change there.
 */
const Edition = ({ edition }: { edition: keyof typeof editions }) => (
  <>
    <i className="dot" style={{ background: editions[edition].accent }} />
    {editions[edition].name}
  </>
);

/**
 * Does things once instead of setting them. Messages on the channel are for the running app, while
 * starting again, erasing and opening links are the device's own methods. Where `void` stands, the
 * result is dropped: the panel neither waits for the end nor shows it.
 */
function DeviceActions({ device }: { device: PanelDevice }) {
  // One text for two buttons: the link is either opened as it is or used to start the app with. It
  // is handed on just as typed.
  const [link, setLink] = useState('');
  // Begins with the row for games, but any name can be typed. The button hands it to
  // `startWithoutRow`, to see how the app starts when that row can't be read.
  const [row, setRow] = useState<string>(DomainStoreTypes.Game);
  return (
    <Section title="Do">
      <div className="buttons">
        <Piece onClick={() => device.channel.post({ to: 'app', do: 'pressBack' })}>Back</Piece>
        <Piece onClick={() => device.channel.post({ to: 'app', do: 'showNativePopup' })}>Native popup</Piece>
        <Piece onClick={() => void device.startAgain()}>Start again</Piece>
        <Piece kind="red" onClick={() => void device.erase()}>
          Erase
        </Piece>
      </div>
      <div className="row">
        <input
          className="field wide"
          aria-label="Link"
          placeholder="Paste a link"
          value={link}
          onChange={event => setLink(event.target.value)}
        />
        <Piece onClick={() => device.openLink(link)}>Open</Piece>
        <Piece onClick={() => device.startWithLink(link)}>Start with it</Piece>
      </div>
      <GiftLinks device={device} />
      <div className="row">
        <span className="row-name">A native game loses</span>
        <Piece onClick={() => device.channel.post({ to: 'app', do: 'damageGame', part: 'move' })}>A move</Piece>
        <Piece onClick={() => device.channel.post({ to: 'app', do: 'damageGame', part: 'player' })}>A player</Piece>
      </div>
      <div className="row">
        <input
          className="field wide"
          aria-label="Stored row"
          value={row}
          onChange={event => setRow(event.target.value)}
        />
        <Piece onClick={() => void device.startWithoutRow(row)}>Can’t be read</Piece>
      </div>
    </Section>
  );
}
