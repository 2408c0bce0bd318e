/*
 * Celebrates a ladder whose bots are all beaten. The dialog settles on one event when it opens,
 * finds the wanted ladder in it and takes the prize from that ladder's last progress step: a
 * badge, a box or both. The badge gives the picture and the name where it has them, and the box
 * from the package catalogue stands in otherwise. The button's handler comes from
 * `useBadgeCounts`, which gets the same badge and event.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { isSecureAddress } from '@/core/build/isSecureAddress';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { getBoxTitle, getTierBoxImage } from '@/features/rewards';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { kMiddleContentStandardScaleAnimation } from '@/ui/overlay/standard/kMiddleContentStandardScaleAnimation';
import { OverlayElementLottie } from '@/ui/overlay/standard/OverlayElementLottie';
import { StandardOverlay } from '@/ui/overlay/standard/StandardOverlay';
import { RemoteImage } from '@/ui/pictures/RemoteImage';
import type { SoloChallengeMultiType } from '../models/SoloChallengeMultiType';
import type { SoloChallengeSequence } from '../models/SoloChallengeSequence';
import '../texts/soloChallengeTexts';
import { useBadgeCounts } from './useBadgeCounts';

/**
 * Made once outside the component, so that each render passes the same array.
 */
const animationOverrides = [{ ...kMiddleContentStandardScaleAnimation, extraEntryDuration: 1000 }];

interface SoloChallengeCompleteDialogProps {
  soloChallengeMultiType: SoloChallengeMultiType;
  /** The event to celebrate, which may be over by now. The running one unless given. */
  event?: SoloChallengeSequence;
  /** In its sequence; the last one unless given. */
  completedChallengeIndex?: number;
}

/** Every bot of a ladder is beaten. */
export const SoloChallengeCompleteDialog = observer(
  ({ completedChallengeIndex = -1, event, soloChallengeMultiType }: SoloChallengeCompleteDialogProps) => {
    const common = DependencyContainer.get(DomainStoreTypes.SoloChallengeCommon);
    const economyStore = DependencyContainer.get(DomainStoreTypes.Economy);
    // The initializer runs on the first render alone. The dialog thus keeps its event even if the
    // store moves on to another one while it is open.
    const [sequence] = useState(
      () => event ?? common.getStoreByMultiType(soloChallengeMultiType).currentChallengeSequence,
    );
    // An index of -1 means the last ladder, 0 the first. The prize of a ladder sits on its last
    // progress step. Where the event, the ladder or the step is missing, `top` is undefined and
    // the texts and pictures below fall back.
    const top = sequence?.soloChallenges.at(completedChallengeIndex)?.challengeModel.progress.at(-1);
    const badge = top?.rewards.badges[0];
    const countPress = useBadgeCounts(badge, soloChallengeMultiType, sequence);
    // Looked up on each render, unlike the event, so a package that becomes known later can still
    // bring its picture.
    const box = economyStore.getPackageModel(top?.rewards.claimables[0] ?? '')?.thumbnail_image;
    // Optional decoration: without a secure address, or where the player wants less motion, the
    // prize stands alone.
    const animation = sequence?.configData.particle_celeb_anim_url;
    return (
      <StandardOverlay
        title={loc('lrm3_solo_series_celebration_title')}
        subtitle={loc('lrm3_solo_series_celebration_subtitle')}
        message={sprintf(
          loc('lrm3_solo_series_celebration_badge_message'),
          sequence?.eventName || loc('lrm3_solo_series'),
          badge?.name || getBoxTitle(box),
        )}
        middleContent={
          <View style={styles.prize}>
            {isSecureAddress(animation) && !isMotionReduced() && (
              <OverlayElementLottie source={{ uri: animation }} style={styles.animation} />
            )}
            {badge?.imageUrl ? (
              <RemoteImage uri={badge.imageUrl} style={styles.box} />
            ) : (
              <Image source={getTierBoxImage(box, false)} style={styles.box} />
            )}
          </View>
        }
        animationOverrides={animationOverrides}
        buttonText={loc('lrm3_solo_series_celebration_cta')}
        onPress={countPress}
      />
    );
  },
);

/**
 * The animation is larger than the prize's area, 330 against 260 by 180. Its absolute position
 * keeps it from pushing the layout apart, and without pointer events it does not swallow presses.
 */
const styles = StyleSheet.create({
  prize: { alignItems: 'center', justifyContent: 'center', width: 260, height: 180 },
  animation: { position: 'absolute', width: 330, height: 330, pointerEvents: 'none' },
  box: { width: 180, height: 160, resizeMode: 'contain' },
});
