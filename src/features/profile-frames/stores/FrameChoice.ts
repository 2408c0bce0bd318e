import { runInAction } from 'mobx';
import type { ProfileModel } from '@/features/players';

type FrameId = ProfileModel['profile_frame_id'];

/**
 * The frame that a player wears. It shows at once; the saves follow one after the other. When the last choice is refused
 * the frame comes back that the server has.
 */
export class FrameChoice {
  private wanted: FrameId;
  private saved: FrameId;
  private openSaves = 0;
  private lastSave: Promise<unknown> = Promise.resolve();

  constructor(
    readonly profile: ProfileModel,
    private readonly save: (frameId: string) => Promise<boolean>,
  ) {}

  async choose(frameId: string | null): Promise<boolean> {
    if (this.openSaves === 0) this.saved = this.profile.profile_frame_id;
    this.openSaves += 1;
    this.show(frameId);
    const saving = this.lastSave.then(() => this.save(frameId ?? ''));
    this.lastSave = saving;
    const isSaved = await saving;
    this.openSaves -= 1;
    if (isSaved) this.saved = frameId;
    // The answer has replaced what the player has chosen since: this puts it back.
    this.show(this.isSaving ? this.wanted : this.saved);
    return isSaved;
  }

  /** There is a later choice, which counts. */
  get isSaving(): boolean {
    return this.openSaves > 0;
  }

  /** The profile was fetched again: what the player has chosen meanwhile is newer. */
  keep(): void {
    if (this.isSaving) this.show(this.wanted);
  }

  private show(frameId: FrameId): void {
    this.wanted = frameId;
    runInAction(() => (this.profile.profile_frame_id = frameId));
  }
}
