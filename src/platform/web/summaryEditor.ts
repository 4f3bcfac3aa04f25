/*
 * Runs a full-window dialog that edits a learning summary or shows one read-only.
 * `openSummaryEditor` builds the frame first, so that loading errors have a place to appear, then
 * fills `body` and `foot` through `edit` or `show`. They share the status line `say` and the hook
 * `isUnsaved`, which `leave` asks before closing. HTML passes `clean` on its way in and out; image
 * addresses gain the server's prefix for display and lose it for storing.
 */
import DOMPurify from 'dompurify';
import type { LearnEdit, RichSummary } from '../host.types';
import { raiseHostEvent } from '../hostEvents.web';
import Alert from './Alert';
import { callServer, type HostUser } from './customerServer';
import { notice } from './notice';

/**
 * Facts are assigned as properties, not attributes, and before the children are appended: a
 * `textContent` set afterwards would wipe them out.
 */
function make<Name extends keyof HTMLElementTagNameMap>(
  name: Name,
  css: string,
  facts: Partial<HTMLElementTagNameMap[Name]> = {},
  ...children: (Node | string)[]
): HTMLElementTagNameMap[Name] {
  const element = document.createElement(name);
  element.style.cssText = css;
  Object.assign(element, facts).append(...children);
  return element;
}

/**
 * These bans add to DOMPurify's defaults. A `style` element would restyle the whole page, not just
 * the text, and `shownHtml` rewrites only `src`, so a `srcset` would keep its server path.
 */
const clean = (html: string) =>
  DOMPurify.sanitize(html, {
    FORBID_TAGS: ['form', 'button', 'input', 'select', 'textarea', 'style'],
    FORBID_ATTR: ['srcset', 'autoplay'],
  });

const tools: [title: string, command: string, value?: string][] = [
  ['加粗', 'bold'],
  ['标题', 'formatBlock', 'h3'],
  ['正文', 'formatBlock', 'p'],
  ['列表', 'insertUnorderedList'],
  ['编号', 'insertOrderedList'],
];

const field = 'width:100%;box-sizing:border-box;border:0;border-bottom:1px solid #edeff4;padding:14px 0;font:inherit;';
const button = 'flex:1;height:44px;border:1px solid #e22829;border-radius:2px;font-size:17px;';
const filled = `${button}background:#e22829;color:#fff`;
const hollow = `${button}background:#fff;color:#e22829`;

const blank: RichSummary = { id: '', theme: '', type: '', content: '', status: 'DRAFT', files: [] };

/**
 * Learning summaries in rich text, as the phone's own editor writes and shows them. What was saved, and what the user
 * asks for next, it tells the app.
 */
