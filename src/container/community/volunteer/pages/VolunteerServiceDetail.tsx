/*
 * Shows one volunteer service, lets the user enrol, cancel, ask for leave or sign in, and gives
 * its leader the sign-ins and leave requests. The record, the sign counts, the first comments, the
 * first members and the photos load as separate parts, which useGathering ties together; changes
 * go through its act. Record and counts are merged into one service, from which getStatus derives
 * the line of text, the button and whether leave may be asked for. The record is read again when
 * enrolment or the service starts or ends.
 */
import { Image, ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { NavBar } from '~/component/bars/NavBar';
import { BigButton } from '~/component/buttons/BigButton';
import { CachedImage } from '~/component/CachedImages';
import { SvgIcon } from '~/component/pictures/SvgIcon';
import { ask } from '~/component/popups/ask';
import { CountBadge } from '~/component/rows/CountBadge';
import { SelectCell } from '~/component/rows/SelectCell';
import { NoDataView } from '~/component/status/NoDataView';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { Comment } from '~/container/community/gatherings/components/Comment';
import { Facts, Part, PeopleStrip, StatusFlag, Words } from '~/container/community/gatherings/components/parts';
import { SignCode } from '~/container/community/gatherings/components/SignCode';
import { useAsDetail } from '~/container/community/gatherings/openDetails';
import { volunteerTwin as twin } from '~/container/community/gatherings/twins';
import { removal, useGathering, usePart } from '~/container/community/gatherings/useGathering';
import { look } from '~/container/community/look';
import { getBaseConfig } from '~/core/environment';
import { millToString2 } from '~/core/timeUtils';
import { useServerMoment } from '~/core/useMoment';
import type { PageNavigation, PageProps } from '~/navigation/navigation.types';
import { themeText, themeVars } from '~/theme/theme';
import { coverHeight } from '~/theme/window';
import {
  askForLeave,
  cancelEnrolment,
  enrol,
  firstComments,
  firstMembers,
  getPhotos,
  getService,
  type VolunteerServiceRecord,
} from '../api';
import { getStatus, leaveRefused, serviceState, status as stages, userJoinStatus, type ServiceAction } from '../states';

/**
 * The second item of a status line is an index into this list, so the order here must match the
 * numbers used there.
 */
const lineLooks = [
  ['close', themeVars.color_brand],
  ['selected', look.running],
  ['wait', look.open],
  ['help', themeVars.color_text_dark_gray],
] as const;

/**
 * Read out as one phrase with the label first, such as "招募人数 30人", though the number is drawn
 * above the label. A missing value becomes --, while 0 stays 0.
 */
const Figure = ({ value, label }: { value?: number; label: string }) => (
  <View style={styles.figure} accessible accessibilityLabel={`${label} ${value ?? '--'}人`}>
    <Text style={styles.number}>{`${value ?? '--'}人`}</Text>
    <Text style={themeText.fact}>{label}</Text>
  </View>
);

/**
 * Each end falls back to -- by itself, so a span with only one known end still shows that end.
 */
const span = (from?: number, to?: number) => `${millToString2(from) ?? '--'} ~ ${millToString2(to) ?? '--'}`;

/** A volunteer service, for those who take part and for who leads it. */
export default function VolunteerServiceDetail({ navigation, params }: PageProps<'VolunteerServiceDetail'>) {
  const { id = '', title } = params;
  // Read through the hook, so that the cover gets a new height when the window changes its size.
  const window = useWindowDimensions();
  useAsDetail(twin, id);
  const record = usePart(() => getService(id));
  // Partial, because this reply brings only some fields of a service; they are laid over the
  // record below.
  const signs = usePart((): Promise<Partial<VolunteerServiceRecord>> => twin.signCounts(id));
  // At most 3 comments and 6 members are asked for here; the full lists stand on pages of their
  // own.
  const comments = usePart(() => firstComments(id));
  const people = usePart(() => firstMembers(id));
  // The whole album is read, though no more than the first 20 photos are drawn.
  const photos = usePart(() => getPhotos(id));
  const { data, act } = useGathering(record, signs, comments, people, photos);
  // The counts are spread last, so they win where both carry a field. A part that has not loaded
  // adds nothing, which is why the fields below may be missing and need their fallbacks.
  const service = { ...data, ...signs.record };
  const renew = () => void record.load(true);
  // What the user may do depends on these moments, so a page that stays open has to read the
  // record again as each of them passes. A single timer would not do, since enrolment and the
  // service have separate starts and ends.
  useServerMoment(service.enrollStartTime, renew);
  useServerMoment(service.enrollEndTime, renew);
  useServerMoment(service.startTime, renew);
  useServerMoment(service.endTime, renew);
  // Without a line the box with the icon is left out, and without an action the button at the
  // bottom. The reason for a refused leave is shown only if line is the very object leaveRefused,
  // so getStatus has to return that object and not a copy.
  const { line, action, mayAskLeave } = getStatus(service);
  // For the leader's row on leave: 2 in notApproveAskLeaveNum shows a badge with 2, whereas 0
  // there and 3 in approveAskLeaveNum shows 3人. With neither number the row reads 0人 once the
  // counts have loaded, and --人 before.
  const { isCreated, approveOpinion, approveAskLeaveNum, notApproveAskLeaveNum, signRecord } = service;

  // Serves both the button in the bar and the one at the bottom. The reason is typed on
  // ApprovePage, which calls back with its own navigation and the text.
  const askLeave = () =>
    navigation.navigate('ApprovePage', {
      title: '我要请假',
      buttonTitle: '请假',
      placeHolder: '请输入...',
      maxLength: 500, // it travels in the address, which servers refuse when it is long
      // The page is closed through the navigation handed in, which belongs to ApprovePage. It
      // closes only if act reports success, so after a failure the user is still there and can
      // send again.
      async onPress(page: PageNavigation, reason: string) {
        const isSent = await act({
          waiting: '正在提交...',
          send: () => askForLeave(id, reason),
          change: { userStatus: userJoinStatus.leave_approve },
          done: '请假成功',
        });
        if (isSent) page.pop();
      },
    });
  // The keys are the very texts on the button, as action is both its title and the key looked up
  // here. Because of the Record type, a new ServiceAction does not compile until it has a handler.
  const does: Record<ServiceAction, () => unknown> = {
    立即报名: () =>
      act({
        waiting: '正在报名...',
        // Success leads to approval_pending: the enrolment has been sent but still waits for
        // approval.
        send: () => enrol(id),
        change: { userStatus: userJoinStatus.approval_pending },
        done: '报名成功',
      }),
    // Asks first, because the user cannot enrol again afterwards, as the question says. Nothing is
    // sent until the confirming button is pressed.
    取消报名: () =>
      ask('取消报名', '取消后不可重新报名！', [
        {
          text: '确认取消',
          onPress: () =>
            act({
              waiting: '取消报名...',
              send: () => cancelEnrolment(id),
              change: { userStatus: userJoinStatus.cancel },
              done: '取消成功',
            }),
        },
        { text: '不取消', style: 'cancel' },
      ]),
    我要请假: askLeave,
    // Nothing is sent from here; the QRCode page takes over, and no status is changed beforehand.
    签到: () => navigation.navigate('QRCode', { name: '' }),
  };
  // Given to every comment shown here. The comments part goes along with the request, so that
  // removal can deal with the list the comment stands in.
  const remove = (comment: string) => act(removal(() => twin.delComment(comment), comments));

  // Index 3 stands in when there is no line, so that there is a pair to take apart; neither value
  // is drawn then.
  const [icon, color] = lineLooks[line?.[1] ?? 3];
  // Passed to the comment page as disabledSendComment, so a finished service can still be read
  // about there but not commented on.
  const isOver = service.status === stages.finished;
  return (
    <View style={styles.page}>
      <NavBar title={title || '志愿服务'} rightTitle={mayAskLeave ? '请假' : undefined} rightOnPress={askLeave} />
      <ScrollView>
        <View>
          <CachedImage
            source={{ uri: service.cover && getBaseConfig() + service.cover }}
            placeholderSize="big"
            style={[styles.cover, { height: coverHeight(window, 1.92) }]}
          />
          {record.status === 'success' && <StatusFlag state={serviceState(service.status)} />}
        </View>
        <View style={styles.head}>
          <Text style={styles.name} numberOfLines={3}>
            {service.name || '--'}
          </Text>
          <View style={styles.points}>
            <Image source={require('~/images/home/points.png')} style={styles.medal} />
            <Text style={themeText.secondary}>{`获得积分：${service.integral ?? '--'}分`}</Text>
          </View>
          <View style={styles.figures}>
            <Figure value={service.recruitment} label="招募人数" />
            <Figure value={service.hasRecruitment} label="已招募" />
            <Figure value={service.lackRecruitment} label="剩余名额" />
          </View>
        </View>
        <RequestStatusView {...record.view} style={styles.status}>
          {!!isCreated && (
            <View style={styles.rows}>
              <SignCode id={id} typeID={twin.typeID} onClose={() => void signs.load(true)} />
              <SelectCell
                title="签到记录"
                value={String(signRecord ?? ' ')}
                onPress={() =>
                  navigation.navigate('VolunteerServiceSignList', {
                    id,
                    allowSign: service.status === stages.underway,
                  })
                }
              />
              <SelectCell
                title="请假人员"
                value={notApproveAskLeaveNum ? ' ' : `${approveAskLeaveNum ?? (signs.record ? 0 : '--')}人`}
                rightComponent={!!notApproveAskLeaveNum && <CountBadge large count={notApproveAskLeaveNum} />}
                onPress={() => navigation.navigate('VolunteerServiceLeaveList', { id })}
              />
            </View>
          )}
          {line && (
            <View style={styles.line}>
              <SvgIcon name={icon} width={18} height={18} fill={color} />
              <View style={styles.words}>
                <Text style={[themeText.body, { color }]}>{line[0]}</Text>
                {line === leaveRefused && !!approveOpinion && (
                  <Text style={[themeText.body, { color }]}>{`驳回原因：${approveOpinion}`}</Text>
                )}
              </View>
            </View>
          )}
          <Part title="基本信息">
            <Facts
              facts={{
                报名时间:
                  service.enrollStartTime && service.enrollEndTime
                    ? span(service.enrollStartTime, service.enrollEndTime)
                    : undefined,
                服务时间: span(service.startTime, service.endTime),
                活动地点: service.address ?? '',
                发布组织: service.orgName ?? '',
                联系人: service.linkman ?? '',
                联系电话: service.linkphone ?? '',
                可报名对象:
                  service.joinway === 'invitation'
                    ? undefined
                    : service.enrollobj === 'private'
                      ? '本组织内党员'
                      : '公开招募',
              }}
            />
          </Part>
          <Part title="服务简介">
            <Words text={service.content} />
          </Part>
          <Part
            title="服务相册"
            view={photos.view}
            onMore={() => navigation.navigate('VolunteerServicePhoto', { id, editable: !!isCreated })}
          >
            {photos.record?.length ? (
              <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.photos}>
                {photos.record.slice(0, mostShown).map((photo) => (
                  <CachedImage
                    key={photo.id}
                    source={{ uri: getBaseConfig() + photo.thumbnails }}
                    style={styles.photo}
                  />
                ))}
              </ScrollView>
            ) : (
              <NoDataView message="暂无数据" />
            )}
          </Part>
          <Part
            title="参与人员"
            view={people.view}
            onMore={() => navigation.navigate('VolunteerServiceMemberList', { id })}
          >
            <PeopleStrip people={people.record ?? []} />
          </Part>
          <Part
            title="评论"
            view={comments.view}
            onMore={() => navigation.navigate('VolunteerServiceCommentList', { id, disabledSendComment: isOver })}
          >
            {comments.record?.map((comment) => (
              <Comment key={comment.id} comment={comment} onDelete={remove} />
            ))}
          </Part>
        </RequestStatusView>
      </ScrollView>
      {action && <BigButton title={action} style={styles.button} onPress={does[action]} />}
    </View>
  );
}

