import { computed, observable, runInAction } from 'mobx';
import { TimeUtils } from '@/core/time/TimeUtils';
import type { FieldHandle } from '../../controls/AuthField';
import { leadingDebounce } from '../../leadingDebounce';
import { codeAfterChange, kCodeLength } from './codeAfterChange';

/** How long a code that was refused can still be read. */
const kResetDelay = 1800;

/** The digits in the fields, and which field has the focus. The last digit submits the code. */
export class PincodeEntry {
  @observable accessor currentCode = '';
  readonly fields: (Pick<FieldHandle, 'focus' | 'blur'> | null)[] = [];
  onConfirmAuthCode: (code: string) => Promise<unknown> = async () => {};

  /** Counts fresh starts, so that a late reset does not take new digits along. */
  private starts = 0;
  private readonly debouncedSubmit = leadingDebounce(() => this.submit(), 500);

  /** The one field that the Tab key finds: from there it leads out. */
  @computed get lastPlace(): number {
    return Math.min(this.currentCode.length, kCodeLength - 1);
  }

  /** Empties the fields and focuses the first. */
  readonly clearAndReset = (): void => {
    this.stop();
    this.change('');
    this.focusEnd();
  };

  /** The fields are gone, or begin anew: a reset that is still to come has nothing to do. */
  readonly stop = (): void => {
    this.starts += 1;
  };

  /** The field at `index` holds this text now. */
  moveForward(index: number, text: string): void {
    const code = codeAfterChange(this.currentCode, index, text);
    if (code === this.currentCode) return;
    this.change(code);
    if (code.length < kCodeLength) return this.focusEnd();
    for (const field of this.fields) field?.blur();
    void this.debouncedSubmit();
  }

  /** Backspace deletes the last digit, and in any other field goes back by one. Answers whether the focus has moved. */
  moveBackward(index: number): boolean {
    if (index === this.currentCode.length - 1) {
      this.change(this.currentCode.slice(0, -1));
      return false;
    }
    this.fields[index - 1]?.focus();
    return index > 0;
  }

  /** Any other key in the field of the last digit goes to the next one. */
  checkIfShouldMoveForward(index: number): void {
    if (index === this.currentCode.length - 1) this.focusEnd();
  }

  /** Digits come and go at the end only. A player who is quicker than the reset begins anew. */
  handleFocus(index: number): void {
    const { length } = this.currentCode;
    if (length === kCodeLength) return this.clearAndReset();
    if (index > length || index < length - 1) this.focusEnd();
  }

  private focusEnd(): void {
    this.fields[this.lastPlace]?.focus();
  }

  private change(code: string): void {
    runInAction(() => (this.currentCode = code));
  }

  private async submit(): Promise<void> {
    const start = this.starts;
    await this.onConfirmAuthCode(this.currentCode);
    await TimeUtils.sleep(kResetDelay);
    if (start === this.starts) this.clearAndReset();
  }
}
