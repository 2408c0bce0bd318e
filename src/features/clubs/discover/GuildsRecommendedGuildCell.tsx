import { observer } from 'mobx-react-lite';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { spokenLabel } from '@/core/text/spokenLabel';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { FittingText } from '@/ui/platform/FittingText';
import { Fonts, FontNames, MainColors, NeutralColors } from '@/ui/theme/tokens';
import { GuildLine } from '../controls/GuildLine';
import { GuildsIcon } from '../controls/GuildsIcon';
import { clubLine, nameOf } from '../controls/guildTexts';
import type { GuildModel } from '../models/GuildModel';
import { GuildsIconSize } from '../models/GuildsUtils';
import { kAutoDismissTooltipTime } from '../stores/GuildsUIStore';
import { GuildsTaxonomy } from '../taxonomy/GuildsTaxonomy';
import { GuildsRecommendedGuildCellButtonWithTooltip, tooltipEventOf } from './GuildsRecommendedGuildCellButton';

interface CellProps {
  readonly guild: GuildModel;
  readonly isSearch?: boolean;
  readonly style?: StyleProp<ViewStyle>;
}

/** A club that the player could join. */
export const GuildsRecommendedGuildCell = observer(function GuildsRecommendedGuildCell({
  guild,
  isSearch = false,
  style,
}: CellProps) {
  const { currentGuild } = DependencyContainer.get(DomainStoreTypes.Guilds);
  const isOwn = guild === currentGuild;
  const open = () => {
    if (isOwn) return;
    GuildsTaxonomy.trackDiscoverGuildClick(guild.guildId, currentGuild?.guildId);
    const destination = { routeName: NavigationRouteName.GuildPreview, params: { guildId: guild.guildId } };
    void DependencyContainer.get(ServiceTypes.Navigation).navigate(destination);
  };
  return (
    <View style={[styles.row, style]}>
      <BetterTouchableOpacity
        accessibilityLabel={spokenLabel(nameOf(guild), clubLine(guild))}
        onPress={open}
        style={styles.club}
      >
        <GuildsIcon name={guild.guildIcon} size={GuildsIconSize.Small} tier={guild.tier} iconSideLength={46} />
        <View style={styles.texts}>
          <FittingText numberOfLines={1} minimumFontScale={0.8} style={styles.name}>
            {nameOf(guild)}
          </FittingText>
          <GuildLine guild={guild} textStyle={styles.line} />
        </View>
      </BetterTouchableOpacity>
      {!isOwn && (
        <GuildsRecommendedGuildCellButtonWithTooltip
          guild={guild}
          isSearch={isSearch}
          event={tooltipEventOf(guild)}
          tooltipPosition="below"
          arrowAlignment="right"
          useStandardTooltip
          useDynamicPositioning
          autoDismiss={kAutoDismissTooltipTime}
          onTooltipShown={() => markNoteSeen(guild)}
        />
      )}
    </View>
  );
});

/** What becomes of a request is explained once. */
export function markNoteSeen(guild: GuildModel): void {
  const isAboutRequest = DependencyContainer.get(DomainStoreTypes.Guilds).isRequestingToJoinGuild(guild);
  if (isAboutRequest) DependencyContainer.get(ScreenStoreTypes.Guilds).seenGuildsFirstJoinRequest();
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingRight: 13, backgroundColor: MainColors.cardBackground },
  club: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minWidth: 0,
    minHeight: 76,
    paddingVertical: 8,
    paddingHorizontal: 12,
  },
  texts: { flex: 1, minWidth: 0 },
  name: { fontFamily: FontNames.museo700, fontSize: 18, lineHeight: 23, color: NeutralColors.quillInk },
  line: { ...Fonts.body, fontSize: 15, lineHeight: 20, color: NeutralColors.slate },
});
