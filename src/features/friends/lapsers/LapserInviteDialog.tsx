import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import type { GameModel } from '@/features/games';
import type { UserModel } from '@/features/players';
import { MultiToggleGridSelector } from '@/ui/controls/MultiToggleGridSelector';
import { StandardDialogWithHeader } from '@/ui/dialog/standard/StandardDialogWithHeader';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { ImageBackground } from '@/ui/pictures/ImageBackground';
import { Avatar, getProfileFrameSize } from '@/ui/players/Avatar';
import { AvatarSize, FontNames, NeutralColors } from '@/ui/theme/tokens';
import { LapserInviteOption } from './LapserInviteOption';
import { LapserInviteTaxonomy } from './LapserInviteTaxonomy';
import './texts/lapserTexts';

interface LapserInviteDialogProps {
  /** The way into the game, where there is one already. */
  readonly deeplink: string | undefined;
  readonly game: GameModel;
  readonly opponent: UserModel;
  readonly shareOptions: readonly LapserInviteOption[];
}

const looks = {
  [LapserInviteOption.SMS]: { icon: Images.icon_lapser_sms, label: 'lapser_invite_option_sms' },
  [LapserInviteOption.Messenger]: { icon: Images.icon_lapser_messenger, label: 'lapser_invite_option_messenger' },
  [LapserInviteOption.WhatsApp]: { icon: Images.icon_lapser_whatsapp, label: 'lapser_invite_option_whatsapp' },
  [LapserInviteOption.Email]: { icon: Images.icon_lapser_email, label: 'lapser_invite_option_email' },
  [LapserInviteOption.NativeOS]: { icon: Images.icon_lapser_more, label: 'lapser_invite_option_more' },
} as const;

/** Asks whether to tell an old friend of the game that has just begun. */
export const LapserInviteDialog = observer(function LapserInviteDialog(props: LapserInviteDialogProps) {
  const { deeplink, game, opponent, shareOptions } = props;
  const store = DependencyContainer.get(ScreenStoreTypes.LapserInvite);
  const kind = store.useNewDialog ? 'new_ui' : 'old_ui';
  const options = store.useNewDialog ? [...shareOptions, LapserInviteOption.NativeOS] : shareOptions;
  const [option, setOption] = useState(options[0]);
  useMountEffect(() => LapserInviteTaxonomy.trackDialogShown(kind, options, opponent.id, game.id));
  const countPress = (family: string) => LapserInviteTaxonomy.trackDialogClicked(kind, opponent.id, game.id, family);
  const send = () => {
    if (!option) return;
    countPress(option);
    void store.openShareFlow(option, deeplink, opponent, game);
  };
  return (
    <StandardDialogWithHeader
      debugBreadcrumbName="LapserInviteDialog"
      headerImage={Images.bg_profile_friend}
      topOverflowContent={<Avatar user={opponent} size={AvatarSize.Large} />}
      topOverflowContentHeight={getProfileFrameSize(AvatarSize.Large)}
      title={sprintf(loc('lapser_invite_dialog_title'), opponent.displayName)}
      message={sprintf(loc('lapser_invite_dialog_message'), opponent.displayName)}
      middleContent={
        <MultiToggleGridSelector
          options={options.map(key => ({
            key,
            renderItem: isSelected => <Option option={key} isSelected={isSelected} />,
          }))}
          onItemSelected={key => setOption(key as LapserInviteOption)}
        />
      }
      buttonText={loc('lapser_invite_dialog_button')}
      onPress={send}
      secondaryButtonText={loc('lapser_invite_dialog_close')}
      onPressSecondary={() => countPress('not_now')}
      onClosePress={() => countPress('close')}
    />
  );
});

const Option = observer(
  ({ option, isSelected }: { readonly option: LapserInviteOption; readonly isSelected: boolean }) => (
    <View accessibilityRole="radio" accessibilityState={{ checked: isSelected }} style={styles.option}>
      <ImageBackground
        source={isSelected ? Images.bg_lapser_option_on : Images.bg_lapser_option_off}
        style={styles.tile}
      >
        <Image source={looks[option].icon} style={[styles.icon, isSelected && styles.chosen]} />
      </ImageBackground>
      <Text numberOfLines={1} maxFontSizeMultiplier={1.1} style={styles.label}>
        {loc(looks[option].label)}
      </Text>
    </View>
  ),
);

const styles = StyleSheet.create({
  option: { width: 76, alignItems: 'center', gap: 6, paddingVertical: 4 },
  tile: { width: 48, height: 52, paddingTop: 11, alignItems: 'center' },
  icon: { width: 26, height: 26, tintColor: NeutralColors.slate },
  chosen: { tintColor: NeutralColors.white },
  label: { fontFamily: FontNames.museo300, fontSize: 14, lineHeight: 18, color: NeutralColors.quillInk },
});
