import type { DeviceSettings } from '../../simulator/device/deviceSettings.ts';
import type { Device } from './Device.ts';

/** The settings with which a device is there from the first moment; `pace: 1` for flows about motion. */
export type Settings = Partial<DeviceSettings>;

/** What a flow is given: a browser and a game server of its own. */
export type Stage = {
  /** Opens the app with Maya, or somebody else whom the server knows, signed in and at home. This is how flows begin. */
  readonly play: (model?: Model, player?: string, settings?: Settings) => Promise<Device>;
  /** Opens a second device beside the first, with another player on the same server, signed in and at home. */
  readonly playSecond: (player?: string) => Promise<Device>;
  /** Opens the app as a player who has just installed it, for flows about signing in and about newcomers. */
  readonly open: (model?: Model, settings?: Settings) => Promise<Device>;
  readonly openSecond: () => Promise<Device>;
  /** Turns a switch of the server, also before anybody plays: `turn('Economy', 'Coins of', …)`. */
  readonly turn: (service: string, name: string, value?: unknown) => Promise<void>;
};

/** The devices by the names that the panel gives them. */
export type Model = 'Small' | 'Phone' | 'Large' | 'Tablet';

export type Flow = { readonly name: string; readonly run: (stage: Stage) => Promise<void> };

export const flows: Flow[] = [];

/** Something a player does, from the first tap to what it leads to. The name also names its pictures. */
export const flow = (name: string, run: Flow['run']): void => void flows.push({ name, run });
