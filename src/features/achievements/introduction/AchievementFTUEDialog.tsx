import { type RefObject, useEffect, useEffectEvent, useState } from 'react';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import type { LottieHandle } from '@/ui/overlay/LottiePlayerProps';
import { OverlayPaginatedSlides } from '@/ui/overlay/slides/OverlayPaginatedSlides';
import type { OverlaySlide } from '@/ui/overlay/slides/OverlaySlide';
import { StandardOverlay } from '@/ui/overlay/standard/StandardOverlay';
import { kMiddleContentStandardScaleAnimation } from '@/ui/overlay/standard/kMiddleContentStandardScaleAnimation';
import { AchievementTaxonomy, FeatureTaxonomy } from '../AchievementTaxonomy';
import { kSlideHeight } from './AchievementFTUESlideContent';

interface AchievementFTUEDialogProps {
  title: string;
  subtitle: string;
  buttonText: string;
  slides: readonly Pick<OverlaySlide, 'content' | 'slideBodyText'>[];
  /** One for each page: it plays when the page opens. */
  lottieRefs?: readonly (RefObject<LottieHandle | null> | undefined)[];
}

/** Introduces players to achievements and levels, page by page. Its result is true when they want to see the map. */
export function AchievementFTUEDialog({ lottieRefs, slides, ...texts }: AchievementFTUEDialogProps) {
  const controller = useDialogController();
  const [page, setPage] = useState(0);
  const showPage = useEffectEvent(() => {
    lottieRefs?.[page]?.current?.play();
    const { loggedInUser } = DependencyContainer.get(DomainStoreTypes.User);
    AchievementTaxonomy.trackAchievementFTUEPageShown(loggedInUser?.level, FeatureTaxonomy.introduction, page + 1);
  });
  useEffect(() => showPage(), [page]);
  return (
    <StandardOverlay
      {...texts}
      middleContent={<OverlayPaginatedSlides slides={slides} contentHeight={kSlideHeight} onIndexChanged={setPage} />}
      animationOverrides={[kMiddleContentStandardScaleAnimation]}
      onPress={() => controller?.setResult(true)}
    />
  );
}
