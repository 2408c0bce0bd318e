/*
 * Draws the system's side of a device while its app is not in front: its settings page or the home
 * screen, with the shown notifications listed below either. A timer looks for due notifications
 * and shows them if the player has allowed them, or else writes a line to the log. The list is
 * read anew from the device at each render, and the timer causes a render when the notifications'
 * text has changed.
 */
import { useEffect, useState } from 'react';
import { kInlineOnlyTag } from '@/core/native/RNLocalNotifications';
import type { DeviceSettings } from '../device/deviceSettings';
import { AppIcon } from './AppIcon';
import { Toggle } from './controls';
import './deviceSystem.css';
import { HomeScreen } from './HomeScreen';
import { useSettings, type PanelDevice } from './PanelDevice';
import { addLine } from './server';
import { readSharedValues } from './sharedValues';
import { usePushes } from './usePushes';

/** How often the system looks for notifications that are due. */
const kPulse = 200;

/**
 * An app that runs in the background does not count as in front, so the system is drawn over it,
 * too.
 */
const isInFront = ({ isRunning, foreground }: DeviceSettings) => isRunning && foreground;

/** What the device's own system shows while the player is not in the app: notifications above all. */
export function DeviceSystem({ device }: { device: PanelDevice }) {
  const settings = useSettings(device);
  usePushes(device);
  const { permission, shown } = useNotifications(device);
  // The return stands after the hooks: React needs the same hooks at each render, and the timer
  // has to go on while nothing is drawn.
  if (isInFront(settings)) return null;
  return (
    <section className="system" aria-label={`System of ${device.name}`}>
      {settings.isInSettings ? (
        <SystemSettings device={device} isAllowed={permission === 'Authorized'} tracking={settings.tracking} />
      ) : (
        <HomeScreen device={device} />
      )}
      <ul>
        {shown.map(({ id, title, message, picture }) => (
          <li key={id}>
            <button onClick={() => device.openNotification(id)}>
              <AppIcon />
              <b>{title || 'Lorimo'}</b>
              {message}
              {picture && <img src={picture} alt="" />}
            </button>
            <button aria-label="Dismiss" onClick={() => device.notifications.cancel(id)}>
              ×
            </button>
          </li>
        ))}
      </ul>
    </section>
  );
}

type SystemSettingsProps = {
  readonly device: PanelDevice;
  readonly isAllowed: boolean;
  readonly tracking: DeviceSettings['tracking'];
};

/**
 * Until the player has answered the question about tracking, the settings page has no switch for
 * it.
 */
const isTrackingAnswered = (tracking: DeviceSettings['tracking']) => tracking === 'allowed' || tracking === 'refused';

/** The app's page in the system's settings. */
const SystemSettings = ({ device, isAllowed, tracking }: SystemSettingsProps) => (
  <div className="system-settings">
    <button onClick={device.open}>‹ Back to Lorimo</button>
    <h2>Lorimo</h2>
    <Toggle
      name="Allow notifications"
      isOn={isAllowed}
      onChange={isOn => device.notifications.allow(isOn ? 'Authorized' : 'Denied')}
    />
    {isTrackingAnswered(tracking) && (
      <Toggle
        name="Allow tracking"
        isOn={tracking === 'allowed'}
        onChange={isOn => device.simulated.change({ tracking: isOn ? 'allowed' : 'refused' })}
      />
    )}
  </div>
);

function useNotifications(device: PanelDevice) {
  // Only the setter is used. A text that differs from the last one makes React render again, and
  // an equal one does not, so most pulses cost no render.
  const [, setText] = useState('');
  useEffect(() => {
    const timer = setInterval(() => {
      showDue(device);
      setText(device.notifications.text);
    }, kPulse);
    return () => clearInterval(timer);
  }, [device]);
  return device.notifications.now;
}

/** While the player is in the app, it takes its notifications itself. */
function showDue(device: PanelDevice): void {
  const { id, notifications, simulated } = device;
  const { settings } = simulated;
  // This comes before takeDue, so nothing is taken from the queue while the app is in front.
  if (isInFront(settings)) return;
  // Due is measured by the device's moved clock: with an offset of 3,600,000 a notification set
  // for an hour from now is due at once. Those with the inline tag are taken too, but neither
  // shown nor logged.
  const due = notifications.takeDue(Date.now() + settings.clockOffset).filter(({ tag }) => tag !== kInlineOnlyTag);
  if (due.length === 0) return;
  if (notifications.now.permission === 'Authorized') {
    notifications.show(due);
    noteAlert(device, due);
  } else addLine({ title: 'A notification is not shown: the player has not allowed it', details: due, device: id });
}

/** Android lets players choose whether notifications sound and vibrate. */
function noteAlert(device: PanelDevice, due: readonly { readonly title: string }[]): void {
  if (device.simulated.settings.platform !== 'android') return;
  const { SettingsNotificationSoundEnabled: sounds, SettingsVibrationEnabled: vibrates } = readSharedValues(device);
  // Only an explicit false turns something off. With sounds false and no value for vibration, the
  // line reads "silently, vibrating".
  const how = [sounds === false ? 'silently' : 'with a sound', vibrates === false ? 'still' : 'vibrating'].join(', ');
  for (const { title } of due) addLine({ title: `A notification comes ${how}: ${title}`, device: device.id });
}
