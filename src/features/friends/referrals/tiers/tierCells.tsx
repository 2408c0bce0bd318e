/*
 * Draws how far the player has come with inviting friends, as a full head for the invitation
 * screen and as smaller cells for use elsewhere. The full head chooses between two states:
 * progress while there are tiers to win, and a ribbon with the number of friends once all are
 * completed. The cells keep no state of their own but read the store of the tiers while they
 * render, so that the observer wrapper can follow it. The claim button drives its own pulse
 * through app events: mounting it starts the pulse, and unmounting it stops the pulse.
 */
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { loc } from '@/core/text/loc';
import { StandardPrimaryButton } from '@/ui/buttons/StandardPrimaryButton';
import { Piece } from '@/ui/controls/Piece';
import { PulseAnimationWrapper } from '@/ui/controls/PulseAnimationWrapper';
import { FittingText } from '@/ui/platform/FittingText';
import { backs, FontNames, NeutralColors, radii } from '@/ui/theme/tokens';
import { claimButtonStyle, TieredReferralsColors as colours } from '../featureColours';
import '../texts/referralTexts';
import { TieredReferralsProgressBar } from './TieredReferralsProgressBar';

/** The head of the invitation screen: the prizes, and what can be claimed. */
export const TieredReferralsCell = observer(function TieredReferralsCell() {
  // The count is handed down to the completed cell as a prop, whereas the active cell reads the
  // store itself.
  const { count, tiersAllCompleted } = DependencyContainer.get(DomainStoreTypes.TieredReferrals);
  return (
    <Piece face={colours.card} back={colours.cardBack} radius={radii.panel} style={styles.card} faceStyle={styles.face}>
      {tiersAllCompleted ? (
        <TieredReferralsCompleteCell invitationCount={count} />
      ) : (
        <TieredReferralsActiveCell showFullContent />
      )}
    </Piece>
  );
});

/**
 * Left out, it leaves just the progress bar, without animation: no claim button and no total. The
 * head of the invitation screen sets it.
 */
interface TieredReferralsActiveCellProps {
  readonly showFullContent?: boolean;
}

export const TieredReferralsActiveCell = observer(function TieredReferralsActiveCell({
  showFullContent = false,
}: TieredReferralsActiveCellProps) {
  // The claim button needs both the full content and a tier that can be claimed. As soon as the
  // store says that nothing is left to claim, the button is unmounted, and that also ends its
  // pulse.
  const { count, isTierClaimableState } = DependencyContainer.get(DomainStoreTypes.TieredReferrals);
  return (
    <>
      <TieredReferralsProgressBar animate={showFullContent} />
      {showFullContent && isTierClaimableState && <ClaimButton />}
      {showFullContent && (
        <View style={styles.total}>
          <FittingText numberOfLines={1} minimumFontScale={0.7} style={styles.totalText}>
            {loc('tiered_referrals_total_invite')}
          </FittingText>
          <Image source={Images.icon_person_tiered_referrals} style={styles.person} />
          <FittingText style={styles.count}>{count}</FittingText>
        </View>
      )}
    </>
  );
});

