import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { askToSave } from '@/features/profile-editing/later';
import { showErrorDialog } from '@/ui/dialog/error/showErrorDialog';
import { GuildsUtils } from '../../models/GuildsUtils';
import type { GuildForm } from './GuildForm';

interface ScreenNavigation {
  isFocused(): boolean;
  goBack(): void;
}

/** The way out of a club's form: players who go back with changes decide what becomes of them. */
export class WayOut {
  private isFree = false;
  private isAsking = false;

  constructor(
    private readonly form: GuildForm,
    private readonly navigation: ScreenNavigation,
  ) {}

  /** Nothing is left to decide. Without a club there is nothing to save either. */
  get isOpen(): boolean {
    return this.isFree || !this.form.hasChanges || !DependencyContainer.get(DomainStoreTypes.Guilds).hasCurrentGuild;
  }

  readonly saveAndLeave = async (): Promise<void> => {
    if (!this.form.hasChanges || (await this.save())) this.leave();
  };

  /** `isColumnClosing`: the player has pressed beside a tablet's column. */
  async ask(isColumnClosing: boolean): Promise<void> {
    if (this.isAsking) return;
    this.isAsking = true;
    const guildsStore = DependencyContainer.get(DomainStoreTypes.Guilds);
    const save = async () => ((await this.save()) ? 'saved' : 'refused');
    const answer = await askToSave(save, () => !guildsStore.hasCurrentGuild);
    this.isAsking = false;
    if (answer === 'saved' || answer === 'dropped') this.leave(isColumnClosing);
  }

  private leave(isColumnClosing = false): void {
    this.isFree = true;
    if (!this.navigation.isFocused()) return;
    if (isColumnClosing) void DependencyContainer.get(ServiceTypes.Navigation).dismissAllSecondaryScreensAndDialogs();
    else this.navigation.goBack();
  }

  /** Answers whether all is saved. Otherwise the player has been told why. */
  private async save(): Promise<boolean> {
    const { form } = this;
    const guildsStore = DependencyContainer.get(DomainStoreTypes.Guilds);
    const { currentGuild } = guildsStore;
    if (!currentGuild) return false;
    const { kInternationalCountryCode } = GuildsUtils;
    let isSaved = false;
    await form.save(async () => {
      const details = form.changesOver(currentGuild);
      const { countryCode = kInternationalCountryCode, description, guildIcon, inviteStatus } = details;
      try {
        await guildsStore.editGuild(description, inviteStatus, guildIcon, countryCode);
        isSaved = true;
      } catch (error) {
        if (form.takeRefusal(error) || !guildsStore.hasCurrentGuild) return;
        void showErrorDialog({
          errorObject: error,
          debugMessage: 'Error editing guild',
          loggingTag: 'GuildsEdit onSavePress',
        });
      }
    });
    return isSaved;
  }
}
