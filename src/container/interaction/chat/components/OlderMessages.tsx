import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { Touch } from '~/component/buttons/Touch';
import { themeText, themeVars } from '~/theme/theme';

interface OlderMessagesProps {
  /** There are no older ones. */
  last: boolean;
  refreshing: boolean;
  /** The chat holds messages. */
  any: boolean;
  onPress: () => void;
}

/** Nobody tells that a chat's first messages could not be had: after this time the user is offered to ask again. */
const patience = 3000;

/** Above the oldest message: that older ones are coming, or a way to ask for them when pulling brought none. */
export function OlderMessages({ last, refreshing, any, onPress }: OlderMessagesProps) {
  const [late, setLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setLate(true), patience);
    return () => clearTimeout(timer);
  }, []);

  if (refreshing || (!last && !any && !late)) {
    return (
      <View style={styles.row}>
        <ActivityIndicator size="small" color={themeVars.color_text_light_grey} accessibilityLabel="加载中" />
      </View>
    );
  }
  if (last) return any ? null : <Text style={[styles.row, styles.text]}>暂无消息</Text>;
  return (
    <Touch style={styles.row} onPress={onPress}>
      <Text style={styles.text}>{any ? '查看更早的消息' : '点击加载消息'}</Text>
    </Touch>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  text: { ...themeText.hint, textAlign: 'center' },
});
