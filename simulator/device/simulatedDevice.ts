import { deviceStorage, type DeviceStorage } from './deviceStorage';
import { defaultSettings, type DeviceSettings } from './deviceSettings';

type Key = keyof DeviceSettings;

const parse = (text: string | null): DeviceSettings => ({
  ...defaultSettings,
  ...(JSON.parse(text ?? '{}') as object),
});

/** The phone in the browser. Its panel and its app are two pages; both see every change at once. */
export class SimulatedDevice {
  settings: DeviceSettings;
  private readonly listeners = new Set<(before: DeviceSettings) => void>();

  constructor(readonly storage: DeviceStorage) {
    this.settings = parse(storage.get('settings'));
    storage.watch('settings', text => this.take(parse(text)));
  }

  change(changes: Partial<DeviceSettings>): void {
    const settings = { ...this.settings, ...changes };
    this.storage.set('settings', JSON.stringify(settings));
    this.take(settings);
  }

  /** Calls the listener whenever this setting changes. Answers how to stop. */
  subscribe<K extends Key>(key: K, listener: (value: DeviceSettings[K]) => void): () => void {
    return this.subscribeAll(before => {
      if (before[key] !== this.settings[key]) listener(this.settings[key]);
    });
  }

  subscribeAll(listener: (before: DeviceSettings) => void): () => void {
    this.listeners.add(listener);
    return () => void this.listeners.delete(listener);
  }

  private take(settings: DeviceSettings): void {
    const before = this.settings;
    this.settings = settings;
    for (const listener of this.listeners) listener(before);
  }
}

/** The device that this page plays. */
export const simulatedDevice = new SimulatedDevice(deviceStorage);
