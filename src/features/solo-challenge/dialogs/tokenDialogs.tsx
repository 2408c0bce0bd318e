/*
 * Holds two dialogs about tokens that share their art: one explains them, the other shows how many
 * the player has after a gift. Both report a press of the button and a press on close as separate
 * events. The second also reports that it was shown, and sends its source with each event.
 */
import { observer } from 'mobx-react-lite';
import { Image, StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { SoloChallengeTaxonomy } from '../SoloChallengeTaxonomy';
import '../mastery/texts/masteryTexts';
import '../texts/soloChallengeTexts';

const kArtHeight = 90;
/**
 * Spread into both dialogs, so picture and height change together. The element is made once, when
 * the module loads.
 */
const art = {
  topOverflowContent: (
    <Image source={Images.icon_sc_token} style={StyleSheet.create({ art: { width: 90, height: kArtHeight } }).art} />
  ),
  topOverflowContentHeight: kArtHeight,
};

/** What tokens are for. */
export const SoloChallengeTokensInfoDialog = () => (
  <StandardDialog
    {...art}
    title={loc('solo_series_tokens_title')}
    message={loc('solo_series_tokens_message')}
    buttonText={loc('lrm3_solo_series_great')}
    onPress={() => SoloChallengeTaxonomy.trackTokensInfoDialogClick()}
    onClosePress={() => SoloChallengeTaxonomy.trackTokensInfoDialogClose()}
  />
);

/** The player has been given some. */
export const SoloChallengeTokensRechargeDialog = observer(({ source }: { source: string }) => {
  // The count in the store, not the size of the gift. As an observer the dialog follows it while
  // it is open.
  const { tokenCount: count } = DependencyContainer.get(DomainStoreTypes.SoloChallenge);
  // Tied to mounting, so a count that changes and redraws the dialog does not report it as shown
  // again.
  useMountEffect(() => SoloChallengeTaxonomy.trackTokensRechargeDialogShown(source));
  return (
    <StandardDialog
      {...art}
      title={loc('solo_series_new_tokens_title')}
      message={sprintf(loc('solo_series_token_count', { count }), count)}
      buttonText={loc('lrm3_solo_series_great')}
      onPress={() => SoloChallengeTaxonomy.trackTokensRechargeDialogClick(source)}
      onClosePress={() => SoloChallengeTaxonomy.trackTokensRechargeDialogClose(source)}
    />
  );
});
