import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Fact } from '~/component/rows/Fact';
import { SectionCard } from '~/component/rows/SectionCard';
import { useActivity } from '~/container/app/InnerActivity/useActivity';
import { useStoreState } from '~/store/store';
import { themeVars } from '~/theme/theme';

interface ChipRowProps {
  names: readonly (string | undefined)[];
  colour: string;
}

export const ChipRow = ({ names, colour }: ChipRowProps) =>
  names.some(Boolean) && (
    <View style={styles.chips}>
      {names.map(
        (name, place) =>
          !!name && (
            <Text key={place} style={[styles.chip, { color: colour, backgroundColor: `${colour}33` }]}>
              {name}
            </Text>
          ),
      )}
    </View>
  );

/** Number and password of the meeting, for whoever leads it. */
export function MeetingFacts({ provider }: { provider: string }) {
  const { compereId, meetingId, password } = useActivity();
  const ownId = useStoreState(({ myMes }) => myMes.id);
  if (!compereId || compereId !== ownId || provider !== 'xylink') return null;
  return (
    <>
      <Fact icon="video" label="活动ID" value={meetingId} />
      <Fact icon="lockIcon" label="活动密码" value={password} />
    </>
  );
}

export const InfoBlock = ({ children }: { children: ReactNode }) => (
  <SectionCard style={styles.block}>{children}</SectionCard>
);

const styles = StyleSheet.create({
  block: { padding: themeVars.space_xl, gap: themeVars.space_lg },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: themeVars.space_md },
  chip: {
    paddingHorizontal: themeVars.space_md,
    paddingVertical: 2,
    borderRadius: themeVars.radius_xs,
    overflow: 'hidden',
    fontSize: themeVars.font_size_caption_sm,
    fontWeight: 'bold',
  },
});
