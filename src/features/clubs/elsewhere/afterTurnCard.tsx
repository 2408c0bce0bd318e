import { observer } from 'mobx-react-lite';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import {
  AfterTurnBaseCell,
  type AfterTurnCard,
  type AfterTurnCellData,
  type AfterTurnCellProps,
  AfterTurnCellType,
  AfterTurnConstants,
} from '@/features/after-turn';
import { ClubPrimaryColors } from '@/ui/theme/tokens';
import { GuildsIcon } from '../controls/GuildsIcon';
import { clubLine, nameOf } from '../controls/guildTexts';
import { clubButton } from '../featureColours';
import { GuildsIconSize } from '../models/GuildsUtils';
import { GuildsTaxonomy } from '../taxonomy/GuildsTaxonomy';

interface ClubCellData extends AfterTurnCellData {
  readonly guildId: string;
}

const store = () => DependencyContainer.get(DomainStoreTypes.Guilds);
const screens = () => DependencyContainer.get(ScreenStoreTypes.Guilds);
const guildOf = ({ guildId }: ClubCellData) => store().getGuild(Number(guildId));

const AfterTurnClubCell = observer(function AfterTurnClubCell({
  model,
  onRemoveItem,
}: AfterTurnCellProps<ClubCellData>) {
  return (
    <AfterTurnBaseCell
      model={model}
      onRemoveItem={onRemoveItem}
      stripeColor={ClubPrimaryColors.purple}
      buttonColors={clubButton}
      pulseColor={ClubPrimaryColors.purple}
    >
      <GuildsIcon
        name={guildOf(model)?.guildIcon}
        size={GuildsIconSize.Medium}
        iconSideLength={AfterTurnConstants.avatarSize - 6}
      />
    </AfterTurnBaseCell>
  );
});

export default {
  build() {
    const { firstOpenRecommendation: guild } = screens();
    if (!guild) return [];
    return [
      {
        cellType: AfterTurnCellType.ClubQuickJoin,
        buttonText: loc('guilds_one_click_join_cta'),
        title: nameOf(guild),
        subtitle: clubLine(guild),
        guildId: guild.guildId,
      },
    ];
  },
  leavesDrawer: true,
  async press(cell) {
    GuildsTaxonomy.trackEOGQuickJoinClick(cell.guildId);
    const guild = guildOf(cell);
    const hasJoined = guild !== undefined && (await screens().joinAtOnce(guild));
    return { shouldRemoveCell: hasJoined, isInVain: !hasJoined };
  },
  isOver: cell => store().hasCurrentGuild || screens().firstOpenRecommendation?.guildId !== cell.guildId,
  Cell: AfterTurnClubCell,
} satisfies AfterTurnCard<ClubCellData>;
