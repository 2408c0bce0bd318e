import { observer } from 'mobx-react-lite';
import { type ReactElement, useEffect, useEffectEvent } from 'react';
import { GameCreateType } from '@/core/bridge/GameCreateType';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { comesTrue } from '@/core/utils/comesTrue';
import type { UserModel } from '@/features/players';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import './texts/firstGamesTexts';
import { MultiOpponentSelectorDialog } from './MultiOpponentSelectorDialog';
import { NuxGuidedTourTaxonomy } from './NuxGuidedTourTaxonomy';
import { kNuxStartGameDialog } from './NuxStartGameDialogUIStore';

/** The kinds of opponents who are suggested. */
enum NuxStartGameDialogUserCellType {
  OpenPracticePartner = 'OpenPracticePartner',
  MoveBuddy = 'MoveBuddy',
  RealUser = 'RealUser',
}

function getUserType(user: UserModel): NuxStartGameDialogUserCellType {
  if (user.isOpenPracticePartnerBot) return NuxStartGameDialogUserCellType.OpenPracticePartner;
  return user.isPracticePartnerBot ? NuxStartGameDialogUserCellType.MoveBuddy : NuxStartGameDialogUserCellType.RealUser;
}

const kTrackingPatience = 5 * kSecondInMillis;

const startGameDialogStore = () => DependencyContainer.get(ScreenStoreTypes.NuxStartGameDialog);

const userTypes = () => startGameDialogStore().users.map(getUserType).join('-');
/** As the analytics want it. */
const choice = (numSelected: number) => [numSelected, startGameDialogStore().showFbConnect, userTypes()] as const;

/** Suggests a new player's first opponents. */
export const NuxStartGameDialog = observer(() => {
  const { admitLatecomer, hasLatecomer, hasNobody, preselectNumber, showFbConnect, users } = DependencyContainer.get(
    ScreenStoreTypes.NuxStartGameDialog,
  );
  const dialogController = useDialogController();
  const leave = useEffectEvent(() => {
    if (hasNobody) void dialogController?.dismiss();
  });
  useEffect(() => leave(), [hasNobody]);
  return (
    <MultiOpponentSelectorDialog
      title={loc('nux_start_game_dialog_header_text')}
      message={loc('nux_start_game_dialog_subheader_text')}
      headerSectionOverrides={{ titleProps: { numberOfLines: 1 } }}
      users={users}
      onLatecomer={hasLatecomer ? admitLatecomer : undefined}
      preselectNumber={preselectNumber}
      showFbConnect={showFbConnect}
      userSubtitleUsesDaysSince={false}
      buttonTextNone={loc('nux_start_game_dialog_button_none')}
      gameCreateType={GameCreateType.NuxStartGameDialog}
      getUserType={getUserType}
      trackDialogViewed={trackView}
      trackDialogStartClicked={count => NuxGuidedTourTaxonomy.trackStartGameDialogClick(...choice(count))}
      trackSuccessDialogPlayGameClicked={count =>
        NuxGuidedTourTaxonomy.trackConfirmDialogPlayGameClicked(...choice(count))
      }
      trackFacebookConnectClicked={NuxGuidedTourTaxonomy.trackFBConnectCell}
      onDialogDismiss={askBeforeLeaving}
      onBegun={opponentIds => startGameDialogStore().finish(opponentIds)}
      onNone={showNuxStartGameDialog}
    />
  );
});

const show = (dialog: ReactElement) =>
  DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => dialog, { name: kNuxStartGameDialog });

export const showNuxStartGameDialog = () => show(<NuxStartGameDialog />);

/** Once, however often the player comes back to the dialog. */
async function trackView(numSelected: number): Promise<void> {
  const store = startGameDialogStore();
  if (store.hasTrackedDialogViewed) return;
  await comesTrue(() => userTypes() !== '', kTrackingPatience);
  NuxGuidedTourTaxonomy.trackStartGameDialogView(...choice(numSelected));
  store.onTrackDialogViewed();
}

function askBeforeLeaving(numSelected: number): void {
  NuxGuidedTourTaxonomy.trackStartGameDialogDismiss(...choice(numSelected));
  // A link that comes now must find the dialog too.
  show(<NuxStartGameCloseConfirmationDialog onConfirmPress={leave} onGoBackPress={goBack} />);
}

function leave(): void {
  NuxGuidedTourTaxonomy.trackConfirmationDialogDismiss();
  void startGameDialogStore().playWithInviter();
  startGameDialogStore().finish();
}

function goBack(): void {
  showNuxStartGameDialog();
  NuxGuidedTourTaxonomy.trackConfirmationDialogCancel();
}

interface NuxStartGameCloseConfirmationDialogProps {
  readonly onConfirmPress: () => void;
  readonly onGoBackPress: () => void;
}

const NuxStartGameCloseConfirmationDialog = observer(
  ({ onConfirmPress, onGoBackPress }: NuxStartGameCloseConfirmationDialogProps) => (
    <StandardDialog
      forceFlow
      title={loc('new_react_dialog_close_confirmation_title')}
      message={loc('new_react_dialog_close_confirmation_message')}
      buttonText={loc('new_react_dialog_close_confirmation_button_text')}
      onPress={onConfirmPress}
      secondaryButtonText={loc('new_react_dialog_close_confirmation_secondary_button_text')}
      onPressSecondary={onGoBackPress}
    />
  ),
);
