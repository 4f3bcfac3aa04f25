/*
 * Starts the file server, writes the reader's files and loads the chosen theme and letter size,
 * side by side. Nothing is drawn until all three are done, so `BookReader` mounts with its
 * settings in the store. Leaving the page clears the server.
 */
import { useEffect, useState } from 'react';
import { ask } from '~/component/popups/ask';
import type { PageProps } from '~/navigation/navigation.types';
import { bookSettingsStore } from '../bookSettingsStore';
import { BookReader } from '../reader/BookReader';
import { writeReaderFiles } from '../reader/readerFiles';
import { readerServer } from '../reader/readerServer';

/** Reads an e-book that lies on the phone. */
export default function BOOK({ navigation, params }: PageProps<'BOOK'>) {
  const [origin, setOrigin] = useState<string>();
  useEffect(() => {
    Promise.all([readerServer.getServer(), writeReaderFiles(), bookSettingsStore.init()]).then(
      ([address]) => setOrigin(address),
      () => {
        // Reached when any of the three fails, not the server alone.
        ask('服务被其他应用占用，请关闭其他程序，然后重启app试试!');
        navigation.goBack();
      },
    );
    return () => void readerServer.clearServer();
  }, [navigation]);
  return origin && <BookReader {...params} origin={origin} />;
}
