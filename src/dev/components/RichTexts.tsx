/*
 * Gives RichText four kinds of HTML: an orderly guide, a paste from a word processor, a text that
 * grows and a blank one. Only the growing sample depends on state. Native text directly after the
 * first and the last sample shows where RichText ends.
 */
import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { PrimaryButton } from '~/component/buttons/PrimaryButton';
import { RichText } from '~/component/web/RichText';
import { themeVars } from '~/theme/theme';
import { Example } from '../Example';

const sentence =
  '党支部是党的基础组织，担负直接教育党员、管理党员、监督党员和组织群众、宣传群众、凝聚群众、服务群众的职责。';
/**
 * The picture and the last link begin with a slash, so they need a base address to lead anywhere;
 * the telephone link carries its own scheme.
 */
const guide = `
<h3>一、会前准备</h3>
<p>${sentence}</p>
<ol><li>确定议题，提前三天通知党员；</li><li>准备<b>签到表</b>与会议记录本；</li><li>联系电话：<a href="tel:02155550101">021-5555 0101</a></li></ol>
<p><img src="/storage/picture/会场布置.jpg" alt="会场布置"></p>
<p>更多内容见<a href="/page/guide">《支部工作手册》</a>。</p>`;
/** As a word processor puts it into the clipboard. */
const pasted = `
<section style="width:677px;margin-left:-20px"><p style="text-indent:2em;white-space:nowrap">${sentence}</p>
<p style="min-width:600px"><span style="font-family:仿宋_GB2312;font-size:16pt">${sentence}</span></p></section>
<img style="width:1200px;height:800px" src="/storage/picture/志愿服务.jpg">
<table width="900" border="1"><tr><th width="300">时间</th><th width="300">地点</th><th>内容</th><th>负责人</th></tr>
<tr><td>2026年12月5日</td><td>三楼会议室</td><td>专题学习研讨</td><td>李晓明</td></tr></table>
<script>document.body.textContent = '不应出现'</script><img src="x" onerror="document.body.textContent = '不应出现'">`;

/**
 * The pasted sample brings widths of 600 to 1200 pixels, text that may not wrap, and a script and
 * an error handler that would each replace the whole text with 不应出现 if they ran. In the growing
 * sample each press adds a paragraph: after two presses `count` is 3 and the same RichText
 * receives three copies.
 */
export default function RichTexts() {
  const [count, setCount] = useState(1);
  return (
    <>
      <Example title="a guide; links and pictures open" style={styles.frame}>
        <RichText html={guide} />
        <Text>下一段</Text>
      </Example>
      <Example title="pasted from a document" style={styles.frame}>
        <RichText html={pasted} />
      </Example>
      <PrimaryButton title="加一段" hollow onPress={() => setCount(count + 1)} />
      <Example title="changes" style={styles.frame}>
        <RichText html={`<p>${sentence}</p>`.repeat(count)} />
      </Example>
      <Example title="nothing" style={styles.frame}>
        <RichText html=" " />
        <Text>没有简介</Text>
      </Example>
    </>
  );
}

const styles = StyleSheet.create({ frame: { padding: themeVars.space_lg, backgroundColor: themeVars.color_fill } });
