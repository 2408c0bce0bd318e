import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import type { UserModel } from '@/features/players';
import { BetterTouchableHighlight } from '@/ui/controls/BetterTouchableHighlight';
import { Card } from '@/ui/controls/cards';
import { LanguageFlag } from '@/ui/controls/LanguageFlag';
import { FittingText } from '@/ui/platform/FittingText';
import { NeutralColors, radii } from '@/ui/theme/tokens';
import '../texts/profileTexts';
import { kCardPadding, profileStyles } from './profileStyles';

interface LanguageSectionProps {
  user: UserModel;
  /** Without it the row does not react. */
  onLanguagesPress?: (() => void) | undefined;
}

/** The languages in which a player plays. */
export const LanguageSection = observer(function LanguageSection({ user, onLanguagesPress }: LanguageSectionProps) {
  const bots = DependencyContainer.find(DomainStoreTypes.PracticePartners);
  const locales = (user.isPracticePartnerBot && bots?.botEnabledLocales) || user.enabledLocales;
  if (locales.length === 0) return null;
  return (
    <Card style={styles.card}>
      <BetterTouchableHighlight
        disabled={!onLanguagesPress}
        underlayColor={kPressed}
        onPress={onLanguagesPress}
        style={styles.touchable}
      >
        <View style={styles.row}>
          <FittingText numberOfLines={1} style={[profileStyles.heading, styles.title]}>
            {loc(user.isCurrentUser ? 'profile_my_languages' : 'lrm2_profile_view_languages_view_title_label')}
          </FittingText>
          <View style={styles.flags}>
            {locales.map(locale => (
              <LanguageFlag key={locale} language={locale} size="large" />
            ))}
          </View>
          {onLanguagesPress && <Image source={Images.icon_caret_right} style={styles.caret} />}
        </View>
      </BetterTouchableHighlight>
    </Card>
  );
});

const kPressed = `${NeutralColors.black}33`;

const styles = StyleSheet.create({
  card: { marginTop: 14, padding: 0 },
  touchable: { borderRadius: radii.card },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 62, paddingHorizontal: kCardPadding },
  title: { flex: 1 },
  flags: {
    flexShrink: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    gap: 6,
    marginVertical: 8,
  },
  caret: { width: 18, height: 18 },
});
