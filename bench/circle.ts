// How soon the share circle shows its posts, and what a long one costs.
import type { Browser } from 'playwright-core';
import { storedLogin } from '../e2e/browser.ts';
import { measureOpening, measureScrolling } from './longList.ts';
import { serve, type Figures, type Server } from './tools.ts';

const length = 300;

/** Posts with one to nine pictures. */
async function write(server: Server): Promise<void> {
  const { token } = await storedLogin(server.address, 'secretary');
  // One post at a time, so that the server receives them in the order of their days.
  for (let place = 0; place < length; place++) {
    // Goes round 48 pictures: place 47 begins with circle-48 and continues with circle-1.
    const picture = (number: number) => `/storage/picture/circle-${((place + number) % 48) + 1}.jpg`;
    // One picture at place 0, nine at place 8, then one again at place 9.
    const figureQOS = Array.from({ length: (place % 9) + 1 }, (_, number) => ({
      thumbnail: picture(number),
      origin: picture(number),
      type: 'photo',
    }));
    const message = `#值班日记# 第${place + 1}天，一切正常，和同事一起把设备擦得干干净净。`;
    await fetch(`${server.address}/dj/api/rsMessage/add`, {
      method: 'POST',
      headers: { authorization: token! },
      body: JSON.stringify({ message, figureQOS }),
    });
  }
}

export async function* measure(browser: Browser): Figures {
  const server = await serve();
  const path = '/api/rsMessage/pageList';
  yield await measureOpening(browser, server, {
    name: 'opening the share circle, against its first request',
    user: 'member',
    entry: '红色分享',
    text: '今天和大家一起清洁园区',
    path,
    late: [path],
    async prepare(page) {
      await page.goto('/');
      await page.getByText('全部应用').click();
      await page.getByText('红色分享').waitFor();
    },
  });
  // The opening above is measured with the posts the server has by itself. Scrolling needs the
  // written ones, since it looks for day 300, the last of them.
  await write(server);
  yield* measureScrolling(browser, server, {
    name: 'posts',
    user: 'member',
    page: '/RedCircle',
    text: `第${length}天`,
    path,
    length,
    perPage: 20,
  });
}
