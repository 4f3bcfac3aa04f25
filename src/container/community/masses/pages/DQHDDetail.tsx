/*
 * Shows one activity from three separate requests: the record, the sign-in counts and the first
 * comments. `useGathering` joins them and gives back the record to draw along with `act`, through
 * which enrolling and removing a comment both run. The functions of `states` turn the server's
 * words into the flag, the notice over the pictures and the button at the bottom. The record is
 * fetched again as its dates pass, so these follow without the user doing anything.
 */
import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { NavBar } from '~/component/bars/NavBar';
import { BigButton } from '~/component/buttons/BigButton';
import { CachedImage } from '~/component/CachedImages';
import { SvgIcon } from '~/component/pictures/SvgIcon';
import { Swiper } from '~/component/pictures/Swiper';
import { SelectCell } from '~/component/rows/SelectCell';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { Comment } from '~/container/community/gatherings/components/Comment';
import { Facts, Part, PeopleStrip, StatusFlag, Words } from '~/container/community/gatherings/components/parts';
import { SignCode } from '~/container/community/gatherings/components/SignCode';
import { useAsDetail } from '~/container/community/gatherings/openDetails';
import { massesTwin as twin } from '~/container/community/gatherings/twins';
import { removal, useGathering, usePart } from '~/container/community/gatherings/useGathering';
import { getBaseConfig } from '~/core/environment';
import { millToString2 } from '~/core/timeUtils';
import { useServerMoment } from '~/core/useMoment';
import type { PageProps } from '~/navigation/navigation.types';
import { useStoreState } from '~/store/store';
import { themeText, themeVars } from '~/theme/theme';
import { coverHeight } from '~/theme/window';
import { enrol, firstComments, getActivity } from '../api';
import { actionOf, activityState, audienceOf, noticeOf } from '../states';

/**
 * Takes the place of the swiper's own pagination and draws nothing.
 */
const noDots = () => null;

