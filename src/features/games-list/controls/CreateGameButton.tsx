/*
 * Shows a capsule button that opens the screen for creating a game, and counts its view and its
 * clicks. The view is counted through a mount effect, the click in the press handler. The
 * container is asked for the screen's store at the press, not at render. The texts module is
 * imported only for its side effects.
 */
import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { CapsuleButton } from '@/ui/controls/CapsuleButton';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { boxShadows, FontNames, NeutralColors, PrimaryColors, spacing } from '@/ui/theme/tokens';
import { SkuDifferentiationTaxonomy } from '../SkuDifferentiationTaxonomy';
import '../texts/gamesListTexts';

function press(): void {
  // `void` drops the result on purpose: the click is counted right after the navigation starts,
  // without waiting for it to finish.
  void DependencyContainer.get(ScreenStoreTypes.CreateGame).navigateToCreateGameScreen();
  SkuDifferentiationTaxonomy.trackCreateButtonCellClick();
}

/** Begins a game where no floating button does. */
export default observer(function CreateGameButton() {
  // The tracker is a static arrow function that uses no `this`, so it can be handed over bare.
  useMountEffect(SkuDifferentiationTaxonomy.trackCreateButtonCellView);
  return (
    <View style={styles.row}>
      <CapsuleButton
        title={loc('product_differentiation_create_game')}
        onPress={press}
        underlayColor={PrimaryColors.sunflower}
        innerContentWrapper={title => (
          <View style={styles.content}>
            <Image source={Images.icon_create_game} />
            {title}
          </View>
        )}
        borderRadius={22}
        titleStyle={styles.title}
        onHighlightTitleStyle={styles.title}
        style={styles.button}
      />
    </View>
  );
});

/**
 * The radius of 22 is half the height of 44, which makes the ends fully round. Change both
 * together, and the row's height with them.
 */
const styles = StyleSheet.create({
  row: { height: 44, marginTop: 20, paddingHorizontal: spacing.listSide },
  button: {
    position: 'relative',
    height: 44,
    borderWidth: 0,
    backgroundColor: PrimaryColors.sunflower,
    boxShadow: boxShadows.rewardButton,
  },
  content: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { fontFamily: FontNames.museo700, fontSize: 17, color: NeutralColors.chocolateChip },
});
