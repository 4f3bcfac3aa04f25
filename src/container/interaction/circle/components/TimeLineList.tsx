import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import type { PageRequest } from '../../../../core/request/paged';
import { PushManager } from '../../../../messaging/PushManager';
import { usePageNavigation } from '../../../../navigation/PageContext';
import { closeActionPanels } from '../actionPanels';
import { boards, posts } from '../api';
import { PostList } from './PostList';
import { ShareNewsBanner } from './ShareNewsBanner';

const menuKeys: Record<string, string | undefined> = {
  [boards.help]: 'APP_MENU_KEY_SUPPORT',
  [boards.volunteers]: 'APP_MENU_KEY_VOLUNTEERS',
};

/** Badges that were counted while the list loaded go as well. */
const late = 1000;

/** The posts of the circle, of one of its boards, or of the topic that the page was opened with. */
export function TimeLineList({ categoryCode: board = '' }: { categoryCode?: string }) {
  const [{ topicId = '', title = '', categoryCode = '' }] = useState(usePageNavigation().state.params);
  const category: string = board || categoryCode;
  const menuKey = menuKeys[category] ?? 'APP_MENU_KEY_RED_SHARE';

  const clearing = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(clearing.current), []);

  const source = useMemo(() => {
    const topicName: string = category === boards.help ? '结对帮扶' : topicId;
    const { getRequestParam } = posts({ categoryCode: category, topicName });
    return {
      getRequestParam(page: PageRequest) {
        closeActionPanels();
        if (page.query.current === 1) PushManager.clearMenuBadge(menuKey);
        return getRequestParam(page);
      },
    };
  }, [category, topicId, menuKey]);

  const onPosted = useCallback(() => {
    PushManager.updateMenuBadgeCount();
    clearTimeout(clearing.current);
    clearing.current = setTimeout(() => PushManager.clearMenuBadge(menuKey), late);
  }, [menuKey]);

  return (
    <PostList
      source={source}
      title={title}
      categoryCode={category}
      ListHeaderComponent={board ? undefined : <ShareNewsBanner />}
      onPosted={onPosted}
    />
  );
}
