// Pages of our own run in whatever web view the phone has, and nobody may ever have brought that up to date.
import fs from 'node:fs';
import path from 'node:path';
import { parse } from 'acorn';

const assets = path.join(__dirname, '../assets');
const pages = fs.readdirSync(assets, { recursive: true, encoding: 'utf8' }).filter((name) => name.endsWith('.html'));
const script = /<script\b[^>]*?(?: src="([^"]+)")?>(.*?)<\/script>/gs;

test.each(pages)('a web view of 2019 reads all scripts of %s', (page) => {
  const paths = [path.dirname(path.join(assets, page))];
  const scripts = [...fs.readFileSync(path.join(assets, page), 'utf8').matchAll(script)];
  expect(scripts).not.toHaveLength(0);
  const unread = scripts.flatMap(([, file, own = '']) => {
    try {
      parse(file ? fs.readFileSync(require.resolve(file, { paths }), 'utf8') : own, { ecmaVersion: 2019 });
      return [];
    } catch (error) {
      return `${file ?? 'its own'}: ${error}`;
    }
  });
  expect(unread).toEqual([]);
});
