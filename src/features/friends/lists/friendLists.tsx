import { observer } from 'mobx-react-lite';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { ScreenStoreTypes } from '@/core/container';
import { useComputed } from '@/ui/hooks/useComputed';
import { useDependency } from '@/ui/hooks/useDependency';
import { FriendSections } from './FriendSections';
import { inAlphabet } from './inAlphabet';

/** Who is new, online or active, with ways to find others. */
export const FriendList = observer(function FriendList() {
  const { sections } = useDependency(ScreenStoreTypes.Social);
  return <FriendSections sections={sections} fromScreen={Taxonomy.social} />;
});

/** All friends from A to Z. */
export const AllFriendsList = observer(function AllFriendsList() {
  const sections = useComputed(useDependency(ScreenStoreTypes.AllFriends), store => inAlphabet(store.sections));
  return <FriendSections sections={sections} fromScreen={Taxonomy.friends} />;
});
