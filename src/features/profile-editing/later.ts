/** What the form is made of: for forms of other features, which load when they are first shown. */
import './texts/profileEditingTexts';

export { EditProfileTextInputCell } from './controls/EditProfileTextInputCell';
export { askToSave } from './form/leavingDialogs';
export { isWayBack } from './form/isWayBack';
