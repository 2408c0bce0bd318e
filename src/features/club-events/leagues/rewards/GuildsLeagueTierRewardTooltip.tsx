/*
 * Lists the prizes of one rank, each with its picture and name, followed by preview lines if its
 * roll definition has any. The picture gets a copy of the prize without its quantity, while
 * nameOfPrize receives the prize unchanged. Product ids and preview names serve as keys, so they
 * have to be unique within their lists.
 */
import { StyleSheet, View } from 'react-native';
import { BoxPreviewLine } from '@/features/rewards';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import type { RankRewards } from '../models/GuildsLeaderboardRewardConfigModel';
import { PrizePicture } from './PrizePicture';
import { nameOfPrize, prizesIn } from './prizes';

/** What a rank brings, and what may be inside its box. */
export const GuildsLeagueTierRewardTooltip = ({ rewards }: { rewards: RankRewards }) => (
  <View style={styles.content}>
    {prizesIn(rewards).map(prize => (
      <View key={prize.productId}>
        <View style={styles.prize}>
          <PrizePicture prize={{ ...prize, quantity: undefined }} height={34} />
          <FittingText numberOfLines={2} style={styles.name}>
            {nameOfPrize(prize)}
          </FittingText>
        </View>
        {prize.roll_definition?.roll_preview?.map(preview => (
          <BoxPreviewLine key={preview.name} preview={preview} hideDivider style={styles.line} />
        ))}
      </View>
    ))}
  </View>
);

/**
 * At the full width of 240 the paddings leave 212 points for a line. The name may shrink and wrap
 * to two lines, so a long one does not push past the edge. Preview lines are indented by 6 to show
 * that they belong to the prize above.
 */
const styles = StyleSheet.create({
  content: { gap: 8, minWidth: 150, maxWidth: 240, paddingHorizontal: 14, paddingVertical: 10 },
  prize: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  name: { flexShrink: 1, fontFamily: FontNames.museo700, fontSize: 16, lineHeight: 20, color: NeutralColors.quillInk },
  line: { height: 32, justifyContent: 'flex-start', paddingLeft: 6 },
});
