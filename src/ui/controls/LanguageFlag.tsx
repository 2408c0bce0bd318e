import { Image, type ImageStyle, type StyleProp } from 'react-native';
import { Images } from '@/assets/images';
import { LocaleCode, type TextLanguage } from '@/core/text/LocaleCode';

export interface LanguageFlagProps {
  language: LocaleCode;
  size?: 'small' | 'medium';
  style?: StyleProp<ImageStyle>;
}

const sizes = { small: { width: 15, height: 10 }, medium: { width: 18, height: 12 } };

/** The flag of a language in which people play. */
export function LanguageFlag({ language, size = 'small', style }: LanguageFlagProps) {
  const name: TextLanguage = language === LocaleCode.GB ? LocaleCode.EN : language;
  return <Image accessibilityLabel={name} source={Images[`icon_loc_${size}_${name}`]} style={[sizes[size], style]} />;
}
