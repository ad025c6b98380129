// Writes the app's animations into `src/art/animations`, from the mascot's own drawings: `node scripts/animations.mjs`.
// Lengths inside a part are the mascot's (middle of the head 0, 0); layers on top come first.
import fs from 'node:fs';
import path from 'node:path';
import {root} from './setup.mjs';

const art = path.join(root, 'src', 'art');
const round = value => Math.round(value * 100) / 100;

// ---- Drawings in, shapes out ----

const color = hex => [1, 3, 5].map(at => round(parseInt(hex.slice(at, at + 2), 16) / 255));

/** How far the handles of a quarter of a circle reach, for a radius of 1. */
const HANDLE = 0.5523;

/** The outlines of an SVG path as points with their handles. Arcs are halves of upright ellipses, as the drawings use. */
function outlines(d) {
  const all = [];
  let at = [0, 0];
  let last = [0, 0];
  let lastKind = '';
  let line;
  const move = to => {
    line = {i: [[0, 0]], o: [[0, 0]], v: [to], c: false};
    all.push({ty: 'sh', ks: {a: 0, k: line}});
    at = to;
  };
  const curve = (a, b, to) => {
    line.o[line.o.length - 1] = [a[0] - at[0], a[1] - at[1]];
    line.v.push(to);
    line.i.push([b[0] - to[0], b[1] - to[1]]);
    line.o.push([0, 0]);
    last = b;
    at = to;
  };
  const counts = {m: 2, l: 2, h: 1, v: 1, c: 6, s: 4, q: 4, t: 2, a: 7, z: 0};
  for (const [, letter, rest] of d.matchAll(/([a-z])([^a-z]*)/gi)) {
    const kind = letter.toLowerCase();
    const numbers = (rest.match(/-?(?:\d*\.\d+|\d+)/g) ?? []).map(Number);
    do {
      const own = numbers.splice(0, counts[kind]);
      const base = letter === kind ? at : [0, 0];
      const point = index => [own[index] + base[0], own[index + 1] + base[1]];
      const mirrored = kinds => (kinds.includes(lastKind) ? [2 * at[0] - last[0], 2 * at[1] - last[1]] : at);
      const quadratic = (by, to) => {
        const from = at;
        const toward = end => [end[0] + ((by[0] - end[0]) * 2) / 3, end[1] + ((by[1] - end[1]) * 2) / 3];
        curve(toward(from), toward(to), to);
        last = by;
      };
      if (kind === 'm') move(point(0));
      else if (kind === 'l') curve(at, point(0), point(0));
      else if (kind === 'h') curve(at, [own[0] + base[0], at[1]], [own[0] + base[0], at[1]]);
      else if (kind === 'v') curve(at, [at[0], own[0] + base[1]], [at[0], own[0] + base[1]]);
      else if (kind === 'c') curve(point(0), point(2), point(4));
      else if (kind === 's') curve(mirrored('cs'), point(0), point(2));
      else if (kind === 'q') quadratic(point(0), point(2));
      else if (kind === 't') quadratic(mirrored('qt'), point(0));
      else if (kind === 'a') {
        const [rx, ry, , , sweep] = own;
        const to = point(5);
        const from = at;
        const run = [(to[0] - from[0]) / 2, (to[1] - from[1]) / 2];
        const side = sweep ? 1 : -1;
        const rise = [(side * run[1] * rx) / ry, (-side * run[0] * ry) / rx];
        const sum = (start, a, b) => [0, 1].map(axis => start[axis] + a * run[axis] + b * rise[axis]);
        curve(sum(from, 0, HANDLE), sum(from, 1 - HANDLE, 1), sum(from, 1, 1));
        curve(sum(from, 1 + HANDLE, 1), sum(to, 0, HANDLE), to);
      } else {
        line.c = true;
        at = line.v[0];
      }
      lastKind = kind;
    } while (numbers.length);
  }
  for (const {ks} of all) for (const name of ['i', 'o', 'v']) ks.k[name] = ks.k[name].map(pair => pair.map(round));
  return all;
}

const fill = hex => ({ty: 'fl', c: {a: 0, k: color(hex)}, o: {a: 0, k: 100}, r: 1});
const stroke = (hex, width) => ({
  ...{ty: 'st', c: {a: 0, k: color(hex)}, o: {a: 0, k: 100}},
  ...{w: {a: 0, k: width}, lc: 2, lj: 2},
});
const group = (shapes, transform = {}) => ({ty: 'gr', it: [...shapes, {ty: 'tr', ...place(transform)}]});
const ellipse = (x, y, width, height) => ({
  ...{ty: 'el', p: {a: 0, k: [x, y].map(round)}},
  ...{s: {a: 0, k: [width, height].map(round)}},
});

