import { compareStructural } from 'mobx';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { custom } from '@/core/model';
import { isObject } from '@/core/utils/isObject';

/** Whatever the server has written into a configuration. */
export type Settings = Readonly<Record<string, unknown>>;

/**
 * A configuration that the server sends as JSON text. Most are never looked at: it is parsed when it is first read. One
 * that cannot be read leaves the last one in force.
 */
export class ServerSettings {
  private parsed: Settings | undefined;
  private isRead = false;

  private constructor(
    private readonly source: unknown,
    private previous?: ServerSettings,
  ) {}

  /** What holds after an answer, which need not mention it. The same text again is no news. */
  static after(held: ServerSettings | undefined, source: unknown): ServerSettings | undefined {
    return source === undefined || source === null || source === '' || source === held?.source
      ? held
      : new ServerSettings(source, held);
  }

  get value(): Settings | undefined {
    if (!this.isRead) {
      const last = this.previous?.value;
      const read = this.read();
      this.parsed = read && !compareStructural(read, last) ? read : last;
      this.previous = undefined;
      this.isRead = true;
    }
    return this.parsed;
  }

  private read(): Settings | undefined {
    try {
      const value: unknown = typeof this.source === 'string' ? JSON.parse(this.source) : this.source;
      if (isObject(value)) return value;
      throw new TypeError('Expected an object');
    } catch (error) {
      DependencyContainer.find(ServiceTypes.Logging)?.error('ServerSettings', error);
      return undefined;
    }
  }
}

export const serverSettings = () =>
  custom(
    (settings: ServerSettings | undefined) => settings?.value,
    json => ServerSettings.after(undefined, json),
  );
