import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import type { UserModel } from '@/features/players';
import { type MysteryBoxModel, MysteryBoxRewardsDialog } from '@/features/rewards';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { StandardOverlay } from '@/ui/overlay/standard/StandardOverlay';
import { PackageThumbnail } from '@/ui/progress/PackageThumbnail';
import { MatchOfTheDayTaxonomy } from './MatchOfTheDayTaxonomy';
import { MatchPicture } from './MatchPicture';
import './texts/matchTexts';

interface MatchOfTheDayRewardDialogProps {
  /** The opponent whom the player has met. */
  readonly user: UserModel;
  readonly box?: MysteryBoxModel | undefined;
  /** Nothing is counted, and there is no box to open. */
  readonly debug?: boolean | undefined;
}

/** The player has come so far in the match of the day that there is a box for it. */
export function MatchOfTheDayRewardDialog({ user, box, debug = false }: MatchOfTheDayRewardDialogProps) {
  const { rewardPackage } = DependencyContainer.get(DomainStoreTypes.MatchOfTheDay);
  const isCollected = useRef(false);
  useMountEffect(() => {
    if (!debug) MatchOfTheDayTaxonomy.trackRewardDialogView();
  });

  const collect = () => {
    if (isCollected.current || debug || !box) return;
    isCollected.current = true;
    MatchOfTheDayTaxonomy.trackRewardDialogClickedCollect();
    // The next dialog opens before this one closes, so that no popup comes between.
    DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => <MysteryBoxRewardsDialog mysteryBoxes={[box]} />);
  };
  return (
    <StandardOverlay
      subtitle={loc('motd_section_title')}
      title={loc('motd_reward_title')}
      middleContent={
        <View style={styles.picture}>
          <MatchPicture user={user} size={190} />
          {rewardPackage && <PackageThumbnail packageModel={rewardPackage} style={styles.box} />}
        </View>
      }
      message={sprintf(loc('motd_reward_message'), user.displayName)}
      buttonText={loc('mystery_box_collect')}
      onPress={collect}
    />
  );
}

const styles = StyleSheet.create({
  picture: { alignItems: 'center', paddingBottom: 64 },
  box: { position: 'absolute', bottom: 0, width: 120, height: 110 },
});
