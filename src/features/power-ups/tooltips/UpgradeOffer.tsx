import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { Image, type ImageSourcePropType, StyleSheet, Text, View } from 'react-native';
import { loc } from '@/core/text/loc';
import { StandardTertiaryButton } from '@/ui/buttons/StandardTertiaryButton';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import type { BoardPositionProps } from '@/ui/dialog/blockers/GameboardPositionableContent';
import { FontNames, Fonts, NeutralColors } from '@/ui/theme/tokens';
import '../texts/powerUpTexts';
import { GameboardPillTooltip } from './GameboardPillTooltip';

interface UpgradeOfferProps {
  positionableProps: BoardPositionProps;
  image: ImageSourcePropType;
  colour: string;
  title: string;
  message: string;
  isBusy?: boolean;
  /** The button that takes it up. */
  children: ReactNode;
}

/** An upgrade that the app offers by itself. */
export const UpgradeOffer = observer(function UpgradeOffer(props: UpgradeOfferProps) {
  const { positionableProps, image, colour, title, message, isBusy = false, children } = props;
  const dialogController = useDialogController();
  const content = (
    <>
      <View style={styles.row}>
        <Image source={image} resizeMode="contain" style={styles.image} />
        <View style={styles.texts}>
          <Text style={[styles.title, { color: colour }]}>{title}</Text>
          <Text style={styles.message}>{message}</Text>
        </View>
      </View>
      <View style={styles.buttons}>
        <StandardTertiaryButton buttonSize="small" onPress={() => void (isBusy || dialogController?.dismiss())}>
          {loc('power_up_offer_decline')}
        </StandardTertiaryButton>
        {children}
      </View>
    </>
  );
  return <GameboardPillTooltip positionableProps={positionableProps} content={content} isBusy={isBusy} />;
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  image: { width: 48, height: 48 },
  texts: { flex: 1, gap: 2 },
  title: { ...Fonts.label2, fontFamily: FontNames.museo700 },
  message: { ...Fonts.label2, fontSize: 15, lineHeight: 20, color: NeutralColors.slate },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', alignItems: 'center', gap: 12, marginTop: 10 },
});
