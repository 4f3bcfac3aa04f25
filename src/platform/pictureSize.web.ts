// react-native-web's event says nothing of the picture.
export async function pictureSize(_event: unknown, address: string): Promise<{ width: number; height: number }> {
  const picture = new window.Image();
  picture.src = address;
  await picture.decode();
  return { width: picture.naturalWidth, height: picture.naturalHeight };
}
