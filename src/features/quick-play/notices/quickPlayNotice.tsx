/*
 * Builds the config of a notification from the three things that differ between notices: text,
 * picture and tracking word. The title, the destination and the layout are the same for each of
 * them.
 */
import { Image, type ImageSourcePropType, StyleSheet } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { DeepLinkAction } from '@/shell/links/vocabulary/deepLinkNames';
import { DeepLinkScreen } from '@/shell/links/vocabulary/DeepLinkScreen';
import type { LocalNotificationConfig } from '@/shell/notifications/local/LocalNotificationProvider';
import { DefaultInlineNotification } from '@/ui/notices/DefaultInlineNotification';
import { QuickPlayEventsTaxonomy } from '../QuickPlayEventsTaxonomy';
import '../texts/quickPlayTexts';

interface QuickPlayNotice {
  /**
   * Text and picture come as functions because configs may be built while modules load; they are
   * called only once the notice is needed.
   */
  readonly message: () => string;
  readonly picture: () => ImageSourcePropType;
  /** For the analytics: what it is about. */
  readonly word: string;
}

/** A notice that leads into the lobby, and what it says to players who have the app open. */
export function quickPlayNotice({ message, picture, word }: QuickPlayNotice) {
  // Called for the config and again for the inline view, so message can run more than once for one
  // notice and should have no side effects.
  const info = () => ({ title: loc('lrm3_quick_play_event_lobby_title'), message: message() });
  return {
    info,
    action: () => {
      void DependencyContainer.get(ScreenStoreTypes.DeepLink).handleParameters({
        qv_action: DeepLinkAction.Navigate,
        qv_screen: DeepLinkScreen.QuickPlayEvents,
        qv_user_authentication_not_required: false,
        qv_wait_for_optimizations: true,
      });
      // The link is not awaited, so the click is tracked at once, however the navigation ends.
      QuickPlayEventsTaxonomy.trackNotifClicked(word);
    },
    onShowInline: () => QuickPlayEventsTaxonomy.trackInlineNotifViewed(word),
    renderInlineContent: () => (
      <DefaultInlineNotification
        {...info()}
        renderLeftDecoration={() => <Image source={picture()} resizeMode="contain" style={styles.picture} />}
      />
    ),
  } satisfies LocalNotificationConfig;
}

const styles = StyleSheet.create({ picture: { alignSelf: 'center', width: 50, height: 42 } });
