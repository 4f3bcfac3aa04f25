/*
 * Loads one issue by the route's id and lays out its content, attachments, named persons, opinions
 * and conclusion, with the possible actions below the scrolling part. Loading and failure are left
 * to RequestStatusView, and the body is built only once there is a record. The subject 'issue'
 * given to useRecord is the one that giveOpinion and conclude report as changed.
 */
import { ScrollView, StyleSheet, Text } from 'react-native';
import { SectionTitle } from '~/component/rows/SectionTitle';
import { SelectCell } from '~/component/rows/SelectCell';
import { NoDataView } from '~/component/status/NoDataView';
import { Renewed } from '~/component/status/Renewed';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { useRecord } from '~/component/status/useRecord';
import type { PageProps } from '~/navigation/navigation.types';
import { themeText, themeVars } from '~/theme/theme';
import { issue } from '../api';
import { IssueActions } from '../components/IssueActions';
import { IssueHead } from '../components/IssueHead';
import { Opinion, Persons } from '../components/Persons';

/**
 * An empty content is shown as 无 just like a missing one, hence || and not ??.
 */
const text = (content?: string) => <Text style={styles.text}>{content || '无'}</Text>;

/** One issue on its way to a meeting. */
export default function IssuesDetail({ navigation, params: { id } }: PageProps<'IssuesDetail'>) {
  const { record, view, renewal, renew } = useRecord(() => issue(id), { shows: 'issue' });
  // This runs before the record has come too, so it needs its own fallback; the lists read further
  // down do not.
  const files = record?.fileList ?? [];
  // The viewer wants url where the record has filePath. With editable off it is opened for looking
  // only.
  const openFiles = () =>
    navigation.navigate('ModalUploadFilePage', {
      title: '附件',
      files: files.map(({ filePath }) => ({ url: filePath })),
      editable: false,
    });
  // Opinions are keyed by their place because they have no id of their own, only that of their
  // author. The actions get the id from the route, since the record's type has none.
  return (
    <RequestStatusView {...view}>
      {record && (
        <>
          <ScrollView style={styles.page}>
            <IssueHead issue={record} />
            <SectionTitle title="议题内容" />
            {text(record.content)}
            <SelectCell title="附件" value={`${files.length}个附件`} style={styles.files} onPress={openFiles} />
            <SectionTitle title="会议审批" />
            <Persons persons={record.userList} />
            <SectionTitle title="审批意见" />
            {record.disList.length ? (
              record.disList.map((opinion, place) => <Opinion key={place} opinion={opinion} />)
            ) : (
              <NoDataView />
            )}
            <SectionTitle title="审批结论" />
            {text(record.conclusion)}
          </ScrollView>
          <Renewed renewal={renewal} onRetry={renew}>
            <IssueActions id={id} issue={record} />
          </Renewed>
        </>
      )}
    </RequestStatusView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  text: { ...themeText.reading, padding: themeVars.space_xl, backgroundColor: themeVars.color_fill },
  files: { marginTop: themeVars.space_md, minHeight: 48 },
});
