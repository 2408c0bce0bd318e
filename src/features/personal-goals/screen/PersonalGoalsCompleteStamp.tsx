/*
 * Draws a picture with a ribbon across its foot, both tilted together and zoomed in from 1.8 times
 * their size. The layer fills its parent to centre the stamp, but takes no touches, so the list
 * beneath can still be scrolled and pressed.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { easings } from '@/ui/animation/easings';
import { ZoomInView } from '@/ui/animation/ZoomInView';
import { Piece } from '@/ui/controls/Piece';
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
          <Text role="heading" allowFontScaling={false} style={styles.text}>
            {loc('pgl_all_complete')}
          </Text>
        </Piece>
      </View>
    </ZoomInView>
  </View>
);

/**
 * The token holds the easing by name, which is looked up here to get the function.
 */
const press = { duration: motion.rewardPop.duration, easing: easings[motion.rewardPop.easing] };

/**
 * The ribbon's margin of -44 cancels its height of 44: it covers the lowest 44 points of the
 * picture and adds nothing to the stamp's height.
 */
const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  stamp: { alignItems: 'center' },
  turned: { alignItems: 'center', transform: [{ rotate: '-8deg' }] },
  ribbon: { minWidth: 190, height: 44, marginTop: -44 },
  text: { paddingHorizontal: 20, fontFamily: FontNames.museo900, fontSize: 24, color: NeutralColors.chocolateChip },
});
