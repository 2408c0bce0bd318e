import { format } from 'date-fns/format';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { FittingText } from '@/ui/platform/FittingText';
import { Fonts, semantic } from '@/ui/theme/tokens';

interface BasicInventoryDialogProps {
  title: string;
  subtitle?: string | undefined;
  /** Without a date nothing is said of it. */
  ownedSince?: string | undefined;
  middleContent: ReactNode;
  buttonText?: string | undefined;
  isEquipped?: boolean | undefined;
  onPress?: (() => unknown) | undefined;
}

const kMediumDate = 'PP';

/** One of the player's goods: since when they have it, and what they can do with it. */
export function BasicInventoryDialog({
  title,
  subtitle,
  ownedSince,
  middleContent,
  isEquipped = false,
  buttonText = loc(isEquipped ? 'inventory_equipped' : 'inventory_equip'),
  onPress,
}: BasicInventoryDialogProps) {
  const time = Date.parse(ownedSince ?? '');
  const lines = [subtitle, time ? sprintf(loc('inventory_owned_since'), format(time, kMediumDate)) : undefined];
  return (
    <StandardDialog
      debugBreadcrumbName="BasicInventoryDialog"
      title={title}
      middleContent={
        <View style={styles.middle}>
          {middleContent}
          {lines.filter(Boolean).map(line => (
            <FittingText key={line} style={styles.line}>
              {line}
            </FittingText>
          ))}
        </View>
      }
      buttonText={buttonText}
      buttonProps={{ disabled: isEquipped }}
      onPress={onPress ?? null}
    />
  );
}

const styles = StyleSheet.create({
  middle: { alignItems: 'center', gap: 6 },
  line: { ...Fonts.label2, color: semantic.quietText, textAlign: 'center' },
});
