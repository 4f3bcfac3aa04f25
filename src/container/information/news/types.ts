/*
 * Gathers the loop request's action names and the comment counter's two in one object.
 */
import { ADD_DISCUSS_NUM, SET_DISCUSS_NUM } from '~/service/comments/discussNum';

export const informationTypes = {
  GET_LOOPS: '@@information/GET_LOOPS',
  GET_LOOPS_SUCCESS: '@@information/GET_LOOPS_SUCCESS',
  GET_LOOPS_FAIL: '@@information/GET_LOOPS_FAIL',
  SET_DISCUSS_NUM,
  ADD_DISCUSS_NUM,
} as const;
