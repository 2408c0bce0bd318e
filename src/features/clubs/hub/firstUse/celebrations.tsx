/** What is celebrated in a club. Each is shown as a dialog, over the whole screen. */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { TimeUtils } from '@/core/time/TimeUtils';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { PriceLabel } from '@/ui/buttons/PriceLabel';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { Rays } from '@/ui/layout/Rays';
import { kMiddleContentStandardScaleAnimation } from '@/ui/overlay/standard/kMiddleContentStandardScaleAnimation';
import { StandardOverlay } from '@/ui/overlay/standard/StandardOverlay';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { useEndWithClub } from '../../controls/ClubDialog';
import { GuildsIcon } from '../../controls/GuildsIcon';
import { nameOf } from '../../controls/guildTexts';
import { GuildsIconSize } from '../../models/GuildsUtils';
import { hasLeagues } from '../../neighbours';
import { GuildsTaxonomy } from '../../taxonomy/GuildsTaxonomy';
import '../texts/hubTexts';

/**
 * Kept outside the components, so that each render passes the same array.
 */
const scaled = [kMiddleContentStandardScaleAnimation];
const kShield = 148;
/**
 * The radius, so the rays take a square of 400. That is far more than the 208 by 188 box around
 * the shield, which is why they are positioned absolutely: they spill over it without pushing the
 * texts away.
 */
const kRays = 200;
/** In milliseconds: until the tab has turned. */
const kTurn = 200;

/** The club's shield in its glory, with what it is about at its corner. */
const Glory = observer(function Glory({ sign, children }: { sign?: ImageSourcePropType; children?: ReactNode }) {
  // May be missing for a moment after the player has left. The icon then gets undefined for name
  // and tier, and the rendering goes on.
  const { currentGuild } = DependencyContainer.get(DomainStoreTypes.Guilds);
  return (
    <View style={styles.middle}>
      <View style={styles.glory}>
        <View style={styles.rays}>
          <Rays radius={kRays} count={14} opacity={0.3} />
        </View>
        <GuildsIcon
          name={currentGuild?.guildIcon}
          size={GuildsIconSize.Large}
          tier={currentGuild?.tier}
          iconSideLength={kShield}
        />
        {sign !== undefined && <Image source={sign} style={styles.sign} />}
      </View>
      {children}
    </View>
  );
});

/** Of the player's own club. What is celebrated there goes with the membership. */
function useClubName(): string {
  // Comes along with the name, so an overlay that calls this hook is also bound to the membership.
  // Taking the name from the store directly would lose that.
  useEndWithClub();
  const { currentGuild } = DependencyContainer.get(DomainStoreTypes.Guilds);
  // Without a club the name is empty, which lets a last render finish before the overlay goes.
  return currentGuild ? nameOf(currentGuild) : '';
}

/** Told once, a role is no news any more. */
function useToldRole(): void {
  const { noteRole } = DependencyContainer.get(ScreenStoreTypes.Guilds);
  // Noted when the overlay mounts, not when its button is pressed, so the role counts as told
  // however the overlay is closed.
  useMountEffect(noteRole);
}

/**
 * Turns the hub to the league tab first and opens the rewards afterwards. The pause of 200
 * milliseconds lets the tab finish turning, so that the new route does not cut into it. Nothing
 * here dismisses the welcome itself.
 */
async function showLeagues(): Promise<void> {
  DependencyContainer.get(ServiceTypes.EventEmitter).emit(AppEvents.ShowGuildsLeaderboardTab);
  await TimeUtils.sleep(kTurn);
  const destination = { routeName: NavigationRouteName.GuildLeagueRewards };
  // Not awaited: showLeagues settles once the navigation has been asked for, not when it has
  // finished.
  void DependencyContainer.get(ServiceTypes.Navigation).navigate(destination);
}

/** The player has joined the club. `coins` are those for the first one, if they have come. */
export const GuildsJoinWelcomeOverlay = observer(function GuildsJoinWelcomeOverlay({ coins = 0 }: { coins?: number }) {
  // Without coins the prop is 0, as when showJoinWelcome opens the overlay, and the gift line is
  // left out. The comparison coins > 0 matters there: a bare coins && would hand the number 0 to a
  // View, and React Native cannot draw a number outside a text. The link to the leagues has its
  // own condition, so Glory may hold both, either or neither.
  const name = useClubName();
  // Recorded once per mounting; a later render, for instance after a change of the club, does not
  // count as another view.
  useMountEffect(() => GuildsTaxonomy.trackJoinWelcomeViewed());
  return (
    <StandardOverlay
      subtitle={loc('guilds_join_welcome_title')}
      bannerText={loc('guilds_join_welcome_banner')}
      subtext={sprintf(loc('guilds_join_welcome_subtext'), name)}
      middleContent={
        <Glory>
          {coins > 0 && (
            <FittingText style={styles.gift}>
              <PriceLabel text={loc('guilds_join_reward_subtext')} price={coins} />
            </FittingText>
          )}
          {hasLeagues() && (
            <BetterTouchableOpacity accessibilityRole="link" onPress={showLeagues} style={styles.link}>
              <FittingText style={styles.linkText}>{loc('guilds_join_league_info_cta')}</FittingText>
            </BetterTouchableOpacity>
          )}
        </Glory>
      }
      animationOverrides={scaled}
      buttonText={loc('guilds_join_welcome_cta')}
      onPress={GuildsTaxonomy.trackJoinWelcomeClicked}
      forceFlow
    />
  );
});

