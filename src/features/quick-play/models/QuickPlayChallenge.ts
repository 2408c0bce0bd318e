import type { ChallengeModel } from '@/features/challenges';

type ByKey<Value> = Readonly<Record<string, Value | undefined>>;

/** What an event says, by the names that its server gives the texts. Nobody promises that any is there. */
export type QuickPlayTexts = Readonly<Record<string, unknown>>;

/** What an event looks like. The experiment may name a key: what stands under it takes the place of the rest. */
export interface IQuickPlayEventConfigData {
  readonly styles?: unknown;
  readonly assets?: unknown;
  readonly override_strings?: ByKey<ByKey<QuickPlayTexts>>;
  readonly override_styles?: ByKey<unknown>;
  readonly override_assets?: ByKey<unknown>;
}

/** The event during which quick play is on. */
export class QuickPlayChallenge {
  constructor(readonly challengeModel: ChallengeModel) {}

  get config(): IQuickPlayEventConfigData | undefined {
    return this.challengeModel.configData as IQuickPlayEventConfigData | undefined;
  }

  get localizedData(): QuickPlayTexts | null {
    return this.challengeModel.localizedConfigData as QuickPlayTexts | null;
  }
}
