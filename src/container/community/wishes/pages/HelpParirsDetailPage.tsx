/*
 * Shows one wish with its facts, pictures, progress and possible actions, all drawn from a single
 * record. The hook reads that record and the time until which completion can be confirmed; the
 * helpers for progress derive the ribbon and the steps from the number and result of its nodes.
 * The same handle goes to the action buttons, so a step taken there renews what is shown here.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { StatusRibbon } from '~/component/status/StatusRibbon';
import { millToString } from '~/core/timeUtils';
import type { PageProps } from '~/navigation/navigation.types';
import { themeText, themeVars } from '~/theme/theme';
import { PictureStrip } from '../components/PictureStrip';
import { SimpleCountDown } from '../components/SimpleCountDown';
import { WishActions } from '../components/WishActions';
import { WishPage } from '../components/WishPage';
import { WishProgress } from '../components/WishProgress';
import { typeText } from '../kinds';
import { awaitsConfirmation, readableNodes, ribbonOf } from '../progress';
import { useWish } from '../useWish';

/**
 * A missing or null value leaves the label standing alone, so callers needn't check optional
 * fields of the record.
 */
const Fact = ({ label, value }: { label: string; value?: string | null }) => (
  <Text style={styles.fact}>
    <Text style={styles.label}>{label}: </Text>
    {value}
  </Text>
);
/**
 * Each section draws the line above itself, which also parts the first one from the facts at the
 * top of the card.
 */
const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.section}>
    <Text style={styles.heading} accessibilityRole="header">
      {title}
    </Text>
    {children}
  </View>
);

/** One wish: for whom it is, how far it has come, and what the user can do for it. */
export default function HelpParirsDetailPage({ params: { id = '' } }: PageProps<'HelpParirsDetailPage'>) {
  // Called once and passed on whole. A second call of the hook would keep a confirmation time of
  // its own, apart from the one used here.
  const handle = useWish(id);
  // The wish is undefined until it has been read. The expiry is fetched once and isn't cleared
  // afterwards, which is why the countdown checks again that the wish awaits confirmation: with
  // the fourth node the expiry is still set, but the countdown goes.
  const { wish, view, expiry } = handle;
  // Undefined before the wish is read and also for a wish whose second node isn't "Pass"; neither
  // draws a ribbon. A wish with one node gets "待审批", an approved one with three gets "已认领".
  const ribbon = wish && ribbonOf(wish);
  // The section on completion hangs on the completion time, not on the fourth node, so a reported
  // wish shows it while the publisher has yet to confirm. The actions are placed without a check
  // for the wish and have to cope with a handle that has none.
  return (
    <WishPage>
      {wish && !!expiry && awaitsConfirmation(wish) && <SimpleCountDown countDownTime={expiry} />}
      <RequestStatusView {...view} style={styles.waiting}>
        {wish && (
          <ScrollView contentContainerStyle={styles.page}>
            <View style={styles.card}>
              <View style={styles.facts}>
                <Text style={styles.centre}>{wish.belongServerCenterName}</Text>
                <Fact label="受益人" value={wish.wishBy} />
                <Fact label="联系电话" value={wish.telephone} />
                <Fact label="发布人" value={readableNodes(wish)[0]?.operatorName} />
                <Fact label="截止时间" value={millToString(wish.endAt)} />
                <Fact label="类型" value={typeText(wish.type)} />
              </View>
              <Section title="心愿内容">
                <Fact label="标题" value={wish.title} />
                <Fact label="描述" value={wish.description} />
                <PictureStrip joined={wish.contentPic} />
              </Section>
              {!!wish.completeTime && (
                <Section title="完成情况">
                  <Text style={styles.fact}>{wish.completeDes}</Text>
                  <PictureStrip joined={wish.completePic} />
                </Section>
              )}
              <Section title="微心愿进展">
                <View>
                  <WishProgress wish={wish} />
                </View>
              </Section>
              {ribbon && <StatusRibbon state={ribbon} style={styles.ribbon} />}
            </View>
          </ScrollView>
        )}
        <WishActions handle={handle} />
      </RequestStatusView>
    </WishPage>
  );
}

/**
 * The ribbon is laid over the card's top right corner and takes no room in the layout, so the
 * centre's name keeps a margin for it. The hidden overflow cuts the ribbon to the rounded corner.
 */
const styles = StyleSheet.create({
  waiting: { margin: themeVars.space_lg, borderRadius: themeVars.space_md, backgroundColor: themeVars.color_fill },
  page: { padding: themeVars.space_lg },
  card: {
    padding: themeVars.space_xl,
    gap: themeVars.space_xl,
    borderRadius: themeVars.space_md,
    overflow: 'hidden',
    backgroundColor: themeVars.color_fill,
  },
  facts: { gap: themeVars.space_sm },
  centre: { ...themeText.title, marginRight: 40, fontWeight: 'bold' }, // beside the ribbon
  fact: { ...themeText.body, lineHeight: 22 },
  label: { color: themeVars.color_text_dark_gray },
  section: {
    gap: themeVars.space_md,
    paddingTop: themeVars.space_xl,
    borderTopWidth: 1,
    borderTopColor: themeVars.color_line,
  },
  heading: { ...themeText.title, fontWeight: 'bold' },
  ribbon: { position: 'absolute', top: 0, right: 0 },
});
