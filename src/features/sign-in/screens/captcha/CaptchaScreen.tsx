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
const kGap = 10;
const kRackPadding = 12;
const kRackHeight = kSide + 2 * kRackPadding;
const leftOf = (index: number) => index * (kSide + kGap);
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
  const { challenge } = solution;
  return (
    <AuthScreen name="CaptchaScreen" isLoading={solution.isLoading} art={Images.image_sign_in_challenge}>
      {challenge && (
        <>
          <CardQuestion>{sprintf(loc('sign_in_challenge_task'), challenge.word)}</CardQuestion>
          <View>
            <Rack style={styles.rack} />
            <Animated.View
              style={[
                styles.tiles,
                { width: leftOf(challenge.tiles.length) - kGap, transform: [{ translateX: shake }] },
              ]}
            >
              {challenge.tiles.map((_, index) => (
                <View key={index} style={[styles.square, { left: leftOf(index) }]} />
              ))}
              {challenge.tiles.map((_, place) => (
                <Tile key={place} place={place} solution={solution} />
              ))}
            </Animated.View>
          </View>
        </>
      )}
    </AuthScreen>
  );
});

interface TileProps {
  /** In the challenge. */
  readonly place: number;
  readonly solution: ChallengeSolution;
}

/** One view on the rack and below it: a reader's focus moves along. */
const Tile = observer(function Tile({ place, solution }: TileProps) {
  const { challenge, laid } = solution;
  const { tiles } = challenge!;
  const letter = tiles[place]!;
  const index = laid.indexOf(place);
  const isLaid = index >= 0;
  return (
    <BetterTouchableOpacity
      aria-label={isLaid ? sprintf(loc('sign_in_challenge_laid'), letter, index + 1, tiles.length) : letter}
      activeOpacity={1}
      debounceDuration={0}
      onPress={() => solution.touch(place)}
      style={[styles.tile, isLaid ? { top: kRackPadding, left: leftOf(index) } : { bottom: 0, left: leftOf(place) }]}
    >
      <ZoomInView key={index} animationConfig={drop}>
        <LetterTile letter={letter} side={kSide} />
      </ZoomInView>
    </BetterTouchableOpacity>
  );
});

const styles = StyleSheet.create({
  rack: { height: kRackHeight },
  /** Lies over the rack and goes on below it. */
  tiles: { alignSelf: 'center', height: kRackHeight + 16 + kSide, marginTop: -kRackHeight, marginBottom: 10 },
  tile: { position: 'absolute' },
  square: {
    position: 'absolute',
    top: kRackPadding,
    width: kSide,
    height: kSide,
    borderRadius: 12,
    backgroundColor: NeutralColors.white + HexOpacity(0.18),
  },
});
