/*
 * Draws the goods of a level on a card in one of three states: waiting to be claimed, already
 * owned, or still ahead. Whether it waits is asked of the achievements store and comes before the
 * comparison with the player's level. A waiting card enters with a zoom once the map is at rest;
 * the others are simply there, with a lock or a tick at the corner.
 */
import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { ZoomInView } from '@/ui/animation/ZoomInView';
import { Gradient } from '@/ui/layout/Gradient';
import { AccentColors, NeutralColors } from '@/ui/theme/tokens';
import { LevelMapColors } from '../map/featureColours';
import type { GenreDefinition } from '../map/genres/GenreDefinition';
import { GoodsPicture } from './GoodsPicture';
import { goodsOfLevel } from './goodsOfLevel';

interface LevelRewardProps {
  level: number;
  genre: GenreDefinition;
  /** The map has come to rest: what waits to be claimed shows then. */
  isSettled: boolean;
}

/**
 * LevelBook shifts the card by this size to set it beside the book, so a change here moves it
 * there too.
 */
export const kRewardSize = 78;
const pop = { delay: 400, duration: 500 };

/** What a level gives, beside its book. Boxes show only as long as they wait to be opened. */
export const LevelReward = observer(function LevelReward({ genre, isSettled, level }: LevelRewardProps) {
  const { isLevelRewardClaimable } = DependencyContainer.get(DomainStoreTypes.Achievements);
  const { loggedInUser } = DependencyContainer.get(DomainStoreTypes.User);
  const goods = goodsOfLevel(level, genre);
  const isWaiting = isLevelRewardClaimable(level);
  // Goods other than boxes, such as frames and tilesets, stay on view before and after the claim.
  if (!isWaiting && goods.kind === 'box') return null;
  // With nobody logged in the level counts as 0, so levels from 1 up are ahead and show a lock.
  const isAhead = level > (loggedInUser?.level ?? 0);
  // Waiting outranks the rest: such a card is neither paled nor marked, even if the user's level
  // still lags behind. Otherwise, at level 12, the card of 13 is pale with a lock and that of 12
  // has a tick.
  const card = (
    <Gradient
      colors={isWaiting ? LevelMapColors.reward : [LevelMapColors.rewardAhead]}
      style={[styles.card, isWaiting ? styles.waiting : styles.plain]}
    >
      <View style={isAhead && !isWaiting && styles.pale}>
        <GoodsPicture goods={goods} size={62} />
      </View>
      {!isWaiting &&
        (isAhead ? (
          <Image source={Images.icon_lock_goldframe} resizeMode="contain" style={[styles.mark, styles.lock]} />
        ) : (
          <View style={[styles.mark, styles.owned, { backgroundColor: AccentColors.leaf }]}>
            <Image source={Images.icon_checkmark_without_container} resizeMode="contain" style={styles.tick} />
          </View>
        ))}
    </Gradient>
  );
  // The zoom is tied to isSettled so that it does not play out unseen while the map still moves.
  // Once claimed, the card is drawn without the wrapper.
  return isWaiting ? (
    <ZoomInView isActive={isSettled} animationConfig={pop}>
      {card}
    </ZoomInView>
  ) : (
    card
  );
});

/**
 * Lock and tick hang over the lower right corner by 9 and 6, so a parent that clips the card would
 * cut them off.
 */
const styles = StyleSheet.create({
  card: { alignItems: 'center', justifyContent: 'center', width: kRewardSize, height: kRewardSize, borderRadius: 20 },
  waiting: {
    boxShadow: `0 5px 0 ${LevelMapColors.rewardBack}, inset 0 2px 0 ${NeutralColors.white}, 0 10px 14px rgba(120,40,20,0.25)`,
  },
  plain: { boxShadow: `0 4px 0 ${LevelMapColors.rewardAheadBack}` },
  pale: { opacity: 0.6 },
  mark: { position: 'absolute', right: -9, bottom: -6 },
  lock: { width: 30, height: 32 },
  owned: { alignItems: 'center', justifyContent: 'center', width: 26, height: 26, borderRadius: 13 },
  tick: { width: 16, height: 16, tintColor: NeutralColors.white },
});
