// A plain page of organisations beside their tree, and pictures for a task.
import { useEffect, useState } from 'react';
import { FlatList } from 'react-native';
import { fromServer, uploadAttachments } from '../../src/component/attachments/attachments';
import { NavBar } from '../../src/component/bars/NavBar';
import { getOrganisations, type Organisation } from '../../src/component/pickers/api';
import { ListCell } from '../../src/component/rows/ListCell';
import { attachToTask } from '../../src/container/shared/api';
import { getBaseConfig } from '../../src/core/environment';
import { addNav } from '../../src/navigation/registry';
import type { NoParams } from '../../src/navigation/routes';
import { localAddress } from '../../src/platform/web/localAddress';
import { store } from '../../src/store/store';
import { takePhotos } from './photos';

/**
 * The first organisation and its direct children in one flat list; deeper levels do not show. It
 * loads once, when the page mounts, and needs at least one organisation with a `children` array,
 * since both are asserted.
 */
function PlainRows() {
  const [rows, setRows] = useState<Organisation[]>([]);
  useEffect(() => void getOrganisations().then(([top]) => setRows([top!, ...top!.children!])), []);
  return (
    <>
      <NavBar title="组织" leftTitle="取消" rightTitle="完成" />
      <FlatList
        data={rows}
        initialNumToRender={20}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => <ListCell title={item.orgName} />}
      />
    </>
  );
}
addNav({ PlainRows: { screen: PlainRows, navigationOptions: { header: null } } });

const photos = () => takePhotos(10, 1_000_000);

/** Milliseconds that ten pictures take to a task. */
const sendFiles = {
  async own(): Promise<number> {
    // Each run makes photos with new random bytes, and they become attachments before the clock
    // starts, so the making is not counted.
    const files = photos().map((photo) => ({
      ...fromServer({ url: localAddress(photo, photo.name), name: photo.name }),
      needUpload: true,
    }));
    const began = performance.now();
    // The last callback gets the name and address of a file and ties them to the task, the
    // counterpart of the second post in `bare`.
    await uploadAttachments(
      files,
      () => {},
      ({ name, url }) => attachToTask({ name, url, taskId: 'task-2' }),
    );
    return performance.now() - began;
  },
  async bare(): Promise<number> {
    const files = photos();
    const began = performance.now();
    const headers = { Authorization: store.getState().token! };
    // Only the authorization is set by hand. fetch derives the content type from the body, and for
    // a form that includes the boundary, which a fixed header would lose.
    const post = async (path: string, body: BodyInit) =>
      (await (await fetch(getBaseConfig() + path, { method: 'POST', headers, body })).json()).data;
    // One photo after another, and two calls for each, because the second needs the url from the
    // first: twenty requests in a row for ten photos.
    for (const photo of files) {
      const form = new FormData();
      form.append('file', photo);
      const { url } = await post('/api/storage/record', form);
      await post('/api/task/v2/atta', JSON.stringify({ url, name: photo.name, taskId: 'task-2' }));
    }
    return performance.now() - began;
  },
};

const openPage = (name: 'PlainRows' | 'WarningPartySelect' | 'TaskManagementDetail', id?: string) =>
  store.getState().nav.navigate!(name, { id });
Object.assign(globalThis, { openPage, sendFiles });

/**
 * Merges the bench page into the app's route names, so that `navigate` accepts it with its type.
 */
declare module '../../src/navigation/routes' {
  interface Routes {
    PlainRows: NoParams;
  }
}
