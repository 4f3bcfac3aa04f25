import { Image, StyleSheet } from 'react-native';
import { Touch } from '../../../../component/buttons/Touch';
import type { PageProps } from '../../../../navigation/navigation.types';

/** In the header of a group's chat: who is in it. */
export const GroupButton = ({ navigation }: Pick<PageProps<'IMChatRoom'>, 'navigation'>) => (
  <Touch
    accessibilityLabel="群成员"
    onPress={() => {
      const { title, id } = navigation.state.params;
      navigation.navigate('IMGroupDetail', { title, id });
    }}
  >
    <Image source={require('../../../../images/interaction/im/group.png')} style={styles.picture} />
  </Touch>
);

const styles = StyleSheet.create({ picture: { width: 24, height: 24 } });
