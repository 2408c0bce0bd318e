import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { GuildsTrophyRewardCapsule } from '../controls/GuildsTrophyRewardCapsule';

/** Below the card of films: what each brings. */
export default observer(function WatchToEarnReward() {
  const { watchToEarnTrophyReward } = DependencyContainer.get(DomainStoreTypes.GuildsTrophy);
  return (
    <View style={styles.row}>
      <FittingText numberOfLines={1} minimumFontScale={0.7} style={styles.text}>
        {loc('guilds_trophy_card_watch_to_earn_footer_description')}
      </FittingText>
      <GuildsTrophyRewardCapsule reward={watchToEarnTrophyReward} />
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', height: 48, paddingHorizontal: 15, paddingBottom: 8, gap: 10 },
  text: { flex: 1, fontFamily: FontNames.museo700, fontSize: 16, lineHeight: 20, color: NeutralColors.quillInk },
});
