import { onReactionError } from 'mobx';
import type { ErrorReport } from '@/core/logging/CrashReporter';

/** The same text for each run of one fault. */
const inGeneral = (text: string): string => text.replaceAll(/\d+/g, '0').replaceAll(/\s+/g, ' ').slice(0, 240);

/** In the app, or else in the simulator. */
const places = [/\/(src\/[^)\s?]+)[^:)\s]*:(\d+):\d+/, /\/(simulator\/[^)\s?]+)[^:)\s]*:(\d+):\d+/];
const placeIn = (stack = ''): string =>
  places.flatMap(place => place.exec(stack)?.slice(1).join(':') ?? []).at(0) ?? '';

/** Errors that nobody has caught, and those that have taken a part of a screen away. */
export class Failures {
  private readonly found = new Set<string>();
  /** The stop at which the app is now, and where each error came first. */
  place = '';
  readonly places = new Map<string, string>();
  /** What the app has caught and reported: it tells where to look, and is no fault by itself. */
  readonly reports = new Set<string>();

  constructor() {
    process.removeAllListeners('unhandledRejection');
    process.on('unhandledRejection', this.note);
    addEventListener('error', event => {
      event.preventDefault();
      this.note(event.error ?? event.message);
    });
    onReactionError(this.note);
  }

  readonly note = (failure: unknown): void => {
    const place = failure instanceof Error ? placeIn(failure.stack) : '';
    this.add(`${inGeneral(String(failure))} ${place}`.trim());
  };

  /** Stands in for the native part's reporter. */
  readonly report = ({ name, message, stack }: ErrorReport): void => {
    const text = `${inGeneral(`${name}: ${message}`)} ${placeIn(stack)}`.trim();
    if (name.includes('ErrorBoundary')) this.add(text);
    else this.reports.add(text);
  };

  private add(error: string): void {
    this.found.add(error);
    if (!this.places.has(error)) this.places.set(error, this.place);
  }

  takeAll(): readonly string[] {
    const all = [...this.found];
    this.found.clear();
    return all;
  }
}
