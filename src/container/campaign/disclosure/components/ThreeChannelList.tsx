/*
 * Lists the channels of one part as rows that open the `ThreeMore` page. The chosen area is only
 * passed through: it comes from the page above and travels with the channel, so that the next page
 * asks for the contents of that same area.
 */
import { ScrollView } from 'react-native';
import { TitleArrowRow } from '~/component/rows/TitleArrowRow';
import type { CmsChannel } from '~/container/information/news/api';
import { shownName } from '~/container/study/channels/api';
import { usePageNavigation } from '~/navigation/PageContext';
import type { GisNode } from '../api';

interface ThreeChannelRowProps {
  channel: CmsChannel;
  /** The area that the user has chosen. */
  current?: GisNode;
}

function ThreeChannelRow({ channel, current }: ThreeChannelRowProps) {
  const navigation = usePageNavigation();
  // Serves twice, as the text of the row and as the title handed to the next page.
  const title = shownName(channel);
  return (
    <TitleArrowRow
      title={title}
      onPress={() => navigation.navigate('ThreeMore', { title, params: channel, current })}
    />
  );
}

/** The channels of one part of what is made public. */
export const ThreeChannelList = ({ channels, current }: { channels: CmsChannel[]; current?: GisNode }) => (
  <ScrollView>
    {channels.map((channel) => (
      <ThreeChannelRow key={channel.id} channel={channel} current={current} />
    ))}
  </ScrollView>
);
