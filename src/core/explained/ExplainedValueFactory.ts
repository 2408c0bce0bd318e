import { ExplainedValue } from './ExplainedValue';

/** Indents a line under the one it belongs to. */
export const kSubExplanationTab = '\t\t';

/** Gathers a value and its account, line by line. */
export abstract class ExplainedValueFactory<T> {
  value: T;
  explanation = '';

  constructor() {
    this.value = this.initDefaultValue();
  }

  protected abstract initDefaultValue(): T;

  addExplanation(text: string): void {
    this.explanation += `\n${text}`;
  }

  addSubExplanation(text: string): void {
    this.addExplanation(kSubExplanationTab + text);
  }

  create(): ExplainedValue<T> {
    return new ExplainedValue(this.value, this.explanation);
  }
}
