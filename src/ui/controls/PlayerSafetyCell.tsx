import type { ReactNode } from 'react';
import type { ImageSourcePropType, TextProps } from 'react-native';
import { SettingsCell } from './SettingsCell';
import { SettingsRow } from './SettingsRow';

interface PlayerSafetyCellProps {
  readonly title: string;
  readonly description?: string;
  readonly descriptionProperties?: TextProps;
  readonly sign?: ImageSourcePropType;
  readonly onPress?: () => void;
  /** For a row that carries its own control. */
  readonly disabled?: boolean;
  /** The control at its end, in place of the caret. */
  readonly children?: ReactNode;
}

/** What players can do to be safe from others: a row that leads somewhere, or carries a switch. */
export const PlayerSafetyCell = ({
  title,
  description,
  descriptionProperties,
  sign,
  onPress,
  disabled = false,
  children,
}: PlayerSafetyCellProps) => {
  const texts = { title, details: description, detailsProps: descriptionProperties, sign };
  if (disabled || !onPress) return <SettingsRow {...texts}>{children}</SettingsRow>;
  return <SettingsCell {...texts} onPress={onPress} />;
};
