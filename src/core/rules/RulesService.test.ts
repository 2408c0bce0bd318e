import { describe, expect, it } from 'vitest';
import { ExplainedValue } from '../explained/ExplainedValue';
import { RulesService } from './RulesService';

const rulesService = new RulesService();
rulesService.registerRule('atLeast', (count: number) =>
  count <= 5 ? new ExplainedValue(true) : new ExplainedValue(false, `atLeast: ${count}`),
);
rulesService.registerRule('named', (name: string) => new ExplainedValue(name.trim() !== '', 'named: nobody'));

describe('prerequisites', () => {
  it.each<[object, string | undefined]>([
    [{}, undefined],
    [{ atLeast: 5, named: 'Maya' }, undefined],
    [{ atLeast: 5, named: '' }, 'named: nobody'],
    [{ atLeast: 6, named: '' }, 'atLeast: 6'],
    [{ named: 7 }, 'named: TypeError: name.trim is not a function'],
    [{ fromTheFuture: true }, 'fromTheFuture: unknown rule'],
  ])('%j', (prerequisites, explanation) => {
    const result = rulesService.validate(prerequisites as Record<string, unknown>);
    expect(result.value).toBe(explanation === undefined);
    if (explanation) expect(result.explanation).toBe(explanation);
  });

  /** This is version 5.12 of the bundle Lorimo3. */
  it.each([
    ['5.12', true, true],
    [5.9, true, false],
    ['5.13', false, true],
    ['5.12.0', true, true],
    ['6', false, true],
    ['4', true, false],
    ['soon', false, false],
  ])('version %s is reached: %s, not passed: %s', (version, isReached, isNotPassed) => {
    const limits = { Lorimo3: version, LorimoFree: '99' };
    expect(rulesService.validate({ minAppVersion: limits }).value).toBe(isReached);
    expect(rulesService.validate({ maxAppVersion: limits }).value).toBe(isNotPassed);
    expect(rulesService.validate({ minAppVersion: { LorimoFree: '99' } }).value).toBe(true);
  });
});
