const extensionOf = (path: string) => path.slice(path.lastIndexOf('.') + 1);

/** For a picture that has no name of its own. */
export const randomName = (path: string): string => `${Math.floor(Math.random() * 10_000_000)}.${extensionOf(path)}`;

/** The picture's own name up to its first dot, with the extension of the file that the phone made of it. */
export const uploadName = (path: string, name?: string): string =>
  name ? `${name.split('.')[0]}.${extensionOf(path)}` : randomName(path);

const films =
  'AVI WMV RM RMVB MPEG1 MP1 MPEG2 MP2 MPEG4 MP4 3GP ASF SWF VOB DAT MOV M4V FLV F4V MTS TS IMV AMV XV QSV'.split(' ');
export const isFilm = (path: string): boolean => films.includes(extensionOf(path).toUpperCase());
