/*
 * Decides whether the player may leave the form, and saves on the way out. A press on back leads
 * to one question: correct or drop wrong fields, or save or drop good ones. Saves run in a queue,
 * and their result says whether to go, to stay, or to ask for a proof of the new address. After
 * each wait the form may be over, so the steps that follow check that before they touch the
 * screen.
 */
import { inject, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AuthTaxonomy } from '@/net/login/AuthTaxonomy';
import type { ShellNavigation } from '@/ui/controls/HeaderLeftButton';
import { EditProfileEmailState } from '../email/EditProfileEmailState';
import { showEmailSaved } from '../email/emailDialogs';
import { EditProfileTaxonomy } from '../EditProfileTaxonomy';
import type { EditProfileForm } from './EditProfileForm';
import { askToCorrect, askToSave, askToVerify, tellNotSaved, type SaveResult } from './leavingDialogs';
import { saveProfile } from './saveProfile';

/** The way out of the form: players who have changed something decide what becomes of it. */
export class LeavingForm {
  /** Nothing is left to decide: the screen may go. */
  private mayLeave = false;
  /**
   * Held from the press until the answer, so a second press in between opens no second question.
   */
  private isAsking = false;
  /**
   * The tail of the queue of saves; it starts out settled so that the first save need not wait.
   */
  private lastSave: Promise<unknown> = Promise.resolve();
  /** An address that was saved with the profile. */
  private savedEmail: string | undefined;

  constructor(
    private readonly form: EditProfileForm,
    private readonly navigationService = inject(ServiceTypes.Navigation),
    private readonly identityUIStore = inject(ScreenStoreTypes.VantrelIdentity),
  ) {}

  get isFree(): boolean {
    // Before the profile has loaded, changedFields is empty, so the player can leave at once.
    return this.mayLeave || Object.keys(this.form.changedFields).length === 0;
  }

  /** The screen goes, and nothing keeps it. */
  noteDeparture(isGoingBack: boolean): void {
    // With mayLeave set, handleBackButton has normally counted the press already, and counting
    // here would double it.
    if (isGoingBack && !this.mayLeave) EditProfileTaxonomy.trackBackButtonPressed();
    if (this.form.emailChange.emailState !== EditProfileEmailState.EmailVerified) {
      AuthTaxonomy.trackEmailEditUpdateCancel();
    }
  }

  goBack(dismissAll = false, navigation: ShellNavigation = this.navigationService): void {
    // Must precede the navigation, so that isFree already answers true when the screen starts to
    // go.
    this.mayLeave = true;
    if (dismissAll) void navigation.dismissAllSecondaryScreensAndDialogs();
    else navigation.navigateBack();
  }

  /** However the player goes back, the question stands there once. Closing it means staying. */
  async handleBackButton(dismissAll: boolean, navigation: ShellNavigation): Promise<void> {
    if (this.isAsking) return;
    this.isAsking = true;
    EditProfileTaxonomy.trackBackButtonPressed();
    const { checks, emailChange } = this.form;
    const isWrong = !checks.validateFields() || emailChange.isRefused;
    const mayGo = isWrong ? await askToCorrect() : await this.saveOrDrop();
    // Cleared before the early return, or a player who chose to stay could not be asked again.
    this.isAsking = false;
    if (!mayGo || this.form.isOver) return;
    this.goBack(dismissAll, navigation);
    // On tablets the dialogs go with the screen: this one comes after them.
    if (this.savedEmail) showEmailSaved(this.savedEmail);
  }

  private async saveOrDrop(): Promise<boolean> {
    // Read before the question: once saved, the address no longer counts as changed and would be
    // missing here.
    const { email } = this.form.changedFields;
    EditProfileTaxonomy.trackSaveConfirmationViewed();
    const result = await askToSave(() => this.save());
    if (this.form.isOver) return false;
    if (result === 'dropped') EditProfileTaxonomy.trackSaveConfirmationNoPressed();
    if (result === 'unproved') return this.proveOrRevert();
    if (result === 'saved' && !this.identityUIStore.updateEmailEnabled) this.savedEmail = email;
    // A refused save and a closed question both keep the player on the form.
    return result === 'saved' || result === 'dropped';
  }

  /** All else is saved already. */
  private async proveOrRevert(): Promise<boolean> {
    const answer = await askToVerify();
    if (this.form.isOver || answer === undefined) return false;
    if (answer === 'verify') {
      AuthTaxonomy.trackEmailUpdate();
      this.form.emailChange.codes.navigateToAuthCodeScreen(true);
      return false;
    }
    AuthTaxonomy.trackPlayerSkipsAuthenticationWhileLoggedIn();
    return true;
  }

  /** One after the other: the player may close the question and come back to it. */
  private save(): Promise<SaveResult> {
    EditProfileTaxonomy.trackSaveConfirmationYesPressed();
    // The catch turns a thrown error into a refusal, so one broken save does not block those
    // queued behind it.
    const saving = this.lastSave.then(() => this.saveNow()).catch(() => this.fail());
    this.lastSave = saving;
    return saving;
  }

  private async saveNow(): Promise<SaveResult> {
    // Changes are read when this save's turn comes. What the save before it has noted is no longer
    // among them and is not sent twice.
    const { changedFields: changes, checks, editProfileModel, emailChange, profile } = this.form;
    if (!profile) return 'refused';
    const { email, ...others } = changes;
    const { updateEmailEnabled } = this.identityUIStore;
    if (changes.gender) EditProfileTaxonomy.trackGenderChangeSaved(changes.gender);
    const isFirstEmail = updateEmailEnabled && email && !emailChange.accountEmail;
    // Runs ahead of the profile: if the address cannot be attached, nothing else has been saved
    // yet.
    if (isFirstEmail && !(await emailChange.attachUnverifiedEmailToAccount())) return 'refused';
    // With the identity service the address stays out of the profile's save and takes its own way
    // through a proof.
    const outcome = await saveProfile(profile, updateEmailEnabled ? others : changes);
    if (this.form.isOver) return 'refused';
    if (outcome === 'failed') return this.fail();
    if (outcome !== 'saved') {
      checks.refuse(outcome);
      return 'refused';
    }
    // Notes what was sent, not what the fields hold now, so text typed during the save still
    // counts as a change.
    editProfileModel.noteSaved(updateEmailEnabled ? others : changes);
    if (!emailChange.shouldShowEmailVerificationDialog) return 'saved';
    try {
      // A free address goes on to its proof; a taken one keeps the player here, with the other
      // fields already saved.
      if (!(await emailChange.isTaken(emailChange.address))) return 'unproved';
      emailChange.show(EditProfileEmailState.EmailTaken);
      return 'refused';
    } catch {
      return this.fail();
    }
  }

  private fail(): SaveResult {
    if (!this.form.isOver) tellNotSaved();
    return 'refused';
  }
}
