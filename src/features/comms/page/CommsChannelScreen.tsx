/*
 * Shows the news page whose model comes with the route, and keeps track of which of its parts have
 * arrived. partsOf turns the model into parts, which report back through moduleLoadComplete, while
 * the background picture reports under a key of its own. useLoading gathers these keys in a set
 * and derives from it whether the page is still loading, which in turn governs the spinner, the
 * offline overlay and the time limit. Meanwhile useDisplaying tells the store that a page is on
 * show, and takes that back on unmounting.
 */
import { useNavigation, useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useEffectEvent, useMemo, useState } from 'react';
import { Image, type ImageResizeMode, ScrollView, StyleSheet, type ViewStyle } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { PageBoundary } from '@/ui/errors/PageBoundary';
import { ScreenWithLoadingSpinner } from '@/ui/loading/ScreenWithLoadingSpinner';
import { RemoteImage } from '@/ui/pictures/RemoteImage';
import type { CommsChannelScreenModel } from './CommsChannelScreenModel';
import { CommsChannelTaxonomy } from './CommsChannelTaxonomy';
import { CommsPageFrame } from './CommsPageFrame';
import { countParts, type PagePart, partsOf } from './partsOf';
import { showPageMissing } from './showPageMissing';
import '../texts/commsTexts';

const kName = 'CommsChannelScreen';
/**
 * Goes into the same set as the keys of the parts. Those have the form type_index, so this word
 * cannot collide with one of them.
 */
const kBackground = 'background';

interface CommsChannelScreenParams {
  readonly commsScreen: CommsChannelScreenModel;
  /** Without one the page has no header, and closes by a button over its picture. */
  readonly headerText?: string;
  readonly onDismiss: () => void;
}

/** A page of the makers' news, put together on the server. */
export default observer(function CommsChannelScreen() {
  const params = useRoute().params as CommsChannelScreenParams;
  // A page can lead to another one, which takes its place.
  return <Page key={params.commsScreen.id} {...params} />;
});

/**
 * One instance serves one model only, because the key above changes with the model's id. The set
 * of loaded keys and the timer thus start afresh for each page.
 */
const Page = observer(function Page({ commsScreen: config, headerText, onDismiss }: CommsChannelScreenParams) {
  const { isLoading, loaded, onLoaded } = useLoading(config);
  useDisplaying();
  useTimeOut(isLoading, onDismiss);
  // Worked out per model object: an update of the same model does not by itself give a new list.
  const parts = useMemo(() => partsOf(config), [config]);
  const { bodyBackgroundColor: backgroundColor, bodyBackgroundImageURI: background } = config;
  // Null when the page asks for no alignment. The extra style is then left out, and the content is
  // not stretched to the height of the screen.
  const justifyContent = config.justifyContent as ViewStyle['justifyContent'] | null;
  // The spinner is told of loading only between the first report and the last. With three parts
  // and no background it gets false at none, true at one and two, and false again at three,
  // whereas the offline overlay is enabled from the start.
  return (
    <CommsPageFrame isBare={headerText === undefined} onClose={onDismiss}>
      <ScreenWithLoadingSpinner
        name={kName}
        blurBackground
        renderContentWhileLoading
        isLoading={isLoading && loaded.size > 0}
        // What is there already can be read on.
        showOfflineOverlay={isLoading}
        style={{ backgroundColor }}
      >
        <PageBoundary name={kName}>
          {background !== '' && <Background config={config} onLoad={() => onLoaded(kBackground)} />}
          <ScrollView
            scrollEnabled={!config.scrollLock}
            contentContainerStyle={[
              { paddingBottom: DeviceInfoService.safeArea().bottom },
              justifyContent && { flexGrow: 1, justifyContent },
            ]}
          >
            {parts.map(part => (
              <LoadingPart key={part.module.key} {...part} onLoaded={onLoaded} />
            ))}
          </ScrollView>
        </PageBoundary>
      </ScreenWithLoadingSpinner>
    </CommsPageFrame>
  );
});

type LoadedHandler = (key: string) => void;

/**
 * A component of its own, because a hook cannot be called inside the map over the parts. It keeps
 * moduleLoadComplete the same function from render to render; parts that name it among the
 * dependencies of an effect would otherwise start loading again whenever another part reports.
 */
