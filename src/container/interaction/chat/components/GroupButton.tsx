import { IconButton } from '~/component/buttons/IconButton';
import type { PageProps } from '~/navigation/navigation.types';

/** In the header of a group's chat: who is in it. */
export const GroupButton = ({ navigation }: Pick<PageProps<'IMChatRoom'>, 'navigation'>) => (
  <IconButton
    icon="group"
    label="群成员"
    onPress={() => {
      const { title, id } = navigation.state.params;
      navigation.navigate('IMGroupDetail', { title, id });
    }}
  />
);
