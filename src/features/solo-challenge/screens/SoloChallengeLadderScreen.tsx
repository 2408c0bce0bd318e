/*
 * Shows the ladder of the kind that the route names, or a waiting view as long as the store has no
 * sequence. The kind serves as a key, so a change of kind rebuilds everything below it.
 * LadderOfKind holds on to the first sequence it receives, and Ladder creates one LadderFlow for
 * it, which the star panel, the tabs, the list and the footer share through the flow or its scene.
 * The flow is entered whenever the screen gains focus.
 */
import { useFocusEffect, useIsFocused, useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useCallback, useRef, useState } from 'react';
import { type HostInstance, Pressable, StyleSheet, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { loc } from '@/core/text/loc';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { BoxPicture } from '@/features/rewards';
import { BelowBanner } from '@/shell/headers/BelowBanner';
import { getDeepLinkInfo } from '@/shell/links/DeepLinkInfo';
import { useComputed } from '@/ui/hooks/useComputed';
import { useLatest } from '@/ui/hooks/useLatest';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { ScreenBackground } from '@/ui/layout/ScreenBackground';
import { ScreenWithLoadingSpinner } from '@/ui/loading/ScreenWithLoadingSpinner';
import { FittingText } from '@/ui/platform/FittingText';
import { Fonts, NeutralColors, spacing } from '@/ui/theme/tokens';
import { concludeEntry } from '../ladder/concludeEntry';
import { LadderFlow } from '../ladder/LadderFlow';
import { LadderList } from '../ladder/LadderList';
import { SoloChallengeEventHeader } from '../ladder/SoloChallengeEventHeader';
import { SoloChallengeLadderTabs } from '../ladder/SoloChallengeLadderTabs';
import { kSoloTimeLeftFooterHeight, SoloChallengeTimeLeftFooter } from '../ladder/SoloChallengeTimeLeftFooter';
import { StarPanel } from '../ladder/StarPanel';
import { TicketFlight } from '../ladder/TicketFlight';
import type { SoloChallengeMultiType } from '../models/SoloChallengeMultiType';
import type { SoloChallengeSequence } from '../models/SoloChallengeSequence';
import type { SoloChallengeUIStore } from '../stores/SoloChallengeUIStore';
import { ladderKindOf } from './ladderKindOf';
import '../texts/soloChallengeTexts';

/** The server may still list its ladders. In milliseconds. */
const kPatience = 5 * kSecondInMillis;

/** The bots that the player may beat one after the other. A notice may lead from a ladder of one kind to the other. */
export default function SoloChallengeLadderScreen() {
  // A missing or unknown name gives MAIN, so there is always a kind to look up a store with.
  const kind = ladderKindOf(useRoute());
  // Without the key, a route that changes its kind in place would leave `first` and the flow of
  // the other kind in state.
  return <LadderOfKind key={kind} kind={kind} />;
}

const LadderOfKind = observer(function LadderOfKind({ kind }: { kind: SoloChallengeMultiType }) {
  const series = DependencyContainer.get(ScreenStoreTypes.SoloChallengeCommon).getStoreByMultiType(kind);
  const { currentChallengeSequence } = series.soloChallengeStore;
  // An event that is over stays on screen until the player has heard of it.
  const [first, setFirst] = useState(currentChallengeSequence);
  // Setting state while rendering is allowed for a component's own state: React renders it again
  // at once, before its children. The check on `first` lets this happen a single time, so a
  // sequence that arrives late is taken, but a later one, or none, does not replace it.
  if (!first && currentChallengeSequence) setFirst(currentChallengeSequence);
  return (
    <BelowBanner>{first ? <Ladder series={series} sequence={first} /> : <NoLadder series={series} />}</BelowBanner>
  );
});

interface LadderProps {
  series: SoloChallengeUIStore;
  sequence: SoloChallengeSequence;
}

const Ladder = observer(function Ladder({ sequence, series }: LadderProps) {
  // The flow is built once, but the link can change with the route. Reading `link.current` inside
  // the callback gives concludeEntry the link of that moment, not the one from the first render.
  const link = useLatest(getDeepLinkInfo(useRoute()));
  // The initializer runs on mount only, so later props would not reach the flow. That holds
  // together because `first` stays fixed once set and the key remounts for another kind.
  const [flow] = useState(() => new LadderFlow(series, sequence, run => concludeEntry(series, link.current, run)));
  // Shared by the header, which receives it as walletRef, and TicketFlight, which needs the same
  // view.
  const wallet = useRef<HostInstance>(null);
  const isFocused = useIsFocused();
  // useFocusEffect runs again whenever its callback changes, so without useCallback each render
  // would enter the flow anew. What `enter` returns is passed on, and a function would serve as
  // the cleanup on blur.
  useFocusEffect(useCallback(() => flow.enter(), [flow]));
  useMountEffect(() => void BoxPicture.load());
  // Reduces the cooldown to yes or no: 5000 and 4000 both give true, 0 gives false. The screen
  // cares whether there is a wait, not how long it lasts.
  const isWaiting = useComputed(flow.scene, ({ globalCooldownMilliseconds }) => globalCooldownMilliseconds > 0);
  // The list is told of the footer's height plus the bottom inset, so with an inset of 34 it gets
  // the constant plus 34. Both this and the footer hang on `isWaiting`; changing one alone would
  // leave a gap or cover the last rows.
  const footerHeight = isWaiting ? kSoloTimeLeftFooterHeight + DeviceInfoService.safeArea().bottom : 0;
  // While the flow moves, an invisible Pressable lies over the list, so a press there finishes the
  // movement instead of reaching a row. The header and footer stay outside it and keep their own
  // presses.
  return (
    <ScreenBackground>
      <SoloChallengeEventHeader store={series.soloChallengeStore} sequence={flow.scene.sequence} walletRef={wallet}>
        <StarPanel flow={flow} />
        <SoloChallengeLadderTabs flow={flow} />
      </SoloChallengeEventHeader>
      <View style={styles.list}>
        <LadderList scene={flow.scene} footerHeight={footerHeight} />
        {flow.isMoving && <Pressable aria-hidden onPress={flow.finishMovement} style={StyleSheet.absoluteFill} />}
      </View>
      {isWaiting && <SoloChallengeTimeLeftFooter scene={flow.scene} />}
      {isFocused && <TicketFlight wallet={wallet} />}
    </ScreenBackground>
  );
});

const NoLadder = observer(function NoLadder({ series }: Pick<LadderProps, 'series'>) {
  const [hasWaited, setHasWaited] = useState(false);
  useMountEffect(() => {
    // The spinner gives way to the message after five seconds. A sequence that arrives before or
    // after that still replaces this view with the ladder, and the cleanup then drops a timer that
    // has not fired.
    const timer = setTimeout(() => setHasWaited(true), kPatience);
    return () => clearTimeout(timer);
  });
  return (
    <ScreenBackground>
      <SoloChallengeEventHeader store={series.soloChallengeStore} sequence={null} />
      <ScreenWithLoadingSpinner name="SoloChallengeLadderScreen" isLoading={!hasWaited} style={styles.list}>
        <View style={styles.none}>
          <FittingText numberOfLines={2} style={styles.noneTitle}>
            {loc('solo_series_none_title')}
          </FittingText>
          <FittingText numberOfLines={3} style={styles.noneText}>
            {loc('solo_series_none_message')}
          </FittingText>
        </View>
      </ScreenWithLoadingSpinner>
    </ScreenBackground>
  );
});

const styles = StyleSheet.create({
  list: { flex: 1 },
  none: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: spacing.scale[6], gap: spacing.scale[1] },
  noneTitle: { ...Fonts.label4, color: NeutralColors.quillInk, textAlign: 'center' },
  noneText: { ...Fonts.body, color: NeutralColors.slate, textAlign: 'center' },
});