const LoadingPart = ({ Part, module, onLoaded }: PagePart & { readonly onLoaded: LoadedHandler }) => {
  const { key } = module;
  const moduleLoadComplete = useCallback(() => onLoaded(key), [key, onLoaded]);
  return <Part module={module} moduleLoadComplete={moduleLoadComplete} />;
};

function Background({ config, onLoad }: { config: CommsChannelScreenModel; onLoad: () => void }) {
  const { optimizeMediaServiceUri } = DependencyContainer.get(ScreenStoreTypes.Comms);
  const uri = optimizeMediaServiceUri(config.bodyBackgroundImageURI);
  const resizeMode = config.bodyBackgroundImageResizeMode as ImageResizeMode;
  const shared = { resizeMode, onLoad, style: [styles.background, { backgroundColor: config.bodyBackgroundColor }] };
  // Only the plain picture can be tiled.
  return resizeMode === 'repeat' ? <Image {...shared} source={{ uri }} /> : <RemoteImage {...shared} uri={uri} />;
}

/** The page is whole when each of its parts has said once that it is there. */
function useLoading(config: CommsChannelScreenModel) {
  const { displayedFeatureId } = DependencyContainer.get(ScreenStoreTypes.Comms);
  const [loaded, setLoaded] = useState<ReadonlySet<string>>(new Set());
  // The new set is built from the one React hands in, so the callback needs no dependencies and
  // never changes. A key that is already there gives back the same set, so a repeated report
  // neither counts twice nor changes the state.
  const onLoaded = useCallback<LoadedHandler>(
    key => setLoaded(before => (before.has(key) ? before : new Set([...before, key]))),
    [],
  );
  const awaited = countParts(config);
  // The background is not one of the counted parts and is taken off first. With two parts and a
  // background, three loaded keys give 2, which matches the awaited number.
  const here = loaded.size - (loaded.has(kBackground) ? 1 : 0);
  // A page without parts never counts as complete, so it goes on loading until the time limit.
  const areAllHere = awaited > 0 && here === awaited;
  // The set only grows, so this turns true once, and the page is counted once for its feature id.
  // It does not wait for the background, which holds back the loading state alone.
  useEffect(() => {
    if (areAllHere) CommsChannelTaxonomy.commsScreenLoadComplete(displayedFeatureId);
  }, [areAllHere, displayedFeatureId]);
  // A background is awaited only if the model gives an address for it. One that never loads keeps
  // the page loading although all parts are there.
  const lacksBackground = config.bodyBackgroundImageURI !== '' && !loaded.has(kBackground);
  return { isLoading: !areAllHere || lacksBackground, loaded, onLoaded };
}

function useDisplaying(): void {
  const store = DependencyContainer.get(ScreenStoreTypes.Comms);
  useEffect(() => {
    if (store.isDisplaying) store.setDisplaying(true);
    else store.setDisplayingWithAds(true);
    // The flag is read anew at this moment and not remembered from mounting, so if something else
    // has already cleared it, the store is left alone.
    return () => {
      if (store.isDisplaying) store.setDisplayingWithAds(false);
    };
  }, [store]);
}

/** A page that is not whole in time leads home, and says so. */
function useTimeOut(isLoading: boolean, leave: () => void): void {
  const configStore = DependencyContainer.get(DomainStoreTypes.Config);
  const navigation = useNavigation();
  // Sees isLoading and leave as they are in the latest render, though the timer is set on
  // mounting. A plain closure would keep the first isLoading, which is true, and would close pages
  // that have long been complete.
  const end = useEffectEvent(() => {
    // A page that the player has left may still be on its way out.
    if (!isLoading || !navigation.isFocused()) return;
    leave();
    showPageMissing();
  });
  // The time runs from mounting, and parts that arrive do not lengthen it. The setting is in
  // seconds, so it is multiplied for setTimeout.
  useEffect(() => {
    const timer = setTimeout(end, configStore.getNumber('CommsScreenLoadTimeoutSeconds') * kSecondInMillis);
    return () => clearTimeout(timer);
  }, [configStore]);
}

const styles = StyleSheet.create({
  background: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
});
