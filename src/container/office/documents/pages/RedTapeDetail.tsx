/*
 * Loads one document as a picture on the phone, shows it at full width and offers what the user
 * can do about it. openStep reads from the record whether a step is open: then the bar has reject
 * and pass, otherwise a finished one gets a button to read the opinion. Both decisions go through
 * ApprovePage, which calls back with the text, and decideOn sends it. A picture that can't be
 * drawn counts as a failed load, so the same retry serves both.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { ActionBar } from '~/component/buttons/ActionBar';
import { Touch } from '~/component/buttons/Touch';
import { Toast } from '~/component/LGWidget/Toast';
import { usePictureSize } from '~/component/pictures/usePictureSize';
import { sent } from '~/component/sent';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { useRecord } from '~/component/status/useRecord';
import type { PageProps } from '~/navigation/navigation.types';
import { files } from '~/platform/files';
import { ReadablePicture } from '~/platform/ReadablePicture';
import { FileCache } from '~/service/files/FileCache';
import { themeVars } from '~/theme/theme';
import { decideOn, redFile } from '../api';
import { openStep } from '../states';

const longest = 500;

/** As wide as the page and as high as it then is: documents of many pages come in one picture. */
function Document({ uri, onPress, onError }: { uri: string; onPress: () => void; onError: () => void }) {
  // The size has to be known before anything is drawn, since the height follows from it; until
  // then the component renders nothing.
  const size = usePictureSize(uri, onError);
  if (!size) return null;
  // A picture of 1000 by 5000 has the ratio 0.2, so on a page 360 wide it becomes 1800 high and
  // the ScrollView around it scrolls.
  const style = { width: '100%', aspectRatio: size.width / size.height } as const;
  return (
    <Touch accessibilityLabel="查看大图" quiet onPress={onPress}>
      <ReadablePicture uri={uri} size={size} style={style} onError={onError} />
    </Touch>
  );
}

/** A document to read, and to pass or reject while that is the user's turn. */
export default function RedTapeDetail({ navigation, params: { id = '' } }: PageProps<'RedTapeDetail'>) {
  // The subject "document" is the one that decideOn names as changed.
  const { record, view, renewal, load } = useRecord(() => redFile(id), { shows: 'document' });
  /** The file that can't be drawn, such as one that was cut short. */
  const [broken, setBroken] = useState<string>();
  // Holds the path rather than a plain yes or no, so a record with another path isn't taken for
  // broken.
  const isBroken = !!record && broken === record.path;
  const retry = async () => {
    // The damaged file goes before the load, so that redFile doesn't meet it again. A failed
    // removal is swallowed, because the load should run all the same.
    if (isBroken) await FileCache.unlink(record.path).catch(() => {});
    // Has to be cleared, as the new download may lie under the same path and would still count as
    // broken.
    setBroken(undefined);
    await load();
  };
  const userStatus = record?.userStatus ?? '';
  const step = record && openStep(record);

  // Builds one button of the bar. With the step "approve" and the result "reject" the title is
  // 审批驳回, and the button on the next page says 驳回.
  const decide = (result: 'pass' | 'reject') => {
    const word = result === 'pass' ? '通过' : '驳回';
    const title = (step === 'approve' ? '审批' : '签发') + word;
    const onPress = () =>
      navigation.navigate('ApprovePage', {
        title,
        buttonTitle: word,
        placeHolder: `请输入(${longest}字符以内)...`,
        async onPress(page, opinion) {
          // 500 characters still pass, 501 give the hint and nothing is sent.
          if (opinion.length > longest) return Toast.info(`长度不得超过${longest}字符`);
          // The step is set here, since decide is called only where the bar has found one.
          const send = () => decideOn(step!, { id, opinion, result });
          // Leaves the page only after a successful send; otherwise it stays open with the
          // opinion.
          if (await sent('正在提交...', send, '提交成功')) page.goBack();
          return undefined;
        },
      });
    return { title, hollow: result === 'reject', onPress };
  };
  const read = {
    title: userStatus,
    onPress: () => navigation.navigate('ApproveDetailPage', { title: userStatus, content: record?.userOpinion ?? '' }),
  };
  // Finished means that there is a status and that it has no 待 in it; an empty one offers no
  // button.
  const isDone = !!userStatus && !userStatus.includes('待');
  // The bar stays away as long as renewal is set, because the step comes from a record that may be
  // out of date by then.
  return (
    <RequestStatusView {...view} status={renewal === 'fail' || isBroken ? 'fail' : view.status} onReload={retry}>
      {record && (
        <ScrollView style={styles.page} contentContainerStyle={styles.content}>
          <Document
            uri={files.uriOf(record.path)}
            onError={() => setBroken(record.path)}
            onPress={() => navigation.navigate('LGImageViewer', { images: [{ url: files.uriOf(record.path) }] })}
          />
        </ScrollView>
      )}
      {!renewal && (step || isDone) && <ActionBar actions={step ? [decide('reject'), decide('pass')] : [read]} />}
    </RequestStatusView>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 }, content: { padding: themeVars.space_xl } });