export async function openSummaryEditor({ type, data }: LearnEdit, user: HostUser): Promise<void> {
  const server = user.defaultUrl ?? '';
  const body = make('div', 'flex:1;overflow:auto;padding:0 16px 16px');
  const say = make('p', 'margin:0 12px;text-align:center;color:#e22829', { role: 'status' });
  const fail = (error: unknown) => (say.textContent = (error as Error).message);
  const foot = make('div', 'display:flex;gap:12px;padding:12px');
  const close = make('button', 'border:0;padding:8px 0;background:none;color:inherit;font-size:15px', {
    textContent: '关闭',
    // The arrow puts off reading `leave`, a constant that is initialised further down.
    onclick: () => leave(),
  });
  const frame = make(
    'dialog',
    'border:0;padding:0;width:100vw;height:100vh;max-width:none;max-height:none;background:#fff;color:#333;font:16px/1.5 sans-serif',
    { ariaLabel: '学习总结' },
    make(
      'div',
      'height:100%;display:flex;flex-direction:column',
      {},
      make(
        'div',
        'height:44px;flex:none;display:flex;align-items:center;gap:12px;padding:0 16px;background:#e22829;color:#fff;font-size:17px',
        {},
        close,
        '学习总结',
      ),
      body,
      say,
      foot,
    ),
  );
  // `edit` replaces this. While loading and in `show` there is nothing to lose, so the dialog
  // closes without asking.
  let isUnsaved = () => false;
  const leave = () => {
    if (!isUnsaved()) return frame.close();
    return Alert.alert('是否退出', '退出将不保存!', [
      { text: '确定', onPress: () => frame.close() },
      { text: '取消', style: 'cancel' },
    ]);
  };
  frame.oninput = () => (say.textContent = '');
  // Escape would close the dialog at once; it has to take the same way as the close button.
  frame.oncancel = (event) => {
    event.preventDefault();
    leave();
  };
  frame.onclose = () => frame.remove();
  document.body.append(frame);
  frame.showModal();

  function show(summary: RichSummary): void {
    body.replaceChildren(
      make('h2', 'font-size:20px;margin:16px 0 4px', { textContent: summary.theme }),
      make('div', 'font-size:12px;color:#666', { textContent: summary.typeName ?? '' }),
      make('div', 'line-height:1.7', { innerHTML: shownHtml(summary) }),
      ...(summary.files ?? []).map(({ fileName, filePath }) =>
        make('a', 'display:block;padding:4px 0', { textContent: fileName, href: server + filePath, target: '_blank' }),
      ),
    );
    if (typeof data === 'object' && data.content !== undefined) return; // from elsewhere: nobody waits for more
    // Closes first, since a modal dialog would cover whatever the app shows in answer.
    const go = (event: 'NativeEvent_LookPortrait' | 'NativeEvent_LearnShare', json?: string) => () => {
      frame.close();
      raiseHostEvent(event, json);
    };
    const { theme, id } = summary;
    foot.replaceChildren(
      make('button', hollow, {
        textContent: '分享',
        onclick: go('NativeEvent_LearnShare', JSON.stringify({ theme, id })),
      }),
      make('button', filled, { textContent: '查看画像', onclick: go('NativeEvent_LookPortrait') }),
    );
  }

  // Works on the output of `clean`, where attributes stand in double quotes, so one pattern finds
  // them: a source of `/a.png` becomes the server's address followed by `/a.png`.
  const shownHtml = ({ content = '' }: RichSummary) => clean(content).replaceAll(' src="/', ` src="${server}/`);

  async function edit(summary: RichSummary): Promise<void> {
    const types = await callServer<{ codeId: string; codeName: string }[]>(user, '/api/summary/type');
    const theme = make('input', field, { ariaLabel: '主题', placeholder: '请输入主题', value: summary.theme });
    const kind = make('select', `${field}background:none`, { ariaLabel: '类型' }, new Option('请选择类型', ''));
    kind.append(...types.map(({ codeId, codeName }) => new Option(codeName, codeId)));
    // Works only once the options exist. A type that isn't among them leaves the value empty, and
    // `save` then refuses.
    kind.value = summary.type;
    const text = make('div', 'min-height:240px;outline:0;line-height:1.7', {
      contentEditable: 'true',
      role: 'textbox',
      ariaLabel: '详情',
      ariaMultiLine: 'true',
      innerHTML: shownHtml(summary),
    });
    const bar = tools.map(([textContent, command, value]) =>
      make('button', 'border:0;border-radius:4px;padding:6px 10px;background:#f5f5f5;font-size:14px', {
        textContent,
        onmousedown: (event) => event.preventDefault(), // the selection stays in the text
        onclick: () => document.execCommand(command, false, value),
      }),
    );
    body.replaceChildren(theme, kind, make('div', 'display:flex;gap:8px;padding:12px 0', {}, ...bar), text);

    const content = () => clean(text.innerHTML.replaceAll(` src="${server}/`, ' src="/'));
    const held = () => JSON.stringify([theme.value, kind.value, content()]);
    let { id } = summary;
    // Taken from the fields, not from `summary`: the browser and `clean` may write the same HTML
    // differently, and an untouched text would count as changed.
    let saved = held();
    isUnsaved = () => held() !== saved;

    const save = async (status: RichSummary['status']) => {
      say.textContent = '';
      theme.value = theme.value.trim();
      if (!theme.value) throw new Error('主题不能为空');
      if (!kind.value) throw new Error('类型不能为空');
      if (status === 'RELEASE' && !text.textContent!.trim()) throw new Error('发布总结不能为空');
      // Taken before the request, so that what is typed while a draft is being sent still counts
      // as unsaved.
      const sent = held();
      // An empty id creates the summary with POST. The id in the reply turns the next save of the
      // same draft into a PUT, not a second summary.
      const reply = await callServer<{ id: string }>(user, `/api/summary/${id}`, {
        method: id ? 'PUT' : 'POST',
        json: {
          author: user.userId,
          content: content(),
          fileQOList: summary.files ?? [],
          status,
          theme: theme.value,
          type: kind.value,
          isShare: !!summary.isShare,
          orgId: summary.orgId ?? '',
          isSave: false,
          txtType: 'RTF',
        },
      });
      id = reply.id;
      saved = sent;
      raiseHostEvent('NativeEvent_LearnAddEnd');
      if (status === 'DRAFT') return void (say.textContent = '保存成功!');
      frame.close();
      // `notice` shows its line right away and returns the function that removes it, which runs
      // after two seconds. An open modal dialog would lie over the line, so the close comes first.
      return void setTimeout(notice('发布成功!'), 2000);
    };
    const saver = (textContent: string, css: string, status: RichSummary['status']) =>
      make('button', css, {
        textContent,
        // Both buttons are locked during the request, so a double tap can't create two summaries.
        // The rejection is caught, so they are unlocked after a failure too.
        onclick: async () => {
          const buttons = [...foot.querySelectorAll('button')];
          buttons.forEach((one) => (one.disabled = true));
          await save(status).catch(fail);
          buttons.forEach((one) => (one.disabled = false));
        },
      });
    foot.replaceChildren(saver('存为草稿', hollow, 'DRAFT'), saver('发布', filled, 'RELEASE'));
  }

  try {
    // `await` keeps a rejection of `edit` inside this `try`; a bare return would let it bypass
    // `fail`.
    if (type === 'add' || !data) return await edit(blank);
    // Content in `data` means that the caller passed the whole summary: it is shown as given, even
    // a draft. With an id alone it is fetched, and a draft opens for editing.
    const isWhole = data.content !== undefined;
    const summary = isWhole ? data : await callServer<RichSummary>(user, `/api/summary/${data.id}`);
    return summary.status === 'DRAFT' && !isWhole ? await edit(summary) : show(summary);
  } catch (error) {
    fail(error);
  }
}
