/*
 * Supplies the small pieces from which an activity's head is built: a line with icon and label, a
 * row of coloured chips, the meeting's number and password, and the card around them. Each of the
 * first three draws nothing when it has nothing to show, so callers can pass missing values
 * without checks of their own.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View, type StyleProp, type TextStyle } from 'react-native';
import { IconFont } from '~/component/pictures/IconFont';
import { SectionCard } from '~/component/rows/SectionCard';
import { useActivity } from '~/container/app/InnerActivity/useActivity';
import { useStoreState } from '~/store/store';
import { themeText, themeVars } from '~/theme/theme';

interface FactProps {
  icon: string;
  label: string;
  value?: string;
  /**
   * The most lines the value may take before it is cut; 1 if not given.
   */
  lines?: number;
  /** Both texts; white on a picture. */
  style?: StyleProp<TextStyle>;
}

/** One line of what is known about an activity; none without a value. */
export const Fact = ({ icon, label, value, lines = 1, style }: FactProps) =>
  !!value && (
    <View style={styles.fact}>
      <IconFont
        name={icon}
        size={16}
        color={(StyleSheet.flatten(style)?.color as string) ?? themeVars.color_text_dark_gray}
      />
      <Text style={[styles.label, style]}>{label}</Text>
      <Text style={[styles.value, style]} numberOfLines={lines}>
        {value}
      </Text>
    </View>
  );

interface ChipRowProps {
  /**
   * Gaps are allowed: missing and empty names are skipped one by one.
   */
  names: readonly (string | undefined)[];
  /**
   * Must be a hex colour of six digits, because the chip's ground is made by appending 33 as the
   * alpha: 0x33 is 51 of 255, so the ground has a fifth of the text's opacity. A colour name or a
   * short form would not give a valid ground.
   */
  colour: string;
}

/**
 * An empty list, or one with nothing but gaps, yields false and no row, so no stray gap is left in
 * the block. The place serves as key, which allows the same name twice.
 */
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
  // The first test matters: without it a missing compereId would equal a missing own id. All three
  // must hold, so a provider that is still '' hides the facts from the leader as well.
  if (!compereId || compereId !== ownId || provider !== 'xylink') return null;
  return (
    <>
      <Fact icon="video" label="活动ID" value={meetingId} />
      <Fact icon="lockIcon" label="活动密码" value={password} />
    </>
  );
}

/**
 * The gap between the lines is set here on the card, so parts that draw nothing leave no hole.
 */
export const InfoBlock = ({ children }: { children: ReactNode }) => (
  <SectionCard style={styles.block}>{children}</SectionCard>
);

const styles = StyleSheet.create({
  block: { padding: themeVars.space_xl, gap: themeVars.space_lg },
  fact: { flexDirection: 'row', alignItems: 'center', gap: themeVars.space_md },
  label: { minWidth: 65, ...themeText.secondary },
  value: { flex: 1, ...themeText.body, lineHeight: 20 },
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
