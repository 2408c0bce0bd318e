/*
 * Draws a grid of all supported languages, where a tile can be chosen and a chosen one made the
 * default. The tiles keep no state: they read the selection and the default from the languages
 * store, and pass presses back to handlers which that store makes for each locale. Each flag also
 * carries a tooltip, opened by an event named after its locale, which says that one default
 * language is needed.
 */
import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import type { LocaleCode } from '@/core/text/LocaleCode';
import { LocUtils } from '@/core/text/LocUtils';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { CapsuleButton } from '@/ui/controls/CapsuleButton';
import { LanguageFlag, type LanguageFlagProps } from '@/ui/controls/LanguageFlag';
import { FittingText } from '@/ui/platform/FittingText';
import { AccentColors, FontNames, Fonts, NeutralColors } from '@/ui/theme/tokens';
import { withTooltip } from '@/ui/tooltip/withTooltip';
import { tooltipEventOf } from './EnabledLanguagesScreenStore';
import './texts/languageTexts';

const FlagPlate = (props: LanguageFlagProps) => (
  <View style={styles.plate}>
    <LanguageFlag {...props} />
  </View>
);
/**
 * Made once, at module level, so that the component type stays the same between renders and the
 * flags are not mounted anew.
 */
const FlagPlateWithTooltip = withTooltip(FlagPlate);

const MustHaveOne = () => (
  <View style={styles.tooltip}>
    <Image source={Images.icon_alert_yellow} />
    <Text style={styles.tooltipText}>{loc('rn_lrm2_language_settings_must_have_one_default_language')}</Text>
  </View>
);

/** Every language to play in: a press chooses it or lets it go. */
export const EditLanguageFlagList = () => (
  <View style={styles.grid}>
    {LocUtils.supportedLocales.map(locale => (
      <LanguageTile key={locale} locale={locale} />
    ))}
  </View>
);

/**
 * Each tile observes the store by itself, so the grid around it need not be drawn again when the
 * selection changes.
 */
const LanguageTile = observer(function LanguageTile({ locale }: { locale: LocaleCode }) {
  // The store's onFlagPress and onDefaultLanguagePress are called while drawing and return the
  // handlers; the press itself runs what they returned.
  const languagesStore = DependencyContainer.get(ScreenStoreTypes.EnabledLanguages);
  const isSelected = languagesStore.selectedLocales.includes(locale);
  const isDefault = languagesStore.defaultLocale === locale;
  const name = LocUtils.getLanguageDisplayName(locale);
  // Without a debounce, quick presses in a row all count, so a language can be chosen and let go
  // at once. The button below appears for chosen languages only. For the default it is disabled
  // and serves as a label, since there is nothing left to set.
  return (
    <View style={styles.place}>
      <View style={[styles.tile, isSelected && styles.selected]}>
        <BetterTouchableOpacity
          role="checkbox"
          aria-checked={isSelected}
          accessibilityLabel={name}
          debounceDuration={0}
          onPress={languagesStore.onFlagPress(locale)}
          style={styles.touchable}
        >
          <View>
            <FlagPlateWithTooltip
              language={locale}
              size="medium"
              style={styles.flag}
              event={tooltipEventOf(locale)}
              useStandardTooltip
              tooltipPosition="above"
              arrowAlignment="center"
              tooltipContent={MustHaveOne}
            />
            {isDefault && <Image source={Images.icon_equip_checkmark} style={styles.check} />}
          </View>
          <FittingText numberOfLines={1} style={[styles.name, isDefault && styles.defaultName]}>
            {name}
          </FittingText>
        </BetterTouchableOpacity>
      </View>
      {isSelected && (
        <CapsuleButton
          disabled={isDefault}
          title={loc(
            isDefault
              ? 'rn_lrm2_language_settings_default_button_text'
              : 'rn_lrm2_language_settings_set_default_button_text',
          )}
          onPress={languagesStore.onDefaultLanguagePress(locale)}
          style={[styles.capsule, isDefault && styles.defaultCapsule]}
          titleStyle={isDefault && styles.defaultTitle}
        />
      )}
    </View>
  );
});

/**
 * Three places of 33.33% make 99.99%, which just fits; rounded up to 33.34% they would pass 100%
 * and the third would wrap. A tile has its border of 2.5 whether chosen or not, so choosing
 * changes colours but never moves the content.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 16 },
  /** Three in a row. */
  place: { width: '33.33%', paddingHorizontal: 4 },
  tile: {
    borderWidth: 2.5,
    borderColor: NeutralColors.white,
    borderRadius: 14,
    backgroundColor: NeutralColors.downFeather,
  },
  selected: { borderColor: AccentColors.leaf, backgroundColor: NeutralColors.white },
  touchable: { alignItems: 'center', gap: 6, paddingVertical: 12 },
  plate: { padding: 5, borderRadius: 9 },
  flag: { width: 49, height: 33 },
  check: { position: 'absolute', top: -5, right: -8 },
  name: { ...Fonts.label3, marginHorizontal: 3, color: NeutralColors.quillInk },
  defaultName: { fontFamily: FontNames.museo700 },
  capsule: { position: 'relative', marginTop: 8 },
  defaultCapsule: { borderWidth: 0 },
  defaultTitle: { color: AccentColors.leaf },
  tooltip: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  tooltipText: { ...Fonts.label2, flexShrink: 1, color: NeutralColors.quillInk },
});
