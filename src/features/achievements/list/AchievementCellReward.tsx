/*
 * Draws a tier's reward as a row: its pages and, if it grants some, its coins. The check mark does
 * not follow from isCompleted. A parent calls playCheckAnimation through the ref, which mounts the
 * mark, scales it up and then reports back. Screen readers get the row as one image with a single
 * label, which speaks of pages alone.
 */
import { observer } from 'mobx-react-lite';
import { type Ref, useImperativeHandle, useState } from 'react';
import { Animated, Easing, type HostInstance, Image, StyleSheet, Text, View } from 'react-native';
import { Images } from '@/assets/images';
import { kStoreCoinProductId } from '@/core/catalogue/productIds';
import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';
import { sprintf } from '@/core/text/sprintf';
import { recordsOf } from '@/core/utils/isObject';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { AchievementColors } from '../featureColours';
import type { AchievementCardModel } from '../models/AchievementCardModel';
import '../texts/achievementTexts';

/**
 * Reached through the component's ref, so it can be called only while the reward is mounted.
 */
export interface CellRewardHandle {
  /** Confirms the reward. Calls back however the animation ends. */
  playCheckAnimation(onEnd: () => void): void;
}

interface AchievementCellRewardProps {
  model: AchievementCardModel;
  /** The page, from which others fly. */
  pageIconRef?: Ref<HostInstance> | undefined;
  ref?: Ref<CellRewardHandle> | undefined;
}

const kCheckDuration = 250;

/** What a tier brings. */
export const AchievementCellReward = observer(function AchievementCellReward({
  model: { achievementTier },
  pageIconRef,
  ref,
}: AchievementCellRewardProps) {
  // Kept in state so that later renders go on with the same value, and an animation under way is
  // not lost.
  const [check] = useState(() => new Animated.Value(0.01));
  // Nothing sets it back, so the mark stays after the animation until the reward unmounts.
  const [isChecked, setChecked] = useState(false);
  // Without a dependency list the handle is made anew on each render. That changes nothing for
  // callers, since check and setChecked stay the same.
  useImperativeHandle(ref, () => ({
    playCheckAnimation(onEnd) {
      setChecked(true);
      const easing = Easing.out(Easing.elastic(2));
      // Animated hands its callback a result that tells whether the animation finished. onEnd
      // takes no argument, so a parent goes on in the same way after an interruption.
      Animated.timing(check, { toValue: 1, duration: kCheckDuration, easing, useNativeDriver: true }).start(onEnd);
    },
  }));
  const { coin_products_granted, isCompleted, xp_granted } = achievementTier;
  // Other granted products are not shown. No match gives undefined, and the Boolean below hides
  // the coins for that and for 0, which would otherwise be rendered as a bare number outside a
  // Text.
  const coins = recordsOf(coin_products_granted).find(
    each => each.product_identifier === kStoreCoinProductId,
  )?.quantity;
  // The wording depends on whether the tier is completed. The page count is used twice: loc gets
  // it as count, and sprintf writes it into the text.
  const text = isCompleted ? 'lrm3_achievement_earned_pages' : 'lrm3_achievement_earn_pages';
  return (
    <View
      accessible
      role="img"
      accessibilityLabel={sprintf(loc(text, { count: xp_granted }), xp_granted)}
      style={styles.row}
    >
      {isChecked && (
        <Animated.View style={[styles.check, { transform: [{ scale: check }] }]}>
          <Image source={Images.icon_checkmark_without_container} style={styles.mark} />
        </Animated.View>
      )}
      <View ref={pageIconRef} collapsable={false}>
        <Image source={Images.icon_achievement_page} style={styles.page} />
      </View>
      <Text maxFontSizeMultiplier={1.2} style={styles.count}>
        {numberText(xp_granted)}
      </Text>
      {Boolean(coins) && (
        <>
          <Image source={Images.icon_coin_small} resizeMode="contain" style={styles.coin} />
          <Text maxFontSizeMultiplier={1.2} style={styles.count}>
            {numberText(coins)}
          </Text>
        </>
      )}
    </View>
  );
});

/**
 * The fixed height of 26 leaves room for the mark of 22, so the row does not grow when the mark
 * appears. It does get wider, and its centred content moves aside.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 4, height: 26, marginTop: 6 },
  page: { width: 24, height: 24 },
  coin: { width: 20, height: 21, marginLeft: 10 },
  count: { fontFamily: FontNames.museo700, fontSize: 15, color: NeutralColors.quillInk },
  check: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 22,
    height: 22,
    borderRadius: 11,
    backgroundColor: AchievementColors.check,
  },
  mark: { width: 13, height: 13, tintColor: NeutralColors.white },
});
