import type { ReactNode } from 'react';
import type { ImageSourcePropType, StyleProp, ViewStyle } from 'react-native';
import { featurePart } from '@/ui/featurePart';
import type { UserModel } from './models/UserModel';

export interface UserSelectorCellProps {
  readonly user: UserModel;
  readonly toggle: (userId: number) => void;
  /** By user id. An observable map: only the rows whose mark has changed are drawn anew. */
  readonly cellCheckmarkStatus: ReadonlyMap<number, boolean>;
  /** Where only one can be chosen, the whole row of the chosen one is coloured. */
  readonly multiSelect: boolean;
  /** Below the name. */
  readonly subtitleContent?: ReactNode;
  /** The box without its mark. */
  readonly offImage?: ImageSourcePropType | undefined;
  readonly style?: StyleProp<ViewStyle>;
}

/** A player to choose from a list. */
export const UserSelectorCell = featurePart<UserSelectorCellProps>('UserSelectorCell');
