import { action, observable } from 'mobx';
import type { LoggingService } from '../logging/LoggingService';
import type { Json } from '../model/mapping';
import type { ConfigRule } from './ConfigRule';

/** The layer of values that the server has sent. It lies over the compiled-in one. */
export class ConfigModel {
  private readonly values = observable.map<string, unknown>({}, { deep: false });

  constructor(private readonly loggingService: LoggingService) {}

  get(key: string): unknown {
    return this.values.get(key);
  }

  /** Takes over a whole document: of an earlier one nothing stays but what a map keeps. Unknown keys are ignored. */
  @action update(document: Json, rules: ReadonlyMap<string, ConfigRule>): void {
    const values = new Map<string, unknown>();
    for (const [key, rule] of rules) {
      const received = document[key];
      const value = received === undefined ? undefined : this.read(key, rule, received);
      if (value !== undefined) values.set(key, value);
    }
    this.values.replace(values);
  }

  /** One value that makes no sense leaves the others alone. */
  private read(key: string, rule: ConfigRule, received: unknown): unknown {
    let value: unknown;
    let reason: unknown;
    try {
      value = rule.read(received, this.values.get(key) ?? rule.initial, this.loggingService);
    } catch (error) {
      reason = error;
    }
    if (value === undefined && received !== null) this.loggingService.warn('ConfigModel', `${key} is ignored`, reason);
    return value;
  }
}
