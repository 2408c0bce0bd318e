/*
 * Draws one level on the map as a book, together with what surrounds it: rays, reward, player pin,
 * number, friends' faces and the button that claims. The level is compared with the player's own
 * to choose size, picture and number style, and the surroundings are placed from the resulting
 * width, mirrored by the side of the road. Book and ClaimButton both start claimLevelRewards in
 * the level map store and are both disabled by its isClaimingReward, so a press on one blocks the
 * other while a claim runs.
 */
import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { StandardPrimaryButton } from '@/ui/buttons/StandardPrimaryButton';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { Rays } from '@/ui/layout/Rays';
import { FacePile } from '@/ui/players/FacePile';
import { NeutralColors } from '@/ui/theme/tokens';
import { LevelMapColors } from '../map/featureColours';
import type { GenreDefinition } from '../map/genres/GenreDefinition';
import '../map/texts/mapTexts';
import '../texts/achievementTexts';
import { titleOfBook } from './bookTexts';
import { kCapsuleHeight, LevelIndicator, LevelIndicatorComplete } from './LevelIndicator';
import { kRewardSize, LevelReward } from './LevelReward';
import { kPinHeight, kPinWidth, PlayerPin } from './PlayerPin';
import { showFriendsAtLevel } from './showFriendsAtLevel';

interface LevelBookProps {
  level: number;
  genre: GenreDefinition;
  /** It stands on the left of the road. Reward and faces lie between the two. */
  isLeft?: boolean;
  /** Told of a press on a book that has nothing to claim. Without it the book cannot be pressed. */
  onPress?: ((level: number) => unknown) | undefined;
  /**
   * Turning this off also skips the search for friends, not just the drawing of them.
   */
  includeFacePile?: boolean;
  includeLevelGlow?: boolean;
  includeLevelIndicator?: boolean;
  includeRewards?: boolean;
  includeAvatar?: boolean;
  /**
   * False while the map still moves. It holds back the claim button and the entrance of a waiting
   * reward; the book itself can be pressed regardless.
   */
  isSettled?: boolean;
}

/**
 * The room a level takes on the map, whatever the size of its book. Smaller books are centred in
 * it, so a level's place does not shift when the player reaches it.
 */
export const kBookWidth = 184;
export const kBookHeight = 154;
/** How wide books are: the player’s own, others that are reached, and those ahead. */
const [kReached, kAhead] = [160, 122];
const kRays = 160;
const kFace = 30;

/** A level: open once it is reached, with the player above their own. */
export const LevelBook = observer(function LevelBook({
  genre,
  includeAvatar = true,
  includeFacePile = true,
  includeLevelGlow = true,
  includeLevelIndicator = true,
  includeRewards = true,
  isLeft = false,
  isSettled = true,
  level,
  onPress,
}: LevelBookProps) {
  const { getUsersForFacePile, playerLevel } = DependencyContainer.get(DomainStoreTypes.Achievements);
  const isCurrent = level === playerLevel;
  const isReached = level <= playerLevel;
  // At player level 12, book 12 is 184 wide, book 11 is 160 and book 13 is 122. The test for the
  // current level has to come first, since that level also counts as reached.
  const width = isCurrent ? kBookWidth : isReached ? kReached : kAhead;
  const { color, textColor } = genre.foreground;
  const friends = includeFacePile ? getUsersForFacePile(level) : undefined;
  // From the side that looks towards the road.
  const toRoad = (distance: number) => (isLeft ? { right: distance } : { left: distance });
  // The opposite edge from toRoad. For a left book toRoad measures from the right and this from
  // the left, so a single distance serves both sides of the road.
  const fromRoad = (distance: number) => (isLeft ? { left: distance } : { right: distance });
  // The empty strip on either side of a centred book: 0 for the player's own, 12 for others
  // reached, 31 for those ahead.
  const inset = (kBookWidth - width) / 2;
  // Distance of the number from the edge on the road side: 6 on the player's own book, 18 on
  // others reached and 76 on those ahead, which brings it near the middle of the narrow book.
  const number = inset + (isReached ? 6 : 45);
  // The wrapper takes no touches itself, so its empty parts do not block what lies beneath. Later
  // children are drawn over earlier ones, which keeps the rays behind the book. The reward's
  // offset is negative, -80 beside the player's own book, and puts it outside with a gap of 2. The
  // faces begin 10 past the number's edge on the road side, measured from the far side.
  return (
    <View pointerEvents="box-none" style={styles.place}>
      {isCurrent && includeLevelGlow && (
        <View style={styles.rays}>
          <Rays radius={kRays} count={18} colour={LevelMapColors.sun} opacity={0.85} />
        </View>
      )}
      <Book genre={genre} level={level} width={width} onPress={onPress} />
      {includeRewards && (
        <View pointerEvents="none" style={[styles.reward, toRoad(inset - kRewardSize - 2)]}>
          <LevelReward level={level} genre={genre} isSettled={isSettled} />
        </View>
      )}
      {includeAvatar && isCurrent && (
        <View style={styles.pin}>
          <PlayerPin color={color} />
        </View>
      )}
      {includeLevelIndicator && (
        <View pointerEvents="none" style={[styles.number, toRoad(number)]}>
          {isReached ? (
            <LevelIndicatorComplete level={level} color={color} textColor={textColor} />
          ) : (
            <LevelIndicator level={level} />
          )}
        </View>
      )}
      {friends && (
        <BetterTouchableOpacity
          accessibilityLabel={friends.map(({ displayName }) => displayName).join(', ')}
          onPress={() => void showFriendsAtLevel(level, friends)}
          style={[styles.faces, fromRoad(kBookWidth - number + 10)]}
        >
          <FacePile users={friends} size={kFace} color={NeutralColors.white} textColor={textColor} />
        </BetterTouchableOpacity>
      )}
      {includeRewards && isCurrent && isSettled && <ClaimButton />}
    </View>
  );
});

