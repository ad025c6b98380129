import {render, screen} from '@testing-library/react';
import {ClozeBlank} from './ClozeBlank';

test('a child sees which words were right, and none looks right or wrong before', () => {
  render(
    <>
      <ClozeBlank before="" after="" label="open" />
      <ClozeBlank before="" after="" label="right" isCorrect />
      <ClozeBlank before="" after="" label="wrong" isCorrect={false} />
    </>,
  );
  const colors = ['open', 'right', 'wrong'].map(word => getComputedStyle(screen.getByText(word)).color);
  expect(new Set(colors).size).toBe(3);
});
