import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { getPackageImage } from '@/features/economy';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { Piece } from '@/ui/controls/Piece';
import { SkuUtils } from '@/ui/edition/SkuUtils';
import { AccentColors, NeutralColors, semantic } from '@/ui/theme/tokens';
import { DailyLoginColors } from '../featureColours';
import { DailyLoginBonusConstants, DailyLoginStatus } from './DailyLoginBonusConstants';

export interface DailyLoginRewardProps {
  status: DailyLoginStatus;
  imageName: string;
  /** What the day brings, for those who cannot see the picture. */
  name: string;
  dayOfMonth: number;
  isBonusDay: boolean;
  isMilestone: boolean;
  onClaimPress: (day: number) => unknown;
}

const { rewardLargeSize, rewardSmallSize, lockedOpacity } = DailyLoginBonusConstants;

const pictureOf = (name: string) =>
  Object.hasOwn(Images, name) ? Images[name as keyof typeof Images] : getPackageImage(name);

const isClaimed = (status: DailyLoginStatus) =>
  status === DailyLoginStatus.Collected || status === DailyLoginStatus.LastCollected;

/** The picture of a day's reward: lit when it can be claimed, faint when that was long ago. */
export const DailyLoginReward = (props: DailyLoginRewardProps) => {
  const { status, imageName, name, dayOfMonth, isBonusDay, isMilestone, onClaimPress } = props;
  const isAvailable = status === DailyLoginStatus.Available;
  const size = isAvailable || isMilestone ? rewardLargeSize : rewardSmallSize;
  const isFramed = status === DailyLoginStatus.Pending || (isMilestone && !isClaimed(status));
  const isFaint = status === DailyLoginStatus.Collected || (status === DailyLoginStatus.Locked && !isMilestone);
  const { accent, velvet } = SkuUtils.getColours();
  const face = isAvailable ? DailyLoginColors.available : isBonusDay ? DailyLoginColors.bonus : [accent, velvet[0]];
  return (
    <BetterTouchableOpacity
      accessibilityLabel={sprintf(
        loc(isClaimed(status) ? 'daily_calendar_day_claimed' : 'daily_calendar_day'),
        dayOfMonth,
        name,
      )}
      activeOpacity={1}
      disabled={!isAvailable}
      onPress={() => onClaimPress(dayOfMonth)}
    >
      <Piece
        face={face}
        back={isAvailable ? semantic.rewardBack : 'transparent'}
        depth={isAvailable ? 4 : 0}
        light={isAvailable ? undefined : 0}
        radius={13}
        style={[{ width: size, height: size }, isFramed && styles.framed]}
        faceStyle={styles.face}
      >
        <Image
          source={pictureOf(imageName)}
          resizeMode="contain"
          style={[styles.picture, isFaint && { opacity: lockedOpacity }]}
        />
      </Piece>
      {isClaimed(status) && (
        <View style={styles.check}>
          <Image source={Images.icon_checkmark_extra_small} tintColor={NeutralColors.white} style={styles.mark} />
        </View>
      )}
    </BetterTouchableOpacity>
  );
};

const styles = StyleSheet.create({
  framed: { borderRadius: 13, boxShadow: `0 0 0 2px ${semantic.reward}` },
  face: { alignItems: 'center', justifyContent: 'center' },
  picture: { width: '78%', height: '78%' },
  check: {
    position: 'absolute',
    right: -7,
    bottom: -7,
    alignItems: 'center',
    justifyContent: 'center',
    width: 24,
    height: 24,
    borderRadius: 12,
    borderWidth: 2,
    borderColor: NeutralColors.white,
    backgroundColor: AccentColors.leaf,
  },
  mark: { width: 12, height: 12 },
});
