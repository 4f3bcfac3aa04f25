// Metro's transformer: an imported HTML file is its own text, with the packages' scripts that it names written into it.
// So a page of ours travels in the script bundle and needs no file of the host.
const fs = require('node:fs');
const path = require('node:path');
const standard = require('@expo/metro-config/babel-transformer');

const withScripts = (html, folder) =>
  html.replace(/ src="([^"]+)"><\/script>/g, (_tag, name) => {
    const script = fs.readFileSync(require.resolve(name, { paths: [folder] }), 'utf8');
    return `>${script.replaceAll('</script', '<\\/script')}</script>`;
  });

exports.transform = (file) =>
  standard.transform(
    file.filename.endsWith('.html')
      ? {
          ...file,
          src: `module.exports = ${JSON.stringify(withScripts(file.src, path.resolve(path.dirname(file.filename))))}`,
        }
      : file,
  );
