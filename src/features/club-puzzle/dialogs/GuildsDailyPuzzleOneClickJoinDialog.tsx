/*
 * Shows the puzzle's introduction and sends the player on when the button is pressed. Membership
 * and the offered club are both fixed on the first render, and together they choose the wording
 * and the way on. Members go to pointAtCell, and the others to joinAndPlay with the club they were
 * offered. Mounting marks the dialog as seen and tracks the view, while a press or a close is
 * tracked when it happens.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Image, StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { StandardDialogWithBackgroundImage } from '@/ui/dialog/standard/StandardDialogWithBackgroundImage';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { JoinDialogColors } from '../featureColours';
import { GuildsDailyPuzzleTaxonomy as taxonomy } from '../taxonomy/GuildsDailyPuzzleTaxonomy';
import { joinAndPlay, pointAtCell } from './joinAndPlay';

/** Introduces the puzzle. Players without a club are offered one by its name, and join it with one press. */
export const GuildsDailyPuzzleOneClickJoinDialog = observer(function GuildsDailyPuzzleOneClickJoinDialog({
  isIntroFTUE,
}: {
  readonly isIntroFTUE: boolean;
}) {
  const guildsStore = DependencyContainer.get(DomainStoreTypes.Guilds);
  const { firstOpenRecommendation } = DependencyContainer.get(ScreenStoreTypes.Guilds);
  const uiStore = DependencyContainer.get(ScreenStoreTypes.GuildsDailyPuzzle);
  // The player joins what they have read, whatever happens to the list meanwhile.
  const [offered] = useState(firstOpenRecommendation);
  // Kept from the first render like the club above, so that the text and what the button does
  // still agree if the player's membership changes while the dialog is up.
  const [isMember] = useState(guildsStore.hasCurrentGuild);
  useMountEffect(() => {
    // Marked on mount and not on press, so a player who closes the dialog has seen it too.
    uiStore.markOneClickJoinDialogSeen();
    taxonomy.trackIntroDialogView();
  });
  const goOn = () => {
    taxonomy.trackIntroDialogClick();
    // The offer may be undefined here; joinAndPlay then skips the request and shows other clubs to
    // a player who still has none.
    void (isMember ? pointAtCell() : joinAndPlay(offered, isIntroFTUE));
  };
  const kind = isMember ? 'club' : 'no_club';
  // There are three cases: a member gets 'club', a player with an offer 'no_club', and one without
  // an offer 'no_open_club'. The banner uses kind alone, so the last two share a banner but differ
  // in description and button.
  const description = isMember || offered ? kind : 'no_open_club';
  return (
    <StandardDialogWithBackgroundImage
      debugBreadcrumbName="GuildsDailyPuzzleOneClickJoinDialog"
      backgroundImage={Images.image_intro_dialog_clubsdailypuzzle}
      borderColor={JoinDialogColors.border}
      topOverflowContent={
        <Image source={Images.logo_clubsdailypuzzle_horizontal_large} resizeMode="contain" style={styles.logo} />
      }
      bannerText={loc(`guilds_daily_puzzle_one_click_dialog_banner_${kind}`)}
      bannerImageSource={Images.ribbon_clubsdailypuzzle_pink}
      title={loc('guilds_daily_puzzle_header_title')}
      subtitle={loc('guilds_daily_puzzle_one_click_dialog_banner_subtitle')}
      message={sprintf(loc(`guilds_daily_puzzle_one_click_dialog_description_${description}`), offered?.name ?? '')}
      middleContent={<Image source={Images.image_puzzle_intro_middlecontent} style={styles.example} />}
      buttonText={loc(`guilds_daily_puzzle_one_click_dialog_button_${description}`)}
      onPress={goOn}
      forceFlow={isMember}
      onClosePress={taxonomy.trackIntroDialogClose}
    />
  );
});

const styles = StyleSheet.create({
  logo: { width: 196, height: 120 },
  example: { alignSelf: 'center' },
});
