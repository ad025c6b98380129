import {render, screen} from '@testing-library/react';
import {TestComboType} from '@/constants/tests';
import {chain} from '@/localization/catalogue';
import {WritingReviewContent} from './WritingReviewContent';

const task = {
  testInfo: {id: 5, type: TestComboType.WritingCombo, category: 'writing'},
  instruction: '写一写',
  instructionEn: 'Write',
};

test.each([
  ['words', {reviewText: 'Well done!'}, 0],
  ['words and a picture', {reviewText: 'Well done!', reviewImage: '/marked.jpg'}, 1],
])('a child reads its text and what the teacher says of it, in %s', (_, review, pictures) => {
  render(<WritingReviewContent text="I like cats." review={review} {...task} />);
  screen.getByText(/I like cats/);
  screen.getByText('Well done!');
  expect(screen.queryAllByRole('button', {name: chain.test.showPicture})).toHaveLength(pictures);
});
