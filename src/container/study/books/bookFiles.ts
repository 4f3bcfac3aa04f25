import { files } from '~/platform/files';

/** What the reader's file server serves: the reader's page, the books and their lists of places, and nothing else. */
export const booksFolder = `${files.documentsDirectory}/books`;

// Ids come from notices too: none may lead out of the folder.
export const bookFileName = (id: string) => `${encodeURIComponent(id)}.epub`;
export const bookPath = (id: string) => `${booksFolder}/${bookFileName(id)}`;
/** The list of places by which the book's percentages are counted: too large for the key-value store. */
export const locationsPath = (id: string) => `${bookPath(id)}.json`;
