import {fireEvent, render, screen} from '@testing-library/react';
import {serve} from '@test/serve';
import {iconLabel} from '@/app/components/kit/icon/iconLabels';
import {playSeries} from '@/app/components/kit/video-player/playSeries';
import {AnimationType} from '@/constants/animation';
import {VideoListPage} from './VideoListPage';

jest.mock('@/app/navigation/usePageNavigation', () => ({usePageNavigation: () => ({})}));
jest.mock('@/app/components/kit/video-player/playSeries', () => ({playSeries: jest.fn()}));

test('free songs have no lock, and the pressed one plays, followed by the others', async () => {
  const song = (name: string) => ({name, videoUrl: `https://films/${name}.mp4`});
  serve({'GET /songs/index.json': [{default: [song('Hello'), song('Ducks'), song('Night')]}]});
  render(<VideoListPage type={AnimationType.EnglishSong} />);
  fireEvent.click(await screen.findByText('Ducks'));
  expect(playSeries).toHaveBeenCalledWith({
    series: ['Hello', 'Ducks', 'Night'].map(name => ({uri: song(name).videoUrl})),
    seriesIndex: 1,
  });
  expect(screen.queryByLabelText(iconLabel('locked'))).toBeNull();
});
