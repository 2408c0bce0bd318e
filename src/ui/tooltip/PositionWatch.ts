import type { HostInstance } from 'react-native';
import { type MeasuredPosition, measureAsync } from '@/core/utils/measureAsync';

/** Told null when the view is not on the page. */
export type PositionListener = (position: MeasuredPosition | null) => unknown;

const kPollingInterval = 50;

/** Asks again and again where a view is, one measurement at a time. After `stop` the callback no longer runs. */
export class PositionWatch {
  private element: HostInstance | null = null;
  private timer: ReturnType<typeof setInterval> | undefined;
  private updatingPosition = false;

  observe(element: HostInstance | null): void {
    this.element = element;
  }

  start(listener: PositionListener, interval = kPollingInterval): void {
    this.stop();
    const timer = setInterval(() => {
      void this.updatePosition(position => {
        if (this.timer === timer) listener(position);
      });
    }, interval);
    this.timer = timer;
  }

  stop(): void {
    clearInterval(this.timer);
    this.timer = undefined;
  }

  private async updatePosition(listener: PositionListener): Promise<void> {
    if (this.updatingPosition) return;
    this.updatingPosition = true;
    const position = this.element && (await measureAsync(this.element, true).catch(() => null));
    this.updatingPosition = false;
    try {
      listener(position);
    } catch {
      listener(null);
    }
  }
}
