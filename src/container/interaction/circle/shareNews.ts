/** A new comment on a post, an answer to a comment, or a like. */
export interface ShareNoticeRecord {
  /** Server path of the picture of whoever wrote or liked. */
  userAvatar?: string;
  userName?: string;
  /** Who is answered; empty for a comment on the post and for a like. */
  to_userName?: string;
  content?: string;
  /** The post. */
  msg_id?: string;
  /** Since server 1.9.0: "TOPIC_CODE_RS_DISCUSS" or "TOPIC_CODE_RS_PRAISE". */
  type?: string;
}

/** New comments as servers before 1.9.0 send them. */
export const newComments = 'TOPIC_CODE_RS_DISCUSS';
export const newLikes = 'TOPIC_CODE_RS_PRAISE';
