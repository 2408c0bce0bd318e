import { observer } from 'mobx-react-lite';
import { type ReactElement, useRef } from 'react';
import {
  FlatList,
  type HostInstance,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  StyleSheet,
  View,
} from 'react-native';
import { AppEvents } from '@/core/events/AppEvents';
import type { UserModel } from '@/features/players';
import { useEventListener } from '@/ui/hooks/useEventListener';
import { smoothList } from '@/ui/layout/smoothList';
import { DividerColors, MainColors, radii, spacing } from '@/ui/theme/tokens';
import type { ViewRequest } from '@/ui/tour/ViewRequest';
import { ClubSurfaceColors } from '../featureColours';
import type { GuildModel } from '../models/GuildModel';
import { GuildsMemberCell } from './GuildsMemberCell';
import { indexToPointAt, useRankedMembers } from './useRankedMembers';

interface MemberListProps {
  readonly guild: GuildModel;
  readonly isCurrentGuild: boolean;
  readonly onScroll?: (event: NativeSyntheticEvent<NativeScrollEvent>) => void;
  readonly scrollEventThrottle?: number;
  readonly listHeaderComponent?: ReactElement | null;
  readonly listFooterComponent?: ReactElement | null;
}

/** All members of a club: by their trophies, and without any by their level. */
export const GuildsMemberList = observer(function GuildsMemberList({
  guild,
  isCurrentGuild,
  onScroll,
  scrollEventThrottle,
  listHeaderComponent,
  listFooterComponent,
}: MemberListProps) {
  const { board, members, rowOf } = useRankedMembers(guild);
  const pointedAt = useRef<HostInstance>(null);
  useEventListener(AppEvents.GuildMemberCellRefRequest, ({ refCallback }: ViewRequest) =>
    refCallback(pointedAt.current),
  );
  const drawMember = ({ item, index }: { item: UserModel; index: number }) => (
    <View
      ref={isCurrentGuild && index === indexToPointAt(members) ? pointedAt : undefined}
      collapsable={false}
      style={[styles.row, index === 0 && styles.first, index === members.length - 1 && styles.last]}
    >
      {index > 0 && <View style={styles.divider} />}
      <GuildsMemberCell
        displayIndex={index + 1}
        member={item}
        guild={guild}
        isCurrentGuild={isCurrentGuild}
        leaderboardUserModel={rowOf(item)}
      />
    </View>
  );
  return (
    <FlatList
      {...smoothList}
      data={members}
      extraData={board}
      keyExtractor={({ id }) => String(id)}
      renderItem={drawMember}
      bounces={false}
      onScroll={onScroll}
      scrollEventThrottle={scrollEventThrottle}
      ListHeaderComponent={listHeaderComponent ?? undefined}
      ListFooterComponent={listFooterComponent ?? undefined}
      contentContainerStyle={styles.content}
    />
  );
});

const styles = StyleSheet.create({
  content: { paddingTop: 12, paddingBottom: 28 },
  row: { marginHorizontal: spacing.listSide, overflow: 'hidden', backgroundColor: MainColors.cardBackground },
  first: { borderTopLeftRadius: radii.card, borderTopRightRadius: radii.card },
  last: {
    borderBottomLeftRadius: radii.card,
    borderBottomRightRadius: radii.card,
    boxShadow: `0 2px 0 ${ClubSurfaceColors.cardBack}`,
  },
  divider: { height: StyleSheet.hairlineWidth, backgroundColor: DividerColors.grey },
});
