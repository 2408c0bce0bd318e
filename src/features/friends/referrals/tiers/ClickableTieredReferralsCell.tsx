import { observer } from 'mobx-react-lite';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { spokenLabel } from '@/core/text/spokenLabel';
import { sprintf } from '@/core/text/sprintf';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { Piece } from '@/ui/controls/Piece';
import { TouchableScale } from '@/ui/controls/TouchableScale';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors, radii } from '@/ui/theme/tokens';
import { TieredReferralsColors as colours } from '../featureColours';
import { kTierCardHeight } from '../kTierCardHeight';
import '../texts/referralTexts';
import { TieredReferralsActiveCell, TieredReferralsCompleteCell } from './tierCells';
import { TieredReferralsTaxonomy } from './TieredReferralsTaxonomy';

function open(): void {
  void DependencyContainer.get(ServiceTypes.Navigation).navigate({ routeName: NavigationRouteName.InviteFriends });
  TieredReferralsTaxonomy.trackCell(true);
}

/** The prizes among other things. All of it leads to the invitations, where prizes are claimed. */
export const ClickableTieredReferralsCell = observer(function ClickableTieredReferralsCell({
  style,
}: {
  readonly style?: StyleProp<ViewStyle>;
}) {
  const { count, isTierClaimableState, tiersAllCompleted } = DependencyContainer.get(DomainStoreTypes.TieredReferrals);
  const subtitle = subtitleText();
  return (
    <TouchableScale
      accessibilityRole="button"
      accessibilityLabel={spokenLabel(loc('tiered_referrals_cell_header'), subtitle)}
      scale={0.98}
      onPress={open}
      style={[styles.cell, style]}
    >
      <Piece face={colours.card} back={colours.cardBack} radius={radii.panel} faceStyle={styles.face}>
        <View style={styles.head}>
          <View style={styles.texts}>
            <FittingText numberOfLines={1} minimumFontScale={0.7} style={styles.title}>
              {loc('tiered_referrals_cell_header')}
            </FittingText>
            <FittingText numberOfLines={1} minimumFontScale={0.5} style={styles.subtitle}>
              {subtitle}
            </FittingText>
          </View>
          <View style={styles.button}>
            <FittingText numberOfLines={1} minimumFontScale={0.7} style={styles.buttonText}>
              {loc(isTierClaimableState ? 'tiered_referrals_claim' : 'tiered_referrals_invite')}
            </FittingText>
          </View>
        </View>
        {tiersAllCompleted ? (
          <TieredReferralsCompleteCell invitationCount={count} clickable />
        ) : (
          <TieredReferralsActiveCell />
        )}
      </Piece>
    </TouchableScale>
  );
});

/** How far it is to the next prize. Observable. */
function subtitleText(): string {
  const { count, isTierClaimableState, tiersAllCompleted } = DependencyContainer.get(DomainStoreTypes.TieredReferrals);
  if (isTierClaimableState) return loc('tiered_referrals_cell_claimable');
  if (tiersAllCompleted) return loc('tiered_referrals_cell_complete');
  const { thresholds } = DependencyContainer.get(ScreenStoreTypes.TieredReferrals);
  const next = thresholds.find(threshold => threshold > count);
  return next === undefined ? '' : sprintf(loc('tiered_referrals_cell_connect'), next - count);
}

const styles = StyleSheet.create({
  cell: { height: kTierCardHeight },
  face: { height: kTierCardHeight - 4, paddingTop: 10, paddingHorizontal: 12 },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    width: '100%',
    height: 44,
    paddingHorizontal: 4,
  },
  texts: { flex: 1 },
  title: {
    textAlign: 'left',
    fontFamily: FontNames.museo700,
    fontSize: 19,
    lineHeight: 23,
    color: NeutralColors.white,
  },
  subtitle: {
    textAlign: 'left',
    fontFamily: FontNames.museo300,
    fontSize: 15,
    lineHeight: 19,
    color: colours.subtitle,
  },
  button: {
    justifyContent: 'center',
    maxWidth: 110,
    height: 33,
    paddingHorizontal: 18,
    borderRadius: 18,
    backgroundColor: NeutralColors.white,
    boxShadow: `0 3px 0 ${colours.buttonBack}`,
  },
  buttonText: { fontFamily: FontNames.museo700, fontSize: 17, color: colours.footerBackground },
});
