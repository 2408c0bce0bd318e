import { Image } from 'react-native';
import { Images } from '@/assets/images';
import { FieldColors } from '@/ui/theme/tokens';

/** Marks a field with which something is wrong. The reason stands below the text. */
export const EditProfileError = () => (
  <Image source={Images.sign_profile_wrong} style={{ tintColor: FieldColors.wrong }} />
);
