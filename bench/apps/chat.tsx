// How long the chat manager takes for frames, beside reading the same texts into a list.
import { useEffect } from 'react';
import { Text } from 'react-native';
import { init } from '../../src/core/environment';
import '../../src/container/mine';
import { jsonRecord } from '../../src/core/jsonRecord';
import { ImManager } from '../../src/messaging/ImManager';

const count = 10_000;
const group = 'chat-1';

/** As a busy group sends them. */
const frames = (round: number) =>
  Array.from({ length: count }, (_, place) =>
    JSON.stringify({
      cmd: 4,
      from: `user-${place % 40}`,
      to: group,
      msgId: `message-${round}-${place}`,
      content: '请各位同志按时参加本周五下午的主题党日活动。',
      time: 1_700_000_000_000 + place * 1000,
      fromUserName: '周启明',
      fromAvatar: '/storage/avatar/man-3.jpg',
      toGroupName: '软件研发党支部',
      toAvatar: '/storage/picture/chat-1.jpg',
    }),
  );

/** From the first frame until the page is handed the whole chat. */
function manage(texts: string[]): Promise<number> {
  ImManager.joinChatRoom(group, 4, '软件研发党支部');
  return new Promise((resolve) => {
    let began = 0;
    ImManager.setUpdateImListFunc(({ records }) => {
      if (records.length < count) return;
      const taken = performance.now() - began;
      ImManager.quitChatRoom();
      resolve(taken);
    });
    // what opening the chat asked for is over by then
    setTimeout(() => {
      began = performance.now();
      for (const text of texts) ImManager.acceptMessage(jsonRecord(text)!);
    }, 500);
  });
}

function list(texts: string[]): number {
  const began = performance.now();
  const read: unknown[] = [];
  for (const text of texts) read.push(JSON.parse(text));
  return performance.now() - began;
}

async function measure(round: number): Promise<{ own: number; bare: number }> {
  const texts = frames(round);
  if (round % 2) return { own: await manage(texts), bare: list(texts) };
  return { bare: list(texts), own: await manage(texts) };
}

export default function Chat() {
  useEffect(() => {
    void init().then(() => Object.assign(window, { measure }));
  }, []);
  return <Text>ready</Text>;
}
