/*
 * Lists the offered trophy sources as cards under a short banner, or shows a page saying that
 * there are none. The sources and the state of the config document are read while rendering inside
 * an observer, so the list is drawn again when observable data behind them changes. Each card sits
 * in an observer of its own, which builds the card's data there and keeps a change in one card
 * from redrawing the whole list.
 */
import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { isSecureAddress } from '@/core/build/isSecureAddress';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import type { TrophySourcesType } from '@/features/clubs';
import { ClubListScreen } from '@/features/clubs/later';
import { belowBanner } from '@/shell/headers/BelowBanner';
import { OttoPage } from '@/ui/layout/OttoPage';
import { FittingText } from '@/ui/platform/FittingText';
import { linearGradient } from '@/ui/theme/linearGradient';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { TrophyColors } from '../../featureColours';
import '../texts/trophyTexts';
import { cardDataOf, offeredSources } from './cardData';
import { GuildsTrophyCard } from './GuildsTrophyCard';

/** An observer of its own: a card follows what it shows. */
const Way = observer(({ source, index }: { source: TrophySourcesType; index: number }) => (
  <GuildsTrophyCard data={cardDataOf(source)} type={source} index={index} />
));

/** Every way to earn trophies for the club. */
export default belowBanner(
  observer(function GuildTrophySources() {
    // Read during render so that MobX tracks it; moved out to module level, the values would be
    // fixed at load.
    const { guildLeaderboardTrophiesConfigUrl, trophyConfigModel } = DependencyContainer.get(
      DomainStoreTypes.GuildsTrophy,
    );
    // Decides between the banner and the empty page: with 0 sources the page stands instead, with
    // 1 or more the banner heads the list.
    const sources = offeredSources();
    // Loading lasts while the document is unknown and its address passes the check. Without an
    // acceptable address the screen does not wait, and shows what it has.
    return (
      <ClubListScreen
        name="GuildTrophySources"
        title={loc('guilds_trophy_sources_title')}
        isLoading={!trophyConfigModel.isKnown && isSecureAddress(guildLeaderboardTrophiesConfigUrl)}
        instead={sources.length === 0 && <NoWay />}
        head={sources.length > 0 && <Cheer />}
      >
        {sources.map((source, index) => (
          <Way key={source} source={source} index={index} />
        ))}
      </ClubListScreen>
    );
  }),
);

/**
 * Declared after the screen that uses it, which works because the screen reads it on rendering,
 * when the module has been evaluated.
 */
const NoWay = () => (
  <OttoPage
    picture={Images.image_no_events}
    word={loc('guilds_trophy_sources_none_word')}
    text={loc('guilds_trophy_sources_none')}
  />
);

/**
 * The picture keeps its 58 points, and the text takes the width that is left, up to 240.
 */
const Cheer = () => (
  <View style={styles.cheer}>
    <Image source={Images.trophy_clubs_large} resizeMode="contain" style={styles.trophy} />
    <FittingText numberOfLines={2} maxFontSizeMultiplier={1.3} style={styles.text}>
      {loc('guilds_trophy_sources_tip')}
    </FittingText>
  </View>
);

/**
 * Two lines of 23 at the largest scale of 1.3 come to about 60. With 16 of padding that is 76, so
 * the minimum height of 78 still holds them.
 */
const styles = StyleSheet.create({
  cheer: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    minHeight: 78,
    paddingLeft: 16,
    paddingRight: 20,
    paddingVertical: 8,
    backgroundImage: linearGradient(TrophyColors.cheer),
  },
  trophy: { width: 58, height: 58 },
  text: {
    flex: 1,
    maxWidth: 240,
    fontFamily: FontNames.museo700,
    fontSize: 18,
    lineHeight: 23,
    color: NeutralColors.white,
  },
});
