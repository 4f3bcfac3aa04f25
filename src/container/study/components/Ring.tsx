import Svg, { Circle } from 'react-native-svg';

interface RingProps {
  /** Of the whole drawing. */
  size: number;
  width: number;
  /** How much of the circle it is, from 0 to 1; what is missing lies at the foot. */
  span: number;
  /** From 0 to 1: how much of it is filled, from its left end on. */
  share: number;
  color: string;
  ground: string;
}

/** A ring that is open below and fills up clockwise. */
export function Ring({ size, width, span, share, color, ground }: RingProps) {
  const middle = size / 2;
  const radius = (size - width) / 2;
  const around = 2 * Math.PI * radius;
  const arc = (part: number, stroke: string) => (
    <Circle
      cx={middle}
      cy={middle}
      r={radius}
      fill="none"
      stroke={stroke}
      strokeWidth={width}
      strokeLinecap="round"
      strokeDasharray={`${part * around} ${around}`}
      transform={`rotate(${90 + (1 - span) * 180} ${middle} ${middle})`}
    />
  );
  return (
    <Svg width={size} height={size} style={{ position: 'absolute', top: 0 }}>
      {arc(span, ground)}
      {share > 0 && arc(Math.min(share, 1) * span, color)}
    </Svg>
  );
}
