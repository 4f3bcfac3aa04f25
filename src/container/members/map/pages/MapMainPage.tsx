/*
 * Runs the map page in two modes, areas on a map or organisations in a list, each with its own
 * hook for levels, failure and going back. A server setting decides the first mode and whether the
 * user may switch. `shown` points at the hook of the present mode, so back, failure and reload go
 * through one path. The map's zoom is kept here and passed down, and the entry bar receives the
 * ids of both modes together.
 */
import { useEffect, useMemo, useRef, useState } from 'react';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { useHeaderButton } from '~/component/bars/useHeaderButton';
import { IconButton } from '~/component/buttons/IconButton';
import { Touch } from '~/component/buttons/Touch';
import { growth } from '~/component/charts/prepare';
import { Toast } from '~/component/LGWidget/Toast';
import { IconFont } from '~/component/pictures/IconFont';
import { RequestStatusView } from '~/component/status/RequestStatusView';
import { failureText } from '~/core/request/failure';
import { getServerSetting } from '~/core/request/serverSetting';
import type { PageProps } from '~/navigation/navigation.types';
import { useOwnBackKey } from '~/navigation/useOwnBackKey';
import { themeText, themeVars } from '~/theme/theme';
import { mapOption } from '../areas';
import { MapChartWebView, type MapHandle } from '../components/MapChartWebView';
import { barHeight, MapEntryBar } from '../components/MapEntryBar';
import { OrganisationLevel } from '../components/OrganisationLevel';
import { mapTitle, useAreaMap } from '../useAreaMap';
import { useOrganisations } from '../useOrganisations';

/** As the statistics know them: areas, and organisations. */
type Mode = '0' | '1';
const modes: [Mode, string][] = [
  ['1', '列表'],
  ['0', '地图'],
];
/**
 * Taken off the window's height together with the entry bar and its margin: a window of 800 leaves
 * the map 800 - 44 - 75, less `space_xl`.
 */
const barHeights = 44;
/** From here on the round buttons have room above each other. */
const tall = 400;
const notSet = '服务器没有设置党建地图';

