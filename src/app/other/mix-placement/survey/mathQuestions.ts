import apples from '@/art/placement-tasks-videos/math-apples.svg';
import chicks from '@/art/placement-tasks-videos/math-chicks.svg';
import cubes from '@/art/placement-tasks-videos/math-cubes.svg';
import flowers from '@/art/placement-tasks-videos/math-flowers.svg';
import shapes from '@/art/placement-tasks-videos/math-shapes.svg';

/** What a parent is asked about a child's thinking. The answers lead from the first steps to the furthest. */
export const MATH_QUESTIONS = [
  {
    image: chicks,
    title: '1.孩子怎么数图中的小鸡？',
    answers: ['一只一只地数', '五只五只地数，再接着数', '从十开始接着数'],
  },
  {
    image: apples,
    title: '2.孩子怎么算出一共有几个苹果？',
    answers: ['还不会算', '掰着手指算', '在心里算'],
  },
  {
    image: shapes,
    title: '3.孩子在图中看到了什么？',
    answers: ['一个书包', '大大小小的长方形', '能说出一共有几个长方形'],
  },
  {
    image: cubes,
    title: '4.孩子在这幅图中看到了什么？',
    answers: ['一座小塔', '许多小方块', '能说出一共有几个小方块'],
  },
  {
    image: flowers,
    title: '5.孩子会怎么接着摆花？',
    answers: ['摆很多花', '知道下一组有几朵', '知道几朵，也知道红花在哪'],
  },
];

export const ANSWER_KEYS = ['A', 'B', 'C'];
