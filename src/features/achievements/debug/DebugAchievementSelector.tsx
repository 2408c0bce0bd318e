import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { DebugNumberField } from '@/debug/controls/DebugNumberField';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';

type Confirm = (achievementId: number) => unknown;

interface DebugAchievementSelectorProps {
  confirmHandler?: Confirm | undefined;
  /** The id to begin with. */
  defaultValue?: number | undefined;
}

const kFirst = 2;

/** A dialog that asks for an achievement. */
export const DebugAchievementSelector = observer(function DebugAchievementSelector({
  confirmHandler,
  defaultValue,
}: DebugAchievementSelectorProps) {
  const [text, setText] = useState(String(defaultValue || kFirst));
  const { achievements, getAchievement } = DependencyContainer.get(DomainStoreTypes.Achievements);
  const achievementId = Number(text);
  const achievement = getAchievement(achievementId);
  const isValid = achievementId > 0 && achievement?.isValid === true;
  const maxAchievementId = achievements.reduce((highest, { id }) => Math.max(highest, id), 0);
  const minAchievementId = achievements.reduce((lowest, { id }) => Math.min(lowest, id), maxAchievementId);
  return (
    <StandardDialog
      title={`Enter an Achievement Id\n${minAchievementId} to ${maxAchievementId}`}
      message={achievement?.currentTier?.localizedTitle || 'No achievement with this id'}
      middleContent={
        <View style={{ alignItems: 'center' }}>
          <DebugNumberField label="Achievement id" value={text} onChangeText={setText} isAccepted={isValid} />
        </View>
      }
      buttonText="Show"
      buttonProps={{ disabled: !isValid }}
      onPress={() => confirmHandler?.(achievementId)}
    />
  );
});

export function showDebugAchievementSelector(confirmHandler: Confirm, defaultValue?: number): void {
  DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => (
    <DebugAchievementSelector confirmHandler={confirmHandler} defaultValue={defaultValue} />
  ));
}
