import { observer } from 'mobx-react-lite';
import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { loc } from '@/core/text/loc';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { SpotlightStep } from '@/ui/tour/SpotlightStep';
import { useGoOn } from '@/ui/tour/TourStep';
import { useEndWithClub } from '../../controls/ClubDialog';
import { GuildsMemberCell } from '../../members/GuildsMemberCell';
import { indexToPointAt, useRankedMembers } from '../../members/useRankedMembers';
import type { GuildModel } from '../../models/GuildModel';
import { GuildsTaxonomy } from '../../taxonomy/GuildsTaxonomy';
import '../texts/ownTexts';

/** Points at a member: there is more behind each of them. */
export const MemberMenuFTUE = observer(function MemberMenuFTUE() {
  const events = DependencyContainer.get(ServiceTypes.EventEmitter);
  const { currentGuild } = DependencyContainer.get(DomainStoreTypes.Guilds);
  useMountEffect(() => GuildsTaxonomy.trackContextMenuFTUEViewed());
  useEndWithClub();
  if (!currentGuild) return null;
  return (
    <SpotlightStep
      request={refCallback => events.emitWithType(AppEvents.GuildMemberCellRefRequest, { refCallback })}
      text={loc('guilds_context_menu_ftue')}
    >
      {() => <CopiedMember guild={currentGuild} />}
    </SpotlightStep>
  );
});

/** A press opens the menu, as it does on the member itself. */
const CopiedMember = observer(function CopiedMember({ guild }: { readonly guild: GuildModel }) {
  const { members, rowOf } = useRankedMembers(guild);
  const goOn = useGoOn();
  const index = indexToPointAt(members);
  const member = members[index];
  const press = () => {
    GuildsTaxonomy.trackContextMenuFTUEClicked();
    goOn();
  };
  return (
    member && (
      <GuildsMemberCell
        displayIndex={index + 1}
        member={member}
        guild={guild}
        isCurrentGuild
        leaderboardUserModel={rowOf(member)}
        onPress={press}
      />
    )
  );
});
