/*
 * Serves a picture only from the second request for its name on: the first is refused with 503 and
 * the name kept in `asked`, until a reset brings the refusal back.
 */
import { picture } from '../core/pictures';
import { Refusal, type Routes } from '../core/routes';
import { seed } from '../core/world';

const asked = seed('unsteady pictures', () => new Set<string>());

/** Pictures that can't be had at the first try. */
export function unsteadyPictures({ open }: Routes): void {
  open.get('/storage/unsteady/:name', ({ world, param, c }) => {
    const name = param('name');
    if (asked(world).has(name)) return c.body(new Uint8Array(picture(name, 256)), 200, { 'content-type': 'image/png' });
    asked(world).add(name);
    throw new Refusal('服务器繁忙，请稍后再试', 503);
  });
}
