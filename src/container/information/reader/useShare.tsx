/*
 * Gives a page the `sheet` to render and the `share` function for its button. `share` either opens
 * that sheet, whose three choices lead to WeChat or to the share circle, or goes straight to the
 * circle. Both ways use the same title and cover picture, taken from `content`, which may still be
 * missing and then counts as empty text.
 */
import { useState } from 'react';
import { Toast } from '~/component/LGWidget/Toast';
import { ShareSheet } from '~/component/popups/ShareSheet';
import { getBaseConfig } from '~/core/environment';
import { failureText } from '~/core/request/failure';
import { segment } from '~/core/request/request';
import { ServerVersion } from '~/core/serverVersion';
import { AppManager } from '~/life/AppManager';
import { usePageNavigation } from '~/navigation/PageContext';
import { defaultSharePicture, shareToWeChat } from '~/service/shareToWeChat';
import { countShare, type ContentRecord } from './api';

/** Sharing an item to WeChat or to the share circle: what the button does, and the sheet that it may open. */
export function useShare(id: string, content?: ContentRecord) {
  const navigation = usePageNavigation();
  const [visible, setVisible] = useState(false);
  const title = content?.title ?? '';
  // A list such as "a.png,b.png" gives "a.png". Without a cover this is empty text, and WeChat
  // gets the default picture instead.
  const firstCoverPicture = content?.coverPicture?.split(',')[0] ?? '';

  const toCircle = () =>
    navigation.navigate('PublishTimeLine', { type: 'CMS', data: { title, source: id, image: firstCoverPicture } });

  const toWeChat = (target: 'friend' | 'moments') => async () => {
    try {
      // The count is awaited first: when it fails, WeChat isn't opened and the user sees why.
      await countShare(id);
      await shareToWeChat(target, {
        title,
        thumbImage: firstCoverPicture ? getBaseConfig() + firstCoverPicture : defaultSharePicture(),
        webpageUrl: `${getBaseConfig()}/wap/content/information/detail/${segment(id)}`,
      });
    } catch (error) {
      Toast.fail(failureText(error));
    }
  };

  const choices = [
    { title: '微信好友', icon: require('~/images/share/friend.png'), onPress: toWeChat('friend') },
    { title: '微信朋友圈', icon: require('~/images/share/moments.png'), onPress: toWeChat('moments') },
    { title: '红色分享', icon: require('~/images/share/redCircle.png'), onPress: toCircle },
  ];
  return {
    sheet: <ShareSheet visible={visible} onClose={() => setVisible(false)} choices={choices} />,
    // The auth check is asked for only on a 2.0.0 server; an older one leads to the circle at
    // once.
    async share() {
      if (ServerVersion.compatible_2_0_0() && !(await AppManager.isCompulsoryAuth())) setVisible(true);
      else toCircle();
    },
  };
}
