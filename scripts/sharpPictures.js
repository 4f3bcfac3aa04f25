/**
 * A browser takes one file of a picture, however dense its screen: the sharpest, under the name and size of the smallest.
 * For an app that runs from the bundler itself, which finds a file by its name, that is the name of the sharpest. There a
 * phone takes it, too.
 */
module.exports = (picture) => {
  const scale = picture.scales.at(-1);
  if (scale === 1) return picture;
  const name = picture.httpServerLocation.includes('unstable_path') ? `${picture.name}@${scale}x` : picture.name;
  return { ...picture, name, files: [picture.files.at(-1)], scales: [1] };
};
