/*
 * Shows the parts of a discussion: items, toolbars, like buttons and the ways to write a comment.
 * Most handlers just show a toast. Writing is shown twice: the hook's write function receives a
 * send function that returns a promise, which here succeeds or fails after a second, while the
 * input bar sits in a popup that this component opens and closes through its own state.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { LikeButton } from '~/component/buttons/LikeButton';
import { CommentInput } from '~/component/comments/CommentInput';
import { CommentInputBar } from '~/component/comments/CommentInputBar';
import { CommentToolbar } from '~/component/comments/CommentToolbar';
import { DiscussBar } from '~/component/comments/DiscussBar';
import { DiscussItem } from '~/component/comments/DiscussItem';
import { useDiscussInput } from '~/component/comments/useDiscussInput';
import { Toast } from '~/component/LGWidget/Toast';
import { Popup } from '~/component/popups/Popup';
import { ListCell } from '~/component/rows/ListCell';
import { usePageNavigation } from '~/navigation/PageContext';
import { themeVars } from '~/theme/theme';
import { Example } from '../Example';

/**
 * Takes the text now and returns the handler that shows it later, so say('赞') can be given
 * directly as onPress.
 */
const say = (text: string) => () => Toast.info(text);
const long =
  '通过这次学习，我认识到做好群众工作关键在于用心倾听、及时回应。今后要多到一线走访，把问题记下来，把办理结果反馈回去，让大家看得见变化。';
/**
 * Spread first into the discussion items, so props written after it win: the second sample
 * replaces avatar, name and message but keeps the time.
 */
const comment = {
  name: '林晓雨',
  avatar: '/storage/avatar/woman-1.jpg',
  message: '写得真好，向你学习！',
  time: '3小时前',
};
/**
 * Stands in for the time a server takes. The promise has no path to rejection, so a failing sample
 * has to add its own.
 */
const wait = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

export default function Comments() {
  const navigation = usePageNavigation();
  // Whether the popup with the input bar is open. The row sets it, and three paths clear it:
  // closing the popup, the bar's own hide call, and sending.
  const [panel, setPanel] = useState(false);
  // Called from the row handlers and not during render; each call brings its own placeholder and
  // send function, so the success and failure samples can share it.
  const write = useDiscussInput();
  return (
    <>
      <Example title="DiscussItem: a floor with replies, one's own">
        <DiscussItem
          {...comment}
          discussCount={5}
          deleted
          onPress={say('行')}
          onReply={say('回复')}
          onDelete={say('删除')}
        />
      </Example>
      <Example title="DiscussItem: a reply to a reply, long texts, no picture">
        <DiscussItem
          {...comment}
          avatar=""
          name="名字特别特别长的一位来自离退休党支部的热心老同志罗建宁"
          toUserName="回复周启明"
          message={long}
          discussCount={0}
          onReply={say('回复')}
        />
      </Example>
      <Example title="DiscussItem: without a reply control">
        <DiscussItem {...comment} />
      </Example>
      <Example title="CommentToolbar">
        <CommentToolbar showSendComment={say('写评论')} />
        <CommentToolbar showComment commentNum={0} showLike likeNumber={12} />
        <CommentToolbar
          placeholder="说说你的学习体会，和支部的同志们一起交流"
          showComment
          commentNum={100}
          showLike
          isLike
          likeNumber={99}
        />
      </Example>
      <Example title="CommentInput: the bar with all that belongs to it">
        <CommentInput id="news-1" title="示例文章" showComment />
      </Example>
      <Example title="DiscussBar">
        <DiscussBar item={{ id: 'news-1', title: '评论' }} type="cms" showSendDiscuss={say('写评论')} />
        <DiscussBar item={{ id: 'news-1' }} type="cms" showSendDiscuss={say('写评论')} hideNum />
      </Example>
      <Example title="LikeButton" style={styles.likes}>
        <LikeButton number={3} onPress={say('赞')} />
        <LikeButton number={4} isLike />
        <LikeButton number="1024" isBig />
        <LikeButton number="99+" isBig isLike />
        <LikeButton />
      </Example>
      <Example title="The popup, and the page with all comments">
        <ListCell
          title="发送成功"
          onPress={() =>
            write({ placeholder: '写评论', send: () => wait(1000).then(() => Toast.success('发布成功！')) })
          }
        />
        <ListCell
          title="发送失败"
          onPress={() =>
            write({
              placeholder: '回复周启明',
              sendTitle: '发布',
              // The rejected promise returned inside then becomes the outcome of send, so the
              // caller first sees a second of waiting and then the error. Throwing straight away
              // would skip that waiting phase.
              send: () => wait(1000).then(() => Promise.reject(new Error('网络连接失败!'))),
            })
          }
        />
        <ListCell title="CommentInputBar" onPress={() => setPanel(true)} />
        <ListCell
          title="CMSDiscussPage"
          onPress={() => navigation.navigate('CMSDiscussPage', { id: 'course-1', type: 'course' })}
        />
      </Example>
      <Popup kind="full" visible={panel} onClose={() => setPanel(false)} style={styles.clear}>
        <CommentInputBar
          type="示例"
          hideSendDiscuss={() => setPanel(false)}
          senDiscuss={(text) => {
            // The bar does not own the popup's visibility, so sending has to close it here as well
            // as deal with the text.
            setPanel(false);
            Toast.info(text);
          }}
        />
      </Popup>
    </>
  );
}

/**
 * The popup gets a transparent background, leaving the input bar to bring its own look.
 */
const styles = StyleSheet.create({
  likes: { flexDirection: 'row', gap: 24, padding: 16, backgroundColor: themeVars.color_fill },
  clear: { backgroundColor: 'transparent' },
});
