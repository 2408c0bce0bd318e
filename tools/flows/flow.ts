import type { Device } from './Device.ts';

/** What a flow is given: a browser and a game server of its own. */
export type Stage = {
  /** Opens the app on a device, as a player who has just installed it. */
  readonly open: (model?: Model) => Promise<Device>;
  /** Opens a second device beside the first: another player on the same server. */
  readonly openSecond: () => Promise<Device>;
};

/** The devices by the names that the panel gives them. */
export type Model = 'Tiny' | 'Small' | 'Phone' | 'Large' | 'Tablet' | 'Large tablet';

export type Flow = { readonly name: string; readonly run: (stage: Stage) => Promise<void> };

export const flows: Flow[] = [];

/** Something a player does, from the first tap to what it leads to. The name also names its pictures. */
export const flow = (name: string, run: Flow['run']): void => void flows.push({ name, run });
