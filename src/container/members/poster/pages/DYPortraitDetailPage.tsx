/*
 * Offers the poster and lets the user share it as a web address. `readPoster` finds out whether
 * tasks are open, then where the app is downloaded, then what the poster says; the page shows a
 * notice, a status view or the poster accordingly. Sharing captures the drawn poster, uploads the
 * picture and opens a sheet with two targets. Two refs carry the uploaded address and the local
 * file between these steps without redrawing.
 */
import { useRef, useState } from 'react';
import { Image, ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { NavBar } from '~/component/bars/NavBar';
import { Touch } from '~/component/buttons/Touch';
import { BarColours } from '~/component/frame/BarColours';
import { ShareSheet } from '~/component/popups/ShareSheet';
import { prepared } from '~/component/prepared';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { useRecord } from '~/component/status/useRecord';
import { getDownloadPage } from '~/container/mine/api';
import { appName, getBaseConfig } from '~/core/environment';
import { callOnceInInterval } from '~/core/tapGuard';
import type { PageProps } from '~/navigation/navigation.types';
import { host } from '~/platform/host';
import { defaultSharePicture, shareToWeChat } from '~/service/shareToWeChat';
import { store } from '~/store/store';
import { themeText, themeVars } from '~/theme/theme';
import { getPoster, hasFinishedTasks, uploadImageData, type SoPictureRecord } from '../api';
import { Poster, posterId } from '../Poster';

const title = '七一画像';

/**
 * All fields are optional because the outcomes differ: only `showTask`, nothing at all, or an
 * address with the poster's data, which may be null.
 */
interface Offered {
  /** There are tasks to be done first. */
  showTask?: boolean;
  detailData?: SoPictureRecord | null;
  /** Others get the app there. */
  downLoadUrl?: string;
}

/**
 * The steps depend on each other and run in turn, so with open tasks neither the address nor the
 * poster is asked for.
 */
async function readPoster(): Promise<Offered> {
  if (!(await hasFinishedTasks())) return { showTask: true };
  const downLoadUrl = await getDownloadPage();
  // Without a download address there is nothing for the QR code to hold, so the poster isn't asked
  // for and the page falls back on its status view.
  return downLoadUrl ? { downLoadUrl, detailData: await getPoster(store.getState().myMes.id) } : {};
}

/** In place of the poster. */
function Notice({ text, onPress }: { text: string; onPress?: () => void }) {
  // Pushes the picture down in proportion to the window: a height of 725 gives 75.
  const { height } = useWindowDimensions();
  return (
    <ScrollView contentContainerStyle={[styles.notice, { paddingTop: (3 / 29) * height }]}>
      <Image source={require('~/images/DJPortrait/pornulldata.png')} style={styles.picture} />
      {onPress ? (
        <Touch style={styles.words} onPress={onPress}>
          <Text style={[styles.text, styles.link]}>{text}</Text>
        </Touch>
      ) : (
        <Text style={[styles.words, styles.text]}>{text}</Text>
      )}
    </ScrollView>
  );
}

/** The user's portrait for the party's day, once all tasks are done, to be shared with friends. */
export default function DYPortraitDetailPage({ navigation }: PageProps<'DYPortraitDetailPage'>) {
  // `renewsOnReturn` matters after a trip to the tasks page, since finishing the tasks there
  // changes what this page has to show.
  const { record, view } = useRecord(readPoster, { renewsOnReturn: true });
  const { showTask, detailData, downLoadUrl = '' } = record ?? {};

  // Empty until an upload has succeeded; then kept for as long as the page is mounted.
  const sharePageUrl = useRef('');
  // The captured file, kept so that `hiddenSheet` can have it removed.
  const sharePageSource = useRef('');
  const [isSharing, setIsSharing] = useState(false);
  // Capture and upload happen on the first successful tap only; later taps find the address set
  // and just open the sheet.
  const sharePage = async () => {
    // When `prepared` yields nothing, the address stays empty, the sheet stays closed and the next
    // tap tries again.
    sharePageUrl.current ||=
      (await prepared('处理中', async () => {
        // The poster must be on screen under `posterId` by now. The share button appears only with
        // `hasPoster`, which sees to that.
        sharePageSource.current = await host.RTModule.PictureOfView(posterId);
        // The upload answers a server path, so the base address has to go in front.
        return getBaseConfig() + (await uploadImageData(sharePageSource.current));
      })) ?? '';
    if (sharePageUrl.current) setIsSharing(true);
  };
  const hiddenSheet = () => {
    setIsSharing(false);
    // Closing again without a new capture has no file left to remove.
    if (!sharePageSource.current) return;
    host.RTModule.RNOpenRemoveCache(JSON.stringify({ filePath: sharePageSource.current }));
    // Only the local file is forgotten. The uploaded address stays, so sharing once more needs no
    // new picture.
    sharePageSource.current = '';
  };
  // Makes the handler for one target. The address is read from the ref at the tap, not when the
  // handler is made. A rejected share is dropped quietly, and the sheet is left as it is.
  const share = (target: 'friend' | 'moments') => () =>
    callOnceInInterval(() =>
      shareToWeChat(target, {
        title: `${appName()}APP,党建好助手！`,
        description: '这是我的画像，快来一起做任务赢奖品生成您的专属画像',
        thumbImage: defaultSharePicture(),
        webpageUrl: sharePageUrl.current,
      }).catch(() => {}),
    );

  /** The poster, or the room for it. */
  const isWhite = !showTask && detailData?.type !== 'noData';
  // While loading, `isWhite` already holds but there is no data, so the bar has its final look and
  // the share button is still missing.
  const hasPoster = isWhite && !!detailData;
  // Text and back button of the bar must stand out from it: dark on the white bar, light
  // otherwise.
  const barColor = isWhite ? themeVars.color_text_base : themeVars.color_fill;
  return (
    <View style={styles.page}>
      {isWhite && <BarColours top={themeVars.color_fill} />}
      <NavBar
        title={title}
        titleColor={barColor}
        backButtonTintColor={barColor}
        rightTitle={hasPoster ? '分享' : undefined}
        rightTitleColor={barColor}
        rightOnPress={sharePage}
        style={isWhite && styles.whiteBar}
      />
      {showTask ? (
        <Notice text="您有待办任务，点击前往处理" onPress={() => navigation.navigate('DailyTasks')} />
      ) : !detailData ? (
        <RequestStatusView {...view} />
      ) : hasPoster ? (
        <Poster data={detailData} downLoadUrl={downLoadUrl} />
      ) : (
        <Notice text="暂无画像" />
      )}
      <ShareSheet
        visible={isSharing}
        staysOpen
        onClose={hiddenSheet}
        choices={[
          { title: '微信好友', icon: require('~/images/share/friend.png'), onPress: share('friend') },
          { title: '朋友圈', icon: require('~/images/share/moments.png'), onPress: share('moments') },
        ]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeVars.color_fill },
  whiteBar: {
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: themeVars.color_off,
    backgroundColor: themeVars.color_fill,
  },
  notice: { alignItems: 'center' },
  picture: { width: 275, height: 275, maxWidth: '100%' },
  words: { padding: themeVars.space_lg },
  text: { ...themeText.reading, color: themeVars.color_text_dark_gray },
  link: { color: themeVars.color_brand },
});
