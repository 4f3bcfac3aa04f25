import type { HttpReply } from './http.types';

/** The headers are read only when somebody looks at the record, which holds nothing else of the exchange for them. */
const replyWith = (headers: Headers, url: string, status: number, text: string): HttpReply => ({
  url,
  status,
  text,
  get headers() {
    return Object.fromEntries(headers.entries());
  },
});

export const readReply = async (reply: Response, asked: string): Promise<HttpReply> =>
  replyWith(reply.headers, reply.url || asked, reply.status, await reply.text());
