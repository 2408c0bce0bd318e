/*
 * Finds the promotion that belongs to a carousel page and draws it with its template; an id that
 * no longer matches an entry draws nothing.
 */
import { observer } from 'mobx-react-lite';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import type { CarouselCellProps } from '@/features/games-list';
import { CommsChannelTemplate } from '../models/commsChannelNames';
import { pageIdOf } from './pageIdOf';
import { TemplateACommsChannelCarouselCell } from './TemplateACommsChannelCarouselCell';
import { TemplateCCommsChannelCarouselCell } from './TemplateCCommsChannelCarouselCell';

/** One of the makers' promotions, among what home has to tell. */
export default observer(function CommsChannelCarouselCell(props: CarouselCellProps) {
  const { carouselSurfacingEntries } = DependencyContainer.get(DomainStoreTypes.CommsChannel);
  // The spread hands pageIdOf the entry, its index and the whole array. Two entries of feature 'x'
  // at places 0 and 2 answer to 'x' and 'x 2'.
  const model = carouselSurfacingEntries.find((...entry) => pageIdOf(...entry) === props.entryId);
  if (!model) return null;
  const Template =
    model.templateId === CommsChannelTemplate.C ? TemplateCCommsChannelCarouselCell : TemplateACommsChannelCarouselCell;
  return <Template {...props} model={model} />;
});
