import { StyleSheet, View } from 'react-native';
import { ActivityDetailHeader } from '~/container/app/InnerActivity/components/ActivityDetailHeader';

/** The activity's header without a ground of its own, over the top of its page. */
export const HeaderOverPage = (props: { hideTitle?: boolean }) => (
  <View style={styles.header}>
    <ActivityDetailHeader {...props} />
  </View>
);

const styles = StyleSheet.create({
  header: { position: 'absolute', top: 0, left: 0, right: 0 },
});
