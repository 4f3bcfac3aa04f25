import { useContext, useEffect, useState } from 'react';
import { PageContext } from '~/navigation/PageContext';
import { files } from '~/platform/files';
import { failedPictures } from '~/service/files/failedPictures';
import { picturesAtHand } from '~/service/files/picturesAtHand';

interface PictureFile {
  /** Of a picture that has to be fetched; none for all others. */
  address?: string;
  waiting: boolean;
  /** What an image element shows. While a changed address is waited for, it is still the picture before. */
  file?: string;
  /** Whether the element has shown anything yet. */
  drawn: boolean;
}

function begin(address?: string, before?: PictureFile): PictureFile {
  const atHand = address && picturesAtHand.get(address);
  return {
    address,
    waiting: !!address && !atHand,
    file: address ? atHand || before?.file : undefined,
    drawn: !!before && (before.drawn || !before.waiting),
  };
}

/**
 * Follows an address to its local file. A file that comes late never takes the place of a newer one; one that could not
 * be had is asked for again when the page is shown again or pulled.
 */
export function usePictureFile(
  address: string | undefined,
  fetch: (address: string) => Promise<string>,
): Omit<PictureFile, 'address'> {
  const [kept, setKept] = useState(() => begin(address));
  let picture = kept;
  if (kept.address !== address) {
    picture = begin(address, kept);
    setKept(picture);
  }
  const page = useContext(PageContext);
  const isMissing = !!address && (picture.waiting || !picture.file);

  useEffect(() => {
    if (!address || !isMissing) return undefined;
    let wanted = true;
    let stop = () => {};
    const end = (file?: string) => {
      if (wanted) setKept(({ drawn }) => ({ address, waiting: false, file, drawn }));
    };
    const ask = () => {
      stop();
      fetch(address).then(
        (path) => {
          const file = files.uriOf(path);
          picturesAtHand.keep(address, file);
          end(file);
        },
        () => {
          end();
          if (wanted) stop = failedPictures.wait(ask, page);
        },
      );
    };
    ask();
    return () => {
      wanted = false;
      stop();
    };
  }, [address, isMissing, fetch, page]);

  return picture;
}

/** The address of a picture on some server; built-in pictures and files of the phone have none. */
export function serverAddressOf(source: unknown): string | undefined {
  const uri = (source as { uri?: unknown } | null | undefined)?.uri;
  return typeof uri === 'string' && /^http/i.test(uri) ? uri : undefined;
}

/** Whether there is anything to draw: records without a picture lead to sources without an address. */
export const hasPicture = (source: unknown): boolean =>
  !!source && (typeof source !== 'object' || !('uri' in source) || !!source.uri);
