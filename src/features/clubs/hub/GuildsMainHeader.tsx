/*
 * Draws the head of the club hub as one large button with the icon, the name, the number of
 * members online, the trophy total and a badge. A press records the click, runs the optional
 * callback and then navigates to the club's info route. The online count is worked out in
 * Presence, an observer of its own, so a member coming or going need not redraw the rest of the
 * header.
 */
import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { NotificationBadgeKey } from '@/shell/tabs/badges/NotificationBadgeKey';
import { BadgeBubble } from '@/ui/controls/BadgeBubble';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { useIsNarrow } from '@/ui/hooks/useIsNarrow';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { GuildsIcon } from '../controls/GuildsIcon';
import { nameOf } from '../controls/guildTexts';
import type { GuildModel } from '../models/GuildModel';
import { GuildsIconSize } from '../models/GuildsUtils';
import { GuildTrophyTotal } from '../slots';
import { GuildsTaxonomy } from '../taxonomy/GuildsTaxonomy';
import { HubColors } from './hubColours';
import './texts/hubTexts';

interface GuildsMainHeaderProps {
  /**
   * Supplies the icon, tier and name here, and is passed on to Presence for the member counts.
   */
  guild: GuildModel;
  /** Runs before the club's page opens. */
  onInfoButtonPressed?: () => unknown;
}

/** The player's club, and how many of it are here. It leads to its page. */
export const GuildsMainHeader = observer(function GuildsMainHeader({
  guild,
  onInfoButtonPressed,
}: GuildsMainHeaderProps) {
  // The badge value is read from counts in the JSX below, still during this observer's render, and
  // that is what lets MobX track it.
  const { counts } = DependencyContainer.get(ScreenStoreTypes.Guilds);
  // A narrow screen leaves 26 points more for the texts: 8 from the icon (64 to 56), 8 from the
  // two gaps (12 to 8 each) and 10 from the side paddings (24 to 14 together).
  const isNarrow = useIsNarrow();
  // The order matters: the click is recorded first, and the callback has run before navigation
  // starts. Its result is not awaited, so a promise it returns does not delay the page, but an
  // error thrown in it would keep the page from opening.
  const onInfoPress = () => {
    GuildsTaxonomy.trackGuildInfoWidgetClicked();
    onInfoButtonPressed?.();
    const destination = { routeName: NavigationRouteName.GuildsInfo };
    void DependencyContainer.get(ServiceTypes.Navigation).navigate(destination);
  };
  return (
    <BetterTouchableOpacity
      accessibilityRole="button"
      activeOpacity={0.7}
      onPress={onInfoPress}
      style={[styles.header, isNarrow && styles.narrow]}
    >
      <GuildsIcon
        name={guild.guildIcon}
        size={GuildsIconSize.Medium}
        tier={guild.tier}
        iconSideLength={isNarrow ? 56 : 64}
      />
      <View style={styles.texts}>
        <FittingText role="heading" numberOfLines={1} minimumFontScale={0.6} style={styles.name}>
          {nameOf(guild)}
        </FittingText>
        <View style={styles.capsules}>
          <Presence guild={guild} />
          <GuildTrophyTotal />
        </View>
      </View>
      <Image source={Images.icon_chevron_right} style={styles.chevron} />
      <BadgeBubble
        value={counts.unreadRequestBadgeValue}
        fontSize={12}
        badgeKey={NotificationBadgeKey.Guilds}
        style={styles.badge}
      />
    </BetterTouchableOpacity>
  );
});

/** Members of whom the app knows nothing are not here. */
const Presence = observer(function Presence({ guild }: { guild: GuildModel }) {
  // Two stores work together here: the guild store says who the members are, the presence store
  // says who of them is online.
  const presenceStore = DependencyContainer.get(DomainStoreTypes.Presence);
  const members = DependencyContainer.get(DomainStoreTypes.Guilds).getGuildMembers(guild);
  // The player counts as online without the presence store being asked. The total beside the count
  // is guild.memberCount, not the length of this list, because the list can lack members. With
  // five known members, two others online besides the player, and a memberCount of 8, the text
  // gets 3 and 8.
  const count = members.filter(({ id, isCurrentUser }) => isCurrentUser || presenceStore.isOnline(id)).length;
  return (
    <View style={styles.capsule}>
      <View style={styles.dot} />
      <FittingText numberOfLines={1} minimumFontScale={0.6} style={styles.count}>
        {sprintf(loc('guilds_info_header_presence_count'), count, guild.memberCount)}
      </FittingText>
    </View>
  );
});

/**
 * The badge is positioned absolutely, so it lies over the right end of the row and takes neither
 * width nor a gap from it.
 */
const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: 12, height: 78, paddingLeft: 14, paddingRight: 10 },
  narrow: { gap: 8, paddingLeft: 10, paddingRight: 4 },
  texts: { flex: 1, alignItems: 'flex-start', gap: 5 },
  name: { fontFamily: FontNames.museo700, fontSize: 22, lineHeight: 27, color: NeutralColors.white },
  capsules: { flexDirection: 'row', alignItems: 'center', gap: 6, maxWidth: '100%' },
  capsule: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    minHeight: 24,
    paddingLeft: 9,
    paddingRight: 10,
    borderRadius: 12,
    backgroundColor: HubColors.capsule,
  },
  dot: { width: 9, height: 9, borderRadius: 5, backgroundColor: HubColors.online },
  count: { flexShrink: 1, fontFamily: FontNames.museo500, fontSize: 14, lineHeight: 19, color: NeutralColors.white },
  chevron: { width: 20, height: 26, marginRight: 6, resizeMode: 'contain', tintColor: NeutralColors.white },
  badge: { position: 'absolute', top: 14, right: 4 },
});
