import { observer } from 'mobx-react-lite';
import { Image, type ImageStyle, type StyleProp } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { LocaleCode, type TextLanguage } from '@/core/text/LocaleCode';

export interface LanguageFlagProps {
  language: LocaleCode;
  /** A large one is a round plate. */
  size?: 'small' | 'medium' | 'large';
  style?: StyleProp<ImageStyle>;
}

const sizes = { small: { width: 15, height: 10 }, medium: { width: 18, height: 12 }, large: { width: 34, height: 34 } };

/** The flag of a language in which people play. */
export const LanguageFlag = observer(function LanguageFlag({ language, size = 'small', style }: LanguageFlagProps) {
  const name: TextLanguage = language === LocaleCode.GB ? LocaleCode.EN : language;
  return (
    <Image
      accessibilityLabel={loc(`language_${name}`)}
      source={Images[`icon_loc_${size}_${name}`]}
      style={[sizes[size], style]}
    />
  );
});
