/*
 * Offers a row that fetches the install address on a tap and then opens a sheet with two WeChat
 * targets. The address is kept in state between the two steps, and failures of either step end in
 * a toast.
 */
import { useState } from 'react';
import { Toast } from '~/component/LGWidget/Toast';
import { ShareSheet } from '~/component/popups/ShareSheet';
import { TitleArrowRow } from '~/component/rows/TitleArrowRow';
import { appName } from '~/core/environment';
import { failureText } from '~/core/request/failure';
import { defaultSharePicture, shareToWeChat } from '~/service/shareToWeChat';
import { getDownloadPage } from '../api';

/** Sends friends the address from which they can install the app. */
export function ShareAppRow() {
  const [downLoadUrl, setDownLoadUrl] = useState('');
  const [showModal, setShowModal] = useState(false);

  const open = async () => {
    try {
      const address = await getDownloadPage();
      // Without a download page the tap ends here and no sheet opens.
      if (!address) return;
      // Set before the sheet is shown, so that the choices have an address to send.
      setDownLoadUrl(address);
      setShowModal(true);
    } catch (error) {
      Toast.fail(failureText(error));
    }
  };

  // Returns the handler for one target; it is made anew at each render and so reads the current
  // address.
  const share = (target: 'friend' | 'moments') => async () => {
    try {
      await shareToWeChat(target, {
        title: `${appName()}APP,党建好助手！`,
        description: '党建资讯全面及时，学习资料丰富多彩，党务工作简单便捷，还不快快下载使用！',
        thumbImage: defaultSharePicture(),
        webpageUrl: downLoadUrl,
      });
    } catch (error) {
      Toast.fail(`出现错误：${failureText(error)}`);
    }
  };

  return (
    <>
      <TitleArrowRow title={`分享${appName()}`} onPress={() => void open()} />
      <ShareSheet
        visible={showModal}
        onClose={() => setShowModal(false)}
        choices={[
          { title: '微信好友', icon: require('~/images/share/friend.png'), onPress: share('friend') },
          { title: '微信朋友圈', icon: require('~/images/share/moments.png'), onPress: share('moments') },
        ]}
      />
    </>
  );
}
