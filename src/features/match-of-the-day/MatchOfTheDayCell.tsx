import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { spokenLabel } from '@/core/text/spokenLabel';
import { sprintf } from '@/core/text/sprintf';
import { showPlayerCards } from '@/features/discover';
import { GameListConstants, GameListTaxonomy } from '@/features/games-list';
import type { UserModel } from '@/features/players';
import { RuxTaxonomy } from '@/features/rewards';
import { StandardPrimaryButton } from '@/ui/buttons/StandardPrimaryButton';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { useIsNarrow } from '@/ui/hooks/useIsNarrow';
import { FittingText } from '@/ui/platform/FittingText';
import { PackageThumbnail } from '@/ui/progress/PackageThumbnail';
import { boxShadows, FontNames, GameTypeColors, MainColors, NeutralColors, radii, spacing } from '@/ui/theme/tokens';
import { withTooltip } from '@/ui/tooltip/withTooltip';
import { kMatchOfTheDayHeight } from './kMatchOfTheDayHeight';
import { MatchPicture } from './MatchPicture';
import './texts/matchTexts';
import { kReturnTooltip, useFirstSight } from './useFirstSight';

const { LargestText } = GameListConstants;

function notePress({ id }: UserModel): void {
  const { hasNoAds } = DependencyContainer.get(DomainStoreTypes.Economy);
  GameListTaxonomy.trackMOTDCellPress(hasNoAds, id);
  if (DependencyContainer.get(DomainStoreTypes.MatchOfTheDay).isPlayerReturning) RuxTaxonomy.trackRuxMotdClicked();
}

/** The opponent proposed for today, on home. */
export default observer(function MatchOfTheDayCell() {
  const { user } = DependencyContainer.get(DomainStoreTypes.MatchOfTheDay);
  const { play } = DependencyContainer.get(ScreenStoreTypes.MatchOfTheDay);
  useFirstSight(user);
  if (!user) return null;
  const begin = () => {
    notePress(user);
    return play(user);
  };
  return (
    <MatchWithTooltip
      user={user}
      // A press through the tooltip begins the game, too.
      onPress={begin}
      event={kReturnTooltip}
      tooltipText={loc('motd_return_tooltip')}
      arrowAlignment="center"
    />
  );
});

interface MatchProps {
  readonly user: UserModel;
  readonly onPress: () => unknown;
}

const Match = observer(function Match({ user, onPress }: MatchProps) {
  const { usingPracticePartnerAsMOTD } = DependencyContainer.get(DomainStoreTypes.MatchOfTheDay);
  const isNarrow = useIsNarrow();
  const text = sprintf(loc(usingPracticePartnerAsMOTD ? 'motd_cell_partner' : 'motd_cell_match'), user.displayName);
  const introduce = () => {
    notePress(user);
    return showPlayerCards({ users: [user], isMotD: true });
  };
  return (
    <View style={styles.card}>
      <View style={styles.stripe} />
      <BetterTouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={spokenLabel(loc('motd_section_title'), text, spokenReward())}
        onPress={introduce}
        style={styles.opponent}
      >
        <MatchPicture user={user} size={isNarrow ? 56 : 74} />
        <View style={styles.texts}>
          <FittingText numberOfLines={1} maxFontSizeMultiplier={LargestText} style={styles.title}>
            {loc('motd_section_title')}
          </FittingText>
          <FittingText numberOfLines={2} maxFontSizeMultiplier={LargestText} style={styles.text}>
            {text}
          </FittingText>
          <Reward />
        </View>
      </BetterTouchableOpacity>
      <StandardPrimaryButton
        accessibilityLabel={spokenLabel(loc('atux_button_text_play'), user.displayName)}
        buttonSize="medium"
        onPress={onPress}
      >
        {loc('atux_button_text_play')}
      </StandardPrimaryButton>
    </View>
  );
});

const MatchWithTooltip = withTooltip(Match);

/** What the picture of the box says, and when it comes. Observable. */
function spokenReward(): string {
  const { rewardPackage, userFacingNumMovesForReward: count } = DependencyContainer.get(DomainStoreTypes.MatchOfTheDay);
  return rewardPackage
    ? spokenLabel(rewardPackage.localizedPackageName, sprintf(loc('motd_cell_reward', { count }), count))
    : '';
}

const Reward = observer(function Reward() {
  const { rewardPackage, userFacingNumMovesForReward: count } = DependencyContainer.get(DomainStoreTypes.MatchOfTheDay);
  const isNarrow = useIsNarrow();
  if (!rewardPackage) return null;
  const isShort = isNarrow && count > 1;
  const text = isShort ? loc('motd_gameslistcell_progress_begin') : loc('motd_cell_reward', { count });
  return (
    <View style={styles.reward}>
      <PackageThumbnail packageModel={rewardPackage} style={styles.box} />
      <FittingText numberOfLines={1} maxFontSizeMultiplier={LargestText} style={styles.moves}>
        {sprintf(text, count)}
      </FittingText>
    </View>
  );
});

const line = { fontFamily: FontNames.museo300, color: NeutralColors.slate } as const;

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 9,
    height: kMatchOfTheDayHeight,
    marginTop: spacing.cardGap,
    marginHorizontal: spacing.listSide,
    paddingLeft: 12,
    paddingRight: 12,
    borderRadius: radii.card,
    backgroundColor: MainColors.cardBackground,
    boxShadow: boxShadows.card,
    overflow: 'hidden',
  },
  stripe: { position: 'absolute', top: 0, bottom: 0, left: 0, width: 5, backgroundColor: GameTypeColors.motd },
  opponent: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 9, height: '100%' },
  texts: { flex: 1, gap: 1 },
  title: { fontFamily: FontNames.museo700, fontSize: 18, lineHeight: 21, color: NeutralColors.quillInk },
  text: { ...line, fontSize: 15, lineHeight: 18 },
  reward: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  box: { width: 24, height: 22 },
  moves: { ...line, flexShrink: 1, fontSize: 14, lineHeight: 17 },
});
