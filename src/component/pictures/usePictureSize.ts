/*
 * Measures a picture whenever its address changes. The size is kept together with its address, so
 * that after a change the old size isn't returned for the new picture.
 */
import { useEffect, useRef, useState } from 'react';
import { pictureSize, type PictureSize } from '~/platform/pictureSize';

/** The size of a picture at hand, once it is known. */
export function usePictureSize(address: string | undefined, onFailure: () => void): PictureSize | undefined {
  const [known, setKnown] = useState<{ address: string; size: PictureSize }>();
  // Holds the latest callback, so that a new function from the caller doesn't start another
  // measurement.
  const fail = useRef(onFailure);
  useEffect(() => {
    fail.current = onFailure;
  });
  useEffect(() => {
    if (!address) return undefined;
    // Cleared on a change of address or unmounting; a late answer or failure is then dropped.
    let wanted = true;
    pictureSize(address).then(
      (size) => wanted && setKnown({ address, size }),
      () => wanted && fail.current(),
    );
    return () => {
      wanted = false;
    };
  }, [address]);
  return known?.address === address ? known?.size : undefined;
}