/** Pulses as long as it is there. */
const ClaimButton = observer(function ClaimButton() {
  const eventEmitterService = DependencyContainer.get(ServiceTypes.EventEmitter);
  // The service is the sole dependency, so a new render does not restart the pulse.
  useEffect(() => {
    // Start and stop are the same event with a different flag, so both have to reach the same
    // wrapper.
    const pulse = (shouldStartAnimation: boolean) =>
      eventEmitterService.emit(AppEvents.PulsingAnimationTieredReferralsReward, { shouldStartAnimation });
    // Waiting for the next frame leaves the wrapper below time to be mounted and ready before the
    // start is emitted.
    const frame = requestAnimationFrame(() => pulse(true));
    // The frame is cancelled before the stop is sent. If the button went away before its first
    // frame and the request were left standing, the start would come after the stop and the pulse
    // would stay on.
    return () => {
      cancelAnimationFrame(frame);
      pulse(false);
    };
  }, [eventEmitterService]);
  // The event key has to be the one that pulse emits above, or the wrapper is not reached. The
  // press looks up the screen store at that moment, so rendering does not depend on it.
  return (
    <PulseAnimationWrapper
      eventKey={AppEvents.PulsingAnimationTieredReferralsReward}
      pulseColor={NeutralColors.white}
      pulseDistanceScaleX={1.3}
      pulseDistanceScaleY={1.6}
      style={styles.claim}
    >
      <StandardPrimaryButton
        buttonSize="large"
        buttonStyle={claimButtonStyle}
        onPress={() => DependencyContainer.get(ScreenStoreTypes.TieredReferrals).handleClaimRewardPress()}
      >
        {loc('tiered_referrals_claim_reward')}
      </StandardPrimaryButton>
    </PulseAnimationWrapper>
  );
});

/**
 * The count comes from outside, so this cell can be drawn without asking the store of the tiers.
 */
interface TieredReferralsCompleteCellProps {
  readonly invitationCount: number;
  /** In a list, where there is less room. */
  readonly clickable?: boolean;
}

/** All prizes are won. */
export const TieredReferralsCompleteCell = observer(function TieredReferralsCompleteCell({
  invitationCount,
  clickable = false,
}: TieredReferralsCompleteCellProps) {
  // No press is handled here: clickable just lays the smaller styles over the usual ones. In a
  // list the pill goes from 51 to 32 in height and its text from 32 to 20.
  return (
    <View style={[styles.complete, clickable && styles.completeInList]}>
      <View style={styles.ribbon}>
        <Image source={Images.icon_ribbon_tiered_referrals_completed} style={styles.ribbonPicture} />
        <FittingText numberOfLines={1} minimumFontScale={0.7} style={styles.ribbonText}>
          {loc('tiered_referrals_total_invite')}
        </FittingText>
      </View>
      <View style={[styles.pill, clickable && styles.pillInList]}>
        <FittingText numberOfLines={1} style={[styles.pillText, clickable && styles.pillTextInList]}>
          {invitationCount}
        </FittingText>
      </View>
    </View>
  );
});

/**
 * The styles for a list hold just what differs and must come later in the style arrays, where the
 * last value wins. The ribbon picture is taken out of the layout so that the text can be centred
 * over it. The pill's radius of 26 is more than half of either height, 51 or 32, so its ends stay
 * round in both sizes.
 */
const styles = StyleSheet.create({
  card: { marginBottom: backs.cardToActOn },
  face: { alignItems: 'center', paddingTop: 14, paddingBottom: 16, paddingHorizontal: 8 },
  claim: { marginTop: 19 },
  total: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    width: '100%',
    marginTop: 18,
    paddingHorizontal: 10,
  },
  totalText: { flexShrink: 1, fontFamily: FontNames.museo300, fontSize: 16, color: colours.subtitle },
  person: { width: 22, height: 22 },
  count: { fontFamily: FontNames.museo700, fontSize: 19, color: NeutralColors.white },
  complete: { alignItems: 'center', gap: 20, marginTop: 30, marginBottom: 20 },
  completeInList: { gap: 4, marginTop: 7, marginBottom: 0 },
  ribbon: { alignItems: 'center', justifyContent: 'center', width: 260, height: 33 },
  ribbonPicture: { position: 'absolute' },
  ribbonText: { maxWidth: 200, fontFamily: FontNames.museo700, fontSize: 16, color: NeutralColors.white },
  pill: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 101,
    height: 51,
    paddingHorizontal: 16,
    borderRadius: 26,
    backgroundColor: NeutralColors.white,
  },
  pillInList: { minWidth: 64, height: 32 },
  pillText: { fontFamily: FontNames.museo700, fontSize: 32, lineHeight: 40, color: colours.footerBackground },
  pillTextInList: { fontSize: 20, lineHeight: 26 },
});