/** One element of a drawing, with its colours. */
function shape(element) {
  const get = name => new RegExp(`[ <]${name}="([^"]*)"`).exec(element)?.[1];
  const number = name => Number(get(name) ?? 0);
  const drawn = element.startsWith('<path')
    ? outlines(get('d'))
    : [ellipse(number('cx'), number('cy'), 2 * (number('rx') || number('r')), 2 * (number('ry') || number('r')))];
  const full = hex => (hex.length === 4 ? hex.replace(/\w/g, '$&$&') : hex);
  if (get('stroke')) drawn.push(stroke(full(get('stroke')), number('stroke-width')));
  if (get('fill') !== 'none') drawn.push(fill(full(get('fill'))));
  return group(drawn, get('opacity') && {opacity: 100 * number('opacity')});
}

/** What a drawing shows under one of its labels, or before the first, in drawing order. */
function part(file, label) {
  const drawing = fs.readFileSync(path.join(art, file), 'utf8');
  const labelled = drawing.split(label ? `<!-- ${label} -->` : '<svg')[1].split('<!--')[0];
  return labelled.match(/<(path|ellipse|circle) [^>]*>/g).map(shape);
}

// ---- Movement ----

const EASES = {soft: [0.4, 0, 0.4, 1], out: [0.2, 0.6, 0.4, 1], in: [0.6, 0, 0.8, 0.4], even: [0.33, 0.33, 0.67, 0.67]};

/** A value that stays, or one that moves: `moving([0, [1, 1]], [20, [2, 2], 'out'])`, with frame, value and pace. */
const moving = (...frames) => ({frames});
const keyframes = frames =>
  frames.map(([t, value, pace = 'soft'], index) => {
    const frame = {t, s: [value].flat()};
    const [x1, y1, x2, y2] = EASES[pace];
    return index === frames.length - 1 ? frame : {...frame, o: {x: x1, y: y1}, i: {x: x2, y: y2}};
  });
const held = value => (value?.frames ? {a: 1, k: keyframes(value.frames)} : {a: 0, k: value});

/** `at` lays the turning point somewhere; without it, it stays where the drawing has it. */
function place({turn, at = turn, scale, rotate, opacity = 100}) {
  const values = {a: turn, p: at, s: scale, r: rotate, o: opacity};
  return Object.fromEntries(
    Object.entries(values)
      .filter(([, value]) => value !== undefined)
      .map(([name, value]) => [name, held(value)]),
  );
}

const backAndForth = (from, to, every, until, pace) =>
  moving(...Array.from({length: until / every + 1}, (_, index) => [index * every, index % 2 ? to : from, pace]));

// ---- Layers ----

/** Layers in the order of their drawing, the last on top. `on` names the layer whose movement one follows. */
function layers(end, list) {
  const numbers = new Map(list.map(({name}, index) => [name, list.length - index]));
  return list
    .map(({name, on, shapes, comp, from = 0, to = end, start = 0, ...transform}, index) => ({
      ...{ty: comp ? 0 : shapes ? 4 : 3, ind: list.length - index, ...(on && {parent: numbers.get(on)})},
      ...{ip: from, op: to, st: start, sr: 1, ks: place(transform)},
      ...(comp && {refId: comp.id, w: comp.w, h: comp.h}),
      ...(shapes && {shapes: [...shapes].reverse()}),
    }))
    .reverse();
}

const comp = (id, w, h, end, list) => ({id, w, h, layers: layers(end, list)});

function write(name, {v = '5.7.0', w, h, frames, assets = [], list, end = frames}) {
  const plain = assets.map(({id, layers: inner}) => ({id, layers: inner}));
  const animation = {v, fr: 60, ip: 0, op: frames, w, h, ddd: 0, assets: plain, layers: layers(end, list), markers: []};
  fs.mkdirSync(path.join(art, 'animations'), {recursive: true});
  fs.writeFileSync(path.join(art, 'animations', `${name}.json`), `${JSON.stringify(animation)}\n`);
}

// ---- The mascot ----

