/** A browser has no album: the picture goes to the downloads. */
export async function saveToAlbum(address: string): Promise<void> {
  const picture = await (await fetch(address)).blob();
  const link = document.createElement('a');
  link.href = URL.createObjectURL(picture);
  link.download = `图片${Date.now()}.${picture.type.replace(/^image\/|\+.*$/g, '').replace('jpeg', 'jpg') || 'jpg'}`;
  link.click();
  setTimeout(() => URL.revokeObjectURL(link.href), 60_000);
}
