import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { LocaleCode } from '@/core/text/LocaleCode';
import { LocUtils } from '@/core/text/LocUtils';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { kStandardDialogWidth } from '@/ui/dialog/dialogConstants';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { choiceStyles, kDialogPadding } from './choiceStyles';

interface CreateGameDialogFlagListProps {
  readonly locales: readonly LocaleCode[];
  /** Those that can be chosen. Where some cannot, English is marked, whatever is selected. */
  readonly enabledLocales: readonly LocaleCode[];
  /** Selected at first. */
  readonly userDefaultLanguage: LocaleCode;
  readonly onSelectedLanguageUpdated: (locale: LocaleCode) => unknown;
}

/** The languages of a new game, of which one is chosen. */
export const CreateGameDialogFlagList = observer(function CreateGameDialogFlagList({
  locales,
  enabledLocales,
  userDefaultLanguage,
  onSelectedLanguageUpdated,
}: CreateGameDialogFlagListProps) {
  const [selectedLanguage, setSelectedLanguage] = useState(userDefaultLanguage);
  const marked = enabledLocales.length === locales.length ? selectedLanguage : LocaleCode.EN;
  const select = (locale: LocaleCode) => {
    setSelectedLanguage(locale);
    onSelectedLanguageUpdated(locale);
  };
  return (
    <View accessibilityRole="radiogroup" style={styles.grid}>
      {locales.map(locale => (
        <LanguageCell
          key={locale}
          locale={locale}
          isMarked={locale === marked}
          isEnabled={enabledLocales.includes(locale)}
          onPress={() => select(locale)}
        />
      ))}
    </View>
  );
});

interface LanguageCellProps {
  readonly locale: LocaleCode;
  readonly isMarked: boolean;
  readonly isEnabled: boolean;
  readonly onPress: () => void;
}

const LanguageCell = ({ locale, isMarked, isEnabled, onPress }: LanguageCellProps) => (
  <BetterTouchableOpacity
    accessibilityRole="radio"
    accessibilityState={{ checked: isMarked }}
    debounceDuration={0}
    disabled={!isEnabled}
    onPress={onPress}
    style={[
      choiceStyles.choice,
      styles.cell,
      isMarked && choiceStyles.selected,
      !isEnabled && locale !== LocaleCode.EN && styles.disabled,
    ]}
  >
    <Image source={Images[`icon_loc_large_${locale === LocaleCode.GB ? LocaleCode.EN : locale}`]} style={styles.flag} />
    <FittingText numberOfLines={1} style={[styles.name, isMarked && choiceStyles.selectedText]}>
      {LocUtils.getLanguageDisplayName(locale)}
    </FittingText>
  </BetterTouchableOpacity>
);

const kColumns = 3;
const kGap = 10;
const kCellWidth = Math.floor((kStandardDialogWidth - 2 * kDialogPadding - (kColumns - 1) * kGap) / kColumns);

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: kGap },
  cell: { width: kCellWidth, height: 86, gap: 8, paddingHorizontal: 4 },
  flag: { width: 40, height: 40 },
  name: { fontFamily: FontNames.museo500, fontSize: 15, color: NeutralColors.quillInk },
  disabled: { opacity: 0.35 },
});
