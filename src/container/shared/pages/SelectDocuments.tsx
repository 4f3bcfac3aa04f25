/*
 * Lists the files in the app's `Inbox` folder by name. The folder is read once, when the page
 * mounts, so a file that arrives later doesn't show until the page is opened again. A failed read
 * ends in an empty list and a toast.
 */
import { useEffect, useState } from 'react';
import { FlatList, StyleSheet, Text, View } from 'react-native';
import { NavBar } from '~/component/bars/NavBar';
import { Toast } from '~/component/LGWidget/Toast';
import { SPLITER } from '~/component/rows/SPLITER';
import { EmptyListView } from '~/component/status/EmptyListView';
import { failureText } from '~/core/request/failure';
import type { PageProps } from '~/navigation/navigation.types';
import { files } from '~/platform/files';
import type { FileEntry } from '~/platform/files.types';
import { themeText, themeVars } from '~/theme/theme';

/**
 * The folder where iOS puts documents that another app opens in this one.
 */
const folder = `${files.documentsDirectory}/Inbox`;

async function readInbox(): Promise<FileEntry[]> {
  // A folder that isn't there means that nothing has come yet, which is no failure.
  if (!(await files.exists(folder))) return [];
  return (await files.list(folder)).filter((entry) => !entry.isDirectory);
}

/** Documents that other apps handed to this one. */
export default function SelectDocuments({ navigation }: PageProps<'SelectDocuments'>) {
  // Undefined while the folder is being read, which keeps the empty view away; an empty list
  // brings it up.
  const [documents, setDocuments] = useState<FileEntry[]>();
  useEffect(() => {
    // The second argument handles a failed read. It sets an empty list, as the page would
    // otherwise look as if it were still reading.
    readInbox().then(setDocuments, (error: Error) => {
      setDocuments([]);
      Toast.fail(failureText(error));
    });
  }, []);
  return (
    <View style={styles.page}>
      <NavBar title="选择文档" leftTitle="取消" rightTitle="确定" rightOnPress={() => navigation.goBack()} />
      <FlatList
        data={documents}
        keyExtractor={({ path }) => path}
        contentContainerStyle={styles.list}
        ListEmptyComponent={documents && EmptyListView}
        renderItem={({ item }) => (
          <View style={styles.row}>
            <Text style={styles.name}>{item.name}</Text>
            {SPLITER()}
          </View>
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeVars.color_fill_base },
  list: { flexGrow: 1 },
  row: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: themeVars.space_xl,
    paddingVertical: themeVars.space_md,
    backgroundColor: themeVars.color_fill,
  },
  name: themeText.body,
});
