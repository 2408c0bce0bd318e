import { useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { easings } from '@/ui/animation/easings';
import { ZoomInView } from '@/ui/animation/ZoomInView';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { LetterTile } from '@/ui/controls/LetterTile';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { HexOpacity } from '@/ui/theme/colourHelpers';
import { motion, NeutralColors } from '@/ui/theme/tokens';
import { AuthScreen } from '../../controls/AuthScreen';
import { CardQuestion } from '../../controls/cardTexts';
import { Rack } from '../../controls/Rack';
import '../../texts/signInTexts';
import type { CaptchaParams } from '../routeParams';
import { useShake } from '../useShake';
import { ChallengeSolution } from './ChallengeSolution';

const kSide = 48;
const drop = { duration: motion.tileDrop.duration, easing: easings.easeOutBack };

/** Tells new players from robots: a word has to be laid. */
export default observer(function CaptchaScreen() {
  const { params } = useRoute();
  const [solution] = useState(() => new ChallengeSolution(params as CaptchaParams));
  const shake = useShake(solution.isWrong);
  useMountEffect(() => {
    void solution.begin();
    return solution.cancel;
  });
  const { challenge, laid } = solution;
  const tile = (place: number) => (
    <ZoomInView key={place} animationConfig={drop}>
      <BetterTouchableOpacity activeOpacity={1} debounceDuration={0} onPress={() => solution.touch(place)}>
        <LetterTile letter={challenge!.tiles[place]!} side={kSide} />
      </BetterTouchableOpacity>
    </ZoomInView>
  );
  return (
    <AuthScreen name="CaptchaScreen" isLoading={solution.isLoading} art={Images.image_sign_in_challenge}>
      {challenge && (
        <>
          <CardQuestion>{sprintf(loc('sign_in_challenge_task'), challenge.word)}</CardQuestion>
          <Rack>
            <Animated.View style={[styles.row, { transform: [{ translateX: shake }] }]}>
              {challenge.tiles.map((_, index) => (
                <View key={index} style={styles.square}>
                  {laid[index] !== undefined && tile(laid[index])}
                </View>
              ))}
            </Animated.View>
          </Rack>
          <View style={[styles.row, styles.hand]}>
            {challenge.tiles.map((_, place) => (
              <View key={place} style={styles.place}>
                {!laid.includes(place) && tile(place)}
              </View>
            ))}
          </View>
        </>
      )}
    </AuthScreen>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: 10 },
  hand: { paddingTop: 4, paddingBottom: 10 },
  place: { width: kSide, height: kSide },
  square: { width: kSide, height: kSide, borderRadius: 12, backgroundColor: NeutralColors.white + HexOpacity(0.18) },
});
