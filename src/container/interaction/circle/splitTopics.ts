export interface TextSegment {
  text: string;
  isTopic: boolean;
}

/** Cuts a text at its topics, which stand between two "#" on one line. */
export const splitTopics = (message: string): TextSegment[] =>
  message
    .split(/(#.+?#)/)
    .map((text, place) => ({ text, isTopic: place % 2 === 1 }))
    .filter(({ text }) => text);

/** Its name, without the marks. */
export const topicName = (topic: string): string => topic.split('#')[1] ?? '';
