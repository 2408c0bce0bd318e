import { observer } from 'mobx-react-lite';
import { FlatList, StatusBar, StyleSheet, View } from 'react-native';
import { loc } from '@/core/text/loc';
import { TrophySourcesType } from '@/features/clubs';
import { ClubHead } from '@/features/clubs/later';
import { belowBanner } from '@/shell/headers/BelowBanner';
import { FocusedBackLayer } from '@/shell/navigation/FocusedBackLayer';
import { HeaderLeftButton } from '@/ui/controls/HeaderLeftButton';
import { ScreenWithLoadingSpinner } from '@/ui/loading/ScreenWithLoadingSpinner';
import { FittingText } from '@/ui/platform/FittingText';
import { ClubNeutralColors, FontNames, NeutralColors } from '@/ui/theme/tokens';
import '../texts/trophyTexts';
import { cardDataOf, offeredItems, type TrophyItem } from './cardData';
import { GuildsTrophyCard } from './GuildsTrophyCard';
import { GuildsTrophySourcesScreenHeader } from './GuildsTrophySourcesScreenHeader';

const isSource = (item: TrophyItem): item is TrophySourcesType => item in TrophySourcesType;

/** An observer of its own: a card follows what it shows. */
const Item = observer(({ item, index }: { item: TrophyItem; index: number }) =>
  isSource(item) ? (
    <GuildsTrophyCard data={cardDataOf(item)} type={item} index={index} />
  ) : (
    <GuildsTrophySourcesScreenHeader sourceType={item} />
  ),
);

/** Every way to earn trophies for the club. */
export default belowBanner(
  observer(function GuildTrophySources() {
    const items = offeredItems();
    return (
      <View style={styles.screen}>
        <StatusBar barStyle="light-content" />
        <ClubHead style={styles.head}>
          <FocusedBackLayer>
            <HeaderLeftButton color={NeutralColors.white} />
          </FocusedBackLayer>
          <FittingText role="heading" numberOfLines={1} style={styles.title}>
            {loc('guilds_trophy_sources_title')}
          </FittingText>
          <View style={styles.balance} />
        </ClubHead>
        <ScreenWithLoadingSpinner name="GuildTrophySources" isLoading={items.length === 0} style={styles.screen}>
          <FlatList
            data={items}
            keyExtractor={item => item}
            renderItem={({ item, index }) => <Item item={item} index={index} />}
            contentContainerStyle={styles.content}
          />
        </ScreenWithLoadingSpinner>
      </View>
    );
  }),
);

const kWidth = 560;
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: ClubNeutralColors.bg },
  head: { flexDirection: 'row', alignItems: 'center', minHeight: 48, paddingHorizontal: 4 },
  title: {
    flex: 1,
    fontFamily: FontNames.museo700,
    fontSize: 22,
    lineHeight: 28,
    color: NeutralColors.white,
    textAlign: 'center',
  },
  balance: { width: 44 },
  content: { width: '100%', maxWidth: kWidth, alignSelf: 'center', paddingBottom: 32 },
});
