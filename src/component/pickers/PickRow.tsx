import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { getBaseConfig } from '~/core/environment';
import { themeText, themeVars } from '~/theme/theme';
import { CachedImage } from '../CachedImages';
import { ListItem } from '../rows/ListItem';
import { CheckPicture } from './CheckPicture';

/** What a row says about its entry. */
export interface RowText {
  title: string;
  subTitle?: string;
  subTitleNumberOfLines?: number;
  /** Path of a picture on the server; an empty one shows the default head, none shows nothing. */
  avatar?: string;
}

interface PickRowProps<Entry> extends RowText {
  entry: Entry;
  picked: boolean;
  onToggle: (entry: Entry) => void;
}

/** An entry that a tap chooses or leaves out. */
export const PickRow = memo(function PickRow({ entry, picked, onToggle, avatar, ...text }: PickRowProps<any>) {
  return (
    <ListItem
      subTitleStyle={themeText.fact}
      {...text}
      onPress={() => onToggle(entry)}
      leftComponent={
        <View style={styles.left}>
          <CheckPicture state={picked ? 'SELECTED' : 'NOT_SELECTED'} />
          {avatar !== undefined && (
            <CachedImage
              key={avatar}
              source={{ uri: avatar && getBaseConfig() + avatar }}
              fallbackSource={require('~/images/head_88x88.png')}
              style={styles.avatar}
            />
          )}
        </View>
      }
    />
  );
});

const styles = StyleSheet.create({
  left: { flexDirection: 'row', alignItems: 'center', gap: themeVars.space_lg, marginRight: themeVars.space_lg },
  avatar: { width: 44, height: 44, borderRadius: 22, overflow: 'hidden' },
});
