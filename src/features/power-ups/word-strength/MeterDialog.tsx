import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { HighlightText } from '@/ui/controls/HighlightText';
import { kDialogTopOverflowContentMaxHeight } from '@/ui/dialog/dialogConstants';
import { StandardDialog, type StandardDialogProps } from '@/ui/dialog/standard/StandardDialog';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import './texts/wordStrengthTexts';
import { WordStrengthMeterDialogExampleBar } from './WordStrengthMeterDialogExampleBar';

interface MeterDialogProps extends StandardDialogProps {
  /** Below the sample of the meter. */
  footer: string;
  children?: ReactNode;
}

/** What all dialogs about the meter share: it, and what it is for. */
export const MeterDialog = observer(function MeterDialog({ footer, children, ...props }: MeterDialogProps) {
  return (
    <StandardDialog
      title={loc('word_strength_meter_dialog_title')}
      message={loc('word_strength_meter_dialog_desc')}
      topOverflowContent={<Image source={Images.word_strength_large} resizeMode="contain" style={styles.art} />}
      middleContent={
        <View style={styles.middle}>
          <WordStrengthMeterDialogExampleBar />
          {children}
          <HighlightText baseTextStyle={styles.footer} highlightTextStyle={styles.highlight}>
            {footer}
          </HighlightText>
        </View>
      }
      {...props}
    />
  );
});

const styles = StyleSheet.create({
  art: { width: kDialogTopOverflowContentMaxHeight, height: kDialogTopOverflowContentMaxHeight },
  middle: { alignItems: 'center', width: '100%' },
  footer: {
    marginTop: 20,
    paddingHorizontal: 16,
    fontFamily: FontNames.museo300,
    fontSize: 15,
    lineHeight: 20,
    color: NeutralColors.quillInk,
    textAlign: 'center',
  },
  highlight: { fontFamily: FontNames.museo500 },
});
