/*
 * Shows all won stickers on one stage, each with its picture and a caption, and a single button to
 * go on. Pictures and names come from the economy store by sticker id, while the season's store
 * decides whether a caption may name a level. The button and the back key share one way out, which
 * is tracked.
 */
import { StyleSheet } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { useLeave } from '@/features/rewards/later';
import { OverlayPrimaryButton } from '@/ui/overlay/standard/overlayButtons';
import { RemoteImage } from '@/ui/pictures/RemoteImage';
import { useHardwareBack } from '@/ui/platform/BackButtonInterceptor';
import { SeasonPassTaxonomy } from '../taxonomy/SeasonPassTaxonomy';
import { SeasonPassDialogTaxonomy } from '../taxonomy/words';
import { CosmeticStage } from './CosmeticStage';
import type { StickerReward } from './readClaim';

interface SeasonPassStickerRewardDialogProps {
  stickerRewards: readonly StickerReward[];
  onDismiss?: (() => unknown) | undefined;
}

/**
 * The reward itself has just an id, so the caption and the picture both look the product up here.
 */
const productOf = ({ stickerId }: StickerReward) =>
  DependencyContainer.get(DomainStoreTypes.Economy).getOrAddCoinProduct(stickerId);

/** Boxes hold stickers, too: those belong to no level. */
function captionOf(sticker: StickerReward): string {
  const { rewardLevel, stickerId } = sticker;
  const { localizedProductName } = productOf(sticker);
  // A level alone is not enough: the season must really have this sticker there. The check is
  // against undefined because 0 is a valid level, the first.
  const isOfLevel =
    rewardLevel !== undefined &&
    DependencyContainer.get(DomainStoreTypes.SeasonPass).hasCoinProductAtLevel(stickerId, rewardLevel);
  // Levels count from 0 inside and from 1 for players, so rewardLevel 4 is shown as 5.
  return isOfLevel
    ? sprintf(loc('season_pass_rewards_sticker'), localizedProductName, rewardLevel + 1)
    : sprintf(loc('season_pass_rewards_sticker_normal'), localizedProductName);
}

/** The stickers that the player has won. */
export function SeasonPassStickerRewardDialog({ onDismiss, stickerRewards }: SeasonPassStickerRewardDialogProps) {
  const leave = useLeave(onDismiss);
  // Tracks the click before leaving. The back key comes through here as well and is tracked as the
  // same click.
  const goOn = () => {
    SeasonPassTaxonomy.trackDialogClick(SeasonPassDialogTaxonomy.Rewards, 'continue_sticker');
    leave();
  };
  useHardwareBack(() => {
    goOn();
    return true;
  });
  return (
    <CosmeticStage
      title={loc('season_pass_rewards_title_stickers', { count: stickerRewards.length })}
      items={stickerRewards}
      captionOf={captionOf}
      draw={sticker => <RemoteImage uri={productOf(sticker).imageSource} resizeMode="contain" style={styles.sticker} />}
    >
      <OverlayPrimaryButton keepOpenOnPress text={loc('season_pass_continue')} onPress={goOn} />
    </CosmeticStage>
  );
}

const styles = StyleSheet.create({ sticker: { width: 140, height: 140 } });
