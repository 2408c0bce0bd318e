import { useFocusEffect } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useCallback } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { Card } from '@/ui/controls/cards';
import { FittingText } from '@/ui/platform/FittingText';
import { Fonts, MainColors, NeutralColors, spacing } from '@/ui/theme/tokens';
import { EditLanguageFlagList } from './EditLanguageFlagList';
import './texts/languageTexts';

/** The languages in which the player wants to play. */
export default observer(function EnabledLanguagesScreen() {
  const languagesStore = DependencyContainer.get(ScreenStoreTypes.EnabledLanguages);
  // However the player leaves: also by a swipe, a link or a tap beside a tablet's column.
  useFocusEffect(useCallback(() => () => void languagesStore.updateUserSettings(), [languagesStore]));
  return (
    <ScrollView style={styles.screen} contentContainerStyle={styles.content}>
      <Card style={styles.card}>
        <FittingText role="heading" adjustsFontSizeToFit={false} style={styles.title}>
          {loc('rn_lrm2_language_settings_view_controller_select_language_title')}
        </FittingText>
        <FittingText adjustsFontSizeToFit={false} style={styles.message}>
          {loc('rn_lrm2_language_settings_secondary_language_message')}
        </FittingText>
        <EditLanguageFlagList />
      </Card>
    </ScrollView>
  );
});

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: MainColors.screenBackground },
  content: { paddingHorizontal: spacing.listSide, paddingBottom: spacing.cardGap },
  card: { paddingVertical: 20 },
  title: { ...Fonts.label4, color: NeutralColors.quillInk, textAlign: 'center' },
  message: { ...Fonts.label2, marginTop: 6, marginBottom: 20, color: NeutralColors.slate, textAlign: 'center' },
});
