import type {Needs} from '../screens.ts';

export const needs: Needs = {
  'VideoVenuePage, signed out': {isGuest: true},
  VideoPage: {from: {route: 'VideoVenuePage', params: {}}, params: {tab: 0, index: 2}},
  'ToDoListPage, signed out': {isGuest: true},
};
