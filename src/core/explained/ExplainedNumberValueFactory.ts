import { ExplainedValueFactory, kSubExplanationTab } from './ExplainedValueFactory';

type Addend = {
  readonly value: number;
  readonly explanation: string;
  /** What the value was worked out from. */
  readonly rawValue?: string | number | boolean;
};

const formatted = ({ explanation, rawValue }: Addend) =>
  rawValue === undefined ? explanation : `${explanation} (RV: ${rawValue})`;

/** Adds up a number, such as a badge's count, with a line for each thing that counts. */
export class ExplainedNumberValueFactory extends ExplainedValueFactory<number> {
  protected override initDefaultValue(): number {
    return 0;
  }

  addValue(addend: Addend): void {
    this.value += addend.value;
    this.explanation += `${this.explanation && '\n'}+${addend.value} : ${formatted(addend)}`;
  }

  /** Things that count once together. */
  addBooleanNumValue(addends: readonly Addend[]): void {
    const lines = addends.map(addend => `\n${kSubExplanationTab}${addend.value} : ${formatted(addend)}`);
    this.addValue({
      value: addends.some(({ value }) => value !== 0) ? 1 : 0,
      explanation: `+1 if any of the below values are non-zero: ${lines.join('')}`,
    });
  }
}
