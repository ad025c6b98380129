import {act, fireEvent, render, screen} from '@testing-library/react';
import {ReviewImageModal} from '@/app/components/answers/large-view/ReviewImageModal';
import {OverlayHost} from '@/app/components/kit/overlay/overlays';
import {VideoPlayer} from '@/app/components/kit/video-player/VideoPlayer';
import {COUNTRY_CN, setCountryByKey} from '@/constants/countries';
import {TestType} from '@/constants/tests';
import {chain} from '@/localization/catalogue';
import {PreviewVideoButton} from './home/PreviewVideoButton';
import {TextSection} from './test-template/story-book-combo/TextSection';
import {WritingTask} from './test-template/writing-combo/WritingTask';

const press = (name: string) => act(async () => fireEvent.click(screen.getByRole('button', {name})));

test('a child can read the text of a story in large letters', async () => {
  const story = 'Pip wakes up.';
  render(<TextSection sentence={story} />, {wrapper: OverlayHost});
  await press(chain.test.originalArticle);
  expect(screen.getByRole('dialog').textContent).toContain(story);
  await press(chain.test.close);
  expect(screen.queryByRole('dialog')).toBeNull();
});

test('a child can see the picture that it is to write about, and the video that prepares for a test', async () => {
  setCountryByKey(COUNTRY_CN);
  const [duck, film] = ['https://files.example.com/duck.jpg', 'https://files.example.com/film.mp4'];
  const showPicture = jest.spyOn(ReviewImageModal, 'show').mockImplementation();
  const showVideo = jest.spyOn(VideoPlayer, 'show').mockImplementation();
  const {rerender} = render(
    <>
      <WritingTask testInfo={{logoUri: duck} as never} instruction="" instructionEn="" />
      <PreviewVideoButton testInfo={{previewHD: [film]}} testType={TestType.Preview} />
    </>,
  );
  await press(chain.test.showPicture);
  await press(chain.lesson.previewVideo);
  expect([showPicture.mock.lastCall?.[0], showVideo.mock.lastCall?.[0]]).toEqual([{url: duck}, film]);
  rerender(<PreviewVideoButton testInfo={{}} testType={TestType.Preview} />);
  expect(screen.queryByRole('button')).toBeNull();
});
