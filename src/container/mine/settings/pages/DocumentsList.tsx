import { useEffect, useState } from 'react';
import { Toast } from '~/component/LGWidget/Toast';
import { RowList } from '~/component/lists/RowList';
import { ListItem } from '~/component/rows/ListItem';
import { EmptyListView } from '~/component/status/EmptyListView';
import { failureText } from '~/core/request/failure';
import { files } from '~/platform/files';

const inbox = `${files.documentsDirectory}/Inbox`;

async function documentNames(): Promise<string[]> {
  if (!(await files.exists(inbox))) return [];
  return (await files.list(inbox)).filter((entry) => !entry.isDirectory).map(({ name }) => name);
}

/** Documents that other apps have handed over. */
export default function DocumentsList() {
  const [names, setNames] = useState<string[]>([]);
  useEffect(() => {
    documentNames().then(setNames, (error: Error) => Toast.fail(failureText(error)));
  }, []);
  return (
    <RowList
      data={names}
      keyExtractor={(name) => name}
      renderItem={({ item }) => <ListItem title={item} />}
      ListEmptyComponent={<EmptyListView />}
    />
  );
}
