/*
 * Holds the draft of a post, its text, place, audience and media, and gives it to usePublish to be
 * sent. The pages for topic, place and audience get callbacks in their parameters and write into
 * this state through them, so the draft lives here alone while they are open. The parameters
 * decide the form: a known share type brings a card and takes away the camera and the picker, and
 * the category sets the opening text and whether topics are offered.
 */
import { useEffect, useRef, useState } from 'react';
import { Keyboard, ScrollView, StyleSheet, View } from 'react-native';
import { NavBar } from '~/component/bars/NavBar';
import { IconButton } from '~/component/buttons/IconButton';
import { PlainTextInput } from '~/component/fields/PlainTextInput';
import { Toast } from '~/component/LGWidget/Toast';
import { ShareLinkCard } from '~/container/interaction/circle/components/ShareLinkCard';
import { isShareType } from '~/container/interaction/circle/shareLinkType';
import { callOnceInInterval } from '~/core/tapGuard';
import type { PageProps } from '~/navigation/navigation.types';
import { themeText, themeVars } from '~/theme/theme';
import { ActionBar } from '../components/ActionBar';
import { ChoiceRow } from '../components/ChoiceRow';
import { HeldMedia } from '../components/HeldMedia';
import { everybody, nowhere, openingText, type SetLocation } from '../post';
import { useMedia } from '../useMedia';
import { usePublish } from '../usePublish';

/**
 * Counts for typing through maxLength and for topics in insertTopic, since text set by code isn't
 * cut by the field.
 */
const longest = 140;
/**
 * The categories that offer topics. The empty one is also the default, so a shared article without
 * a category gets the button too.
 */
const topicPages = ['', 'XINDE'];

/** Writes a post of the share circle, or shares an item of another area into it. */
export default function PublishTimeLine({ navigation, params }: PageProps<'PublishTimeLine'>) {
  const { type = '', categoryCode = '' } = params;
  // Data that comes with an unknown type is ignored, and the page is then an ordinary post.
  const shared = isShareType(type) ? params.data : undefined;
  // Worked out once, on the first render; a later change of the category would not overwrite what
  // was written.
  const [message, setMessage] = useState(() => openingText(categoryCode));
  const [place, setPlace] = useState(nowhere);
  const [scope, setScope] = useState(everybody);
  const media = useMedia();
  const { publish, isSending } = usePublish({ message, place, scope, type, shared, categoryCode }, media);

  // The topic page holds the insertTopic of the render that opened it, whose message may be out of
  // date when a topic is chosen. Reading the text from here appends to what is written now.
  const written = useRef(message);
  // Has no dependency list on purpose of running after each render, so the ref follows the state.
  useEffect(() => {
    written.current = message;
  });
  const insertTopic = (name: string) => {
    // With 收工 written, the topic 学习 gives 收工#学习# and a space, ready to go on typing.
    const text = `${written.current}#${name}# `;
    // A topic that doesn't fit is refused whole and the text stays as it was; an empty name does
    // nothing.
    if (name && text.length > longest) Toast.fail('超过140字符');
    else if (name) setMessage(text);
  };

  const actions = [
    ...(shared
      ? []
      : [
          { icon: 'cameraLine', label: '拍摄', onPress: () => callOnceInInterval(media.openCamera) },
          { icon: 'picture', label: '图片或视频', onPress: media.choose },
        ]),
    ...(topicPages.includes(categoryCode)
      ? [
          {
            icon: 'jing',
            label: '话题',
            onPress: () =>
              callOnceInInterval(() => {
                Keyboard.dismiss();
                navigation.navigate('TopicList', { onSelected: insertTopic });
              }),
          },
        ]
      : []),
  ];
  const { newLoc, newLocationName } = place;
  /** A row opens its page a moment after the tap: the post may be on its way by then. */
  const unlessSent = (open: () => void) => () => {
    // Asks when the page is about to open, not when the row is drawn, because a tap on 发布 may fall
    // into the half second between.
    if (!isSending()) open();
  };
  const setLocation: SetLocation = (longitude, latitude, text, newLoc, newLocationName) => {
    // An empty text leaves the earlier place standing. Taking a place back therefore needs a text
    // as well, which is 所在位置.
    if (text) setPlace({ longitude, latitude, text, newLoc, newLocationName });
  };

  return (
    <View style={styles.page}>
      <NavBar
        leftTitle="取消"
        rightComponent={
          <IconButton
            icon="send"
            label="发布"
            disabled={!message}
            color={message ? themeVars.color_fill : themeVars.color_brand_pale}
            onPress={publish}
          />
        }
      />
      <ScrollView keyboardShouldPersistTaps="handled">
        <PlainTextInput
          multiline
          maxLength={longest}
          placeholder="请输入(140字符以内)..."
          value={message}
          onChangeText={setMessage}
          style={styles.text}
        />
        <HeldMedia {...media} />
        {shared && (
          <View style={styles.card}>
            <ShareLinkCard articleData={shared} type={type} disabled />
          </View>
        )}
        {actions.length > 0 && <ActionBar actions={actions} />}
        <ChoiceRow
          icon="location"
          title={place.text}
          onOpen={unlessSent(() => navigation.navigate('RealLocation', { setLocation, newLoc, newLocationName }))}
        />
        <ChoiceRow
          icon="mine"
          title="谁可以看"
          value={scope.name}
          onOpen={unlessSent(() =>
            navigation.navigate('PublicScope', {
              // The name comes before the id, in the order in which PublicScope passes them.
              setPublicScope: (name, id) => setScope({ name, id }),
              publicScope: scope.name,
              publicScopeId: scope.id,
            }),
          )}
        />
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: themeVars.color_fill },
  text: { ...themeText.reading, minHeight: 120, padding: themeVars.space_xl, textAlignVertical: 'top' },
  card: { paddingHorizontal: themeVars.space_xl, paddingBottom: themeVars.space_xl },
});
