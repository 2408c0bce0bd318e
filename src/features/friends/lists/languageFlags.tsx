/*
 * Draws a row of language flags, either for the locales given or for those of a player, which are
 * first merged into one list without repeats.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import type { LocaleCode } from '@/core/text/LocaleCode';
import type { UserModel } from '@/features/players';
import { LanguageFlag } from '@/ui/controls/LanguageFlag';

interface EnabledLanguagesFlagListProps {
  /**
   * A Set keeps the first place of each value: default B with enabled A, B, C gives B, A, C, and a
   * maxFlags of 2 leaves B, A.
   */
  readonly user: Pick<UserModel, 'defaultLocale' | 'enabledLocales'>;
  /** Without it all show. */
  readonly maxFlags?: number;
}

/** What a player plays in, the default language first. */
export const EnabledLanguagesFlagList = observer(({ user, maxFlags }: EnabledLanguagesFlagListProps) => (
  <LanguageFlagList locales={[...new Set([user.defaultLocale, ...user.enabledLocales])].slice(0, maxFlags)} />
));

/**
 * The keys are places in the row, so a locale given twice causes no clash.
 */
export const LanguageFlagList = ({ locales }: { readonly locales: readonly LocaleCode[] }) => (
  <View style={styles.row}>
    {locales.map((locale, place) => (
      <LanguageFlag key={place} language={locale} size="medium" />
    ))}
  </View>
);

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: 5, marginHorizontal: 7 } });
