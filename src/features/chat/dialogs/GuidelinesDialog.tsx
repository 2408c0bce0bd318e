/*
 * Shows the chat rules as a numbered list. The main button and the closing control both set the
 * guidelines flag in the conversation store and differ only in the event that they track. The
 * secondary button opens the safety help, sets no flag and leaves the dialog open, so the player
 * still has to answer it.
 */
import { observer } from 'mobx-react-lite';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { openSafetyHelp, PlayerSafetyTaxonomy } from '@/features/player-safety';
import { BullletList } from '@/ui/controls/BullletList';
import { ButtonType } from '@/ui/dialog/standard/DialogButtonSection';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import '../texts/chatTexts';

/**
 * The text keys are built from these numbers: 2 gives `chat_iad_header_2` and
 * `chat_iad_subtext_2`. A further rule needs both of its texts.
 */
const rules = [1, 2, 3] as const;

/** How players are to talk with each other. */
export const GuidelinesDialog = observer(function GuidelinesDialog() {
  const conversationStore = DependencyContainer.get(DomainStoreTypes.Conversation);
  // `count` is called without its object, so the tracking functions passed in must not depend on
  // `this`.
  const agree = (count: () => void) => {
    conversationStore.setGuidelinesDialogFlag(true);
    count();
  };
  const openHelp = () => {
    PlayerSafetyTaxonomy.trackPlayerSafetyLearnMoreLinkClicked();
    openSafetyHelp();
  };
  const items = rules.map(rule => ({
    title: loc(`chat_iad_header_${rule}`),
    message: loc(`chat_iad_subtext_${rule}`),
  }));
  return (
    <StandardDialog
      bannerText={loc('chat_iad_banner_title')}
      bannerImageSource={Images.banner_player_safety}
      title={loc('chat_iad_title')}
      middleContent={<BullletList items={items} useNumberedList />}
      middleContentStyle={{ paddingHorizontal: 24 }}
      buttonText={loc('chat_iad_primary_cta')}
      onPress={() => agree(PlayerSafetyTaxonomy.trackPlayerSafetyContinueToChat)}
      onClosePress={() => agree(PlayerSafetyTaxonomy.trackPlayerSafetyDismissGuidelines)}
      secondaryButtonText={loc('chat_iad_secondary_cta')}
      secondaryButtonType={ButtonType.Text}
      secondaryButtonProps={{ keepOpenOnPress: true }}
      onPressSecondary={openHelp}
      forceFlow
    />
  );
});
