/**
 * A browser takes one file of a picture, however dense its screen: the sharpest, under the name and size of the smallest.
 * For a page that runs from the bundler itself, which finds a file by its name, that is the name of the sharpest.
 */
module.exports = (picture) => {
  const scale = picture.scales.at(-1);
  if (scale === 1) return picture;
  return picture.httpServerLocation.includes('unstable_path')
    ? { ...picture, name: `${picture.name}@${scale}x` }
    : { ...picture, files: [picture.files.at(-1)], scales: [1] };
};
