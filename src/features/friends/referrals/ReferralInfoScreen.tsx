import { observer } from 'mobx-react-lite';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { belowBanner } from '@/shell/headers/BelowBanner';
import { Card } from '@/ui/controls/cards';
import { HighlightText } from '@/ui/controls/HighlightText';
import { FontNames, MainColors, NeutralColors, spacing } from '@/ui/theme/tokens';
import { FriendsHeader } from '../screens/FriendsHeader';
import './texts/referralTexts';

/** Who counts as an invited friend, and for what. */
const ReferralInfoScreen = observer(function ReferralInfoScreen() {
  const tiersStore = DependencyContainer.get(DomainStoreTypes.TieredReferrals);
  const { movesThreshold } = DependencyContainer.get(DomainStoreTypes.Referral);
  const { mysteryBoxTitle } = DependencyContainer.get(ScreenStoreTypes.Referral);
  const usualDays = DependencyContainer.get(DomainStoreTypes.Config).getNumber('UsersLapserDays');
  const { enabled, lapsedDays, tiersAllCompleted } = tiersStore;
  const isOver = enabled && tiersAllCompleted;
  const instruction = isOver
    ? loc('tiered_referrals_complete_instruction')
    : enabled
      ? loc('tiered_referrals_in_progress_instruction')
      : sprintf(loc('referrals_how_it_works_redesign_1'), mysteryBoxTitle);
  return (
    <View style={styles.screen}>
      <FriendsHeader title={loc('referrals_info_title')} />
      <ScrollView contentContainerStyle={styles.content}>
        <Card style={styles.card}>
          <Text style={styles.text}>{instruction}</Text>
          <Item text={sprintf(loc('referrals_how_it_works_redesign_1_1'), enabled ? lapsedDays : usualDays)} />
          <Item text={loc('referrals_how_it_works_redesign_1_2')} />
          <Item text={sprintf(loc('referrals_how_it_works_redesign_1_3', { count: movesThreshold }), movesThreshold)} />
          {!isOver && (
            <>
              <Text style={styles.text}>{loc('referrals_how_it_works_redesign_2')}</Text>
              <Text style={styles.text}>{loc('referrals_how_it_works_redesign_3')}</Text>
            </>
          )}
        </Card>
      </ScrollView>
    </View>
  );
});

const Item = ({ text }: { text: string }) => (
  <View style={styles.item}>
    <Text style={styles.text}>•</Text>
    <HighlightText baseTextStyle={[styles.text, styles.itemText]}>{text}</HighlightText>
  </View>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: MainColors.screenBackground },
  content: { paddingBottom: 24 },
  card: { gap: 14, marginTop: 16, marginHorizontal: spacing.listSide, padding: 18 },
  text: { fontFamily: FontNames.museo300, fontSize: 17, lineHeight: 24, color: NeutralColors.quillInk },
  item: { flexDirection: 'row', gap: 10 },
  itemText: { flex: 1 },
});

export default belowBanner(ReferralInfoScreen);
