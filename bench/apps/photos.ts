/** Photos that no server has seen yet, of so many bytes each. */
export const takePhotos = (count: number, size: number): File[] =>
  Array.from({ length: count }, (_photo, place) => {
    const bytes = new Uint8Array(size);
    for (let start = 0; start < size; start += 65536) crypto.getRandomValues(bytes.subarray(start, start + 65536));
    return new File([bytes], `${place}.jpg`, { type: 'image/jpeg' });
  });