/** An activity of a service centre, for those who come and for who leads it. */
export default function DQHDDetail({ navigation, params }: PageProps<'DQHDDetail'>) {
  // The route leaves `id` optional while the requests below need a text, hence the empty fallback.
  // `title` comes from the page before, so the bar has a name while the record is still loading.
  const { id = '', title } = params;
  // The hook renders the page anew when the window changes size, so the pictures get a fitting
  // height after the phone is turned.
  const height = coverHeight(useWindowDimensions(), 1.92);
  useAsDetail(twin, id);
  const userId = useStoreState(({ myMes }) => myMes.id);
  const record = usePart(() => getActivity(id));
  const signs = usePart(() => twin.signCounts(id));
  const comments = usePart(() => firstComments(id));
  const { data: activity, act } = useGathering(record, signs, comments);
  // Shared by the three moments below. With an `applyEndDate` one minute ahead, the record is
  // fetched again once that minute is over, and a changed `status` then alters flag and button.
  // All three dates are needed, since each can change what the user may do.
  const renew = () => void record.load(true);
  useServerMoment(activity.applyEndDate, renew);
  useServerMoment(activity.startDate, renew);
  useServerMoment(activity.endDate, renew);
  // `activity` can be read before the record has arrived. Its fields are undefined then, which is
  // why the texts below fall back to `--` or to nothing.
  const { status, userStatus, isCreated, carouselList } = activity;
  // Until the counts are there, `joinCount` is undefined and the row shows a blank instead of a
  // wrong number. With a `joinCount` of 20 and no `signCount` it reads `0/20人`.
  const { joinCount, signCount = 0 } = signs.record ?? {};
  // Tells "not loaded" from "none": before the record arrives the places read `--/--`. Afterwards
  // a missing number counts as 0, so 30 places with no `joinUserNum` read `0/30`.
  const none = record.record ? 0 : '--';
  // A pair of icon and colour, or undefined when the user has not enrolled, which leaves the strip
  // out. A word that `states` does not list gets the refused look, but is still shown as the
  // server sent it.
  const notice = noticeOf(userStatus);
  const state = activityState(status);
  // The `enroll` flag wins over the words. Without it, 报名中 with 未报名 gives 立即报名, and 进行中 with 报名成功
  // gives 签到; other pairs, apart from 进行中 with 已签到, give undefined and no button.
  const action = actionOf(activity);

  // The change has to clear `enroll` as well as set the words: `actionOf` looks at the flag first
  // and would go on offering 立即报名 while it is true.
  const takePart = () =>
    act({
      waiting: '正在报名...',
      send: () => enrol(id),
      change: { userStatus: '报名审批中', enroll: false },
      done: '报名成功',
    });
  // `comment` is the id here, whereas in the list below the same name holds a whole record. The
  // comments part is handed over because that is the list the removal concerns.
  const remove = (comment: string) => act(removal(() => twin.delComment(comment), comments));

  // Pictures and head stand outside `RequestStatusView`, so they keep their place while the record
  // loads or fails. The button comes after the scroll view and stays in sight however far the user
  // scrolls. It enrols for 立即报名, opens the scanner page for 签到 and is disabled for 已签到.
  return (
    <View style={styles.page}>
      <NavBar title={title || '党群活动'} />
      <ScrollView>
        <View style={[styles.pictures, { height }]}>
          {!!carouselList?.length && (
            <Swiper
              data={carouselList}
              renderPagination={noDots}
              renderItem={({ item }) => (
                <CachedImage source={{ uri: getBaseConfig() + item.coverUrl }} style={[styles.picture, { height }]} />
              )}
            />
          )}
          {notice && (
            <View style={styles.notice}>
              <SvgIcon name={notice[0]} width={18} height={18} fill={notice[1]} />
              <Text style={[themeText.body, { color: notice[1] }]}>{userStatus}</Text>
            </View>
          )}
          {state && <StatusFlag state={state} />}
        </View>
        <View style={styles.head}>
          <Text style={styles.name} numberOfLines={3}>
            {activity.title || '--'}
          </Text>
          <Text
            style={themeText.secondary}
          >{`限定人数：${activity.joinUserNum ?? none}/${activity.applyCount ?? none}`}</Text>
        </View>
        <RequestStatusView {...record.view} style={styles.status}>
          {!!isCreated && (
            <View style={styles.rows}>
              <SignCode id={id} typeID={twin.typeID} onClose={() => void signs.load(true)} />
              <SelectCell
                title="签到记录"
                value={joinCount === undefined ? ' ' : `${signCount}/${joinCount}人`}
                onPress={() => navigation.navigate('DQHDSignList', { id, allowSign: status === '进行中' })}
              />
            </View>
          )}
          <Part title="基本信息">
            <Facts
              facts={{
                活动类型: activity.typeName ?? '',
                活动时间: `${millToString2(activity.startDate) ?? '--'} ~ ${millToString2(activity.endDate) ?? '--'}`,
                报名时间: `截止${millToString2(activity.applyEndDate) ?? '--'}`,
                服务中心: activity.serviceCenterName ?? '',
                活动地点: activity.address ?? '',
                联系人员: activity.linkman ?? '',
                联系电话: activity.phone ?? '',
                可报名对象: audienceOf(activity, userId),
              }}
            />
          </Part>
          <Part title="活动简介">
            <Words text={activity.content} />
          </Part>
          <Part title="参与人员">
            <PeopleStrip people={activity.joinUsers ?? []} />
          </Part>
          <Part title="评论" view={comments.view} onMore={() => navigation.navigate('DQHDCommentList', { id })}>
            {comments.record?.map((comment) => (
              <Comment key={comment.id} comment={comment} onDelete={remove} />
            ))}
          </Part>
        </RequestStatusView>
      </ScrollView>
      {action && (
        <BigButton
          title={action}
          disabled={action === '已签到'}
          style={styles.button}
          onPress={action === '立即报名' ? takePart : () => navigation.navigate('QRCode')}
        />
      )}
    </View>
  );
}

/**
 * The notice lies over the top of the pictures and takes no height of its own, so the page does
 * not jump when it appears.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  pictures: { overflow: 'hidden', backgroundColor: themeVars.color_place },
  picture: { width: '100%' },
  notice: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    minHeight: 36,
    flexDirection: 'row',
    alignItems: 'center',
    gap: themeVars.space_md,
    paddingHorizontal: themeVars.space_xl,
    backgroundColor: themeVars.color_fill,
  },
  head: { padding: themeVars.space_xl, gap: themeVars.space_md, backgroundColor: themeVars.color_fill },
  name: { ...themeText.title, lineHeight: 24, fontWeight: 'bold' },
  status: { minHeight: 300 },
  rows: { borderTopWidth: themeVars.space_md, borderTopColor: themeVars.color_fill_base },
  button: { paddingTop: themeVars.space_lg, backgroundColor: themeVars.color_fill },
});
