// Metro's transformer: an imported HTML file is its own text, with the scripts and style sheets that it names written
// into it. So a page of ours travels in the script bundle and needs no file of the host.
const fs = require('node:fs');
const path = require('node:path');
const standard = require('@expo/metro-config/babel-transformer');

const read = (name, folder) => fs.readFileSync(require.resolve(name, { paths: [folder] }), 'utf8');

const complete = (html, folder) =>
  html
    .replace(/<link rel="stylesheet" href="([^"]+)" \/>/g, (_tag, name) => `<style>${read(name, folder)}</style>`)
    .replace(
      / src="([^"]+)"><\/script>/g,
      (_tag, name) => `>${read(name, folder).replaceAll('</script', '<\\/script')}</script>`,
    );

exports.transform = (file) =>
  standard.transform(
    file.filename.endsWith('.html')
      ? {
          ...file,
          src: `module.exports = ${JSON.stringify(complete(file.src, path.resolve(path.dirname(file.filename))))}`,
        }
      : file,
  );

// Metro sees a change of the page itself, but none of what is written into it.
const parts = path.join(__dirname, '../assets/reader');
exports.getCacheKey = (options) =>
  [
    standard.getCacheKey(options),
    ...fs.readdirSync(parts).flatMap((name) => (name.endsWith('.html') ? [] : read(`./${name}`, parts))),
  ].join('$');
