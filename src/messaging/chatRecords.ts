import type { ChatKind, MessageFrame } from './frames';

/** One chat in the list of chats. */
export interface ChatEntry {
  /** Of the person or the group. */
  id: string;
  cmd: ChatKind;
  /** The last message and its time. */
  content: string;
  time: number;
  chatTitle: string;
  /** Server path of the picture. */
  chatAvatar?: string;
  /** 1: unread. */
  badge: 0 | 1;
}

/** One message of the open chat. */
export interface ImRecord {
  /** Of the chat, as in `ChatEntry`. */
  id: string;
  cmd: ChatKind;
  msgId: string;
  content: string;
  time: number;
  from: string;
  fromName: string;
  fromAvatar?: string;
  /** A time label stands above the message. */
  showTime: boolean;
}

/** Frames hold what their senders put in: what is no text is made into one, since nothing else can be shown. */
export const textOf = (value: unknown): string =>
  typeof value === 'string' ? value : value === undefined || value === null ? '' : JSON.stringify(value);

export const chatIdOf = ({ cmd, from, to }: MessageFrame): string => (cmd === 4 ? to : from);

export function toEntry(frame: MessageFrame): ChatEntry {
  const { cmd, content, time, fromUserName = '', fromAvatar, toGroupName = '', toAvatar } = frame;
  const shown =
    cmd === 4 ? { chatTitle: toGroupName, chatAvatar: toAvatar } : { chatTitle: fromUserName, chatAvatar: fromAvatar };
  return { id: chatIdOf(frame), cmd, content, time, ...shown, badge: 1 };
}

export const toRecord = (id: string, frame: Omit<MessageFrame, 'to'>): ImRecord => ({
  id,
  cmd: frame.cmd,
  msgId: frame.msgId,
  content: textOf(frame.content),
  time: frame.time,
  from: frame.from,
  fromName: textOf(frame.fromUserName) || '未知',
  fromAvatar: frame.fromAvatar,
  showTime: false,
});

const isInOrder = (records: ImRecord[]) =>
  records.every((record, place) => !place || records[place - 1]!.time <= record.time);

/** The messages of one chat by their times, each once. */
export class MessageList {
  records: ImRecord[] = [];
  private readonly ids = new Set<string>();

  private take(added: ImRecord[]): ImRecord[] {
    return added.filter(({ msgId }) => !this.ids.has(msgId) && this.ids.add(msgId));
  }

  insertHead(added: ImRecord[]): void {
    this.arrange([...this.take(added), ...this.records]);
  }

  insertTail(added: ImRecord[]): void {
    const fresh = this.take(added);
    const newest = this.records.at(-1);
    // What has just been written nearly always belongs at the end.
    if (fresh.length === 1 && (!newest || newest.time <= fresh[0]!.time)) this.records.push(fresh[0]!);
    else if (fresh.length) this.arrange([...this.records, ...fresh]);
  }

  private arrange(records: ImRecord[]): void {
    this.records = isInOrder(records) ? records : records.sort((one, other) => one.time - other.time);
  }
}

const labelDistance = 5 * 60_000;

/**
 * Puts time labels above the message that was the newest when the chat was loaded, and from there in both directions
 * above each that lies five minutes or more from the last label. Messages that stay as they were stay the same objects.
 */
export function labelTimes(records: ImRecord[], baseTimestamp: number): ImRecord[] {
  if (!records.length) return records;
  const known = records.findIndex(({ time, showTime }) => showTime && time === baseTimestamp);
  const base = known < 0 ? records.length - 1 : known;
  const labelled = new Set([base]);
  const walk = (step: 1 | -1) => {
    let last = records[base]!.time;
    for (let place = base + step; records[place]; place += step) {
      const { time } = records[place]!;
      if (Math.abs(time - last) < labelDistance) continue;
      labelled.add(place);
      last = time;
    }
  };
  walk(1);
  walk(-1);
  return records.map((record, place) =>
    record.showTime === labelled.has(place) ? record : { ...record, showTime: labelled.has(place) },
  );
}
