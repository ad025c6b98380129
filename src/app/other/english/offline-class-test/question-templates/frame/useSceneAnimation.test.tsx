import {render} from '@testing-library/react';
import {LottieView} from '@/app/components/kit/lottie-view/LottieView';
import {useSceneAnimation} from './useSceneAnimation';

const mockPlayed: (number | undefined)[][] = [];
jest.mock('@/platform/AnimationPlayer', () => jest.requireActual('@/platform/AnimationPlayer.tsx'));
jest.mock('lottie-react-native', () => {
  const {Component} = jest.requireActual<typeof import('react')>('react');
  /** Ends at once what it plays, unless it repeats it. */
  return class extends Component<{loop: boolean; onAnimationFinish: (isCancelled: boolean) => void}> {
    static defaultProps: object = {loop: true};
    play(...frames: (number | undefined)[]) {
      mockPlayed.push(frames);
      if (!this.props.loop) this.props.onAnimationFinish(false);
    }
    render = () => null;
  };
});

test('on a phone, a question goes on once the animation of its picture has ended', () => {
  let scene!: ReturnType<typeof useSceneAnimation>;
  const picture = {v: '5.7.4', fr: 25, ip: 0, op: 50, layers: []};
  function Question() {
    scene = useSceneAnimation();
    return <LottieView {...scene.props} lottieSource={picture} />;
  }
  render(<Question />);
  const goOn = jest.fn();
  scene.play({begin: 0, end: 25}, goOn);
  expect(mockPlayed).toEqual([[0, 25]]);
  expect(goOn).toHaveBeenCalledTimes(1);
});
