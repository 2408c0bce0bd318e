import { expect, it } from 'vitest';
import { ExplainedNumberValueFactory } from './ExplainedNumberValueFactory';

it('adds up values and tells one line for each', () => {
  const factory = new ExplainedNumberValueFactory();
  expect(factory.create()).toMatchObject({ value: 0, explanation: '' });
  factory.addValue({ value: 2, explanation: 'A' });
  factory.addValue({ value: 3, explanation: 'B', rawValue: 0 });
  factory.addExplanation('note');
  factory.addSubExplanation('detail');
  expect(factory.create()).toMatchObject({ value: 5, explanation: '+2 : A\n+3 : B (RV: 0)\nnote\n\t\tdetail' });
});

it.each([
  [[0, 4], 1],
  [[0, 0], 0],
])('counts %j once at most', (values, sum) => {
  const factory = new ExplainedNumberValueFactory();
  factory.addBooleanNumValue(values.map(value => ({ value, explanation: 'source' })));
  const lines = values.map(value => `\n\t\t${value} : source`).join('');
  const explanation = `+${sum} : +1 if any of the below values are non-zero: ${lines}`;
  expect(factory.create()).toMatchObject({ value: sum, explanation });
});
