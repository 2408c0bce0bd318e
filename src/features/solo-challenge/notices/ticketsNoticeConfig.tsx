/*
 * Describes the notice of full tickets: its title, where it leads and how it is drawn while the
 * app is open, with the action and the in-app message taken from the `ticketsNotice` of the common
 * store.
 */
import { Image, StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import type { LocalNotificationConfig } from '@/shell/notifications/local/LocalNotificationProvider';
import { DefaultInlineNotification } from '@/ui/notices/DefaultInlineNotification';

/**
 * Looked up at each call, so the store need not be in the container when this module is loaded.
 */
const series = () => DependencyContainer.get(ScreenStoreTypes.SoloChallengeCommon);

/** The tickets are full. Its words come with it; with the app open it has some of its own. */
export const ticketsNoticeConfig: LocalNotificationConfig = {
  info: () => ({ title: loc('lrm3_solo_series') }),
  action: () => series().ticketsNotice.open(),
  renderInlineContent: () => (
    <DefaultInlineNotification
      title={loc('lrm3_solo_series')}
      message={series().ticketsNotice.inlineMessage}
      renderLeftDecoration={() => <Image source={Images.sc_ticket_small} resizeMode="contain" style={styles.picture} />}
    />
  ),
};

const styles = StyleSheet.create({ picture: { alignSelf: 'center', width: 50, height: 42 } });
