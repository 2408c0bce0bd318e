import { StyleSheet, Text, View } from 'react-native';
import { spokenLabel } from '@/core/text/spokenLabel';
import { DialogFadingAnimation } from '@/ui/dialog/animations/dialogAnimations';
import { DialogGameboardContainer } from '@/ui/dialog/blockers/DialogGameboardContainer';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { DialogTapToClose } from '@/ui/dialog/standard/DialogTapToClose';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { useAnnouncement } from '@/ui/platform/announce';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, GameboardCapsuleColors } from '@/ui/theme/tokens';

export interface GameboardCapsuleDialogProps {
  title: string;
  subtitle?: string;
  /** Milliseconds. */
  autoDismissDelay?: number;
  /** Only its time closes it. */
  forceFlow?: boolean;
}

/** A few words over the board that go by themselves. */
export default function GameboardCapsuleDialog({
  title,
  subtitle,
  autoDismissDelay = 2000,
  forceFlow = false,
}: GameboardCapsuleDialogProps) {
  const dialogController = useDialogController();
  useAnnouncement(spokenLabel(title, subtitle));
  useMountEffect(() => {
    const timer = setTimeout(() => void dialogController?.dismiss(), autoDismissDelay);
    return () => clearTimeout(timer);
  });
  return (
    <DialogGameboardContainer>
      <DialogFadingAnimation entryDuration={200} exitDuration={200} style={styles.layer}>
        <DialogTapToClose interactionsEnabled={!forceFlow} style={styles.centred}>
          <View style={styles.capsule}>
            <FittingText numberOfLines={1} style={styles.title}>
              {title}
            </FittingText>
            {subtitle && <Text style={styles.subtitle}>{subtitle}</Text>}
          </View>
        </DialogTapToClose>
      </DialogFadingAnimation>
    </DialogGameboardContainer>
  );
}

const styles = StyleSheet.create({
  layer: { width: '100%', height: '100%' },
  centred: { alignItems: 'center', justifyContent: 'center' },
  capsule: {
    justifyContent: 'center',
    width: 274,
    height: 80,
    paddingHorizontal: 20,
    borderRadius: 45,
    backgroundColor: GameboardCapsuleColors.background,
  },
  title: {
    fontFamily: FontNames.museo700,
    fontSize: 28,
    color: GameboardCapsuleColors.titleColor,
    textAlign: 'center',
  },
  subtitle: {
    fontFamily: FontNames.museo700,
    fontSize: 18,
    color: GameboardCapsuleColors.subtitleColor,
    textAlign: 'center',
  },
});
