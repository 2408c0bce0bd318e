/*
 * Draws one page of VIP rewards from ready-made items, each of which stands for one or more
 * rewards behind a single picture. A lone item is drawn large with its name below it. Otherwise
 * the items become a wrapping row of small pictures, where a tap emits an event through the shared
 * emitter and the name appears in a tooltip. The items have to be complete before they are
 * rendered, as the slide only reads them.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, Text, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { loc } from '@/core/text/loc';
import type { SeasonReward } from '@/features/challenges';
import { RewardsCountBadge } from '@/features/economy';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { Fonts, FontNames, NeutralColors, semantic } from '@/ui/theme/tokens';
import { WrappedSeasonPassRewardThumbnailWithTooltip } from '@/ui/tooltip/controlsWithTooltip';
import { kAtOnce } from '@/ui/tooltip/kAtOnce';
import SeasonPassRewardThumbnail from '../../path/SeasonPassRewardThumbnail';
import { SeasonPassTaxonomy } from '../../taxonomy/SeasonPassTaxonomy';
import { SeasonPassPurchaseDialogTaxonomy } from '../../taxonomy/words';
import '../texts/saleTexts';

/** Rewards that look the same. */
export class SeasonPassVipUpsellSlideDataItem {
  /**
   * Holds the distinct reward from the start, so it is never empty and the count is at least 1.
   * The reference is fixed, but addReward still makes the list grow.
   */
  readonly allRewards: SeasonReward[];

  /**
   * The first reward speaks for the group: its picture, name and level are the ones shown. Rewards
   * added later change only the count and the exclusive mark.
   */
  constructor(
    readonly distinctReward: SeasonReward,
    public isExclusive: boolean,
  ) {
    this.allRewards = [distinctReward];
  }

  /**
   * These are plain fields, not observable ones, so a reward added after rendering would not
   * redraw the slide.
   */
  addReward(reward: SeasonReward, isExclusive: boolean): void {
    this.allRewards.push(reward);
    // One exclusive reward marks the whole group, and a later ordinary one does not take the mark
    // away: false, true, false ends as true.
    this.isExclusive ||= isExclusive;
  }

  /**
   * Counts rewards, not what they hold: two rewards of 50 coins give 2, not 100.
   */
  get count(): number {
    return this.allRewards.length;
  }
}

type Items = readonly SeasonPassVipUpsellSlideDataItem[];

/** One reward large, or several small ones that tell about themselves. */
export const SeasonPassVipUpsellSlide = observer(function SeasonPassVipUpsellSlide({ items }: { items: Items }) {
  // Reported by each slide that mounts, so the dialog around the slides does not report a view of
  // its own.
  useMountEffect(() => SeasonPassTaxonomy.trackPurchaseDialogViewed(SeasonPassPurchaseDialogTaxonomy.PremiumUpsell));
  const [only] = items;
  // The second check is for the type, since the first element may be undefined. An empty list goes
  // on to the row below and shows just the prompt.
  if (items.length === 1 && only) {
    return (
      <View style={styles.slide}>
        <SeasonPassRewardThumbnail
          hideAdditionalRewards
          reward={only.distinctReward}
          rawImageScale={1.8}
          style={styles.large}
        />
        <About item={only} />
      </View>
    );
  }
  // The keys are levels, so no two items may share the level of their distinct reward.
  return (
    <View style={styles.slide}>
      <View style={styles.row}>
        {items.map(item => (
          <Small key={item.distinctReward.level} item={item} />
        ))}
      </View>
      <Text style={styles.prompt}>{loc('mystery_box_tooltip_prompt')}</Text>
    </View>
  );
});

const Small = ({ item }: { item: SeasonPassVipUpsellSlideDataItem }) => {
  const { isVip, level } = item.distinctReward;
  // Side and level make the name differ from picture to picture, so a tap opens just its own
  // tooltip. A VIP reward with level 4 gives an ending of ":upsell.vip.4".
  const event = `${AppEvents.ShowSeasonPassRewardCellTooltip}:upsell.${isVip ? 'vip' : 'free'}.${level}`;
  return (
    <View style={styles.small}>
      <WrappedSeasonPassRewardThumbnailWithTooltip
        hideAdditionalRewards
        reward={item.distinctReward}
        event={event}
        onPressed={() => DependencyContainer.get(ServiceTypes.EventEmitter).emitWithType(event, kAtOnce)}
        tooltipContent={() => <About item={item} isInTooltip />}
        tooltipPosition="above"
        arrowAlignment="center"
        tooltipMinScreenMargin={8}
        backgroundColor={NeutralColors.white}
        style={styles.picture}
      />
      {item.count > 1 && <RewardsCountBadge count={item.count} badgeStyle={styles.badge} />}
    </View>
  );
};

const About = observer(
  ({ isInTooltip = false, item }: { item: SeasonPassVipUpsellSlideDataItem; isInTooltip?: boolean }) => {
    const { getRewardName } = DependencyContainer.get(ScreenStoreTypes.SeasonPass);
    // Stands last in the style lists, so it overrides size, line height and colour but keeps the
    // font. Without it the name would be white on the tooltip's white ground. Outside a tooltip it
    // is false, which React Native skips.
    const ink = isInTooltip && styles.ink;
    return (
      <View>
        {item.isExclusive && <Text style={[styles.exclusive, ink]}>{loc('season_pass_season_exclusive')}</Text>}
        <Text style={[styles.name, ink]}>{getRewardName(item.distinctReward)}</Text>
      </View>
    );
  },
);

const styles = StyleSheet.create({
  slide: { alignItems: 'center', justifyContent: 'center', width: 300, minHeight: 210 },
  large: { width: 200, height: 150 },
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 12, maxWidth: 320 },
  small: { alignItems: 'center', justifyContent: 'center', width: 92, height: 76 },
  picture: { alignItems: 'center', justifyContent: 'center', width: 92, height: 76 },
  /** Below it the picture tells how much a reward holds. */
  badge: { top: -4, bottom: 'auto' },
  prompt: { ...Fonts.label2, marginTop: 12, textAlign: 'center', color: semantic.textOnVelvet },
  exclusive: {
    fontFamily: FontNames.museo700,
    fontSize: 15,
    lineHeight: 20,
    textAlign: 'center',
    color: semantic.reward,
  },
  name: {
    fontFamily: FontNames.museo700,
    fontSize: 19,
    lineHeight: 24,
    textAlign: 'center',
    color: NeutralColors.white,
  },
  ink: { fontSize: 16, lineHeight: 21, color: NeutralColors.quillInk },
});