const [ear, innerEar] = part('mascot/loading.svg', 'ears');
const [wave, chin, head] = part('mascot/loading.svg', 'head');
const [face, cheeks, leftEye, rightEye, leftLight, rightLight, nose, smile] = part('mascot/loading.svg', 'face');
const [, , happyEyes, , laugh, tongue] = part('mascot/joy.svg', 'face');
const [body, belly, leapingFeet] = part('mascot/joy.svg', 'body');
const [scarfEnd, scarf] = part('mascot/joy.svg', 'scarf');
const [, , feet] = part('mascot/cheer.svg', 'body');

/** Head with ears and wave on a layer named `head`; the ears follow it a little late. `mood` draws eyes and mouth. */
const headLayers = ({on, tilt, ears, sway, mood, ...transform}) => [
  {name: 'head', on, turn: [0, 46], rotate: tilt, ...transform},
  {name: 'left ear', on: 'head', shapes: [ear, innerEar], turn: [-40, -30], rotate: ears},
  {
    ...{name: 'right ear', on: 'head', shapes: [ear, innerEar], turn: [-40, -30], at: [40, -30]},
    ...{scale: [-100, 100], rotate: mirror(ears)},
  },
  {name: 'wave', on: 'head', shapes: [wave], turn: [0, -44], rotate: sway},
  {name: 'face', on: 'head', shapes: [chin, head, face, cheeks, nose]},
  ...mood.map(layer => ({on: 'head', ...layer})),
];
const mirror = ({frames}) => moving(...frames.map(([t, value, pace]) => [t, -value, pace]));

const blink = (...at) =>
  moving(
    [0, [100, 100]],
    ...at.flatMap(t => [
      [t, [100, 100]],
      [t + 4, [100, 8]],
      [t + 8, [100, 100]],
    ]),
  );

const BRIGHT = {sky: '#7ADFFF', violet: '#9C82FF', pink: '#FF7FA8', yellow: '#FFC338', green: '#4DD99F'};

/** Seven paper streamers, each falling in a picture of its own, and 24 uses of them side by side. */
function streamers() {
  const kinds = [
    ['M-30 0q15-26 30 0t30 0', BRIGHT.sky],
    ['M-24 0q24-30 48 0', BRIGHT.violet],
    ['M-30 0q15-26 30 0t30 0', BRIGHT.pink],
    ['M-36 0q12-22 24 0t24 0t24 0', BRIGHT.yellow],
    ['M-20 0q20-26 40 0', BRIGHT.green],
    ['M-30 0q15-26 30 0t30 0', BRIGHT.violet],
    ['M-24 0q24-30 48 0', BRIGHT.yellow],
  ];
  const width = 400;
  const height = 840;
  const falls = kinds.map(([d, hex], index) => {
    const top = -60 - 55 * (index % 4);
    const turn = 300 + 60 * (index % 3);
    const sway = 200 + 70 * (index % 2 ? -1 : 1);
    return comp(`streamer${index}`, width, height, 180, [
      {
        shapes: [group([...outlines(d), stroke(hex, 17)])],
        at: moving([0, [200, top], 'even'], [60, [sway, top + 480], 'even'], [180, [400 - sway, top + 1440]]),
        rotate: moving([0, 40 * index, 'even'], [180, 40 * index + turn]),
      },
    ]);
  });
  // As one piece reaches the place where the next one began after 47 frames, the shortest animation repeats unseen.
  const list = falls.flatMap((fall, index) => {
    const early = [30, 16, 0, 0, 40, 0, 0][index];
    const starts = early ? [47, 0, -47, -94] : [0, -47, -94];
    return starts.map(start => ({
      ...{comp: fall, start: start - early, from: Math.max(0, start - early), to: 180 + start - early},
      ...{turn: [width / 2, 0], at: [160 + 317 * index, 0], ...(index % 3 === 2 && {scale: [-100, 100]})},
    }));
  });
  return [...falls, comp('streamers', 2224, 840, 180, list)];
}

/** An arm of two parts that turn at shoulder and elbow. The upper part may join in later, while the hands are together. */
const arm = (side, {shoulder, elbow, from, tool = []}) => {
  const isLeft = side === 'left';
  const line = d => group([...outlines(d), stroke('#FF9DB8', 16)]);
  return [
    {
      ...{name: `${side} arm`, on: 'mascot', turn: [28, 70], rotate: isLeft ? mirror(shoulder) : shoulder},
      ...(isLeft && {at: [-28, 70], scale: [-100, 100]}),
    },
    {on: `${side} arm`, shapes: [line('M28 70C37 69 45 65 52 59')], from},
    {name: `${side} forearm`, on: `${side} arm`, turn: [52, 59], rotate: elbow},
    ...(tool.length ? [{on: `${side} forearm`, shapes: tool, turn: [0, 0], at: [71, 33]}] : []),
    {
      on: `${side} forearm`,
      shapes: [line('M52 59C61 52 67 44 71 33'), group([ellipse(71, 33, 18, 18), fill('#FF9DB8')])],
    },
  ];
};

