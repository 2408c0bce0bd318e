import { GenericSelectableCell } from '@/ui/controls/GenericSelectableCell';
import type { CreateGameRow } from '../../slots';

interface CreateGameListCellProps {
  readonly row: CreateGameRow;
  readonly includeDivider: boolean;
  readonly onPress: () => void;
}

/** One way to play. */
export const CreateGameListCell = ({ row, ...props }: CreateGameListCellProps) => (
  <GenericSelectableCell
    {...props}
    image={row.image}
    title={row.primaryLabel}
    badge={row.tryFreeBannerLabel}
    subtitle={row.secondaryLabel ?? ''}
  />
);
