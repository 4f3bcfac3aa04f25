/*
 * Splits a post's text into plain pieces and topics, and renders the topics as links nested in one
 * Text, so that they flow with the words around them.
 */
import { StyleSheet, Text } from 'react-native';
import { useOwnTaps } from '~/component/buttons/useOwnTaps';
import { themeText, themeVars } from '~/theme/theme';
import { splitTopics } from '../splitTopics';

interface MessageTextProps {
  /** Anything that is no text shows nothing. */
  message: unknown;
  /**
   * Turns off the colour alone; topics can still be tapped.
   */
  topicHighlighting?: boolean;
  /** Gets the topic with its "#". */
  onTopic?: (topic: string) => void;
}

/** The text of a post, with topics to tap. */
export function MessageText({ message, topicHighlighting = true, onTopic }: MessageTextProps) {
  // A topic's tap is passed on to onTopic when isOwn accepts the event; otherwise it is dropped
  // here.
  const { ref, isOwn } = useOwnTaps<Text>();
  return (
    <Text ref={ref} style={styles.text}>
      {splitTopics(typeof message === 'string' ? message : '').map(({ text, isTopic }, place) =>
        isTopic ? (
          <Text
            key={place}
            style={topicHighlighting && styles.topic}
            accessibilityRole="link"
            onPress={(event) => isOwn(event) && onTopic?.(text)}
          >
            {`${text} `}
          </Text>
        ) : (
          text
        ),
      )}
    </Text>
  );
}

const styles = StyleSheet.create({
  text: { ...themeText.title, lineHeight: 24 },
  topic: { color: themeVars.color_brand },
});