const mascot = (end, {move, squash, lean, arms, feetUp, ...headMoves}) =>
  comp('mascot', 2224, 840, end, [
    {name: 'mascot', turn: [0, 120], at: move, scale: squash, rotate: lean},
    ...(feetUp
      ? [
          {on: 'mascot', shapes: [feet], to: feetUp[0]},
          {on: 'mascot', shapes: [leapingFeet], from: feetUp[0], to: feetUp[1]},
          {on: 'mascot', shapes: [feet], from: feetUp[1]},
        ]
      : [{on: 'mascot', shapes: [feet]}]),
    {on: 'mascot', shapes: [body, belly]},
    {name: 'scarf end', on: 'mascot', shapes: [scarfEnd], turn: [8, 62], rotate: headMoves.sway},
    ...arms,
    {on: 'mascot', shapes: [scarf]},
    ...headLayers({on: 'mascot', ...headMoves}),
  ]);

const paper = streamers();

// ---- Jumping for joy ----

const GROUND = 808;
const jump = mascot(180, {
  move: moving(
    [0, [1112, GROUND]],
    [14, [1112, GROUND], 'out'],
    [27, [1112, GROUND - 120], 'in'],
    [39, [1112, GROUND]],
  ),
  squash: moving(
    [0, [320, 320]],
    [11, [344, 290]],
    [18, [302, 340]],
    [27, [320, 320]],
    [38, [304, 336]],
    [42, [342, 296]],
    [47, [320, 320]],
  ),
  lean: moving([14, 0], [27, 5], [39, 0]),
  tilt: moving([0, 0], [11, -3], [27, 5], [42, -3], [47, 0]),
  ears: moving([4, 0], [13, -8], [20, -16], [31, 10], [40, 6], [45, -8], [47, 0]),
  sway: moving([4, 0], [13, 6], [20, 14], [31, -14], [45, 8], [47, 0]),
  feetUp: [17, 38],
  arms: ['left', 'right'].flatMap(side =>
    arm(side, {
      from: 20,
      shoulder: moving([0, 74], [10, 78], [22, -6], [30, 4], [36, -4], [47, 74]),
      elbow: moving([0, -172], [10, -166], [22, 10], [30, -14], [36, 0], [47, -172]),
    }),
  ),
  mood: [
    {shapes: [leftEye, rightEye, leftLight, rightLight], to: 16},
    {shapes: [happyEyes], from: 16},
    {shapes: [smile], to: 16},
    {shapes: [laugh, tongue], from: 16},
  ],
});
const joy = (frames, end) => ({
  ...{w: 2224, h: 840, frames, end, assets: [...paper, jump]},
  list: [{comp: paper.at(-1)}, {comp: jump}],
});
write('mascotJoyAnimation', joy(47, 180));
write('mascotJoyResultAnimation', joy(48));

// ---- Cheering the child on ----

