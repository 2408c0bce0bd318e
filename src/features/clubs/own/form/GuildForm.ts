import { computed, observable, runInAction } from 'mobx';
import { GuildRefusal } from '../../models/guildAnswers';
import type { GuildModel } from '../../models/GuildModel';
import { GuildsResultCode, InviteStatus } from '../../models/guildNames';
import { GuildsUtils, kDefaultGuildIcon } from '../../models/GuildsUtils';
import { GuildsTaxonomy } from '../../taxonomy/GuildsTaxonomy';

/** What can be wrong with a field. */
export const GuildFormError = {
  DuplicateNameError: 'in_use',
  ProfaneError: 'profanity',
  ShortNameError: 'short',
} as const;
export type GuildFormError = (typeof GuildFormError)[keyof typeof GuildFormError];

const kShortestName = 3;
export const kLongestName = 24;
export const kLongestDescription = 140;

interface Details {
  readonly description: string;
  readonly inviteStatus: InviteStatus;
  readonly guildIcon: string;
  readonly countryCode: string | undefined;
}

const detailsOf = ({ countryCode, description, guildIcon, inviteStatus }: GuildModel): Details => ({
  description,
  inviteStatus: inviteStatus ?? InviteStatus.Open,
  guildIcon: guildIcon ?? kDefaultGuildIcon,
  countryCode: countryCode || GuildsUtils.kInternationalCountryCode,
});

/** What a club shows of itself, while the player writes it. Each field follows its own part. */
export class GuildForm {
  @observable accessor name = '';
  @observable accessor description = '';
  @observable accessor inviteStatus: InviteStatus = InviteStatus.Open;
  @observable accessor guildIcon: string = kDefaultGuildIcon;
  /** Nothing before it is known where the player lives. */
  @observable accessor countryCode: string | undefined;

  @observable accessor nameError: GuildFormError | undefined;
  @observable accessor descriptionError: GuildFormError | undefined;
  @observable accessor isSaving = false;
  private readonly before: Details | undefined;

  /** `guild`: the club that changes. Its name stays. */
  constructor(guild?: GuildModel) {
    if (!guild) return;
    this.before = detailsOf(guild);
    Object.assign(this, { name: guild.name }, this.before);
  }

  get isFounding(): boolean {
    return this.before === undefined;
  }

  /** Against what the form began with. */
  @computed private get changes(): Partial<Details> {
    const changed = Object.entries(this.before ?? {}).filter(([name, value]) => this[name as keyof Details] !== value);
    return Object.fromEntries(changed.map(([name]) => [name, this[name as keyof Details]]));
  }
  @computed get hasChanges(): boolean {
    return Object.keys(this.changes).length > 0;
  }
  /** The club with the player's changes. What another device has changed meanwhile stays. */
  changesOver(guild: GuildModel): Details {
    return { ...detailsOf(guild), ...this.changes };
  }

  readonly set = <Field extends 'name' | 'description' | 'inviteStatus' | 'guildIcon' | 'countryCode'>(
    field: Field,
    value: GuildForm[Field],
  ): void =>
    runInAction(() => {
      (this as GuildForm)[field] = value;
      if (field === 'name') this.nameError = undefined;
      if (field === 'description') this.descriptionError = undefined;
    });

  /** The reason stands at a field, which may be out of sight. */
  get isWrong(): boolean {
    return this.nameError !== undefined || this.descriptionError !== undefined;
  }

  /** Checks whether the name of a new club is long enough. */
  checkName(): boolean {
    return runInAction(() => {
      this.nameError = undefined;
      this.descriptionError = undefined;
      this.name = this.name.trim();
      if (this.name.length < kShortestName) this.nameError = GuildFormError.ShortNameError;
      return this.nameError === undefined;
    });
  }

  /** Says at the field what the server has found there. Answers whether there is such a field. */
  takeRefusal(error: unknown): boolean {
    const { code, message } = error instanceof GuildRefusal ? error : {};
    if (this.isFounding) GuildsTaxonomy.trackCreateError(code);
    const { GuildNameInUse, InvalidParameters } = GuildsResultCode;
    return runInAction(() => {
      if (code === GuildNameInUse) this.nameError = GuildFormError.DuplicateNameError;
      else if (code !== InvalidParameters) return false;
      else if (message === GuildsUtils.kProfanityNameError) this.nameError = GuildFormError.ProfaneError;
      else if (message === GuildsUtils.kProfanityDescriptionError) this.descriptionError = GuildFormError.ProfaneError;
      else return false;
      return true;
    });
  }

  /** Does nothing while another change is being saved. */
  async save(run: () => Promise<unknown>): Promise<void> {
    if (this.isSaving) return;
    runInAction(() => (this.isSaving = true));
    try {
      await run();
    } finally {
      runInAction(() => (this.isSaving = false));
    }
  }
}
