import { memo, type ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { themeVars } from '~/theme/theme';
import { Failure } from './Failure';
import { NoContentView } from './NoContentView';

const status = {
  SUCCESS: 'success',
  LOADING: 'loading',
  FAIL: 'fail',
  FAILWITHOUTRELOAD: 'failWithoutReload',
} as const;

export type RequestStatus = (typeof status)[keyof typeof status];

interface RequestStatusViewProps {
  /** Any other text shows an empty frame. */
  status?: RequestStatus | 'init';
  loadingTitle?: string;
  failTitle?: string;
  reloadTitle?: string;
  /** Shown when trying again makes no sense, such as after a refusal. */
  failWithoutReloadTitle?: string;
  onReload?: () => void;
  /** For what may come empty, as a list: whether there is something to show. That stays when a later load fails. */
  hasData?: boolean;
  /** Only a part of the page: a failure stands in the middle of its place. */
  isPart?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Shows its content once the status says success, and until then how the loading stands. */
export const RequestStatusView = Object.assign(
  memo(function RequestStatusView({
    status: current = 'init',
    loadingTitle,
    failTitle = '加载失败',
    reloadTitle = '点击重试',
    failWithoutReloadTitle = '发生错误',
    onReload,
    hasData,
    isPart,
    style,
    children,
  }: RequestStatusViewProps) {
    if (current === status.SUCCESS || (current === status.FAIL && hasData)) {
      return hasData === false ? <NoContentView title="暂无数据" /> : children;
    }
    return (
      <View style={[styles.frame, style]}>
        {current === status.LOADING && (
          <>
            <ActivityIndicator size="large" color={themeVars.color_text_light_grey} accessibilityLabel="加载中" />
            {!!loadingTitle && <Text style={styles.loading}>{loadingTitle}</Text>}
          </>
        )}
        {current === status.FAIL && (
          <Failure
            title={failTitle}
            retry={reloadTitle}
            isPart={isPart}
            titleStyle={styles.fail}
            color={themeVars.color_brand}
            onRetry={() => onReload?.()}
          />
        )}
        {current === status.FAILWITHOUTRELOAD && <Text style={styles.refused}>{failWithoutReloadTitle}</Text>}
      </View>
    );
  }),
  { status },
);

const styles = StyleSheet.create({
  frame: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  loading: { marginTop: themeVars.space_lg, color: themeVars.color_text_light_grey },
  fail: { fontSize: themeVars.font_size_heading },
  refused: {
    paddingHorizontal: themeVars.space_xl,
    textAlign: 'center',
    fontSize: themeVars.font_size_heading,
    color: themeVars.color_text_dark_gray,
  },
});
