/*
 * Describes a service of a centre and how it is requested: as a paged list narrowed by centre and
 * name, or as one record by its id. The single record goes through `toBenefit`, which applies
 * `text` to the weekdays of both sets of hours; the list is requested without that step.
 */
import { fields, text } from '~/core/request/fields';
import { paged } from '~/core/request/paged';
import type { Cover } from '../centres/api';
import { getOne } from '../getOne';

interface Hours {
  /** Weekdays as digits, 1 for Monday. */
  openRange?: string;
  startDate?: string;
  endDate?: string;
}

/** Something that a service centre does for whoever comes. */
export interface ServiceBenefitRecord {
  id: string;
  name?: string;
  serviceCenterName?: string;
  address?: string;
  phone?: string;
  /** "party": members only. */
  object?: string;
  workDay?: Hours;
  restDay?: Hours;
  intro?: string;
  coverList?: Cover[];
  carouselList?: Cover[];
}

export const benefits = paged<ServiceBenefitRecord, { serviceCenterId: string; name: string }>((page, filter) => ({
  url: '/api/service/benefit/list',
  query: { ...page, ...filter },
}));
const toHours = fields<Hours>({ openRange: text });
const toBenefit = fields<ServiceBenefitRecord>({ workDay: toHours, restDay: toHours });
export const getBenefit = async (id: string) =>
  toBenefit(await getOne<ServiceBenefitRecord>('便民服务', '/api/service/benefit/getById', { id }));

/**
 * Just the exact "party" gives 党员; a missing or unknown value reads as 所有人.
 */
export const audience = (object?: string): string => (object === 'party' ? '党员' : '所有人');
