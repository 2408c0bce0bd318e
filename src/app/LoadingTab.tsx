import { ScreenWithLoadingSpinner } from '@/ui/loading/ScreenWithLoadingSpinner';

/** Stands in for a tab whose feature comes with the second wave, which is a matter of moments. */
export default function LoadingTab() {
  return <ScreenWithLoadingSpinner isLoading name="LoadingTab" />;
}
