import { action, observable } from 'mobx';
import type { Json } from '../model/mapping';
import type { ConfigRule } from './ConfigRule';

/** The layer of values that the server has sent. It lies over the compiled-in one. */
export class ConfigModel {
  private readonly values = observable.map<string, unknown>({}, { deep: false });

  get(key: string): unknown {
    return this.values.get(key);
  }

  /**
   * Takes over a whole document: of an earlier one nothing stays but what a map keeps. Unknown keys are ignored.
   * Answers the keys whose values made no sense.
   */
  @action update(document: Json, rules: ReadonlyMap<string, ConfigRule>): string[] {
    const values = new Map<string, unknown>();
    const rejected: string[] = [];
    for (const [key, rule] of rules) {
      const received = document[key];
      if (received === undefined) continue;
      const value = rule.read(received, this.values.get(key) ?? rule.initial);
      if (value !== undefined) values.set(key, value);
      else if (received !== null) rejected.push(key);
    }
    this.values.replace(values);
    return rejected;
  }
}
