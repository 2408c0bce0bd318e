import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { loc } from '@/core/text/loc';
import { onceWithin } from '@/core/utils/onceWithin';
import type { FeatureCellProps, GameListSectionType } from '@/features/games-list';
import { BetterTouchableHighlight } from '@/ui/controls/BetterTouchableHighlight';
import { Card, CardTop } from '@/ui/controls/cards';
import { useEventListener } from '@/ui/hooks/useEventListener';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, MainColors, NeutralColors, radii, spacing } from '@/ui/theme/tokens';
import { PickMyMatchColors } from '../featureColours';
import '../texts/botTexts';
import { kPickMyMatchHeight } from './kPickMyMatchHeight';
import { PickMyMatchTaxonomy } from './PickMyMatchTaxonomy';

/** A second tap within this time does not count, in milliseconds. */
const kPause = 500;

interface PickMyMatchCellProps extends Partial<FeatureCellProps> {
  readonly shouldShowTopMargin?: boolean;
}

/** Begins a game with whomever the app picks. */
export default observer(function PickMyMatchCell({ shouldShowTopMargin = false }: PickMyMatchCellProps) {
  const pickMyMatchUIStore = DependencyContainer.get(ScreenStoreTypes.PickMyMatch);
  const loggingService = DependencyContainer.get(ServiceTypes.Logging);
  const [isNewPress] = useState(() => onceWithin(kPause));
  useFirstView();

  const pick = async () => {
    if (!isNewPress()) return;
    try {
      const { id, opponent } = await pickMyMatchUIStore.pickMyMatch({ tellFailure: () => undefined });
      PickMyMatchTaxonomy.trackClicked(opponent?.vantrel_account_id, id);
    } catch (error) {
      loggingService.error('PickMyMatchCell pickMyMatch', error);
    }
  };
  const Frame = shouldShowTopMargin ? CardTop : Card;
  return (
    <Frame style={[styles.card, !shouldShowTopMargin && styles.alone]}>
      <BetterTouchableHighlight
        accessibilityRole="button"
        underlayColor={MainColors.screenBackground}
        onPress={() => void pick()}
        style={styles.touchable}
      >
        <View style={styles.row}>
          <View style={styles.stripe} />
          <Image source={Images.icon_pick_my_match} style={styles.picture} />
          <View style={styles.texts}>
            <Text style={styles.title}>{loc('pick_my_match_cell_title')}</Text>
            <FittingText numberOfLines={2} minimumFontScale={0.7} style={styles.subtitle}>
              {loc('pick_my_match_cell_subtitle')}
            </FittingText>
          </View>
        </View>
      </BetterTouchableHighlight>
    </Frame>
  );
});

/** Counted once, when the list has the cell in view. */
function useFirstView(): void {
  const isCounted = useRef(false);
  useEventListener(AppEvents.GameListViewableItemsChanged, (types: readonly GameListSectionType[]) => {
    if (isCounted.current || !types.includes('PickMyMatch')) return;
    isCounted.current = true;
    PickMyMatchTaxonomy.trackShown();
  });
}

const styles = StyleSheet.create({
  card: { marginHorizontal: spacing.listSide },
  alone: { padding: 0 },
  touchable: { height: kPickMyMatchHeight, borderRadius: radii.card, overflow: 'hidden' },
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12, paddingLeft: 17, paddingRight: 14 },
  stripe: { position: 'absolute', top: 0, bottom: 0, left: 0, width: 5, backgroundColor: PickMyMatchColors.stripe },
  picture: { width: 100, height: 100 },
  texts: { flex: 1, gap: 4 },
  title: { fontFamily: FontNames.museo700, fontSize: 20, color: NeutralColors.quillInk },
  subtitle: { fontFamily: FontNames.museo300, fontSize: 16, color: NeutralColors.slate, textAlign: 'left' },
});
