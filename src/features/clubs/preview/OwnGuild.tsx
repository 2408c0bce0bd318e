import { observer } from 'mobx-react-lite';
import { useEffect, useState, type ReactNode } from 'react';
import { Image, StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { useDependency } from '@/ui/hooks/useDependency';
import { ScreenWithLoadingSpinner } from '@/ui/loading/ScreenWithLoadingSpinner';
import { ClubNeutralColors, NeutralColors } from '@/ui/theme/tokens';
import { GuildsMemberList } from '../members/GuildsMemberList';
import { GuildSettingsContextMenu } from '../members/GuildSettingsContextMenu';
import type { GuildModel } from '../models/GuildModel';
import { GuildsInfoHeader, useFold } from './GuildsInfoHeader';

/** The player's own club. */
export const OwnGuild = observer(function OwnGuild({ guild, left }: { guild: GuildModel; left?: ReactNode }) {
  const dialogUIStore = useDependency(ScreenStoreTypes.Dialog);
  const isLoaded = useMembers(guild);
  const hasMembers = useDependency(DomainStoreTypes.Guilds).getGuildMembers(guild).length > 1;
  const { fold, onScroll } = useFold();
  const gear = (
    <BetterTouchableOpacity
      accessibilityLabel={loc('guilds_settings')}
      onPress={() => dialogUIStore.show(() => <GuildSettingsContextMenu guild={guild} />)}
      style={styles.gear}
    >
      <Image source={Images.icon_settings_profile} style={styles.sign} />
    </BetterTouchableOpacity>
  );
  return (
    <>
      <GuildsInfoHeader guild={guild} fold={fold} left={left} right={gear} />
      <ScreenWithLoadingSpinner
        name="OwnGuild"
        isLoading={!isLoaded && !hasMembers}
        includeOfflineGamelist
        style={styles.ground}
      >
        <GuildsMemberList guild={guild} isCurrentGuild onScroll={onScroll} scrollEventThrottle={15} />
      </ScreenWithLoadingSpinner>
    </>
  );
});

/** Brings the members' names and pictures, also of those who come later. */
function useMembers(guild: GuildModel): boolean {
  const guildsStore = useDependency(DomainStoreTypes.Guilds);
  const { isOnline } = useDependency(DomainStoreTypes.Connectivity);
  const [isLoaded, setLoaded] = useState(false);
  const ids = guild.memberUserPlids.join();
  useEffect(() => {
    if (!isOnline || ids === '') return;
    void guildsStore.fetchPlayersInGuild(guild).then(() => setLoaded(true));
  }, [guild, guildsStore, ids, isOnline]);
  return isLoaded || !isOnline;
}

const styles = StyleSheet.create({
  ground: { backgroundColor: ClubNeutralColors.bg },
  gear: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  sign: { width: 25, height: 25, tintColor: NeutralColors.white },
});
