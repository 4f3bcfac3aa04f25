/*
 * Ties the action types of the store to the api functions that answer them. partyAppointment
 * passes the pairs to `loaders` and runs the resulting effects side by side with `all`. A new name
 * in the store needs its pair here before this saga asks for it.
 */
import { all } from 'redux-saga/effects';
import { loaders } from '~/core/request/loading';
import {
  bookCheckup,
  bookedCheckup,
  bookedCheckups,
  cancelCheckup,
  checkupsToPublish,
  decideOnPublicity,
  evaluatePerson,
} from './api';
import { partyAppointmentTypes as types } from './store';

export function* partyAppointment() {
  yield all(
    loaders([
      { type: types.GET_APPOINTMENT_LIST, ask: bookedCheckups },
      { type: types.REQUEST_APPOINTMENT_DETAIL, ask: bookedCheckup },
      { type: types.REQUEST_APPOINTMENT, ask: bookCheckup },
      { type: types.CANCEL_APPOINTMENT, ask: cancelCheckup },
      { type: types.EVALUATE_PERSON, ask: evaluatePerson },
      { type: types.GET_PUBLIC_LIST, ask: checkupsToPublish },
      { type: types.DEAL_PUBLIC, ask: decideOnPublicity },
    ]),
  );
}
