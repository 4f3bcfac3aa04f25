/*
 * Runs plainText over HTML snippets, one expected line each; tags go before entities are decoded
 * in a single pass, so &lt;b&gt; ends as a visible <b> and &amp;lt; as &lt;.
 */
import { plainText } from './plainText';

test.each([
  ['<body><SCRIPT>go("x")</script>\n <p> </p></body>', ''],
  ['<p>&nbsp;</p>', ''],
  ['<style>p { }</style><p>商户\n未开通！</p><iframe src="x">old</iframe>', '商户 未开通'],
  ['<STYLE>p{}</STYLE><script>alert(1)</script><p>学习！\n 服务！</p><b>创新!</b> 是!', '学习 服务！创新 是!'],
  ['<p>研发&nbsp;&amp;&nbsp;测试，&ldquo;三会&#19968;课&#x201D;</p>', '研发 & 测试，“三会一课”'],
  ['&lt;b&gt; 与 &amp;lt; 照写，&unknown; 和 &#99999999; 也是', '<b> 与 &lt; 照写，&unknown; 和 &#99999999; 也是'],
  [undefined, ''],
])('%s says "%s"', (html, text) => expect(plainText(html)).toBe(text));
