import { vi } from 'vitest';
import { packages } from '@simulator/server/catalogue';
import { controls } from '@simulator/server/control';
import { now } from '@simulator/server/service';
import { phone } from '../player';
import { killApp, turn } from '../playInMemory';
import { isOfSignIn, mayTakeAway } from './allowed';
import { type Change, tell } from './changes';
import type { Failures } from './failures';
import { faultsOf, type Looks, lostFrom } from './looks';
import { mendOutside, spoilOutside } from './outside';
import { type Choice, walk } from './walk';

/** What one start of the app has shown. */
interface Start {
  readonly looks: Looks;
  readonly errors: readonly string[];
}

const kAgain = 'after a restart: ';

/** Starts the app with spoiled answers, and finds out which change shows. */
export class Search {
  /** Starts in which everything was sound, and their restarts. Two differ a little: what they share is looked for. */
  private readonly sound = { first: [] as Start[], again: [] as Start[] };
  private readonly begun = Date.now();
  private details = new Map<string, string>();

  constructor(
    private readonly player: string,
    private readonly isChosen: Choice,
    private readonly failures: Failures,
    private readonly log: (...lines: readonly string[]) => void,
  ) {}

  /** Has a sound app as the measure. `listener` hears everything that comes from outside. */
  async begin(listener?: (source: string, content: unknown) => void): Promise<void> {
    await this.install();
    spoilOutside([], listener);
    this.sound.first.push(await this.start(this.isChosen));
    this.sound.again.push(await this.start(this.isChosen));
  }

  /** At the same moment each time: hours go by in each run, and what the day brings goes on. */
  private async install(): Promise<void> {
    await phone.reset();
    vi.setSystemTime(this.begun);
    controls['POST reset']!({ body: {} });
    turn('Goals', 'Maya’s progress', 'season');
  }

  private async start(isChosen: Choice): Promise<Start> {
    const looks = await walk(this.player, this.failures, isChosen);
    killApp();
    return { looks, errors: this.failures.takeAll() };
  }

  /** Which of these changes do something to the app, and what. */
  async findingsIn(group: readonly Change[]): Promise<readonly string[]> {
    const faults = await this.faultsWith(group, group.some(isOfSignIn) ? () => false : undefined);
    if (faults.length > 0) this.log('with', ...group.map(tell), ...faults.map(fault => `→ ${this.describe(fault)}`));
    const findings: string[] = [];
    const explained = new Set<string>();
    for (const fault of faults) {
      if (explained.has(fault)) continue;
      const culprit = await this.culpritOf(fault, group);
      const alone = culprit ? await this.faultsWith([culprit]) : [];
      for (const each of alone) explained.add(each);
      const finding = culprit && alone.length > 0 && `${tell(culprit)}: ${alone.join('; ')}`;
      if (finding) findings.push(finding);
      this.log(finding || `no change brings this alone: ${fault}`);
    }
    return findings;
  }

  /** What these changes do to the app, and what is left of it once everything is sound again. */
  private async faultsWith(changes: readonly Change[], isChosen = this.isChosen): Promise<readonly string[]> {
    this.details = new Map();
    await this.install();
    spoilOutside(changes);
    const faults = this.faultsIn(await this.start(isChosen), this.sound.first);
    mendOutside();
    // What the makers correct in a package is a change to it.
    for (const each of packages.now.values()) each.updatedAt = now();
    const isAffected = (name: string) => isChosen(name) && faults.some(fault => this.isAt(fault, name));
    const again = await this.start(isAffected);
    // What should have come before the restart may come now, with all that belongs to a first time.
    const firstFaults = this.faultsIn(again, this.sound.first);
    const left = this.faultsIn(again, this.sound.again).filter(fault => firstFaults.includes(fault));
    const isAllowed = (fault: string) => changes.every(mayTakeAway) && / (lacks much|leads to .*)$/.test(fault);
    return [...faults.filter(fault => !isAllowed(fault)), ...left.map(fault => kAgain + fault)];
  }

  private faultsIn({ looks, errors }: Start, sound: readonly Start[]): readonly string[] {
    if (!looks.home) return ['nothing shows', ...errors];
    const known = new Set(sound.flatMap(each => each.errors));
    const soundLooks = sound.map(each => each.looks);
    const shown = faultsOf(looks, soundLooks);
    for (const fault of shown) this.details.set(fault, lostFrom(fault.split(' lacks')[0]!, looks, soundLooks[0]!));
    return [...errors.filter(error => !known.has(error)), ...shown];
  }

  /** Whether a stop suffices to see a fault again. */
  private isAt(fault: string, name: string): boolean {
    const what = fault.replace(kAgain, '');
    return `${this.failures.places.get(what) ?? what} `.startsWith(`${name} `);
  }

  /** A fault, and what was not there. */
  private describe(fault: string): string {
    return [fault, this.details.get(fault.replace(kAgain, ''))].filter(Boolean).join(': ');
  }

  /** Halves the changes until the one is left with which the fault shows. Nothing where it shows without any. */
  private async culpritOf(fault: string, changes: readonly Change[]): Promise<Change | undefined> {
    const showsWith = async (some: readonly Change[]) => {
      const faults = await this.faultsWith(some, name => this.isChosen(name) && this.isAt(fault, name));
      return faults.includes(fault);
    };
    if (await showsWith([])) return undefined;
    let suspects = changes;
    while (suspects.length > 1) {
      const half = suspects.slice(0, suspects.length >> 1);
      suspects = (await showsWith(half)) ? half : suspects.slice(half.length);
    }
    return suspects[0];
  }
}
