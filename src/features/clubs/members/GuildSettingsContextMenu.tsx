import { observer } from 'mobx-react-lite';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { ErrorDialog } from '@/ui/dialog/error/ErrorDialog';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { GuildsIcon } from '../controls/GuildsIcon';
import { nameOf } from '../controls/guildTexts';
import type { GuildModel } from '../models/GuildModel';
import { GuildsIconSize } from '../models/GuildsUtils';

const kIcon = 110;

/** What can be done about a club, behind the gear of its page. */
export const GuildSettingsContextMenu = observer(function GuildSettingsContextMenu({ guild }: { guild: GuildModel }) {
  const isOwn = guild === DependencyContainer.get(DomainStoreTypes.Guilds).currentGuild;
  return (
    <StandardDialog
      debugBreadcrumbName="GuildSettingsContextMenu"
      topOverflowContent={
        <GuildsIcon name={guild.guildIcon} size={GuildsIconSize.Medium} tier={guild.tier} iconSideLength={kIcon} />
      }
      topOverflowContentHeight={kIcon}
      title={nameOf(guild)}
      {...(isOwn && { buttonText: loc('guilds_profile_leave_button_title'), onPress: () => void leave() })}
    />
  );
});

async function leave(): Promise<void> {
  try {
    await DependencyContainer.get(ScreenStoreTypes.Guilds).leaveCurrentGuild();
  } catch (error) {
    DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => (
      <ErrorDialog
        errorObject={error}
        debugMessage="Error leaving current guild"
        loggingTag="GuildSettingsContextMenu onLeavePress"
      />
    ));
  }
}
