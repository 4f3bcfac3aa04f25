import { useEffect, useState } from 'react';
import type { PageRequest } from '~/core/request/paged';
import { paced } from '~/messaging/paced';
import { PushManager } from '~/messaging/PushManager';
import { usePageNavigation } from '~/navigation/PageContext';
import { closeActionPanels } from '../actionPanels';
import { boards, posts } from '../api';
import { PostList } from './PostList';
import { ShareNewsBanner } from './ShareNewsBanner';

const menuKeys: Record<string, string | undefined> = {
  [boards.help]: 'APP_MENU_KEY_SUPPORT',
  [boards.volunteers]: 'APP_MENU_KEY_VOLUNTEERS',
};

/** After a post, what was counted while the list loaded is cleared as well. */
const late = 1000;

/** What one timeline shows, for as long as it is open. */
function begin(categoryCode: string, topicId: string) {
  const menuKey = menuKeys[categoryCode] ?? 'APP_MENU_KEY_RED_SHARE';
  const source = posts({
    categoryCode,
    topicName: categoryCode === boards.help ? '结对帮扶' : topicId,
  });
  const badge = paced(() => PushManager.clearMenuBadge(menuKey), late);
  return {
    badge,
    categoryCode,
    source: {
      ...source,
      getRequestParam(page: PageRequest) {
        // later pages also come by themselves, while the user is about to answer a post
        if (page.query.current === 1) {
          closeActionPanels();
          badge.ask();
        }
        return source.getRequestParam(page);
      },
    },
    onPosted() {
      PushManager.updateMenuBadgeCount();
      setTimeout(badge.ask, late);
    },
  };
}

/** The posts of the circle, of one of its boards, or of the topic that the page was opened with. */
export function TimeLineList({ categoryCode: board = '' }: { categoryCode?: string }) {
  const { topicId = '', title = '', categoryCode = '' } = usePageNavigation().state.params;
  const [{ badge, ...timeline }] = useState(() => begin(board || categoryCode, topicId));
  useEffect(() => badge.cancel, [badge]);
  return <PostList {...timeline} title={title} ListHeaderComponent={board ? undefined : <ShareNewsBanner />} />;
}
