/*
 * Shows a card that explains where power-ups are sold and, when a suitable game exists, a button
 * that leads there. findGame asks the game store for active games against a person or a practice
 * partner in which it is the player's turn, and takes the first. It runs once in drawing, to
 * decide on the button, and again on the press, to pick the game. The press is then carried out as
 * a deep link.
 */
import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, Text } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { DeepLinkAction } from '@/shell/links/vocabulary/deepLinkNames';
import { DeepLinkScreen } from '@/shell/links/vocabulary/DeepLinkScreen';
import { StandardPrimaryButton } from '@/ui/buttons/StandardPrimaryButton';
import { Card } from '@/ui/controls/cards';
import { HighlightText } from '@/ui/controls/HighlightText';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { FontNames, Fonts, NeutralColors } from '@/ui/theme/tokens';
import { StoreTaxonomy } from '../StoreTaxonomy';

/** The first game in which the player could use a power-up now. */
const findGame = () =>
  DependencyContainer.get(DomainStoreTypes.Game).getActiveGames(
    game => (game.isPvp || game.isAgainstPracticePartner) && game.isLocalPlayersTurn,
  )[0];

/** Sends players to the board, where power-ups are sold one by one. */
export const StoreRemovePowerupSection = observer(() => {
  const { isOptimizedStoreEnabled: isOneList } = DependencyContainer.get(ScreenStoreTypes.Store);
  // The view is tracked once per mount, with the store layout as it was at that moment.
  useMountEffect(() => StoreTaxonomy.trackRemovePowerupUIView(isOneList));
  const openGame = () => {
    // Looked up again because the game found when the card was drawn may be over, or the turn
    // passed on, by the time of the press.
    const game = findGame();
    // This stands before the tracking, so a press that leads nowhere is not counted.
    if (!game) return;
    StoreTaxonomy.trackRemovePowerupUICTA(isOneList);
    // The link is not awaited, so nothing here depends on its result.
    void DependencyContainer.get(ScreenStoreTypes.DeepLink).handleParameters({
      qv_action: DeepLinkAction.Game,
      qv_game_id: game.id,
      qv_screen: DeepLinkScreen.GameList,
      qv_user_authentication_not_required: false,
      qv_wait_for_optimizations: true,
    });
  };
  return (
    <Card style={styles.card}>
      <Image source={Images.pack_wf_medium} resizeMode="contain" style={styles.picture} />
      <Text role="heading" style={styles.title}>
        {loc('store_tab_remove_powerups_header')}
      </Text>
      <HighlightText baseTextStyle={styles.text} highlightTextStyle={styles.highlight}>
        {loc('store_tab_remove_powerups_info')}
      </HighlightText>
      {findGame() && (
        <StandardPrimaryButton buttonSize="small" onPress={openGame}>
          {loc('store_tab_remove_powerups_cta')}
        </StandardPrimaryButton>
      )}
    </Card>
  );
});

const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: 12, marginTop: 0, padding: 24 },
  picture: { width: 130, height: 100 },
  title: { fontFamily: FontNames.museo700, fontSize: 20, textAlign: 'center', color: NeutralColors.quillInk },
  text: { ...Fonts.label2, textAlign: 'center', color: NeutralColors.quillInk },
  highlight: { fontFamily: FontNames.museo700 },
});
