/** What a chat has in place of its input. */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { GameCreateType } from '@/core/bridge/GameCreateType';
import { isAndroid } from '@/core/build/isAndroid';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import type { GameModel } from '@/features/games';
import type { UserModel } from '@/features/players';
import { StandardSecondaryButton } from '@/ui/buttons/StandardSecondaryButton';
import { FittingText } from '@/ui/platform/FittingText';
import { Fonts, NeutralColors, PrimaryColors } from '@/ui/theme/tokens';
import '../texts/chatTexts';
import { ConversationTaxonomy } from '../ConversationTaxonomy';
import { ConversationState } from '../models/ConversationState';
import { chatColours, unMuteButtonBackgroundColor } from './chatColours';

const Notice = ({ text }: { text: string }) => {
  const isTall = !isAndroid() && DeviceInfoService.usesTabletUI();
  return (
    <View style={[styles.strip, styles.dark, { minHeight: isTall ? 100 : 60 }]}>
      <FittingText numberOfLines={isTall ? 3 : 2} style={styles.text}>
        {text}
      </FittingText>
    </View>
  );
};

export const ConversationDisabledChatFooter = observer(function ConversationDisabledChatFooter() {
  return <Notice text={loc('lrm3_chat_view_disabled_footer_text')} />;
});

export const ConversationRestrictedFooterButton = observer(function ConversationRestrictedFooterButton() {
  return <Notice text={loc('chat_restricted_footer')} />;
});

export const ConversationUnavailable = observer(function ConversationUnavailable() {
  return (
    <View style={[styles.strip, { backgroundColor: chatColours.bar }]}>
      <Text style={[styles.text, { color: chatColours.note }]}>{loc('lrm3_chat_view_unavailable')}</Text>
    </View>
  );
});

/** Shows its children, or why nobody can write here. */
export function OpenChatInput({ chatState, children }: { chatState: ConversationState; children: ReactNode }) {
  if (chatState === ConversationState.Unavailable) return <ConversationUnavailable />;
  if (chatState === ConversationState.Disabled) return <ConversationDisabledChatFooter />;
  if (chatState === ConversationState.Restricted) return <ConversationRestrictedFooterButton />;
  return children;
}

export const ConversationUnmuteFooterButton = observer(function ConversationUnmuteFooterButton({
  user,
}: {
  user: UserModel;
}) {
  const conversationStore = DependencyContainer.get(DomainStoreTypes.Conversation);
  return (
    <View style={[styles.strip, styles.dark]}>
      <StandardSecondaryButton
        buttonSize="medium"
        onPress={() => void conversationStore.unMuteConversation(user.vantrel_account_id)}
      >
        {sprintf(loc('chat_unmute'), user.displayName)}
      </StandardSecondaryButton>
    </View>
  );
});

/** Asks the same opponent for another game, as soon as games can be made. */
export const ConversationRematchButton = observer(function ConversationRematchButton({ game }: { game: GameModel }) {
  const rematches = DependencyContainer.find(ScreenStoreTypes.UserGame);
  const onRematchPressed = () => {
    void rematches?.startRematchFlow(game, GameCreateType.RematchChatScreen);
    const opponentId = game.opponent?.vantrel_account_id ?? 0;
    ConversationTaxonomy.trackChatRematchWithOpponentId(opponentId, game.id);
  };
  return (
    <View style={[styles.strip, { backgroundColor: PrimaryColors.denim }]}>
      {rematches && (
        <StandardSecondaryButton buttonSize="medium" onPress={onRematchPressed}>
          {loc('uibutton_rematch_button_title')}
        </StandardSecondaryButton>
      )}
    </View>
  );
});

const centred: ViewStyle = { alignItems: 'center', justifyContent: 'center' };

const styles = StyleSheet.create({
  strip: { ...centred, minHeight: 64, paddingHorizontal: 24, paddingVertical: 10 },
  dark: { backgroundColor: unMuteButtonBackgroundColor },
  text: { ...Fonts.label2, color: NeutralColors.white, textAlign: 'center' },
});
