/*
 * Describes the notice of refilled tickets: its texts, where a click leads, what is tracked and
 * how it is drawn inside the app. One function supplies the texts both to the config and to the
 * inline view, so the two say the same.
 */
import { Image, StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { DeepLinkAction } from '@/shell/links/vocabulary/deepLinkNames';
import { DeepLinkScreen } from '@/shell/links/vocabulary/DeepLinkScreen';
import type { LocalNotificationConfig } from '@/shell/notifications/local/LocalNotificationProvider';
import { DefaultInlineNotification } from '@/ui/notices/DefaultInlineNotification';
import { QPEFeatureTaxonomy, QuickPlayEventsTaxonomy } from '../QuickPlayEventsTaxonomy';
import '../texts/quickPlayTexts';

/**
 * A function and not a constant, so that the texts are looked up whenever they are needed and not
 * once at import.
 */
const info = () => ({
  title: loc('lrm3_quick_play_event_lobby_title'),
  message: loc('lrm3_quick_play_events_energy_refilled_inline_notification'),
});

/** What the notice of full tickets says to players who have the app open, and where it leads. */
export const quickPlayEventsEnergyRefilledNotificationConfig = {
  info,
  action: () => {
    void DependencyContainer.get(ScreenStoreTypes.DeepLink).handleParameters({
      qv_action: DeepLinkAction.Navigate,
      qv_screen: DeepLinkScreen.QuickPlayEvents,
      qv_user_authentication_not_required: false,
      qv_wait_for_optimizations: true,
    });
    // Runs without waiting for the navigation above, so the click is counted even if the link
    // takes long or leads nowhere.
    QuickPlayEventsTaxonomy.trackNotifClicked(QPEFeatureTaxonomy.energyRefill);
  },
  onShowInline: () => QuickPlayEventsTaxonomy.trackInlineNotifViewed(QPEFeatureTaxonomy.energyRefill),
  renderInlineContent: () => (
    <DefaultInlineNotification
      {...info()}
      renderLeftDecoration={() => (
        <Image source={Images.qpe_icon_ticket_small} resizeMode="contain" style={styles.ticket} />
      )}
    />
  ),
} satisfies LocalNotificationConfig;

/**
 * Stands below its use, which works because the sheet is read only when the inline content is
 * rendered.
 */
const styles = StyleSheet.create({ ticket: { alignSelf: 'center', width: 50, height: 42 } });
