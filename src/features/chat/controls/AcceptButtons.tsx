import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import type { GameModel } from '@/features/games';
import type { UserModel } from '@/features/players';
import { StandardPrimaryButton } from '@/ui/buttons/StandardPrimaryButton';
import { StandardSecondaryButton } from '@/ui/buttons/StandardSecondaryButton';
import '../texts/chatTexts';
import { ConversationFeatureTaxonomy, ConversationTaxonomy } from '../ConversationTaxonomy';
import { chatColours } from './chatColours';

interface AcceptButtonsProps {
  user: UserModel;
  game: GameModel;
  conversationId: string;
}

/** The choice that a player makes once for each opponent. */
export const AcceptButtons = observer(function AcceptButtons({ user, game, conversationId }: AcceptButtonsProps) {
  const conversationStore = DependencyContainer.get(DomainStoreTypes.Conversation);
  const partnerId = user.vantrel_account_id;
  const count = (choice: string) => ConversationTaxonomy.trackOptInCTAButtonClicked(choice, game.id, partnerId);
  const accept = () => {
    conversationStore.optIntoConversation(conversationId);
    count(ConversationFeatureTaxonomy.accept);
  };
  const mute = () => {
    void conversationStore.muteConversation(partnerId);
    count(ConversationFeatureTaxonomy.mute);
  };
  return (
    <View style={styles.buttons}>
      <StandardPrimaryButton buttonSize="large" onPress={accept}>
        {loc('uibutton_accept_button_title')}
      </StandardPrimaryButton>
      <StandardSecondaryButton buttonSize="large" onPress={mute}>
        <Image source={Images.icon_chat_mute_off} style={styles.icon} /> {loc('uibutton_mute_button_title')}
      </StandardSecondaryButton>
    </View>
  );
});

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 14 },
  icon: { width: 20, height: 20, tintColor: chatColours.name },
});
