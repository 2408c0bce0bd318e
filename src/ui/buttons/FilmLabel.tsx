import { Image, StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { NeutralColors } from '../theme/tokens';

interface FilmLabelProps {
  text: string;
  /** The colour of the button's text. */
  color?: string;
}

/** What stands on a button that plays a film. */
export const FilmLabel = ({ color = NeutralColors.white, text }: FilmLabelProps) => (
  <>
    <Image source={Images.icon_watch_to_earn} tintColor={color} style={styles.film} /> {text}
  </>
);

/** Pictures stand on the line of the text. */
const styles = StyleSheet.create({ film: { width: 20, height: 16, transform: [{ translateY: 3 }] } });
