/*
 * Draws the check-up as a map: a road in an SVG stretched over the whole area and, above it, a
 * touchable sign for each stage that opens its route. Signs and road share one system of
 * coordinates, percentages of the map, so moving a stage means changing both its entry and the
 * road's path. A manager gets a second consultation stage. The map waits until the store holds a
 * user with an id, since the role is derived from that user.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import Svg, { Defs, LinearGradient, Path, Rect, Stop } from 'react-native-svg';
import { Touch } from '~/component/buttons/Touch';
import { IconFont } from '~/component/pictures/IconFont';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { look } from '~/container/party/look';
import type { PageProps } from '~/navigation/navigation.types';
import type { RouteName } from '~/navigation/routes';
import { useStoreState } from '~/store/store';
import { themeText, themeVars } from '~/theme/theme';

interface Stage {
  number: number;
  name: string;
  route: RouteName;
  icon: string;
  /** Middle of the sign, in percent of the map. */
  left: number;
  top: number;
}

/**
 * Without the manager's role, stage 4 is one sign at 51, on the straight piece of road between 45
 * and 60. For a manager that sign moves down to 60 and the organisation's consultation takes 45,
 * both numbered 4, which is why the route and not the number serves as key.
 */
function stagesFor(isManager: boolean): Stage[] {
  const consultation = { number: 4, left: 70 };
  return [
    { number: 1, name: '回顾党史', route: 'PartyHistory', icon: 'study', left: 70, top: 10 },
    { number: 2, name: '初心唤醒', route: 'HeartWake', icon: 'bell', left: 70, top: 25 },
    { number: 3, name: '对照自检', route: 'CheckMyself', icon: 'makeATest', left: 25, top: 30 },
    { number: 5, name: '警醒教育', route: 'WakeEdu', icon: 'info', left: 25, top: 65 },
    { number: 6, name: '初心康复', route: 'HeartHealth', icon: 'like', left: 25, top: 78 },
    { number: 7, name: '党性提升', route: 'PartyPromote', icon: 'star', left: 70, top: 83 },
    { ...consultation, name: '党员会诊', route: 'PartyConsultation', icon: 'mine', top: isManager ? 60 : 51 },
    ...(isManager
      ? [{ ...consultation, name: '组织会诊', route: 'PhysicalAppointment' as const, icon: 'group', top: 45 }]
      : []),
  ];
}

/** From one stage to the next, in the same percentages. */
const path = 'M70 10 V25 C70 32 45 24 25 30 C8 38 40 44 70 45 V60 C70 68 45 60 25 65 V78 C25 86 50 80 70 83';

/**
 * The viewBox of 100 by 100 is stretched unevenly to the size of the map, so the point 70 10 falls
 * at 70% and 10%, where stage 1 sits. That scaling would distort the strokes too;
 * non-scaling-stroke keeps the lines of 7 and 2 at an even width.
 */
const Ground = () => (
  <Svg style={StyleSheet.absoluteFill} width="100%" height="100%" viewBox="0 0 100 100" preserveAspectRatio="none">
    <Defs>
      <LinearGradient id="sky" x1="0" y1="0" x2="0" y2="1">
        <Stop offset="0" stopColor={look.mapTop} />
        <Stop offset="1" stopColor={look.mapFoot} />
      </LinearGradient>
    </Defs>
    <Rect width={100} height={100} fill="url(#sky)" />
    <Path d="M0 48 Q30 40 55 50 T100 44 V100 H0 Z" fill={look.mapHill} opacity={0.35} />
    <Path d="M0 76 Q35 66 60 76 T100 70 V100 H0 Z" fill={look.mapHill} opacity={0.45} />
    <Path d={path} fill="none" stroke={themeVars.color_fill} strokeWidth={7} vectorEffect="non-scaling-stroke" />
    <Path
      d={path}
      fill="none"
      stroke={look.mapPath}
      strokeWidth={2}
      strokeDasharray="6 6"
      vectorEffect="non-scaling-stroke"
    />
  </Svg>
);

/** The stages of the check-up along a road. */
export default function Party({ navigation }: PageProps<'Party'>) {
  const user = useStoreState(({ myMes }) => myMes);
  // Both are needed, the permission path and a branch on the first organisation; further
  // organisations are not looked at.
  const isManager = !!user.paths?.includes('orgConsultation') && !!user.orgs?.[0]?.branch;
  return (
    <RequestStatusView status={user.id ? 'success' : 'loading'}>
      <ScrollView contentContainerStyle={styles.map}>
        <Ground />
        {stagesFor(isManager).map(({ number, name, route, icon, left, top }) => (
          <Touch
            key={route}
            style={[styles.stage, { left: `${left}%`, top: `${top}%` }]}
            onPress={() => navigation.navigate(route)}
          >
            <View style={styles.sign}>
              <IconFont name={icon} size={26} color={themeVars.color_fill} />
            </View>
            <Text style={styles.name} maxFontSizeMultiplier={1.3}>
              {number}. {name}
            </Text>
          </Touch>
        ))}
      </ScrollView>
    </RequestStatusView>
  );
}

/**
 * Half of each becomes a negative margin, -75 and -31.25, so that the centre of the box and not
 * its corner lies on the stage's point. The closest signs in one column are 13% apart (65 and 78),
 * which at the least height of 560 is 72.8 and so more than 62.5.
 */
const [width, height] = [150, 62.5];

const styles = StyleSheet.create({
  // below that its signs would lie over each other
  map: { flexGrow: 1, minHeight: 560 },
  stage: {
    position: 'absolute',
    width,
    height,
    marginLeft: -width / 2,
    marginTop: -height / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  sign: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    borderWidth: 2,
    borderColor: themeVars.color_fill,
    backgroundColor: themeVars.color_brand,
  },
  name: {
    ...themeText.body,
    marginTop: -4,
    paddingHorizontal: themeVars.space_md,
    borderRadius: themeVars.space_md,
    overflow: 'hidden',
    fontWeight: 'bold',
    backgroundColor: themeVars.color_fill,
  },
});
