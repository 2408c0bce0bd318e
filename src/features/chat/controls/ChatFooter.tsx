import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import '../texts/chatTexts';
import { ConversationState } from '../models/ConversationState';
import { openGlobalChatSettings } from './openSettings';
import { ConversationBanner, ConversationContent } from './stateViews';

interface ChatFooterProps {
  chatState: ConversationState;
  /** Without rows it has all their room. */
  hasRows: boolean;
  /** Introduces players who write for the first time. */
  introduction?: ReactNode;
  /** Leads from a muted chat to where that can be changed. */
  onMutedPress?: (() => unknown) | undefined;
}

/** What stands between the rows and the input. */
export function ChatFooter({ chatState, hasRows, introduction, onMutedPress }: ChatFooterProps) {
  const room: ViewStyle | undefined = hasRows ? undefined : styles.whole;
  switch (chatState) {
    case ConversationState.NewConversation: {
      const banner = <ConversationBanner message={loc('lrm2_chat_view_null_state')} style={room} />;
      if (!introduction) return banner;
      return (
        <View style={room}>
          {introduction}
          {banner}
        </View>
      );
    }
    case ConversationState.Rematch:
      return <ConversationBanner message={loc('lrm3_chat_view_null_state_rematch')} style={room} />;
    case ConversationState.Unavailable:
      return <ConversationBanner message={loc('lrm3_chat_view_unavailable_state')} style={room} />;
    case ConversationState.Muted:
      return (
        <ConversationContent
          title={loc('lrm3_chat_view_null_state_mute_title')}
          message={loc('lrm3_chat_view_null_state_mute_hidden_messages')}
          linkMessage={loc('lrm3_chat_view_null_state_mute_link')}
          linkMessageAsset={Images.icon_player_safety_muted}
          onPress={onMutedPress}
          overrideStyles={{ root: room }}
        />
      );
    case ConversationState.Disabled:
      return (
        <ConversationContent
          topImageAsset={Images.icon_global_chat_off}
          title={loc('lrm3_chat_view_disabled_state_title')}
          message={loc('lrm3_chat_view_disabled_state_message')}
          linkMessage={loc('lrm3_chat_view_disabled_state_link')}
          linkMessageAsset={Images.icon_settings_profile}
          onPress={openGlobalChatSettings()}
          overrideStyles={{ root: room }}
        />
      );
    case ConversationState.Restricted:
      return (
        <ConversationContent
          topImageAsset={Images.icon_chat_restricted}
          title={loc('lrm3_chat_view_restricted_state_title')}
          message={loc('lrm3_chat_view_restricted_state_message')}
          overrideStyles={{ root: room }}
        />
      );
    default:
      return null;
  }
}

const styles = StyleSheet.create({ whole: { flexGrow: 1, justifyContent: 'center' } });
