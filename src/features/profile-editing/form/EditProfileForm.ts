import { action, computed, observable, runInAction } from 'mobx';
import { DomainStoreTypes, inject, ScreenStoreTypes } from '@/core/container';
import type { ProfileModel } from '@/features/players';
import { AuthTaxonomy } from '@/net/login/AuthTaxonomy';
import { EmailChange } from '../email/EmailChange';
import { EditProfileTaxonomy } from '../EditProfileTaxonomy';
import { EditProfileModel, type ChangedFields, type FormFieldName } from './EditProfileModel';
import { FieldChecks } from './FieldChecks';
import { LeavingForm } from './LeavingForm';

/** One visit to the form: what the player sees and types, until they leave. Nothing is saved before that. */
export class EditProfileForm {
  readonly editProfileModel = new EditProfileModel();
  readonly checks: FieldChecks;
  readonly emailChange: EmailChange;
  readonly leaving: LeavingForm;
  @observable accessor isDataLoaded = false;
  /** There is no form without the profile: most of it is never kept on the device. */
  @observable accessor hasFailedToLoad = false;
  /** The player has left the screen. What is still on its way must not touch the next one. */
  isOver = false;

  constructor(
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly identityStore = inject(DomainStoreTypes.VantrelIdentity),
    private readonly identityUIStore = inject(ScreenStoreTypes.VantrelIdentity),
    private readonly configStore = inject(DomainStoreTypes.Config),
  ) {
    this.checks = new FieldChecks(this.editProfileModel, () => this.profile);
    this.emailChange = new EmailChange(this);
    this.leaving = new LeavingForm(this);
  }

  get profile(): ProfileModel | undefined {
    return this.userStore.loggedInUser?.profile;
  }

  /** With the identity service an address needs a proof. An emptied one, or one for which there are no more codes, stays. */
  @computed get changedFields(): ChangedFields {
    const { profile } = this;
    if (!profile || !this.isDataLoaded) return {};
    const { email, ...others } = this.editProfileModel.calculateChangedFields(profile);
    const isEmailKept = this.identityUIStore.updateEmailEnabled && (!email || this.emailChange.isExhausted);
    return email === undefined || isEmailKept ? others : { ...others, email };
  }

  async load(): Promise<void> {
    const { vantrel_account_id: accountId } = this.userStore.loggedInUser ?? {};
    if (!accountId) return;
    runInAction(() => (this.hasFailedToLoad = false));
    const [profiles] = await Promise.all([
      this.userStore.fetchUserProfiles([accountId], true),
      // The player may have followed the link a moment ago.
      this.identityStore.fetchInfo({ isUrgent: this.emailChange.accountEmail?.verified === false }),
    ]);
    // Another attempt may have filled the form meanwhile, and the player types already.
    if (this.isOver || this.isDataLoaded) return;
    if (profiles.length === 0) return runInAction(() => void (this.hasFailedToLoad = true));
    this.fill();
    EditProfileTaxonomy.trackScreenViewed();
    AuthTaxonomy.trackEmailEditUpdateView();
  }

  readonly handleUsernameChange = (text: string): void => {
    EditProfileTaxonomy.trackUsernameChanged();
    this.checks.forget('username');
    this.editProfileModel.set('username', text);
  };

  readonly handleZipCodeChange = (text: string): void => {
    this.checks.forget('zip');
    EditProfileTaxonomy.trackZipChanged();
    this.editProfileModel.set('zip', this.checks.doesSelectedCountryUseNumericZip ? text.replaceAll(/\D/g, '') : text);
  };

  readonly handleEmailChange = (text: string): void => {
    EditProfileTaxonomy.trackEmailChanged();
    this.checks.forget('email');
    // Keyboards put a blank behind an address that they complete.
    this.editProfileModel.set('email', text.trim());
    this.emailChange.beginAnew();
  };

  readonly handleCountryChange = (code: string): void => {
    this.checks.forget('zip');
    this.editProfileModel.set('countryCode', code);
  };

  /** For the fields that need no more than that. */
  readonly setter = (field: FormFieldName) => (text: string) => this.editProfileModel.set(field, text);

  @action private fill(): void {
    const { profile } = this;
    if (!profile) return;
    this.editProfileModel.initialize(profile);
    if (this.identityUIStore.updateEmailEnabled) {
      const isPlaceholder = profile.email
        .toLowerCase()
        .endsWith(`@${this.configStore.getString('PlaceholderEmailDomain')}`);
      this.editProfileModel.fillEmail(this.emailChange.accountEmail?.id ?? (isPlaceholder ? '' : profile.email));
    }
    this.isDataLoaded = true;
  }
}
