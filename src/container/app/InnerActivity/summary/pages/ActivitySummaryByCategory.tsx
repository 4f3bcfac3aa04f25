/*
 * Shows the text and pictures of one category of an activity, and lets them be edited and saved
 * where the params allow it. The page first finds the freshest version, from the store or the
 * server, and hands it to the form as params. From then on the form works on its own copy. Saving
 * uploads the pictures that are still local, then sends the summary with their stored addresses,
 * and last notes the result in the store.
 */
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, Text, TextInput } from 'react-native';
import { BigButton } from '~/component/buttons/BigButton';
import { useLeaveQuestion } from '~/component/fields/useLeaveQuestion';
import { Toast } from '~/component/LGWidget/Toast';
import { PictureGrid } from '~/component/pictures/PictureGrid';
import { sent } from '~/component/sent';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { useRecord } from '~/component/status/useRecord';
import { activityDetail, type ActivityRecord } from '~/container/app/InnerActivity/api';
import { noteActivity } from '~/container/app/InnerActivity/useActivity';
import type { PageProps } from '~/navigation/navigation.types';
import { randomName } from '~/service/files/pictureNames';
import { uploadPictures } from '~/service/files/uploadPictures';
import { store } from '~/store/store';
import { themeText, themeVars } from '~/theme/theme';
import { saveCategorySummary, type SummaryPicture } from '../api';

/**
 * The placeholder of the input spells this number out and has to be changed along with it.
 */
const longest = 1800;

/** Sends what is not on the server yet, one after the other; `onChange` gets the list after each. */
async function uploadMissing(pictures: SummaryPicture[], onChange: (pictures: SummaryPicture[]) => void) {
  // The loop walks the original array while list is replaced by copies, so entries can still be
  // found by identity. From [A stored, B local, C local] onChange gets [A, B stored, C local] and
  // then [A, B stored, C stored].
  let list = pictures;
  for (const picture of pictures) {
    if (!picture.needUpload) continue;
    // One picture goes in, so the first result belongs to it. If this rejects, the loop ends, but
    // earlier uploads have already been passed to onChange and a second attempt skips them.
    const [stored] = await uploadPictures([{ path: picture.url, fileName: randomName(picture.url) }], 180_000);
    const { width, height } = picture;
    // With needUpload false and the server's address, the entry counts as stored from here on.
    const uploaded = { needUpload: false, url: stored!.url, name: stored!.originalName, width, height };
    list = list.map((other) => (other === picture ? uploaded : other));
    onChange(list);
  }
  return list;
}

type CategoryParams = PageProps<'ActivitySummaryByCategory'>['params'];

/** What is said about one category of an activity. */
export default function ActivitySummaryByCategory({ params }: PageProps<'ActivitySummaryByCategory'>) {
  const { activityID = '', tagId } = params;
  /** With what is held of it: in the browser an address loses that, or is out of date. */
  const withHeld = (activity?: Partial<ActivityRecord> | null): CategoryParams | undefined => {
    // Categories are told apart by tagId; when none matches the result is undefined, which lets
    // the callers below fall back.
    const held = activity?.summaryList?.find((one) => one.tagId === tagId);
    // Held text and files are spread last, so they win over those in the params, while the other
    // params stay.
    return held && { ...params, text: held.summary, files: held.summaryFiles };
  };
  // What the store holds serves as the known record; the server's answer is asked for as well. If
  // that answer lacks the category, the page's own params are used.
  const { record, view } = useRecord(async () => withHeld(await activityDetail(activityID)) ?? params, {
    known: withHeld(store.getState().activityDetailById[activityID]),
  });
  return <RequestStatusView {...view}>{record && <CategoryForm params={record} />}</RequestStatusView>;
}

/**
 * Without editable the text is plain, the grid gets no onChange and there is no save button.
 */
function CategoryForm({ params }: { params: CategoryParams }) {
  const { activityID = '', tagId, editable = false, maxFiles = 20 } = params;
  // The params only give the first value: a record that arrives later does not overwrite what has
  // been typed in a mounted form.
  const [text, setText] = useState(params.text ?? '');
  const [pictures, setPictures] = useState<SummaryPicture[]>(params.files ?? []);
  /** Counts up with each change; what was saved last stands beside it. */
  const changes = useRef({ made: 0, saved: 0 });
  // Compares counts, not contents, so typing a letter and deleting it again still counts as a
  // change.
  useLeaveQuestion(() => changes.current.made !== changes.current.saved);

  const save = async () => {
    // The count is taken before sending. If it is 3 here and the user types once more meanwhile,
    // saved becomes 3 and made is 4, so leaving still asks.
    const { made } = changes.current;
    const send = async () => {
      // Uploading must come first, because the summary refers to pictures by their stored
      // addresses; if it fails, no summary is sent.
      const summaryFiles = await uploadMissing(pictures, setPictures);
      await saveCategorySummary({ activityId: activityID, summary: text, summaryFiles, tagId });
      // the list opens this page with it again, perhaps before it could be read anew
      const held = store.getState().activityDetailById[activityID]?.summaryList;
      // Only the entry with this tagId gets the new text and pictures; the other categories are
      // passed on as they were.
      noteActivity(activityID, {
        summaryList: held?.map((one) => (one.tagId === tagId ? { ...one, summary: text, summaryFiles } : one)),
      });
    };
    // After a failure saved keeps its old value, so the changes still count as unsaved.
    if (await sent('正在保存...', send, '保存成功')) changes.current.saved = made;
  };

  return (
    <ScrollView style={styles.page} keyboardShouldPersistTaps="handled">
      {editable ? (
        <TextInput
          multiline
          style={[styles.text, styles.input]}
          placeholder="请输入(不超过1800字符)"
          placeholderTextColor={themeVars.color_text_light_grey}
          accessibilityLabel="活动总结"
          underlineColorAndroid="transparent"
          maxLength={Math.max(longest, params.text?.length ?? 0)} // the phone would cut off the rest
          value={text}
          onChangeText={(typed) => {
            if (typed.length === longest) Toast.info(`最多${longest}字`);
            changes.current.made++;
            setText(typed);
          }}
        />
      ) : (
        <Text style={styles.text}>{text}</Text>
      )}
      <PictureGrid
        pictures={pictures}
        maxFiles={maxFiles}
        onChange={
          editable
            ? (change) => {
                changes.current.made++;
                setPictures(change);
              }
            : undefined
        }
      />
      {editable && <BigButton title="保存" onPress={save} />}
    </ScrollView>
  );
}

/**
 * Android centres the text of a tall input vertically by default; textAlignVertical makes it start
 * at the top.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeVars.color_fill },
  text: {
    padding: themeVars.space_xl,
    ...themeText.title,
    lineHeight: 24,
  },
  input: { height: 180, textAlignVertical: 'top' },
});
