import { otherDevice, ownDevice } from './PanelDevice';
import { control } from './server';

/** Moves the server and both devices to the same time. */
export function moveClocks(clockOffset: number): void {
  for (const { simulated } of [ownDevice, otherDevice]) simulated.change({ clockOffset });
  void control('PUT', 'clock', { offset: clockOffset });
}
