import { observer } from 'mobx-react-lite';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { Avatar } from '@/ui/players/Avatar';
import { AvatarSize } from '@/ui/theme/tokens';
import '../texts/referralTexts';

interface GameInviteRecipientDialogProps {
  readonly game: { readonly id: number; readonly opponent?: { readonly id: number } | undefined };
}

/** Somebody has begun a game with the player, and waits for their first move. */
const GameInviteRecipientDialog = observer(function GameInviteRecipientDialog({
  game,
}: GameInviteRecipientDialogProps) {
  const play = () => {
    DependencyContainer.get(ScreenStoreTypes.UserGame).agreedGameId = game.id;
    DependencyContainer.get(DomainStoreTypes.Game).openGame(game.id);
  };
  const opponent = DependencyContainer.get(DomainStoreTypes.User).getUser(game.opponent?.id ?? 0);
  return (
    <StandardDialog
      debugBreadcrumbName="GameInviteRecipientDialog"
      topOverflowContent={<Avatar user={opponent} size={AvatarSize.Large} includeFrame={false} />}
      topOverflowContentHeight={AvatarSize.Large}
      title={loc('game_invite_recipient_dialog_title')}
      message={sprintf(loc('game_invite_recipient_dialog_subtitle'), opponent?.displayName)}
      buttonText={loc('game_invite_recipient_dialog_play_now')}
      onPress={play}
    />
  );
});

export default GameInviteRecipientDialog;
