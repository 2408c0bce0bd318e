import { observer } from 'mobx-react-lite';
import { Animated, Image, StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { between } from '@/ui/animation/between';
import { CustomEasing } from '@/ui/animation/easings';
import { useTransition } from '@/ui/animation/useTransition';
import { ZoomInView } from '@/ui/animation/ZoomInView';
import { getFastImageSourceWithWebCacheControl } from '@/ui/pictures/remoteSources';
import type { PersonalDooberEventChallengeModel } from '../models/PersonalDooberEventChallengeModel';
import { SeasonPassLevelState } from '../models/SeasonPassLevelState';
import { SeasonPassLevelCell } from '../path/SeasonPassLevelCell';
import { kSceneHeight } from './StandingScene';

interface OttoProps {
  isUp: boolean;
  /** From 1. Without it he comes with empty arms. */
  level: number | undefined;
  /** The season may bring a picture of its own. */
  season: PersonalDooberEventChallengeModel | null;
}

/** In milliseconds. */
export const kRise = 500;

/** He comes up from the water with the gem of a level. */
export const Otto = observer(function Otto({ isUp, level, season }: OttoProps) {
  const rise = useTransition({ isActive: isUp }, { duration: kRise, easing: CustomEasing.easeOutBack });
  const picture = season?.getAssetSourceByKey('season_otto');
  return (
    <Animated.View style={[styles.whole, { transform: [{ translateY: between(rise, kSceneHeight, 0) }] }]}>
      <Image
        source={picture ? getFastImageSourceWithWebCacheControl(picture) : Images.image_season_otto}
        style={styles.otto}
      />
      {level !== undefined && (
        <ZoomInView
          isActive={isUp}
          animationConfig={{ delay: kRise / 2, duration: 250, easing: CustomEasing.easeOutBack }}
          style={styles.gemPlace}
        >
          <SeasonPassLevelCell
            level={level}
            state={SeasonPassLevelState.Complete}
            container={styles.gem}
            textStyle={styles.number}
          />
        </ZoomInView>
      )}
    </Animated.View>
  );
});

export const kGemHeight = 142;

const styles = StyleSheet.create({
  whole: { width: '100%', height: '100%' },
  otto: { position: 'absolute', top: 78, left: -30, width: 450, height: 254 },
  gemPlace: { position: 'absolute', top: 0, right: 0, left: 0, alignItems: 'center' },
  gem: { width: 132, height: kGemHeight },
  number: { fontSize: 62, lineHeight: 72 },
});
