import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { TimeUtils } from '@/core/time/TimeUtils';
import { ClubDialog } from '../../controls/ClubDialog';
import '../texts/ownTexts';

/** Explains what a refusal means. Closing the dialog refuses nobody. */
export async function askWhetherToReject(): Promise<boolean> {
  const rest = DependencyContainer.get(DomainStoreTypes.Config).getNumber('GuildsJoinRequestRejectedCooldown');
  const controller = DependencyContainer.get(ScreenStoreTypes.Dialog).show<boolean>(() => (
    <ClubDialog
      title={loc('guilds_reject_dialog_title')}
      message={sprintf(loc('guilds_reject_dialog_content'), TimeUtils.getLocalizedLongTimeIntervalText(rest, true))}
      buttonText={loc('guilds_reject_dialog_button')}
      onPress={() => controller.setResult(true)}
    />
  ));
  await controller.whenDismissed;
  return controller.result === true;
}
