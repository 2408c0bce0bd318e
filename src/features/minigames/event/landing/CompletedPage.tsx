import { observer } from 'mobx-react-lite';
import { Animated, Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames } from '@/ui/theme/tokens';
import type { MinigameEvent } from '../../models/MinigameEvent';
import { StageColors } from '../featureColours';
import { inkOf } from '../inkOf';
import type { LandingVisit } from './LandingVisit';

/** What stands on the page once all stages are done. */
export const CompletedPage = observer(function CompletedPage({
  event,
  visit,
}: {
  event: MinigameEvent;
  visit: LandingVisit;
}) {
  const color = inkOf(event);
  const stamp = {
    opacity: visit.completedStampOpacity,
    transform: [{ rotate: '-8deg' }, { scale: visit.completedStampScale }],
  };
  return (
    <View style={styles.page}>
      <FittingText role="heading" style={[styles.title, { color }]}>
        {loc('minigame_events_landing_body_completed_title')}
      </FittingText>
      <FittingText style={[styles.text, { color }]}>
        {loc('minigame_events_landing_body_completed_subtitle')}
      </FittingText>
      <Animated.View style={[styles.stamp, stamp]}>
        <Image source={Images.complete_pgl_stamp} style={styles.picture} />
        <FittingText numberOfLines={1} maxFontSizeMultiplier={1} style={styles.label}>
          {loc('minigame_events_landing_body_completed_stamp')}
        </FittingText>
      </Animated.View>
      <FittingText style={[styles.text, { color }]}>{loc('minigame_events_landing_body_completed_body')}</FittingText>
    </View>
  );
});

const styles = StyleSheet.create({
  page: { alignItems: 'center', gap: 10, paddingHorizontal: 24 },
  title: { fontFamily: FontNames.museo900, fontSize: 30, lineHeight: 36, textAlign: 'center' },
  text: { fontFamily: FontNames.museo500, fontSize: 18, lineHeight: 24, textAlign: 'center' },
  stamp: { alignItems: 'center', justifyContent: 'center', width: 220, height: 168, marginVertical: 14 },
  picture: { ...StyleSheet.absoluteFill, width: '100%', height: '100%', resizeMode: 'contain' },
  label: { width: 150, fontFamily: FontNames.museo900, fontSize: 24, textAlign: 'center', color: StageColors.doneText },
});
