/*
 * Draws the coloured top of a points page: a stretched picture, a see-through title bar over it,
 * and below the bar whatever the page passes as children. Props that aren't taken out here go on
 * to NavBar unchanged.
 */
import type { ReactNode } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { NavBar } from '~/component/bars/NavBar';
import { IconButton } from '~/component/buttons/IconButton';
import { usePageNavigation } from '~/navigation/PageContext';
import { themeVars } from '~/theme/theme';

interface PointsHeaderProps {
  title: string;
  /** Whether a button after the title opens the rules. */
  hasRules?: boolean;
  /**
   * Reaches NavBar through the rest of the props, as does rightOnPress.
   */
  rightTitle?: string;
  rightOnPress?: () => void;
  children?: ReactNode;
}

/**
 * A component of its own, so that the page context is read only where hasRules is set.
 */
function RulesButton() {
  const navigation = usePageNavigation();
  return <IconButton icon="info" size={20} label="积分规则" onPress={() => navigation.navigate('IntegrationRules')} />;
}

/** The red head of the points pages, with their own title bar. */
export const PointsHeader = ({ title, hasRules = false, children, ...bar }: PointsHeaderProps) => (
  <View style={styles.head}>
    <Image source={require('~/images/mine/pointsBackground.png')} style={styles.picture} resizeMode="stretch" />
    <NavBar
      {...bar}
      style={styles.bar}
      leftComponent={
        <>
          <Text style={styles.title} numberOfLines={1} accessibilityRole="header">
            {title}
          </Text>
          {hasRules && <RulesButton />}
        </>
      }
    />
    {children}
  </View>
);

/**
 * The picture is absolute and comes first, so it takes no room and lies behind the bar and the
 * children.
 */
const styles = StyleSheet.create({
  head: { overflow: 'hidden', backgroundColor: themeVars.color_brand },
  picture: { position: 'absolute', top: 0, left: 0, width: '100%', height: '100%' },
  bar: { backgroundColor: 'transparent' },
  title: {
    flexShrink: 1,
    marginLeft: themeVars.space_md,
    fontSize: themeVars.font_size_nav_heading,
    fontWeight: '500',
    color: themeVars.color_fill,
  },
});
