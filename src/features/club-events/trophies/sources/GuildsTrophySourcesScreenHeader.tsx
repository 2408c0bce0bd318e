/*
 * Draws the ribbon that heads a group of trophy cards, with an icon and a title chosen by section.
 * The component looks its `sourceType` up in a fixed table and lays what it finds over a stretched
 * background picture. It keeps no state of its own, so the section passed in decides which entry
 * is drawn.
 */
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { TrophySourcesSection } from '../models/TrophySourcesSection';

interface SectionLook {
  readonly icon: ImageSourcePropType;
  readonly title: () => string;
}

/**
 * Titles are functions so that `loc` runs at each render, not once when the module loads.
 */
const looks: ReadonlyMap<string, SectionLook> = new Map([
  [
    TrophySourcesSection.WatchToEarn,
    { icon: Images.icon_watch_to_earn, title: () => loc('guilds_trophy_header_title_watch_to_earn') },
  ],
  [
    TrophySourcesSection.Classic,
    { icon: Images.icon_clubs_request_game_white, title: () => loc('guilds_trophy_header_title_classic') },
  ],
  [
    TrophySourcesSection.SoloChallenge,
    { icon: Images.icon_solo_white, title: () => loc('guilds_trophy_header_title_solo_challenge') },
  ],
  [
    TrophySourcesSection.SharedGoals,
    { icon: Images.icon_shared_goal_trophy_screen, title: () => loc('guilds_trophy_header_title_shared_goals') },
  ],
]);

/** Over the cards that belong together. */
export function GuildsTrophySourcesScreenHeader({ sourceType }: { sourceType: TrophySourcesSection }) {
  // Undefined for a section without an entry above; the ribbon is then drawn bare, without icon or
  // title.
  const look = looks.get(sourceType);
  return (
    <View style={styles.ribbon}>
      <Image source={Images.ribbon_clubs_trophies} resizeMode="stretch" style={styles.picture} />
      {look && (
        <>
          <Image source={look.icon} resizeMode="contain" style={styles.icon} />
          <FittingText role="heading" numberOfLines={1} style={styles.title}>
            {look.title()}
          </FittingText>
        </>
      )}
    </View>
  );
}

/**
 * The absolute position takes the picture out of the row's flow, so only the icon and the title
 * share the width.
 */
const styles = StyleSheet.create({
  ribbon: { flexDirection: 'row', alignItems: 'center', width: '98%', height: 35, marginTop: 20, marginLeft: -3 },
  picture: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
  icon: { width: 25, height: 25, marginHorizontal: 11 },
  title: {
    flex: 1,
    marginRight: 24,
    fontFamily: FontNames.museo700,
    fontSize: 17,
    lineHeight: 22,
    color: NeutralColors.white,
  },
});
