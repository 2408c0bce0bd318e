/*
 * Draws a row of share buttons and reports a tap as the key of its channel. A table ties each
 * channel to a picture and a text key; the component filters the table's keys by the visibility
 * flags and draws one `ShareOption` for each key that is left.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import '../texts/friendsTexts';
import type { ShareChannel } from './sendInvitation';
import { ShareOption } from './ShareOption';

/**
 * The order of the keys is the order on screen. `satisfies` makes the compiler demand an entry for
 * each `ShareChannel`, yet keeps the exact text keys for `loc`.
 */
const looks = {
  facebook: { imageSource: Images.icon_referral_facebook, label: 'invite_friend_dialog_facebook' },
  mail: { imageSource: Images.icon_referral_email, label: 'invite_friend_dialog_mail' },
  sms: { imageSource: Images.icon_referral_message, label: 'invite_friend_dialog_sms' },
  // Players know Messenger by its owner's name.
  messenger: { imageSource: Images.icon_referral_messenger, label: 'invite_friend_dialog_facebook' },
  more: { imageSource: Images.icon_referral_other, label: 'invite_friend_dialog_more' },
} as const satisfies Record<ShareChannel, object>;

interface ShareOptionsProps {
  readonly onSharePressed: (channel: ShareChannel) => unknown;
  readonly containerStyle?: StyleProp<ViewStyle>;
  readonly textStyle?: StyleProp<TextStyle>;
  readonly showFacebook?: boolean | undefined;
  readonly showMessenger?: boolean | undefined;
}

/** The ways to invite somebody, in a row. */
export const ShareOptions = observer(function ShareOptions({
  onSharePressed,
  containerStyle,
  textStyle,
  showFacebook = false,
  showMessenger = false,
}: ShareOptionsProps) {
  // Without flags the row is mail, sms, more; with `showMessenger` alone it is mail, sms,
  // messenger, more.
  const isShown = { facebook: showFacebook, mail: true, sms: true, messenger: showMessenger, more: true };
  const channels = (Object.keys(looks) as ShareChannel[]).filter(channel => isShown[channel]);
  return (
    <View style={[styles.row, containerStyle]}>
      {channels.map(channel => (
        <ShareOption
          key={channel}
          imageSource={looks[channel].imageSource}
          buttonLabel={loc(looks[channel].label)}
          buttonLabelStyle={textStyle}
          onPress={() => onSharePressed(channel)}
        />
      ))}
    </View>
  );
});

const styles = StyleSheet.create({ row: { flexDirection: 'row', justifyContent: 'center' } });
