import { DependencyContainer, follow, ServiceTypes } from '@/core/container';
import type { BoardData } from '../slots';

type Values = Readonly<Record<string, unknown>>;

/** Forwards what has changed of many values, gathered over a moment. */
export class GameboardCacheHelper {
  private readonly entries = new Map<string, BoardData>();
  /** What the board has now. */
  private readonly sent = new Map<string, unknown>();
  private readonly changed = new Set<string>();
  private timer: ReturnType<typeof setTimeout> | undefined;

  constructor(
    private readonly send: (values: Values) => void,
    private readonly tag: string,
    private readonly debounceDuration: number,
  ) {}

  /** From now on each change of the value is forwarded, as long as the condition holds. */
  listenAndForward(key: string, value: () => unknown, isWanted: () => boolean): void {
    if (this.entries.has(key)) return;
    this.entries.set(key, { value, isWanted });
    follow(
      `${this.tag} ${key}`,
      () => (isWanted() ? this.read(key) : undefined),
      current => current && this.noteChange(key),
    );
  }

  sendAllData(): void {
    this.sent.clear();
    this.flush([...this.entries.keys()]);
  }

  /** The time runs from the first change: in a busy minute the board hears of it all the same. */
  private noteChange(key: string): void {
    this.changed.add(key);
    this.timer ??= setTimeout(() => this.flush([...this.changed]), this.debounceDuration);
  }

  private flush(keys: readonly string[]): void {
    clearTimeout(this.timer);
    this.timer = undefined;
    this.changed.clear();
    const values = Object.fromEntries(keys.flatMap(key => this.newsOf(key)));
    if (Object.keys(values).length > 0) this.send(values);
  }

  private newsOf(key: string): readonly [string, unknown][] {
    const current = this.entries.get(key)?.isWanted() ? this.read(key) : undefined;
    if (current?.value === undefined || (this.sent.has(key) && this.sent.get(key) === current.value)) return [];
    this.sent.set(key, current.value);
    return [[key, current.value]];
  }

  /** Nothing where the value cannot be told: the others go on. */
  private read(key: string): { readonly value: unknown } | undefined {
    try {
      return { value: this.entries.get(key)!.value() };
    } catch (error) {
      DependencyContainer.get(ServiceTypes.Logging).error(`${this.tag} ${key}`, error);
      return undefined;
    }
  }
}
