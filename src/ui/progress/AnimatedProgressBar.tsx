import { useState } from 'react';
import { StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { sprintf } from '@/core/text/sprintf';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { useMountEffect } from '../hooks/useMountEffect';
import { semantic } from '../theme/tokens';
import { PackageThumbnail } from './PackageThumbnail';
import { ProgressBar, type ProgressBarProps } from './ProgressBar';
import { ProgressText } from './ProgressText';
import { RewardThumbnail } from './RewardThumbnail';

export interface AnimatedProgressBarProps extends Omit<ProgressBarProps, 'renderBar' | 'renderText'> {
  /** Where the bar goes after `delayMillis`. Both are read once. */
  animateToValue?: number | undefined;
  delayMillis?: number | undefined;
  disableText?: boolean | undefined;
  renderBar?: ProgressBarProps['renderBar'] | undefined;
  /** What there is to win, at the left end. */
  thumbnailSource?: ImageSourcePropType | undefined;
  packageImageSource?: object | undefined;
}

/** A bar that shows where the player stood and then moves to where they stand. */
export function AnimatedProgressBar({
  progress = 0,
  animateToValue = 0,
  delayMillis = 0,
  disableText = false,
  renderBar = () => <View style={styles.progress} />,
  thumbnailSource,
  packageImageSource,
  style,
  children,
  ...props
}: AnimatedProgressBarProps) {
  const [current, setCurrent] = useState(progress);
  useMountEffect(() => {
    if (!animateToValue) return undefined;
    const timer = setTimeout(() => setCurrent(animateToValue), delayMillis || kSecondInMillis / 2);
    return () => clearTimeout(timer);
  });
  const text = () => <ProgressText>{sprintf('%1$s / %2$s', current, props.goal)}</ProgressText>;
  return (
    <ProgressBar
      {...props}
      enableAnimation
      progress={current}
      renderBar={renderBar}
      renderText={disableText ? undefined : text}
      style={[styles.progressBar, style]}
    >
      {thumbnailSource ? (
        <RewardThumbnail imageSource={thumbnailSource} style={styles.progressThumbnail} />
      ) : (
        packageImageSource && <PackageThumbnail packageModel={packageImageSource} style={styles.progressThumbnail} />
      )}
      {children}
    </ProgressBar>
  );
}

const styles = StyleSheet.create({
  progressBar: { flexDirection: 'row-reverse', height: 16, borderRadius: 12.5, backgroundColor: semantic.gainTrack },
  progress: { flex: 1, borderTopLeftRadius: 12.5, borderBottomLeftRadius: 12.5, backgroundColor: semantic.gainFill },
  /** Over the bar's left end. */
  progressThumbnail: { position: 'absolute', top: -15, left: -20, width: 40, height: 40 },
});
