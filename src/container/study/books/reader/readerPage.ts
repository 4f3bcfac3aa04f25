import page from '../../../../../assets/reader/book.html';

/** With its libraries it is large: to be imported when it is needed. */
export const readerPage = page;
