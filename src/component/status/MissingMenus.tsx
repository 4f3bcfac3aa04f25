import { useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { areMenusKnown, MenuManager } from '~/service/menus/MenuManager';
import { useStoreState } from '~/store/store';
import { EmptyListView } from './EmptyListView';
import { RequestStatusView } from './RequestStatusView';

/** For a page of functions that has none: the server offers none, or couldn't be asked yet. */
export function MissingMenus({ style }: { style?: StyleProp<ViewStyle> }) {
  const areKnown = useStoreState(areMenusKnown);
  const [isAsking, setAsking] = useState(false);
  const ask = async () => {
    setAsking(true);
    await MenuManager.catchUp();
    setAsking(false);
  };
  if (areKnown) return <EmptyListView title="暂无内容" style={style} />;
  return <RequestStatusView isPart status={isAsking ? 'loading' : 'fail'} onReload={() => void ask()} />;
}