/** Shows while rewards wait. */
const ClaimButton = observer(function ClaimButton() {
  // The list covers all rewards waiting, not those of one level, which is why LevelBook places
  // this button at the player's own book alone.
  const { unclaimedAchievementRewardsItems } = DependencyContainer.get(DomainStoreTypes.Economy).rewards;
  const { claimLevelRewards, isClaimingReward } = DependencyContainer.get(ScreenStoreTypes.LevelMap);
  if (unclaimedAchievementRewardsItems.length === 0) return null;
  return (
    <StandardPrimaryButton
      buttonSize="large"
      disabled={isClaimingReward}
      onPress={() => void claimLevelRewards()}
      style={styles.claim}
    >
      {loc('lrm3_achievement_claim_rewards')}
    </StandardPrimaryButton>
  );
});

type BookProps = Pick<LevelBookProps, 'genre' | 'level' | 'onPress'> & { width: number };

/** Claims the level’s rewards where they wait. */
const Book = observer(function Book({ genre, level, onPress, width }: BookProps) {
  const { isLevelRewardClaimable, playerLevel } = DependencyContainer.get(DomainStoreTypes.Achievements);
  const { claimLevelRewards, isClaimingReward } = DependencyContainer.get(ScreenStoreTypes.LevelMap);
  // Only the player's own book claims. A lower level whose rewards still wait passes its press on
  // to onPress like one with nothing to claim.
  const press = () => {
    if (level === playerLevel && isLevelRewardClaimable(level)) void claimLevelRewards();
    else onPress?.(level);
  };
  // Heights follow from the width by the proportions of the two pictures. The player's own book
  // comes to 184 × 142 / 170, about 153.7, and so just fits kBookHeight; one ahead comes to about
  // 105.
  const look =
    level <= playerLevel
      ? { source: genre.bookOpenImageForLevel(level) ?? undefined, height: (width * 142) / 170 }
      : { source: Images.level_book_unfinished, height: (width * 112) / 130 };
  return (
    <BetterTouchableOpacity
      activeOpacity={0.8}
      disabled={!onPress || isClaimingReward}
      accessibilityLabel={`${sprintf(loc('lrm3_achievements_level'), String(level))}: ${titleOfBook(level)}`}
      onPress={press}
      style={[styles.book, { left: (kBookWidth - width) / 2, width }]}
    >
      <Image source={look.source} style={{ width, height: look.height }} />
    </BetterTouchableOpacity>
  );
});

/** The player’s own book comes down to its ledge, the others lie on it. */
const kOnLedge = kBookHeight - kCapsuleHeight - 4;

/**
 * Books hang from the bottom of their place, so different heights stand on one line. The rays are
 * shifted by their radius to centre a square of twice that size at 92 across and 70 down, behind
 * the book. The pin's lower end reaches 30 into the place from above, and the claim button starts
 * 8 below it.
 */
const styles = StyleSheet.create({
  place: { width: kBookWidth, height: kBookHeight },
  rays: {
    position: 'absolute',
    top: 70 - kRays,
    left: kBookWidth / 2 - kRays,
    pointerEvents: 'none',
  },
  book: { position: 'absolute', bottom: 0 },
  reward: { position: 'absolute', top: 4 },
  pin: { position: 'absolute', top: 30 - kPinHeight, left: (kBookWidth - kPinWidth) / 2, pointerEvents: 'none' },
  number: { position: 'absolute', top: kOnLedge },
  faces: { position: 'absolute', top: kOnLedge - 1 },
  claim: { position: 'absolute', top: kBookHeight + 8, alignSelf: 'center' },
});