/** Areas on a map, or organisations in a list, and what there is to know of each. */
export default function MapMainPage({ navigation }: PageProps<'MapMainPage'>) {
  const { height, fontScale } = useWindowDimensions();
  // Undefined until the setting has arrived, which keeps map and list both away.
  const [pageType, setPageType] = useState<Mode>();
  const [isNeedSwitch, setIsNeedSwitch] = useState(false);
  const [failure, setFailure] = useState('');
  // The chart reports its zoom here and gets it back for its next drawing. Kept in the page, it
  // outlives the chart, which is unmounted while the list is shown.
  const [zoom, setZoom] = useState(1);
  const chart = useRef<MapHandle>(null);
  // Repeats `pageType` in a ref because a callback from an earlier render would still see the old
  // state when its reply comes in.
  const current = useRef(pageType);
  /** A late reply leaves the other one's title alone. */
  const entitle = (of: Mode) => (title?: string) => {
    if (title !== undefined && current.current === of) navigation.setParams({ title });
  };
  const map = useAreaMap(entitle('0'));
  const organisations = useOrganisations(entitle('1'));
  const show = (next: Mode) => {
    // Set before the state, so titles reported before the next render are already measured against
    // the new mode.
    current.current = next;
    setPageType(next);
  };

  const checkPageTypeData = async () => {
    // Also turns the status view from failed back to loading when this is called again by reload.
    setFailure('');
    try {
      const setting = await getServerSetting<{ show?: boolean }>('visual.config');
      // An absent setting goes the way of a failed request, with its own words for the message.
      if (!setting) throw new Error(notSet);
      if (!navigation.isOpen()) return; // the mask would lie over another page
      setIsNeedSwitch(!!setting.show);
      // With `show` true the page starts on the map and offers the switch; with false it stays
      // with the list and has no switch.
      show(setting.show ? '0' : '1');
      if (setting.show) map.top();
      else organisations.begin();
    } catch (error) {
      // A failure that arrives after the page has closed shows no toast elsewhere.
      if (!navigation.isOpen()) return;
      const text = failureText(error);
      Toast.fail(text);
      // Kept beside the toast because reload looks at it: while it is set the setting is asked for
      // again, otherwise just the present mode's data.
      setFailure(text);
    }
  };
  useEffect(() => void checkPageTypeData(), []); // eslint-disable-line react-hooks/exhaustive-deps

  const shown = pageType === '0' ? map : organisations;
  const canGoBack = pageType !== undefined && shown.canGoBack;
  // Climbs one level while there is one above and leaves the page otherwise. The back key, the
  // header and the map's own button share it, so they cannot disagree.
  const clickBackAction = () => (canGoBack ? shown.back() : navigation.goBack());
  useOwnBackKey(canGoBack, clickBackAction);
  useHeaderButton('', () => {}, clickBackAction);

  const turn = (next: Mode) => {
    if (next === pageType) return;
    // The list is begun on the first turn to it. Later turns find a level there and return to
    // where the user was.
    if (next === '1' && !organisations.shown) organisations.begin();
    show(next);
    navigation.setParams({ title: mapTitle });
  };
  const { level } = map;
  // The chart draws anew whenever `option` is another object. Without the memo each render, even
  // the one caused by a reported zoom, would redraw the map.
  const option = useMemo(() => level && mapOption(level, growth(fontScale)), [level, fontScale]);
  const place = { id: map.areaId, orgId: organisations.shown?.orgId ?? '', pageType };
  // Decides between the status view and the entry bar, so the bar never stands without a place to
  // open.
  const hasPlace = pageType === '0' ? !!level : !!organisations.shown;
  const reason = failure || shown.failure;

  // The round buttons and the bar are placed absolutely and come after the map or list, so they
  // lie on top. The mode switch does not wait for a place, so a user can leave a mode that failed
  // to load.
  return (
    <View style={styles.page}>
      {!hasPlace && (
        <RequestStatusView
          status={reason ? 'fail' : 'loading'}
          failTitle={reason}
          onReload={() => (failure ? checkPageTypeData() : pageType === '0' ? map.top() : organisations.begin())}
        />
      )}
      {pageType === '0' && level && option && (
        <>
          <MapChartWebView
            ref={chart}
            option={option}
            regiData={level.outlines}
            name={level.areaId}
            zoom={zoom}
            onZoom={setZoom}
            height={height - barHeights - barHeight - themeVars.space_xl}
            onPress={map.tap}
          />
          <View style={[styles.zoom, height < tall && styles.beside]}>
            <IconButton
              icon="plus"
              label="放大"
              color={themeVars.color_brand}
              style={styles.round}
              onPress={() => chart.current?.enlarge(0.2)}
            />
            <IconButton
              icon="minus"
              label="缩小"
              color={themeVars.color_brand}
              style={styles.round}
              onPress={() => chart.current?.enlarge(-0.2)}
            />
          </View>
          {canGoBack && (
            <Touch style={styles.back} onPress={clickBackAction}>
              <IconFont name="back" size={16} color={themeVars.color_brand} />
              <Text style={styles.backText}>返回上级区域</Text>
            </Touch>
          )}
        </>
      )}
      {pageType === '1' && organisations.shown && (
        <OrganisationLevel {...organisations.shown} onOpen={organisations.open} />
      )}
      {isNeedSwitch && (
        <View style={styles.modes}>
          {modes.map(([one, label]) => (
            <Touch
              key={one}
              aria-selected={one === pageType}
              style={[styles.round, one === pageType && styles.chosen]}
              onPress={() => turn(one)}
            >
              <Text style={[styles.mode, one === pageType && styles.chosenMode]} maxFontSizeMultiplier={1.1}>
                {label}
              </Text>
            </Touch>
          ))}
        </View>
      )}
      {hasPlace && (
        <View style={styles.foot}>
          <MapEntryBar place={place} />
        </View>
      )}
    </View>
  );
}

/**
 * `beside` moves the zoom buttons left by one button, 44, and a gap, so on a window lower than 400
 * they stand next to the mode buttons instead of running into them.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeVars.color_fill },
  zoom: { position: 'absolute', top: themeVars.space_xl, right: themeVars.space_xl, gap: themeVars.space_lg },
  beside: { right: themeVars.space_xl + 44 + themeVars.space_lg },
  round: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    boxShadow: themeVars.shadow,
    backgroundColor: themeVars.color_fill,
  },
  back: {
    position: 'absolute',
    top: themeVars.space_xl,
    left: themeVars.space_xl,
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: themeVars.space_xs,
    paddingHorizontal: themeVars.space_lg,
    borderRadius: 22,
    boxShadow: themeVars.shadow,
    backgroundColor: themeVars.color_fill,
  },
  backText: { ...themeText.body, color: themeVars.color_brand },
  modes: { position: 'absolute', right: themeVars.space_xl, bottom: 120, gap: themeVars.space_lg },
  chosen: { backgroundColor: themeVars.color_brand },
  mode: { ...themeText.body, color: themeVars.color_brand },
  chosenMode: { color: themeVars.color_fill },
  foot: { position: 'absolute', left: 0, right: 0, bottom: 0 },
});
