import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import type { UserModel } from '@/features/players';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { ButtonType } from '@/ui/dialog/standard/DialogButtonSection';
import { StandardDialogWithHeader } from '@/ui/dialog/standard/StandardDialogWithHeader';
import { LoadingSpinner } from '@/ui/loading/LoadingSpinner';
import { Avatar, getProfileFrameSize } from '@/ui/players/Avatar';
import { AvatarSize } from '@/ui/theme/tokens';
import { PlayerSafetyFeatureTaxonomy, PlayerSafetyTaxonomy } from '../PlayerSafetyTaxonomy';
import '../texts/safetyTexts';
import { blockPlayer } from './blockPlayer';

interface BlockUserDialogProps {
  readonly user: UserModel;
  /** Where the block is offered, for the count. */
  readonly fromScreen?: string;
  readonly overrideTitle?: string;
  readonly overrideButtonText?: string;
  /** The text of the button that blocks nobody. */
  readonly overrideSecondaryButtonText?: string;
  readonly shouldNavigateToGamesList?: boolean;
}

/** Asks before a block, and waits for the server. The safe answer is the one that stands out. */
export const BlockUserDialog = observer(function BlockUserDialog({
  user,
  fromScreen,
  overrideTitle,
  overrideButtonText,
  overrideSecondaryButtonText,
  shouldNavigateToGamesList = false,
}: BlockUserDialogProps) {
  const controller = useDialogController();
  const { isOnline } = DependencyContainer.get(DomainStoreTypes.Connectivity);
  const [isWaiting, setWaiting] = useState(false);
  const count = (action: string) =>
    PlayerSafetyTaxonomy.trackBlockUserDialog(action, user.vantrel_account_id, fromScreen);
  const block = () => {
    count(PlayerSafetyFeatureTaxonomy.block);
    setWaiting(true);
    return blockPlayer(user, controller, shouldNavigateToGamesList);
  };
  return (
    <StandardDialogWithHeader
      debugBreadcrumbName="BlockUserDialog"
      topOverflowContent={<Avatar user={user} size={AvatarSize.Large} includePresence={false} />}
      topOverflowContentHeight={getProfileFrameSize(AvatarSize.Large)}
      title={overrideTitle ?? sprintf(loc('player_safety_block_title'), user.displayName)}
      message={loc('player_safety_block_message')}
      buttonText={overrideSecondaryButtonText ?? loc('player_safety_block_cancel')}
      buttonProps={{ disabled: isWaiting }}
      onPress={() => count(Taxonomy.cancel)}
      secondaryButtonText={overrideButtonText ?? loc('player_safety_block_confirm')}
      secondaryButtonType={ButtonType.Stroke}
      secondaryButtonProps={{
        keepOpenOnPress: true,
        disabled: isWaiting || !isOnline,
        ...(isWaiting && { drawFace: () => <LoadingSpinner style={styles.spinner} /> }),
        ...(!isOnline && { style: styles.flat }),
      }}
      onPressSecondary={block}
      onClosePress={() => count(Taxonomy.dismiss)}
    />
  );
});

const styles = StyleSheet.create({ spinner: { width: 28, height: 28 }, flat: { opacity: 0.45 } });
