import { StyleSheet } from 'react-native';
import { DialogGameboardContainer } from '@/ui/dialog/blockers/DialogGameboardContainer';
import {
  type BoardPositionProps,
  GameboardPositionableContent,
} from '@/ui/dialog/blockers/GameboardPositionableContent';
import { DialogTapToClose } from '@/ui/dialog/standard/DialogTapToClose';

interface GameboardPositionableContentDebugDialogProps {
  positionableProps: BoardPositionProps;
  /** Inside the other one. */
  childPositionProps?: BoardPositionProps;
}

/** Shows where a part of the board lies that the native part has measured. A tap closes it. */
export const GameboardPositionableContentDebugDialog = ({
  positionableProps,
  childPositionProps,
}: GameboardPositionableContentDebugDialogProps) => (
  <DialogTapToClose>
    <DialogGameboardContainer>
      <GameboardPositionableContent {...positionableProps} style={styles.outer}>
        {childPositionProps && <GameboardPositionableContent {...childPositionProps} style={styles.inner} />}
      </GameboardPositionableContent>
    </DialogGameboardContainer>
  </DialogTapToClose>
);

const styles = StyleSheet.create({ outer: { backgroundColor: 'magenta' }, inner: { backgroundColor: 'green' } });
