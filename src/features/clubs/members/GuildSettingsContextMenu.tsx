import { observer } from 'mobx-react-lite';
import { Image, StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { showErrorDialog } from '@/ui/dialog/error/showErrorDialog';
import { ButtonType } from '@/ui/dialog/standard/DialogButtonSection';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { NeutralColors } from '@/ui/theme/tokens';
import { useEndWithClub } from '../controls/ClubDialog';
import { GuildsIcon } from '../controls/GuildsIcon';
import { nameOf } from '../controls/guildTexts';
import type { GuildModel } from '../models/GuildModel';
import { GuildsIconSize } from '../models/GuildsUtils';

const kIcon = 110;

interface GuildProps {
  readonly guild: GuildModel;
}

/** In the head of a club's page: what else can be done about it. */
export const GuildGear = ({ guild }: GuildProps) => (
  <BetterTouchableOpacity
    accessibilityRole="button"
    accessibilityLabel={loc('guilds_settings')}
    onPress={() =>
      DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => <GuildSettingsContextMenu guild={guild} />)
    }
    style={styles.gear}
  >
    <Image source={Images.icon_settings_profile} style={styles.sign} />
  </BetterTouchableOpacity>
);

/** Players leave their own club here, and report any. */
export const GuildSettingsContextMenu = observer(function GuildSettingsContextMenu({ guild }: GuildProps) {
  const isOwn = guild === DependencyContainer.get(DomainStoreTypes.Guilds).currentGuild;
  useEndWithClub(isOwn);
  const report = () =>
    void DependencyContainer.get(ServiceTypes.Navigation).navigate({
      routeName: NavigationRouteName.GuildsReport,
      params: { guild },
    });
  const reportText = loc('guilds_profile_report_button_title');
  return (
    <StandardDialog
      debugBreadcrumbName="GuildSettingsContextMenu"
      topOverflowContent={
        <GuildsIcon name={guild.guildIcon} size={GuildsIconSize.Medium} tier={guild.tier} iconSideLength={kIcon} />
      }
      topOverflowContentHeight={kIcon}
      title={nameOf(guild)}
      buttonText={isOwn ? loc('guilds_profile_leave_button_title') : reportText}
      onPress={isOwn ? () => void leave() : report}
      {...(isOwn && {
        secondaryButtonText: reportText,
        secondaryButtonType: ButtonType.Stroke,
        onPressSecondary: report,
      })}
    />
  );
});

async function leave(): Promise<void> {
  try {
    await DependencyContainer.get(ScreenStoreTypes.Guilds).leaveCurrentGuild();
  } catch (error) {
    void showErrorDialog({
      errorObject: error,
      debugMessage: 'Error leaving current guild',
      loggingTag: 'GuildSettingsContextMenu onLeavePress',
    });
  }
}

const styles = StyleSheet.create({
  gear: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  sign: { width: 25, height: 25, tintColor: NeutralColors.white },
});
