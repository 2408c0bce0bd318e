/** Starts the app with spoiled answers, and finds out which change shows. */
import { controls } from '@simulator/server/control';
import { phone } from '../player';
import { killApp, turn } from '../playInMemory';
import { isAllowed } from './allowed';
import type { Change } from './changes';
import type { Failures } from './failures';
import { faultsOf, type Looks, lostFrom } from './looks';
import { mendOutside, spoilOutside } from './outside';
import { type Choice, walk } from './walk';

/** What has shown in a start with changes, and in the next one, in which everything is sound. */
interface Trial {
  readonly looks: readonly [Looks, Looks];
  readonly errors: readonly [readonly string[], readonly string[]];
}

export class Search {
  private sound: readonly Trial[] = [];
  /** What the screens have lacked most lately. */
  private readonly lost = new Map<string, string>();

  constructor(
    private readonly player: string,
    private readonly isChosen: Choice,
    private readonly failures: Failures,
    /** Hears everything that comes from outside. */
    private readonly listener: (source: string, content: unknown) => void = () => {},
  ) {}

  /** What the app looks like with a sound server. Two starts differ a little: only what they share is looked for. */
  async begin(): Promise<void> {
    this.sound = [await this.tryOut([]), await this.tryOut([])];
  }

  private async tryOut(changes: readonly Change[], isChosen = this.isChosen): Promise<Trial> {
    await phone.reset();
    controls['POST reset']!({ body: {} });
    turn('Goals', 'Maya’s progress', 'season');
    const start = async () => {
      const looks = await walk(this.player, this.failures, isChosen);
      return [looks, this.failures.takeAll()] as const;
    };
    spoilOutside(changes, this.listener);
    const [first, firstErrors] = await start();
    mendOutside();
    killApp();
    const [second, secondErrors] = await start();
    killApp();
    return { looks: [first, second], errors: [firstErrors, secondErrors] };
  }

  /** What these changes do to the app. */
  async faultsWith(changes: readonly Change[], isChosen?: Choice): Promise<readonly string[]> {
    const { looks, errors } = await this.tryOut(changes, isChosen);
    const found = [0, 1].flatMap(start => {
      const known = new Set(this.sound.flatMap(each => each.errors[start]!));
      const sound = this.sound.map(each => each.looks[start]!);
      const faults = [
        ...errors[start]!.filter(error => !known.has(error)).map(error => `error ${error}`),
        ...(looks[start]!.home ? faultsOf(looks[start]!, sound) : ['nothing shows']),
      ];
      return faults.map(fault => {
        const told = start === 0 ? fault : `after a restart: ${fault}`;
        this.lost.set(told, lostFrom(fault.replace(/ lacks much$/, ''), looks[start]!, sound[0]!));
        return told;
      });
    });
    return found.filter(fault => !isAllowed(fault, changes));
  }

  /** A fault of the last starts, and what was not there. */
  describe(fault: string): string {
    return [fault, this.lost.get(fault)].filter(Boolean).join(': ');
  }

  /** To see a fault again, the stop suffices at which it has shown. */
  private stopOf(fault: string): Choice {
    const [, isError, what = ''] = /^(?:after a restart: )?(error )?(.*)$/s.exec(fault) ?? [];
    const place = isError ? this.failures.places.get(what) : undefined;
    return name =>
      (isError ? name === place : what.startsWith(`${name} `)) || (name === 'board' && /board/.test(fault));
  }

  /** Halves the changes until the one is left with which the fault shows. */
  async culpritOf(fault: string, changes: readonly Change[]): Promise<Change | undefined> {
    const isChosen = this.stopOf(fault);
    let suspects = changes;
    while (suspects.length > 1) {
      const half = suspects.slice(0, suspects.length >> 1);
      const shows = (await this.faultsWith(half, isChosen)).includes(fault);
      suspects = shows ? half : suspects.slice(half.length);
    }
    return suspects[0];
  }
}
