import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { LocaleCode } from '@/core/text/LocaleCode';
import { LocUtils } from '@/core/text/LocUtils';
import { sprintf } from '@/core/text/sprintf';
import { LanguageFlag } from '@/ui/controls/LanguageFlag';
import { TouchableScale } from '@/ui/controls/TouchableScale';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { ImageBackground } from '@/ui/pictures/ImageBackground';
import { FittingText } from '@/ui/platform/FittingText';
import { Fonts, NeutralColors } from '@/ui/theme/tokens';
import { LocTaxonomy } from './LocTaxonomy';
import './texts/languageTexts';

/** The supported languages in their order, and behind them what else the player has chosen. */
const choiceOf = (selected: readonly LocaleCode[]): ReadonlyMap<LocaleCode, boolean> =>
  new Map([...LocUtils.supportedLocales, ...selected].map(locale => [locale, selected.includes(locale)]));

/** Offers the other languages of the game to somebody who does not play in English. */
export default observer(function LocLanguageSelectionDialog() {
  const languagesStore = DependencyContainer.get(ScreenStoreTypes.EnabledLanguages);
  const [choice, setChoice] = useState(() => choiceOf(languagesStore.selectedLocales));
  const isSaved = useRef(false);
  const { defaultLocale } = languagesStore;

  useMountEffect(() => {
    languagesStore.markLanguageSelectionDialogSeen();
    LocTaxonomy.trackLanguageSelectionDialogView(languagesStore.defaultLocale);
    return () => {
      const { defaultLocale: main, selectedLocales } = languagesStore;
      LocTaxonomy.trackLanguageSelectionDialogComplete(main, selectedLocales, isSaved.current);
    };
  });
  const save = () => {
    isSaved.current = true;
    languagesStore.updateEnabledLanguagesFromLocDialog([...choice.keys()].filter(locale => choice.get(locale)));
    void languagesStore.updateUserSettings();
  };
  const toggle = (locale: LocaleCode) => setChoice(before => new Map(before).set(locale, !before.get(locale)));

  return (
    <StandardDialog
      title={sprintf(
        loc('lrm2_locale_manager_ftue_title'),
        LocUtils.getLanguageDisplayName(defaultLocale ?? LocaleCode.EN),
      )}
      message={loc('lrm2_locale_manager_ftue_message')}
      middleContent={
        <View style={styles.grid}>
          {LocUtils.supportedLocales
            .filter(locale => locale !== defaultLocale)
            .map(locale => (
              <Language
                key={locale}
                locale={locale}
                isOn={choice.get(locale) === true}
                onPress={() => toggle(locale)}
              />
            ))}
        </View>
      }
      buttonText={loc('lrm2_locale_manager_ftue_yes_button')}
      onPress={save}
      debugBreadcrumbName="LocLanguageSelectionDialog"
    />
  );
});

const Language = ({ locale, isOn, onPress }: { locale: LocaleCode; isOn: boolean; onPress: () => void }) => {
  const name = LocUtils.getLanguageDisplayName(locale);
  return (
    <TouchableScale
      role="checkbox"
      aria-checked={isOn}
      accessibilityLabel={name}
      debounceDuration={0}
      onPress={onPress}
    >
      <ImageBackground source={isOn ? Images.bg_loc_select : Images.bg_loc_select_off} style={styles.language}>
        <LanguageFlag language={locale} size="medium" style={styles.flag} />
        <FittingText numberOfLines={1} style={styles.name}>
          {name}
        </FittingText>
      </ImageBackground>
    </TouchableScale>
  );
};

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 8 },
  language: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    width: 92,
    height: 84,
    paddingTop: 6,
    paddingHorizontal: 6,
  },
  flag: { width: 36, height: 24 },
  name: { ...Fonts.label3, color: NeutralColors.quillInk },
});
