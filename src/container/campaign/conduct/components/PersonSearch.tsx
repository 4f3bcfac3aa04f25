/*
 * Shows a full popup in which a submitted text is looked up among the people of one company. The
 * hook holds the text, the hits and the status, and numbers its searches so that just the latest
 * may change what is shown. The popup draws from that state: hits once a text was submitted,
 * otherwise an area that closes it. Each way of closing also forgets the search, while merely
 * opening a person from the hits keeps it.
 */
import { useRef, useState, type ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { TextButton } from '~/component/buttons/TextButton';
import { Touch } from '~/component/buttons/Touch';
import { LabeledTextInput } from '~/component/fields/LabeledTextInput';
import { Toast } from '~/component/LGWidget/Toast';
import { RowList } from '~/component/lists/RowList';
import { Popup } from '~/component/popups/Popup';
import { EmptyListView } from '~/component/status/EmptyListView';
import { RequestStatusView, type RequestStatus } from '~/component/status/RequestStatusView';
import { failureText } from '~/core/request/failure';
import { themeVars } from '~/theme/theme';
import { findPersons, type PersonGrade } from '../api';

/** What was searched for; it outlives the page of a person that was opened from there. */
function usePersonSearch(companyId: string) {
  const [searchValue, setSearchValue] = useState('');
  const [found, setFound] = useState<PersonGrade[]>([]);
  const [status, setStatus] = useState<RequestStatus>('loading');
  // Number of the latest search. It is a ref because a search that is still waiting has to compare
  // with the value of now, not with that of the render it began in.
  const run = useRef(0);
  return {
    searchValue,
    found,
    status,
    async search(text: string) {
      // If 王 takes number 1 and 李 number 2, a late answer to 王 finds 1 !== 2 and is dropped.
      const own = ++run.current;
      setSearchValue(text);
      // The number was raised before this return, so clearing the text also cuts off a search that
      // is under way.
      if (!text) return setFound([]);
      setStatus('loading');
      try {
        const persons = await findPersons(companyId, text);
        if (own !== run.current) return;
        setFound(persons);
        setStatus('success');
      } catch (error) {
        // The failure of an outdated search must neither raise a toast nor mark the newer one as
        // failed.
        if (own !== run.current) return;
        Toast.fail(failureText(error));
        setStatus('fail');
      }
    },
    forget() {
      // Without this an answer that arrives after closing would fill the list again.
      run.current++;
      setSearchValue('');
      setFound([]);
    },
  };
}

interface PersonSearchProps {
  visible: boolean;
  companyId: string;
  onClose: () => void;
  renderPerson: (person: PersonGrade) => ReactElement;
}

/** Finds people of a whole company, over the level that is shown. */
export function PersonSearch({ visible, companyId, onClose, renderPerson }: PersonSearchProps) {
  const { searchValue, found, status, search, forget } = usePersonSearch(companyId);
  const close = () => {
    forget();
    onClose();
  };
  // The field is uncontrolled: typing changes no state, and a search starts on submitting, with
  // the text trimmed. It takes the focus by itself just when mounted without an earlier search.
  return (
    <Popup kind="full" visible={visible} onClose={close}>
      <View style={styles.bar}>
        <LabeledTextInput
          placeholder="搜索..."
          defaultValue={searchValue}
          autoFocus={!searchValue}
          returnKeyType="search"
          onSubmitEditing={({ nativeEvent }) => search(nativeEvent.text.trim())}
          containerStyle={styles.field}
          style={styles.input}
        />
        <TextButton title="取消" color={themeVars.color_text_base} onPress={close} />
      </View>
      {searchValue ? (
        <RowList
          data={found}
          ListEmptyComponent={
            <RequestStatusView status={status} onReload={() => search(searchValue)}>
              <EmptyListView title="无搜索结果" />
            </RequestStatusView>
          }
          keyExtractor={({ userId }) => userId}
          renderItem={({ item }) => renderPerson(item)}
        />
      ) : (
        <Touch quiet style={styles.rest} accessibilityLabel="关闭搜索" onPress={close} />
      )}
    </Popup>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', backgroundColor: themeVars.color_fill_base },
  field: {
    flex: 1,
    minHeight: 0,
    margin: themeVars.space_md,
    borderBottomWidth: 0,
    borderRadius: themeVars.radius_sm,
  },
  input: { height: 40 },
  rest: { flex: 1 },
});
