import type {Needs} from '../screens.ts';

export const needs: Needs = {
  'ToDoListPage, signed out': {isGuest: true},
};
