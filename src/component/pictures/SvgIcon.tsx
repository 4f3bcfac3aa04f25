import type { ReactNode } from 'react';
import Svg, { Path, type PathProps, type SvgProps } from 'react-native-svg';
import { svgPaths } from './svgPaths';

interface SvgIconProps {
  /** One of the app's own symbols: "right", "help", "checkbox", "checkboxSelect", "close", "selected", "wait". */
  name?: string;
  /** Path data in place of a name. */
  d?: string | readonly string[];
  viewBox?: string;
  fill?: string;
  width?: number;
  height?: number;
  svgProps?: SvgProps;
  pathProps?: PathProps;
  children?: ReactNode;
}

/** A symbol drawn from paths, sharp at any size. What it means is said by the control around it. */
export const SvgIcon = ({
  name,
  d,
  viewBox = '0 0 1024 1024',
  fill = '#333',
  width = 124,
  height = 124,
  svgProps,
  pathProps,
  children,
}: SvgIconProps) => (
  <Svg width={width} height={height} viewBox={viewBox} {...svgProps}>
    {[(name ? svgPaths[name] : d) ?? []].flat().map((path, place) => (
      <Path key={place} d={path} fill={fill} stroke={fill} {...pathProps} />
    ))}
    {children}
  </Svg>
);
