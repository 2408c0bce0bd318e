/*
 * Draws the head of a ladder's screen: banner, back button, the event's picture and name, its
 * remaining time and the wallet, with the caller's children below. Nearly all of it hangs on
 * `sequence`: when that is null, a bundled picture and a general title stand in, and the wallet is
 * left out. `store` and `walletRef` go straight on to `LadderWallet`, so the ref has no view to
 * hold until there is a sequence. A long press on the texts leads to a debug dialog where the
 * debug store supports one.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode, Ref } from 'react';
import { type HostInstance, Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { ChallengeCountdown } from '@/features/challenges';
import { FocusedBackLayer } from '@/shell/navigation/FocusedBackLayer';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { HeaderLeftButton } from '@/ui/controls/HeaderLeftButton';
import { HeroBand } from '@/ui/headers/HeroBand';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors, ShadowStyles } from '@/ui/theme/tokens';
import { useIsNarrow } from '@/ui/hooks/useIsNarrow';
import { SoloLadderColors } from '../featureColours';
import type { SoloChallengeSequence } from '../models/SoloChallengeSequence';
import type { SoloChallengeStore } from '../stores/SoloChallengeStore';
import { LadderWallet } from './LadderWallet';
import './texts/ladderTexts';

interface SoloChallengeEventHeaderProps {
  store: SoloChallengeStore;
  /** None yet, or none any more. */
  sequence: SoloChallengeSequence | null;
  /** Tickets fly from there. */
  walletRef?: Ref<HostInstance>;
  /** Below the event's name. */
  children?: ReactNode;
}

async function openDebugDialog(): Promise<void> {
  if (!DependencyContainer.get(DomainStoreTypes.Debug).supportsDebugMenu) return;
  // Imported only after the check above, so a long press without debug support doesn't load the
  // dialog's module.
  (await import('./SoloChallengeLadderDebugDialog')).showLadderDebugDialog();
}

/** The event, how long it still runs, and what there is to play with. */
export const SoloChallengeEventHeader = observer(function SoloChallengeEventHeader({
  children,
  sequence,
  store,
  walletRef,
}: SoloChallengeEventHeaderProps) {
  const isNarrow = useIsNarrow();
  // One colour for the back button, the name and the time, so they change together. The flag
  // darkens the text, not the band; without a sequence the text is white.
  const color = sequence?.headerTextDarkModeEnabled ? NeutralColors.quillInk : NeutralColors.white;
  // The banner comes first and fills the band, so the row and the children are drawn over it. The
  // touchable is not an accessibility element and keeps full opacity when pressed: the heading
  // inside stays reachable by itself, and nothing hints at the long press. A completed challenge
  // replaces the countdown even if time is left.
  return (
    <View style={ShadowStyles.header}>
      <HeroBand colors={SoloLadderColors.head}>
        {sequence?.bannerImageUrl && (
          <Image source={sequence.bannerImageUrl} resizeMode="cover" style={StyleSheet.absoluteFill} />
        )}
        <View style={styles.row}>
          <FocusedBackLayer>
            <HeaderLeftButton color={color} containerStyle={styles.back} />
          </FocusedBackLayer>
          {!isNarrow && (
            <Image source={sequence?.avatarImageUrl ?? Images.event_ladder} resizeMode="contain" style={styles.event} />
          )}
          <BetterTouchableOpacity
            accessible={false}
            accessibilityRole="none"
            activeOpacity={1}
            onLongPress={openDebugDialog}
            style={styles.texts}
          >
            <FittingText role="heading" numberOfLines={1} maxFontSizeMultiplier={1.2} style={[styles.name, { color }]}>
              {sequence?.eventName ?? loc('lrm3_solo_series')}
            </FittingText>
            {sequence?.challengeModel.isCompleted ? (
              <FittingText numberOfLines={1} style={[styles.time, { color }]}>
                {loc('lrm3_solo_series_event_completed')}
              </FittingText>
            ) : (
              <ChallengeCountdown
                challengeModel={sequence?.challengeModel}
                stringFormat={loc('lrm3_solo_series_event_ends_in')}
                expiredText={loc('lrm3_solo_series_event_expired')}
                numComponents={1}
                adjustsFontSizeToFit
                style={styles.clock}
                textStyle={[styles.time, { color }]}
              />
            )}
          </BetterTouchableOpacity>
          {sequence && <LadderWallet store={store} ref={walletRef} />}
        </View>
        {children}
      </HeroBand>
    </View>
  );
});

/**
 * `texts` takes the width that the other parts leave, which pushes the wallet to the right edge.
 * `minHeight` lets the row grow with larger type.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 58, paddingRight: 12 },
  back: { marginLeft: 18, marginRight: 14 },
  event: { width: 48, height: 52, marginRight: 6 },
  texts: { flex: 1, marginRight: 14 },
  name: { fontFamily: FontNames.museo700, fontSize: 21, lineHeight: 25 },
  clock: { alignSelf: 'flex-start', marginLeft: -3 },
  time: { fontFamily: FontNames.museo300, fontSize: 14, textAlign: 'left' },
});
