import girl from '@/art/avatar/girl.svg';
import teacher from '@/art/avatar/teacher.svg';
import {RESOURCE_URL} from '@/constants/config';
import {faceOf, GENDER_GIRL} from './Avatar';

const own = 9;

test.each([
  ['an address', {avatarUri: 'FILE:///photo.jpg'}, undefined, {uri: 'FILE:///photo.jpg'}],
  ['a path', {avatarUri: 'avatar/1.png'}, undefined, {uri: `${RESOURCE_URL}/avatar/1.png`}],
  ['a new picture after one that failed', {avatarUri: 'b.png'}, 'a.png', {uri: `${RESOURCE_URL}/b.png`}],
  ["the caller's own in place of a teacher's", {isTeacher: true, defaultAvatar: own}, undefined, own],
  ["a teacher's in place of a broken one", {isTeacher: true, defaultAvatar: {uri: 'a.png'}}, 'a.png', teacher],
  ["a teacher's in place of a photo that failed", {avatarUri: 'a.png', isTeacher: true}, 'a.png', teacher],
  [
    "a girl's in place of a photo that failed",
    {avatarUri: 'a.png', gender: GENDER_GIRL, defaultAvatar: own},
    'a.png',
    girl,
  ],
  ['an unknown gender', {gender: 7}, undefined, undefined],
])('the picture of an avatar: %s', (_, face, failed, source) => expect(faceOf(face, failed)).toEqual(source));
