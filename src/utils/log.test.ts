import {log} from './log';

test('passwords, codes and tokens never reach the log', () => {
  const written = jest.spyOn(console, 'log').mockImplementation();
  const circle: Record<string, unknown> = {lesson: 12, access_token: 'SECRET'};
  circle.self = circle;
  const failure = new Error('GET https://api.example.com/s/user/login?mobile=861380&password=SECRET failed');
  log(
    'Authorization: Bearer SECRET',
    circle,
    failure,
    {request: {url: '/s/user/login?password=SECRET', body: {refreshToken: 'SECRET', nested: [failure]}}},
    '{"password":"SECRET","level":3}',
    'password=SECRET, level 4',
    {code: 'SECRET', verifyId: 'SECRET', statusCode: 404},
    JSON.stringify({data: JSON.stringify({pwd: 'my "SECRET', code: 'SECRET SECRET', page: 'shop'})}),
    'ftp://parent:SECRET@example.com/file',
    0,
    undefined,
  );
  const text = written.mock.calls.flat().join('\n');
  expect(text).not.toContain('SECRET');
  for (const kept of [
    '"lesson":12',
    'https://api.example.com/s/user/login',
    '"level":3',
    'level 4',
    '404',
    'shop',
    '@example.com/file',
    '\n0\nundefined',
  ])
    expect(text).toContain(kept);
});
