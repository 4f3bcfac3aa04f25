import { files } from '~/platform/files';
import { booksFolder } from '../bookFiles';
import { bringEarlierBooks } from '../earlierBooks';

async function write(): Promise<void> {
  const path = `${booksFolder}/book.html`;
  await bringEarlierBooks();
  await files.makeDirectory(booksFolder);
  try {
    const { readerPage } = await import('./readerPage');
    await files.writeText(`${path}.part`, readerPage);
    await files.move(`${path}.part`, path);
  } catch (error) {
    // Without a network or room the page of an earlier run does too.
    if (!(await files.exists(path))) throw error;
  }
}

let written: Promise<void> | undefined;

/** Puts the reader's page beside the books, once a run, so that a new version of the app brings its own. */
export function writeReaderFiles(): Promise<void> {
  written ??= write().catch((error) => {
    written = undefined;
    throw error;
  });
  return written;
}