const flag = part('mascot/cheer.svg').slice(-3);
const hop = (t, height) => [
  [t, [1112, GROUND], 'out'],
  [t + 7, [1112, GROUND - height], 'in'],
  [t + 14, [1112, GROUND]],
];
const bounce = t => [
  [t, [344, 292]],
  [t + 6, [306, 334]],
  [t + 14, [338, 300]],
  [t + 20, [320, 320]],
];
const cheer = mascot(180, {
  move: moving(...hop(29, 80), ...hop(52, 44), ...hop(72, 24)),
  squash: moving([0, [320, 320]], [12, [326, 312]], [18, [320, 320]], ...bounce(28), ...bounce(51), ...bounce(73)),
  lean: moving([0, 0], [28, -3], [42, 3], [64, -2], [84, 0]),
  tilt: moving([0, 0], [14, 5], [28, 5], [38, -6], [56, 5], [76, -4], [92, 0]),
  ears: moving([0, -14], [18, -16], [28, -18], [40, 8], [48, -6], [62, 5], [70, -4], [82, 3], [92, 0]),
  sway: moving([0, 0], [18, 6], [28, 8], [42, -12], [60, 10], [80, -6], [92, 0]),
  arms: [
    ...arm('left', {
      shoulder: moving([0, 70], [28, 74], [38, 0], [52, 26], [60, 4], [72, 26], [80, 6], [92, 12]),
      elbow: moving([0, -60], [28, -90], [38, 8], [52, -50], [60, 4], [72, -46], [80, -6], [92, -16]),
    }),
    ...arm('right', {
      tool: flag,
      shoulder: moving([0, 44], [28, 56], [38, -4], [92, 4]),
      elbow: moving([0, -62], [28, -66], [38, -12], [47, 14], [56, -16], [65, 14], [74, -12], [83, 10], [92, 0]),
    }),
  ],
  mood: [
    {shapes: [leftEye, rightEye, leftLight, rightLight], to: 5},
    {shapes: [happyEyes], from: 5, to: 31},
    {shapes: [leftEye, rightEye, ...part('mascot/cheer.svg', 'face').slice(4, 6)], from: 31},
    {shapes: [smile], to: 31},
    {shapes: [laugh, tongue], from: 31},
  ],
});
write('mascotCheerAnimation', {
  ...{w: 2224, h: 840, frames: 95, assets: [...paper, cheer]},
  list: [{comp: paper.at(-1)}, {comp: cheer}],
});

// ---- A burst of coloured paper ----

const PAPERS = [
  [['#FF8A4C', '#FF714B'], [-150, -58], 260],
  [['#B19CFF', '#9C82FF'], [-96, -92], -220],
  [['#5B8DF6', '#32CDFF'], [-40, -66], 300],
  [['#FFC338', '#F5A31A'], [22, -98], -260],
  [['#A6EBFF', '#7ADFFF'], [80, -70], 200],
  [['#3FD3C2', '#25B8A8'], [146, -48], -300],
  [['#7BE6D6', '#3FD3C2'], [-118, 26], 240],
  [['#FF9DBD', '#FF7FA8'], [112, 34], -200],
];
const box = (x, w, h) => `M${x} ${-h / 2}h${w}v${h}h${-w}z`;
const burst = comp(
  'papers',
  400,
  400,
  60,
  PAPERS.map(([[light, deep], [x, y], turn], index) => {
    const size = 28 + 5 * (index % 3);
    const halves = [
      [box(-size / 2, size / 2, 18), light],
      [box(0, size / 2, 18), deep],
    ];
    const middle = [200, 210];
    return {
      shapes: halves.map(([d, hex]) => group([...outlines(d), fill(hex)])),
      at: moving([0, middle, 'out'], [26, [200 + x, 200 + y]], [60, [200 + x * 1.08, 200 + y + 62]]),
      rotate: moving([0, 40 * index, 'out'], [60, 40 * index + turn]),
      scale: moving([0, [20, 20], 'out'], [14, [110, 110]], [28, [100, 60]], [42, [90, 100]], [60, [70, 60]]),
      opacity: moving([0, 0, 'out'], [5, 100], [42, 100], [60, 0]),
    };
  }),
);
write('ColourBar', {
  ...{v: '5.6.5', w: 350, h: 200, frames: 60, assets: [burst]},
  list: [{comp: burst, turn: [200, 200], at: [176, 142]}],
});

// ---- Waiting with a book ----

const [shadow, letterA, letterB] = part('mascot/loading.svg');
const [cover, leftPage, rightPage, leftHand, rightHand] = part('mascot/loading.svg', 'book');
const grows = delay =>
  moving(
    [0, [100, 100]],
    ...[0, 80, 160].flatMap(t => [
      [t + delay, [100, 100]],
      [t + delay + 20, [128, 128]],
      [t + delay + 40, [100, 100]],
    ]),
  );