/** Of the album; the others stand on its own page. */
const mostShown = 20;

/**
 * page fills the screen, so the scroll view takes the height that the bar and the button leave.
 * status has a least height because content inside a scroll view gets none from its parent.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  cover: { width: '100%', backgroundColor: themeVars.color_fill_base },
  head: { padding: themeVars.space_xl, gap: themeVars.space_md, backgroundColor: themeVars.color_fill },
  name: { ...themeText.title, lineHeight: 24, fontWeight: 'bold' },
  points: { flexDirection: 'row', alignItems: 'center', gap: themeVars.space_sm },
  medal: { width: 18, height: 18 },
  figures: { flexDirection: 'row', paddingTop: themeVars.space_md },
  figure: { flex: 1, alignItems: 'center', gap: themeVars.space_xs },
  number: { ...themeText.title, fontWeight: 'bold' },
  status: { minHeight: 300 },
  rows: { borderTopWidth: themeVars.space_md, borderTopColor: themeVars.color_fill_base },
  line: {
    flexDirection: 'row',
    gap: themeVars.space_md,
    marginTop: themeVars.space_md,
    padding: themeVars.space_xl,
    backgroundColor: themeVars.color_fill,
  },
  words: { flex: 1, gap: themeVars.space_xs },
  photos: { gap: themeVars.space_md, paddingHorizontal: themeVars.space_xl },
  photo: { width: 84, height: 84, borderRadius: themeVars.radius_sm },
  button: { paddingTop: themeVars.space_lg, backgroundColor: themeVars.color_fill },
});
