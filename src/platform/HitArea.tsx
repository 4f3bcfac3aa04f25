interface HitAreaProps {
  left: number;
  right: number;
  top: number;
  bottom: number;
}

/** The phone itself takes touches beside a small button (`hitSlop`). */
export const HitArea = (_around: HitAreaProps) => null;