const letters = comp('letters', 240, 240, 240, [
  {shapes: [letterA], turn: [0, 0], at: [25, 74], rotate: backAndForth(-14, -4, 40, 240), scale: grows(0)},
  {shapes: [letterB], turn: [0, 0], at: [215, 70], rotate: backAndForth(12, 2, 40, 240), scale: grows(38)},
]);
const leaf = [
  'M0 6C21-4 49-5 64-2V49C49 46 21 47 0 54Z',
  'M0 6C8-18 26-34 46-36V16C30 20 10 34 0 54Z',
  'M0 6C-4-18 -14-40 -24-44V8C-18 14 -6 34 0 54Z',
  'M0 6C-21-4 -49-5 -64-2V49C-49 46 -21 47 0 54Z',
].map(d => outlines(d)[0].ks.k);
const turningPage = (from, hex) => ({
  ...{on: 'book', from, to: from + 34},
  shapes: [
    group([
      {
        ty: 'sh',
        ks: {
          a: 1,
          k: keyframes([
            [from, leaf[0], 'in'],
            [from + 12, leaf[1], 'even'],
            [from + 20, leaf[2], 'out'],
            [from + 34, leaf[3]],
          ]),
        },
      },
      fill(hex),
    ]),
  ],
});
const book = comp('book', 240, 240, 240, [
  {
    name: 'book',
    turn: [0, 30],
    at: moving([0, [120, 180]], [60, [120, 182]], [120, [120, 180]], [180, [120, 182]], [240, [120, 180]]),
  },
  {on: 'book', shapes: [cover, leftPage, rightPage]},
  ...[70, 190].map(from => turningPage(from, '#BDE5F5')),
  {on: 'book', shapes: [leftHand, rightHand], turn: [120, 150], at: [0, 0]},
]);
const reader = comp('reader', 240, 240, 240, [
  {name: 'reader', turn: [0, 46], at: [120, 152], scale: backAndForth([100, 100], [102, 98.5], 48, 240)},
  ...headLayers({
    on: 'reader',
    tilt: moving([0, -3], [66, 4], [104, -3], [186, 4], [224, -3], [240, -3]),
    ears: moving([0, 0], [70, 5], [108, -5], [130, 0], [150, 0], [155, -9], [160, 0], [190, 5], [228, -5], [240, 0]),
    sway: moving([0, 0], [70, -7], [108, 7], [130, 0], [190, -7], [228, 7], [240, 0]),
    mood: [
      {
        ...{shapes: [leftEye, rightEye, leftLight, rightLight], turn: [0, 8]},
        ...{
          at: moving([0, [-3, 9]], [66, [3, 9]], [104, [-3, 9]], [186, [3, 9]], [224, [-3, 9]]),
          scale: blink(20, 86, 148, 206),
        },
      },
      {shapes: [smile]},
    ],
  }),
]);
write('mascotLoadingAnimation', {
  ...{v: '5.6.5', w: 240, h: 240, frames: 240, assets: [letters, reader, book]},
  list: [{shapes: [shadow]}, {comp: letters}, {comp: reader}, {comp: book}],
});

// ---- Short waits ----

/** Dots that jump one after the other, `every` so many frames. */
const dots = ({colors, x, y, gap, size, height, every, frames}) =>
  colors.map((hex, index) => ({
    ...{shapes: [group([ellipse(0, 0, size, size), fill(hex)])], turn: [0, 0]},
    at: moving(
      [0, [x + index * gap, y]],
      ...Array.from({length: frames / every}, (_, turn) => {
        const t = turn * every + index * 8;
        return [
          [t, [x + index * gap, y], 'out'],
          [t + 9, [x + index * gap, y - height], 'in'],
          [t + 18, [x + index * gap, y]],
        ];
      }).flat(),
    ),
  }));

write('loadingAnimation', {
  ...{w: 109, h: 74, frames: 180},
  list: [
    {name: 'peeking', turn: [0, 50], at: [54.5, 56], scale: backAndForth([42, 42], [43.2, 41], 45, 180)},
    ...headLayers({
      on: 'peeking',
      tilt: moving([0, -4], [90, 4], [180, -4]),
      ears: moving([0, 0], [96, 6], [140, 0], [145, -10], [150, 0], [180, 0]),
      sway: moving([0, 6], [96, -6], [180, 6]),
      mood: [{shapes: [leftEye, rightEye, leftLight, rightLight], turn: [0, 8], scale: blink(60)}, {shapes: [smile]}],
    }),
    ...dots({
      colors: ['#32CDFF', '#FFC338', '#FF7FA8'],
      x: 40.5,
      y: 67,
      gap: 14,
      size: 7,
      height: 5,
      every: 45,
      frames: 180,
    }),
  ],
});
write('bufferingAnimation', {
  ...{w: 92, h: 60, frames: 45},
  list: dots({
    colors: ['#32CDFF', '#FFFFFF', '#FF9DB8'],
    x: 22,
    y: 38,
    gap: 24,
    size: 13,
    height: 16,
    every: 45,
    frames: 45,
  }),
});
