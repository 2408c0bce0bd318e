import { computed, observable, observableRef, runInAction } from 'mobx';
import { inject, ServiceTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { spokenLabel } from '@/core/text/spokenLabel';
import { TimeUtils } from '@/core/time/TimeUtils';
import { announce } from '@/ui/platform/announce';
import { type SecurityChallenge, SecurityChallengeService } from '../../services/SecurityChallengeService';
import '../../texts/signInTexts';
import type { CaptchaParams } from '../routeParams';

/** How long a word can be read: the right one before it goes on, a wrong one before its tiles return. */
const kRightWordDuration = 400;
const kWrongWordDuration = 700;

/** The player lays the tiles of a word in order. Whatever comes of it, the screen is left first. */
export class ChallengeSolution {
  @observableRef accessor challenge: SecurityChallenge | undefined;
  /** The tiles laid so far, by their places in the challenge. */
  @observableRef accessor laid: readonly number[] = [];
  @observable accessor isWrong = false;
  private isOver = false;

  constructor(
    private readonly params: CaptchaParams,
    private readonly challengeService = new SecurityChallengeService(),
    private readonly navigationService = inject(ServiceTypes.Navigation),
  ) {}

  @computed get isLoading(): boolean {
    return this.challenge === undefined;
  }

  async begin(): Promise<void> {
    try {
      const challenge = await this.challengeService.fetch();
      runInAction(() => (this.challenge = challenge));
    } catch (error) {
      this.leave(() => this.params.onError(error));
    }
  }

  /** The player has gone back. */
  readonly cancel = (): void => {
    if (this.isOver) return;
    this.isOver = true;
    this.params.onError('cancelCaptcha');
  };

  /** Lays a tile, or takes it back. */
  async touch(place: number): Promise<void> {
    if (!this.challenge || this.isWrong || this.laid.length === this.challenge.tiles.length) return;
    const { id, word, tiles } = this.challenge;
    const isLaid = this.laid.includes(place);
    const laid = isLaid ? this.laid.filter(other => other !== place) : [...this.laid, place];
    const letters = laid.map(tile => tiles[tile]!);
    runInAction(() => (this.laid = laid));
    announce(spokenLabel(...letters) || loc('sign_in_challenge_empty'));
    if (laid.length < tiles.length) return;
    if (letters.join('') === word) {
      await TimeUtils.sleep(kRightWordDuration);
      return this.leave(() => this.params.onSuccess(`${id}:${laid.join()}`));
    }
    runInAction(() => (this.isWrong = true));
    announce(loc('sign_in_challenge_wrong'));
    await TimeUtils.sleep(kWrongWordDuration);
    runInAction(() => Object.assign(this, { laid: [], isWrong: false }));
  }

  private leave(report: () => unknown): void {
    if (this.isOver) return;
    this.isOver = true;
    this.navigationService.navigateBack();
    report();
  }
}
