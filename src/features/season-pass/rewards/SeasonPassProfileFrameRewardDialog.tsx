/*
 * Fits the season's frames into the shared frame dialog: it supplies the stage, the title, the
 * captions and the tracking for both answers, while FrameRewards runs the dialog itself. Each
 * frame is previewed on the player's seat, with a hint below it.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { loc } from '@/core/text/loc';
import { InventoryTaxonomy } from '@/features/economy';
import { FrameRewards } from '@/features/rewards/later';
import { Fonts, NeutralColors } from '@/ui/theme/tokens';
import { SeasonPassTaxonomy } from '../taxonomy/SeasonPassTaxonomy';
import type { ProfileFrameReward } from './readClaim';
import { RewardsStage } from './RewardsStage';
import { nameWithLevel } from './rewardTitles';
import { SeatPreview } from './SeatPreview';

interface SeasonPassProfileFrameRewardDialogProps {
  /**
   * Handed on in the order given; its length also goes into the title, which can so differ for one
   * frame and for several.
   */
  profileFramePackageModel: readonly ProfileFrameReward[];
  /**
   * Handed on unchanged, so FrameRewards decides when it is called.
   */
  onDismiss?: (() => unknown) | undefined;
}

/** The frames that the season has brought. */
export const SeasonPassProfileFrameRewardDialog = ({
  onDismiss,
  profileFramePackageModel: frames,
}: SeasonPassProfileFrameRewardDialogProps) => (
  <FrameRewards
    Stage={RewardsStage}
    title={loc('season_pass_rewards_title_profile_frames', { count: frames.length })}
    frames={frames}
    captionOf={({ product, rewardLevel }) => nameWithLevel(product.localizedProductName, rewardLevel)}
    place={InventoryTaxonomy.seasonPassDialog}
    feature={Taxonomy.seasonPass}
    onEquip={({ product }) => SeasonPassTaxonomy.trackRewardClaimEquipImmediate(product.product_identifier)}
    onNotNow={({ product }) => SeasonPassTaxonomy.trackRewardClaimEquipNotNow(product.product_identifier)}
    renderPreview={({ product }) => (
      <View style={styles.preview}>
        <SeatPreview frame={product} />
        <Text style={styles.hint}>{loc('season_pass_rewards_frame_preview')}</Text>
      </View>
    )}
    onDismiss={onDismiss}
  />
);

/**
 * The preview is there to be looked at: touches pass through it.
 */
const styles = StyleSheet.create({
  preview: { flex: 1, gap: 14, paddingVertical: 14, pointerEvents: 'none' },
  hint: { ...Fonts.label2, textAlign: 'center', color: NeutralColors.white },
});
