import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { easings } from '@/ui/animation/easings';
import { ZoomInView } from '@/ui/animation/ZoomInView';
import { Piece } from '@/ui/controls/Piece';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, motion, NeutralColors, semantic } from '@/ui/theme/tokens';

/** Lies over the list once nothing in it is left to do. */
export const PersonalGoalsCompleteStamp = () => (
  <View style={styles.layer}>
    <ZoomInView animationConfig={press} scaleAnimationConfig={{ startingScale: 1.8 }} style={styles.stamp}>
      <View style={styles.turned}>
        <Image source={Images.image_goals_complete} />
        <Piece
          face={[semantic.rewardLight, semantic.reward]}
          back={semantic.rewardBack}
          radius={12}
          style={styles.ribbon}
        >
          <FittingText role="heading" numberOfLines={1} style={styles.text}>
            {loc('pgl_all_complete')}
          </FittingText>
        </Piece>
      </View>
    </ZoomInView>
  </View>
);

const press = { duration: motion.rewardPop.duration, easing: easings[motion.rewardPop.easing] };

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  stamp: { alignItems: 'center' },
  turned: { alignItems: 'center', transform: [{ rotate: '-8deg' }] },
  ribbon: { width: 220, height: 44, marginTop: -44 },
  text: { paddingHorizontal: 14, fontFamily: FontNames.museo900, fontSize: 24, color: NeutralColors.chocolateChip },
});
