import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { StandardButtonText } from '@/ui/buttons/StandardButtonText';
import { StandardGradientButton } from '@/ui/buttons/StandardGradientButton';
import { HighlightText } from '@/ui/controls/HighlightText';
import { DialogCloseButton } from '@/ui/dialog/standard/DialogCloseButton';
import { FontNames } from '@/ui/theme/tokens';
import { boardPanelColours } from './boardPanelColours';

interface BoardPanelMessageProps {
  /** Above the message. */
  children: ReactNode;
  message: string;
  style: StyleProp<ViewStyle>;
}

/** What the panel says where it has no goals to list, with a way to all others. */
export const BoardPanelMessage = observer(({ children, message, style }: BoardPanelMessageProps) => {
  const colours = boardPanelColours();
  const goals = DependencyContainer.get(ScreenStoreTypes.PersonalGoals);
  return (
    <View style={[styles.panel, style]}>
      {children}
      <HighlightText adjustsFontSizeToFit numberOfLines={3} style={[styles.message, { color: colours.title }]}>
        {message}
      </HighlightText>
      <StandardGradientButton
        height={40}
        minWidth={160}
        maxWidth={236}
        shadowHeight={4}
        paddingHorizontal={18}
        buttonStyle={colours.claim}
        onPress={() => goals.showPersonalGoals(Taxonomy.gameboard)}
      >
        <StandardButtonText style={[styles.button, { color: colours.claim.fontColor }]}>
          {loc('pgl_gb_dialog_complete_other_goals')}
        </StandardButtonText>
      </StandardGradientButton>
      <DialogCloseButton dialogTheme={colours.closeButton} />
    </View>
  );
});

const styles = StyleSheet.create({
  panel: { alignItems: 'center', paddingHorizontal: 20, paddingBottom: 24 },
  message: { fontFamily: FontNames.museo300, fontSize: 17, lineHeight: 22, textAlign: 'center', marginVertical: 16 },
  button: { fontFamily: FontNames.museo700, fontSize: 17, lineHeight: 20 },
});
