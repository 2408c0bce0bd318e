import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { dateText } from '@/core/text/dateText';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { DialogBackgroundImage } from '@/ui/dialog/standard/DialogBackgroundImage';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { FittingText } from '@/ui/platform/FittingText';
import { Fonts, semantic } from '@/ui/theme/tokens';

interface BasicInventoryDialogProps {
  title: string;
  subtitle?: string | undefined;
  /** Without a date nothing is said of it. */
  ownedSince?: string | undefined;
  /** What else there is to say. */
  message?: string | undefined;
  middleContent: ReactNode;
  buttonText?: string | undefined;
  isEquipped?: boolean | undefined;
  onPress?: (() => unknown) | undefined;
}

const kMediumDate = 'PP';

/** The light behind a picture. */
const InventoryItemGlowBackground = ({ children }: { children: ReactNode }) => (
  <View style={styles.glow}>
    <Image source={Images.glow_inventory_dialog_item} style={StyleSheet.absoluteFill} />
    {children}
  </View>
);

/** One of the goods: since when the player has it, or how to get it, and what they can do with it. */
export function BasicInventoryDialog({
  title,
  subtitle,
  ownedSince,
  message,
  middleContent,
  isEquipped = false,
  buttonText = loc(isEquipped ? 'inventory_equipped' : 'inventory_equip'),
  onPress,
}: BasicInventoryDialogProps) {
  const time = Date.parse(ownedSince ?? '');
  const since = time ? sprintf(loc('inventory_owned_since'), dateText(time, kMediumDate)) : undefined;
  return (
    <StandardDialog
      debugBreadcrumbName="BasicInventoryDialog"
      BackgroundWrapper={
        <DialogBackgroundImage
          backgroundImage={Images.bg_feature_earned_tile}
          backgroundImagePlaceholderColor="white"
        />
      }
      title={title}
      middleContent={
        <View style={styles.middle}>
          <InventoryItemGlowBackground>{middleContent}</InventoryItemGlowBackground>
          {[subtitle, message, since].filter(Boolean).map(line => (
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
  glow: { width: 160, height: 160, alignItems: 'center', justifyContent: 'center' },
  line: { ...Fonts.label2, color: semantic.quietText, textAlign: 'center' },
});
