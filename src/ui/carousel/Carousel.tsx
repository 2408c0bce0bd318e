import { useRoute } from '@react-navigation/native';
import { CarouselWithoutNavigation, type CarouselProps } from './CarouselWithoutNavigation';

/** Pages that go on by themselves while their screen is current and the player holds no button. */
export const Carousel = (props: Omit<CarouselProps, 'routeName'>) => (
  <CarouselWithoutNavigation {...props} routeName={useRoute().name} />
);
