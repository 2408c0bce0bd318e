import { isAndroid } from '@/core/build/isAndroid';
import { EditProfilePickerAndroid } from './EditProfilePickerAndroid';
import { EditProfilePickerIOS } from './EditProfilePickerIOS';
import type { EditProfilePickerProps } from './EditProfilePickerProps';

/** A field whose content is picked from a list, as the platform does it. */
export const EditProfileTextPickerCell = (props: EditProfilePickerProps) =>
  isAndroid() ? <EditProfilePickerAndroid {...props} /> : <EditProfilePickerIOS {...props} />;
