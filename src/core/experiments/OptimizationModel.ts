import { action, observable, observableStruct } from 'mobx';
import { map, Model, raw, serialisable } from '../model';
import type { Json } from '../model/mapping';

/** An experiment: the group that the player is in, and what this means for the app. */
export class OptimizationModel<Variables extends object = Json> extends Model {
  @serialisable() @observable accessor experiment = '';
  /** Nothing until a server has put the player into a group. */
  @serialisable() @observable accessor variant: string | undefined;
  @serialisable(map(raw())) @observableStruct accessor variables: ReadonlyMap<string, unknown> = new Map();

  getVariable<Name extends keyof Variables & string>(name: Name): Variables[Name] {
    return this.variables.get(name) as Variables[Name];
  }

  hasVariable(name: string): boolean {
    return this.variables.has(name);
  }

  getAllVariables(): ReadonlyMap<string, unknown> {
    return this.variables;
  }

  /** Without `overwrite` only what is missing is added. */
  @action updateVariables(variables: object, overwrite = true): void {
    const given = Object.entries(variables);
    this.variables = new Map(overwrite ? [...this.variables, ...given] : [...given, ...this.variables]);
  }
}
