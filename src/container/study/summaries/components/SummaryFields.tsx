/*
 * Lays out the fields of a learning summary, for editing or for reading. It keeps no copy of the
 * form: values come in through `form`, and a change goes out through `onChange` as just the fields
 * concerned, for the owner to merge. Leaving out `onChange` makes everything read-only, though
 * attachments can still be opened. Types, files and audience are chosen in a sheet or on another
 * page, which answer through callbacks.
 */
import { useRef } from 'react';
import { Keyboard, StyleSheet, Text, View } from 'react-native';
import { PlainTextInput } from '~/component/fields/PlainTextInput';
import { Toast } from '~/component/LGWidget/Toast';
import { Action } from '~/component/popups/Action';
import { SelectCell } from '~/component/rows/SelectCell';
import { SwitchListItem } from '~/component/rows/SwitchListItem';
import { RichText } from '~/component/web/RichText';
import { failureText } from '~/core/request/failure';
import { callOnceInInterval } from '~/core/tapGuard';
import { usePageNavigation } from '~/navigation/PageContext';
import { themeText, themeVars } from '~/theme/theme';
import { summaryTypes, type SummaryType } from '../api';
import type { SummaryForm } from '../form';

interface TextPartProps {
  title: string;
  value: string;
  placeholder: string;
  /** Without it the text is read-only. */
  onChange?: (text: string) => void;
  lines?: boolean;
}

/**
 * Whether there is an `onChange` decides between an input and plain text. `lines` gives the input
 * several lines and a fixed height, and justifies the text when it is read-only.
 */
const TextPart = ({ title, value, placeholder, onChange, lines = false }: TextPartProps) => (
  <View style={styles.part}>
    <Text style={styles.title}>{title}</Text>
    {onChange ? (
      <PlainTextInput
        multiline={lines}
        accessibilityLabel={title}
        placeholder={placeholder}
        value={value}
        onChangeText={onChange}
        style={[styles.input, lines && styles.lines]}
      />
    ) : (
      <Text style={[themeText.reading, lines && styles.text]}>{value}</Text>
    )}
  </View>
);

interface SummaryFieldsProps {
  form: SummaryForm;
  /** Without it the summary is read-only. */
  onChange?: (changes: Partial<SummaryForm>) => void;
  /** The text is HTML. */
  isFormatted: boolean;
}

/** All that a summary consists of. */
export function SummaryFields({ form, onChange, isFormatted }: SummaryFieldsProps) {
  const navigation = usePageNavigation();
  const { theme, content, type, typeName, files, isShared, scope } = form;

  // Kept while the component is mounted, so the types are fetched on the first tap and reused
  // after it. A ref will do, since nothing that is rendered depends on them. An empty list is
  // asked for again.
  const types = useRef<SummaryType[]>([]);
  const chooseType = async () => {
    Keyboard.dismiss();
    if (!types.current.length) {
      Toast.preparing();
      try {
        types.current = await summaryTypes();
      } catch (error) {
        // The ref is still empty then, so another tap tries again.
        return Toast.fail(failureText(error));
      }
      // The user may have left while the request ran; the sheet must not come up over another
      // page.
      if (!navigation.isOpen()) return;
      Toast.hide();
    }
    // Cancel is last: with three types it has index 3, where `types.current` holds nothing, so
    // choosing it changes nothing below.
    const options = [...types.current.map(({ codeName }) => codeName), '取消'];
    Action.showActionSheetWithOptions({ options, cancelButtonIndex: options.length - 1 }, (place) => {
      const chosen = types.current[place];
      // Picking the type already set reports no change. Id and name go out together, as the form
      // holds both.
      if (chosen && chosen.codeId !== type) onChange?.({ type: chosen.codeId, typeName: chosen.codeName });
    });
  };
  const openFiles = () =>
    navigation.navigate('ModalUploadFilePage', {
      title: '附件',
      files,
      editable: !!onChange,
      // Passes on the address and name alone; whatever else the upload page keeps about a file
      // stays out of the form.
      filesChanged: (changed) => onChange?.({ files: changed.map(({ url, name }) => ({ url, name })) }),
    });
  const openScope = () =>
    callOnceInInterval(() => {
      Keyboard.dismiss();
      navigation.navigate('PublicScope', {
        // Runs later, from the other page, with the `onChange` of the render that opened it. An
        // owner that merged into its form as of that render would lose what has changed since.
        setPublicScope: (name, id) => onChange?.({ scope: { name, id } }),
        publicScope: scope.name,
        publicScopeId: scope.id,
      });
    });

  // `onChange && …` gives undefined when read-only, which takes away both input and tap. Formatted
  // text is displayed even while the other fields can be edited, for there is no HTML editor here.
  // The audience appears only while sharing is on; switching it off leaves `scope` in the form as
  // it was.
  return (
    <>
      <TextPart
        title="主题"
        placeholder="请输入(64个字符以内)"
        value={theme}
        onChange={onChange && ((text) => onChange({ theme: text }))}
      />
      <SelectCell title="类型" value={typeName} showRightArrow={!!onChange} onPress={onChange && chooseType} />
      {isFormatted ? (
        <View style={styles.part}>
          <Text style={styles.title}>详情</Text>
          <RichText html={content} />
        </View>
      ) : (
        <TextPart
          lines
          title="详情"
          placeholder="请输入(1800个字符以内)"
          value={content}
          onChange={onChange && ((text) => onChange({ content: text }))}
        />
      )}
      <SelectCell
        title="附件"
        value={files.length ? `${files.length}个附件` : ''}
        placeholder="未选择附件"
        onPress={openFiles}
      />
      <SwitchListItem
        title="发布时同步到红色分享"
        value={isShared}
        switchDisabled={!onChange}
        onChange={(isOn) => onChange?.({ isShared: isOn })}
      />
      {isShared && (
        <SelectCell title="谁可以看" value={scope.name} showRightArrow={!!onChange} onPress={onChange && openScope} />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  part: {
    padding: themeVars.space_xl,
    gap: themeVars.space_md,
    borderBottomWidth: 1,
    borderBottomColor: themeVars.color_border,
    backgroundColor: themeVars.color_fill,
  },
  title: themeText.title,
  input: { ...themeText.reading, padding: 0, minHeight: 32 },
  lines: { height: 200, textAlignVertical: 'top' },
  text: { textAlign: 'justify' },
});