/** The coins for the first club are there. */
export const GuildsJoinRewardOverlay = observer(function GuildsJoinRewardOverlay({ coins }: { coins: number }) {
  // Takes the amount from its prop and reads nothing of the club. It does not call useClubName
  // either, so unlike the other overlays here it is not tied to the membership: the coins have
  // been paid whatever becomes of the club.
  useMountEffect(() => GuildsTaxonomy.trackJoinCoinRewardViewed());
  return (
    <StandardOverlay
      title={sprintf(loc('guilds_join_reward_title'), coins)}
      subtext={loc('guilds_join_reward_subtext')}
      middleContent={<Image source={Images.pack_coins_large} style={styles.coins} />}
      animationOverrides={scaled}
      buttonText={loc('guilds_join_reward_cta')}
      onPress={GuildsTaxonomy.trackJoinCoinRewardClicked}
    />
  );
});

/** The player has founded the club. */
export const GuildsCreateSuccessOverlay = observer(function GuildsCreateSuccessOverlay() {
  // Shares its button text with the join welcome but records just the click, not the view.
  const name = useClubName();
  return (
    <StandardOverlay
      title={loc('guilds_create_success_title')}
      subtext={sprintf(loc('guilds_create_success_subtext'), name)}
      middleContent={<Glory />}
      animationOverrides={scaled}
      buttonText={loc('guilds_join_welcome_cta')}
      onPress={GuildsTaxonomy.trackCreateSuccessClicked}
    />
  );
});

/** The player leads the club from now on. */
export const GuildsPromotionCelebrationOverlay = observer(function GuildsPromotionCelebrationOverlay() {
  const name = useClubName();
  // Goes through the same noteRole as the officer's overlay, so either one settles the news about
  // the role.
  useToldRole();
  useMountEffect(() => GuildsTaxonomy.trackPromotionViewed());
  return (
    <StandardOverlay
      title={loc('guilds_promotion_title')}
      subtext={sprintf(loc('guilds_promotion_subtext'), name)}
      middleContent={<Glory sign={Images.icon_club_leader} />}
      animationOverrides={scaled}
      buttonText={loc('guilds_promotion_cta')}
      onPress={GuildsTaxonomy.trackPromotionClicked}
    />
  );
});

/**
 * The player has become an officer. It is built like the leader's overlay above, with another sign
 * and other texts, and borrows that one's button text. View and click go through one tracking
 * method and differ in the Taxonomy value, hence the arrow function around the click.
 */
export const GuildsOfficerPromotionOverlay = observer(function GuildsOfficerPromotionOverlay() {
  const name = useClubName();
  useToldRole();
  useMountEffect(() => GuildsTaxonomy.trackOfficerPromotionScreen(Taxonomy.view));
  return (
    <StandardOverlay
      title={loc('guilds_officer_promotion_title')}
      subtext={sprintf(loc('guilds_officer_promotion_subtext'), name)}
      middleContent={<Glory sign={Images.icon_club_officer} />}
      animationOverrides={scaled}
      buttonText={loc('guilds_promotion_cta')}
      onPress={() => GuildsTaxonomy.trackOfficerPromotionScreen(Taxonomy.click)}
    />
  );
});

/**
 * The box is 60 wider and 40 higher than the shield of 148, which leaves room for the sign of 64
 * at its lower right corner. The link is at least 44 high, so that a single line of text is still
 * easy to hit.
 */
const styles = StyleSheet.create({
  middle: { alignItems: 'center', gap: 20 },
  glory: { alignItems: 'center', justifyContent: 'center', width: kShield + 60, height: kShield + 40 },
  rays: { position: 'absolute', width: 2 * kRays, height: 2 * kRays, pointerEvents: 'none' },
  sign: { position: 'absolute', right: 8, bottom: 4, width: 64, height: 64, resizeMode: 'contain' },
  coins: { width: 160, height: 160, resizeMode: 'contain' },
  gift: {
    paddingHorizontal: 24,
    fontFamily: FontNames.museo700,
    fontSize: 19,
    lineHeight: 26,
    textAlign: 'center',
    color: NeutralColors.white,
  },
  link: { minHeight: 44, justifyContent: 'center' },
  linkText: {
    fontFamily: FontNames.museo500,
    fontSize: 17,
    color: NeutralColors.white,
    textDecorationLine: 'underline',
  },
});
