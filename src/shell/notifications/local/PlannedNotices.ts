import { action } from 'mobx';
import { AppState } from 'react-native';
import type { LocalNotification, RNLocalNotifications } from '@/core/native/RNLocalNotifications';
import { kDayInMillis, kMinuteInMillis } from '@/core/time/TimeConstants';
import { type NoticeTimes, planNotices } from './planNotices';

/** A notice as its feature wants it. Times are in milliseconds of the device's clock. */
interface PlannedNotice extends Pick<NoticeTimes, 'end' | 'feature'> {
  readonly notification: LocalNotification;
  /** When the device shows it; nothing while others go before it. */
  readonly given?: number | undefined;
}

/** By the number under which the device knows each. */
export type PlannedNoticesById = ReadonlyMap<number, PlannedNotice>;

interface Keeper {
  plannedNotices: PlannedNoticesById;
  /** When the latest came. */
  shownNotices: readonly number[];
}

/** All notices that features plan pass here on their way to the device: it gets those that have room in the player's day. */
export class PlannedNotices {
  private timer: ReturnType<typeof setTimeout> | undefined;

  constructor(
    private readonly keeper: Keeper,
    private readonly facility: () => Partial<RNLocalNotifications> | undefined,
    /** Shows a notice to a player who has the app open. */
    private readonly showInApp: (notification: LocalNotification) => unknown,
  ) {}

  put(notice: PlannedNotice): void {
    this.change(new Map(this.toCome()).set(notice.notification.id, notice));
  }

  remove(id: number): void {
    this.facility()?.cancel?.(id);
    const notices = new Map(this.toCome());
    if (notices.delete(id)) this.change(notices);
  }

  clear(): void {
    clearTimeout(this.timer);
    this.facility()?.cancelAll?.();
    this.keeper.plannedNotices = new Map();
    this.keeper.shownNotices = [];
  }

  /** The device may have forgotten them: no time is the one that it knows. */
  giveAgain(): void {
    this.change(new Map([...this.toCome()].map(([id, notice]) => [id, { ...notice, given: Number.NaN }])));
  }

  /** Those that have come meanwhile count for their day, whatever becomes of their numbers. */
  private toCome(): PlannedNoticesById {
    const now = Date.now();
    const { plannedNotices, shownNotices } = this.keeper;
    const isShown = ({ given = Infinity }: PlannedNotice) => given <= now;
    const shown = [...plannedNotices.values()].filter(isShown).map(({ given }) => given!);
    this.keeper.shownNotices = [...shownNotices, ...shown].filter(time => time > now - kDayInMillis);
    return new Map([...plannedNotices].filter(([, notice]) => !isShown(notice)));
  }

  /** Gives each notice its time anew, and the device what has changed. */
  private change(notices: PlannedNoticesById): void {
    const now = Date.now();
    const wishes = new Map([...notices].map(([id, notice]) => [id, { ...notice, date: notice.notification.date }]));
    const times = planNotices(wishes, this.keeper.shownNotices, now);
    const planned = new Map<number, PlannedNotice>();
    for (const [id, notice] of notices) {
      const time = times.get(id);
      // There was no room for it, and now it is too late.
      if (time !== undefined && time < now - kMinuteInMillis) continue;
      if (time === undefined && notice.given !== undefined) this.facility()?.cancel?.(id);
      if (time !== undefined && time !== notice.given)
        this.facility()?.schedule?.({ ...notice.notification, date: time });
      planned.set(id, { ...notice, given: time });
    }
    this.keeper.plannedNotices = planned;
    this.waitForPlayer();
  }

  /** Players who play at night, or have had three notices, still get one in the app at the moment that it is about. */
  private waitForPlayer(): void {
    clearTimeout(this.timer);
    const now = Date.now();
    const next = [...this.keeper.plannedNotices.values()]
      .filter(({ given, notification }) => given !== notification.date && notification.date > now)
      .toSorted((one, other) => one.notification.date - other.notification.date)
      .at(0)?.notification;
    if (!next) return;
    const tell = action(() => {
      // The timers of a device that sleeps stand still.
      const isNow = Math.abs(Date.now() - next.date) < kMinuteInMillis && AppState.currentState === 'active';
      if (!isNow) return this.waitForPlayer();
      this.remove(next.id);
      this.showInApp(next);
    });
    this.timer = setTimeout(tell, Math.min(next.date - now, kDayInMillis));
  }
}
