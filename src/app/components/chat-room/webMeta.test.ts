import {collector, readPreview} from './webMeta';

const URL = 'https://www.example.com/help/';

/** What a page with this head posts. */
function post(head: string) {
  document.head.innerHTML = head;
  const posted = jest.spyOn(window, 'postMessage').mockImplementation();
  // Web views run the script in the same way.
  (0, eval)(collector(['title', 'meta', 'link']));
  return String(posted.mock.lastCall?.[0]);
}

test.each([
  [
    'the title for other sites comes before its own',
    `<title>Page</title><meta property="og:title" content="Help"><meta name="description" content="All answers">
     <link rel="icon" href="icon.png">`,
    {title: 'Help', description: 'All answers', icon: `${URL}icon.png`},
  ],
  ['a page may say nothing', '<link rel="icon">', {}],
])('the preview of a page: %s', (_, head, preview) => expect(readPreview(post(head), URL)).toEqual(preview));

test('what one of our own pages posts for sharing comes before its tags', () => {
  const data = {shareTitle: 'Move a class', shareDesc: 'Free until the day before', icon: 'javascript:alert(1)'};
  const preview = readPreview(JSON.stringify({data, title: [{innerText: 'Page'}]}), URL);
  expect(preview).toEqual({title: 'Move a class', description: 'Free until the day before', icon: undefined});
  expect(() => readPreview('ready', URL)).toThrow();
});
