import type { State } from '~/component/status/State';
import { look } from '../look';

const over = look.over;
/** How a check-up stands, by the server's word. */
export const statusEnum: Record<string, State | undefined> = {
  SUCCESS_APPOINTMENT: { text: '预约中', color: look.booked },
  INSPECTING: { text: '体检中', color: look.running },
  OVER: { text: '已体检', color: over },
  ABSENT: { text: '已请假', color: over },
  CANCEL: { text: '已取消', color: over },
};

interface HealthGrade {
  value: string;
  color: string;
  /** Marks of the gauge: up to the score, and beyond it. */
  less: string;
  more: string;
  /** A sign of the icon font. */
  face: string;
}

export const healthConfig: Record<string, HealthGrade | undefined> = {
  HEALTH: { value: '健康', color: look.healthy, less: look.healthy, more: look.healthyPale, face: 'smiley' },
  SUB_HEALTH: { value: '亚健康', color: look.soso, less: look.soso, more: look.sosoPale, face: 'smileyMeh' },
  SICKNESS: { value: '不健康', color: look.sick, less: look.sick, more: look.sickPale, face: 'smileySad' },
};
