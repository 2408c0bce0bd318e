import { AppInfoService } from '../build/AppInfoService';
import { ExplainedValue } from '../explained/ExplainedValue';

/** Whether the player meets a rule; if not, the explanation says what is missing. */
type Check<Argument> = (argument: Argument) => ExplainedValue<boolean>;

/** By the names of rules, what each asks for. Comes with content from the servers. */
export type Prerequisites = Readonly<Record<string, unknown>>;

type Versions = Readonly<Record<string, string | number>>;

/** Rules that decide who sees what. The stores that know the answer register them. */
export class RulesService {
  private readonly rules = new Map<string, Check<never>>();

  constructor() {
    this.registerRule(
      'minAppVersion',
      checkVersion('minAppVersion', difference => difference >= 0),
    );
    this.registerRule(
      'maxAppVersion',
      checkVersion('maxAppVersion', difference => difference <= 0),
    );
  }

  registerRule<Argument>(name: string, check: Check<Argument>): void {
    this.rules.set(name, check);
  }

  /** All must pass; the answer is that of the first that does not. */
  validate(prerequisites: Prerequisites): ExplainedValue<boolean> {
    for (const [name, argument] of Object.entries(prerequisites)) {
      const result = this.check(name, argument);
      if (!result.value) return result;
    }
    return new ExplainedValue(true);
  }

  /** For the developers' menu. */
  get debugRegisteredRules(): readonly string[] {
    return [...this.rules.keys()];
  }

  /** Content may ask for what only a newer version of the app knows, or ask in its way: it is not for this one. */
  private check(name: string, argument: unknown): ExplainedValue<boolean> {
    try {
      return this.rules.get(name)?.(argument as never) ?? new ExplainedValue(false, `${name}: unknown rule`);
    } catch (error) {
      return new ExplainedValue(false, `${name}: ${String(error)}`);
    }
  }
}

/** Takes the limit of each bundle, counted as that bundle counts. A bundle without one is free of it. */
const checkVersion =
  (name: string, isAllowed: (difference: number) => boolean): Check<Versions> =>
  versions => {
    const limit = versions[AppInfoService.hubixBundleName()];
    if (limit === undefined || isAllowed(compareVersions(AppInfoService.hubixBundleVersion(), String(limit)))) {
      return new ExplainedValue(true);
    }
    return new ExplainedValue(false, `${name}: ${limit}`);
  };

/** Part by part: 5.12 is later than 5.9. */
export const compareVersions = (a: string, b: string): number => {
  const others = b.split('.');
  const parts = a.split('.');
  while (parts.length < others.length) parts.push('0');
  return (
    parts.map((part, index) => Number(part) - Number(others[index] ?? 0)).find(difference => difference !== 0) ?? 0
  );
};

declare module '@/core/container/Token' {
  interface Bound {
    RulesService: RulesService;
  }
}
