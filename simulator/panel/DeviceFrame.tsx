import { frameOf } from '../device/deviceSettings';
import { DeviceSystem } from './DeviceSystem';
import { useSettings, type PanelDevice } from './PanelDevice';

/** The rim around a screen, and the room for the device's name above it. */
const kRim = 12;
const kPlate = 44;

export type Room = { readonly width: number; readonly height: number };

type DeviceFrameProps = {
  readonly device: PanelDevice;
  /** Devices that do not fit are drawn smaller. */
  readonly room: Room;
  /** A narrow window is the device itself. */
  readonly isFramed: boolean;
  readonly isChosen: boolean;
  readonly onChoose: () => void;
};

/** The app in its device. The frame stays in the page whatever changes around it, so that the app runs on. */
export function DeviceFrame({ device, room, isFramed, isChosen, onChoose }: DeviceFrameProps) {
  const settings = useSettings(device);
  const { width, height } = frameOf(settings);
  const scale = Math.min(1, room.width / (width + 2 * kRim), (room.height - kPlate) / (height + 2 * kRim));
  const address = `/app.html?device=${device.id}${settings.shows === 'gallery' ? '&gallery' : ''}`;
  const outer = { width: (width + 2 * kRim) * scale, height: (height + 2 * kRim) * scale };
  return (
    <div
      className={isFramed ? 'device' : 'device bare'}
      data-model={settings.model}
      style={isFramed ? outer : undefined}
    >
      <button className="plate" aria-pressed={isChosen} onClick={onChoose}>
        {device.name}
      </button>
      <div className="rim" style={isFramed ? { transform: `scale(${scale})` } : undefined}>
        <iframe
          ref={device.hold}
          title={device.name}
          src={settings.isRunning ? address : 'about:blank'}
          data-framed={isFramed}
          style={isFramed ? { width, height } : undefined}
        />
        <DeviceSystem device={device} />
      </div>
    </div>
  );
}
