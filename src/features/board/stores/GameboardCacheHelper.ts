import { DependencyContainer, follow, ServiceTypes } from '@/core/container';
import type { BoardData } from '../slots';

type Values = Readonly<Record<string, unknown>>;

/** Forwards what has changed of many values, gathered over a moment. The board keeps each until it hears another one. */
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
    /** Observable. What changes while nobody listens is told with the next `sendAllData`. */
    private readonly isListening: () => boolean,
  ) {}

  /** From now on each change of the value is forwarded, and once also that there is none any more. */
  listenAndForward(key: string, data: BoardData): void {
    if (this.entries.has(key)) return;
    this.entries.set(key, data);
    follow(
      `${this.tag} ${key}`,
      () => (this.isListening() ? this.read(key) : undefined),
      current => current && this.noteChange(key),
    );
  }

  /** Also what the board has been told before. */
  sendAllData(): void {
    this.flush([...this.entries.keys()], true);
  }

  /** The time runs from the first change: in a busy minute the board hears of it all the same. */
  private noteChange(key: string): void {
    this.changed.add(key);
    this.timer ??= setTimeout(() => this.flush([...this.changed]), this.debounceDuration);
  }

  private flush(keys: readonly string[], isAnew = false): void {
    clearTimeout(this.timer);
    this.timer = undefined;
    this.changed.clear();
    if (!this.isListening()) return;
    const values = Object.fromEntries(keys.flatMap(key => this.newsOf(key, isAnew)));
    if (Object.keys(values).length > 0) this.send(values);
  }

  private newsOf(key: string, isAnew: boolean): readonly [string, unknown][] {
    const current = this.read(key);
    if (!current) return [];
    const isThere = current.value !== undefined;
    // Of what the board has never had it need not forget anything.
    if (!isThere && !this.sent.has(key)) return [];
    const value = isThere ? current.value : (this.entries.get(key)?.otherwise ?? null);
    if (this.sent.get(key) === value && !(isThere && isAnew)) return [];
    this.sent.set(key, value);
    return [[key, value]];
  }

  /** Nothing where the value cannot be told: the others go on. */
  private read(key: string): { readonly value: unknown } | undefined {
    const { isWanted, value } = this.entries.get(key)!;
    try {
      return { value: isWanted() ? value() : undefined };
    } catch (error) {
      DependencyContainer.get(ServiceTypes.Logging).error(`${this.tag} ${key}`, error);
      return undefined;
    }
  }
}
