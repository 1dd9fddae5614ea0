import { range } from '@/foundation/range';
import { box, circle, oval, ray } from './guides';

type DrawingStep = readonly [instruction: string, guides: readonly string[]];

export interface DrawingLesson {
  name: string;
  icon: string;
  steps: readonly DrawingStep[];
}

const SMILEY: DrawingLesson = {
  name: 'Smiley',
  icon: '🙂',
  steps: [
    ['Draw a big circle.', [circle(200, 150, 120)]],
    ['Add two tall ovals for the eyes.', [oval(160, 115, 11, 20), oval(240, 115, 11, 20)]],
    ['Draw a big, happy smile.', ['M140 180Q200 255 260 180']],
    ['Give it two round cheeks.', [circle(115, 158, 14), circle(285, 158, 14)]],
  ],
};

const FACE: DrawingLesson = {
  name: 'Face',
  icon: '👦',
  steps: [
    ['Draw a big oval for the head.', [oval(200, 160, 95, 110)]],
    ['Add an ear on each side.', ['M106 145a19 21 0 1 0 2 40', 'M294 145a19 21 0 1 1 -2 40']],
    [
      'Draw two eyes, with a dot in each.',
      [circle(163, 155, 17), circle(237, 155, 17), circle(165, 157, 5), circle(235, 157, 5)],
    ],
    ['Curve an eyebrow over each eye.', ['M145 127Q163 116 180 125', 'M220 125Q237 116 255 127']],
    ['Add a little nose in the middle.', ['M200 172Q180 200 204 197']],
    ['Draw a wide, open smile.', ['M162 215Q200 224 238 215Q200 274 162 215Z']],
    [
      'Finish with some messy hair.',
      [
        'M110 124Q140 112 152 84Q166 104 196 88Q222 106 246 84Q260 112 290 124M200 50Q192 28 172 26M200 50Q206 24 230 24',
      ],
    ],
  ],
};

const CAT: DrawingLesson = {
  name: 'Cat',
  icon: '🐱',
  steps: [
    ['Draw a wide oval for the head.', [oval(200, 168, 112, 96)]],
    ['Put two pointy ears on top.', ['M106 116L104 32L170 76', 'M294 116L296 32L230 76']],
    ['Draw two eyes.', [oval(158, 150, 10, 17), oval(242, 150, 10, 17)]],
    ['Add a little triangle for the nose.', ['M187 180L213 180L200 195Z']],
    [
      'Curl the mouth out from the nose, both ways.',
      ['M200 195Q192 228 168 212', 'M200 195Q208 228 232 212'],
    ],
    [
      'Draw two long whiskers on each side.',
      ['M140 188L52 172', 'M140 204L56 222', 'M260 188L348 172', 'M260 204L344 222'],
    ],
  ],
};

const DOG: DrawingLesson = {
  name: 'Dog',
  icon: '🐶',
  steps: [
    ['Draw a big, round head.', [oval(200, 150, 92, 105)]],
    [
      'Hang a floppy ear on each side.',
      [
        'M152 60Q90 42 66 120Q50 192 84 196Q104 194 109 166',
        'M248 60Q310 42 334 120Q350 192 316 196Q296 194 291 166',
      ],
    ],
    ['Add two round eyes.', [circle(166, 124, 10), circle(234, 124, 10)]],
    ['Draw an oval for the nose.', [oval(200, 164, 21, 14)]],
    ['Go down from the nose and curl both ways.', ['M200 178v14Q178 216 154 190M200 192Q222 216 246 190']],
    ['Stick out a tongue, with a line down it.', ['M182 203Q178 240 200 240Q222 240 218 203', 'M200 204v18']],
  ],
};

const HOUSE: DrawingLesson = {
  name: 'House',
  icon: '🏠',
  steps: [
    ['Draw a big box for the walls.', [box(100, 145, 200, 130)]],
    ['Put a triangle on top for the roof.', ['M78 145L200 50L322 145Z']],
    ['Add a door in the middle.', [box(178, 200, 44, 75)]],
    [
      'Draw two windows, with a cross in each.',
      [box(118, 170, 42, 42), box(240, 170, 42, 42), 'M139 170v42M118 191h42M261 170v42M240 191h42'],
    ],
    [
      'Finish with a chimney and a curl of smoke.',
      ['M250 89v-29h26v49', 'M263 48Q256 28 280 30Q304 34 304 14'],
    ],
  ],
};

const FLOWER: DrawingLesson = {
  name: 'Flower',
  icon: '🌸',
  steps: [
    ['Draw a small circle for the middle.', [circle(200, 100, 26)]],
    [
      'Go around it with five round petals.',
      [
        'M184.7 79a29 29 0 1 1 30.6 0',
        'M215.3 79a29 29 0 1 1 9.4 29',
        'M224.7 108a29 29 0 1 1 -24.7 18',
        'M200 126a29 29 0 1 1 -24.7 -18',
        'M175.3 108a29 29 0 1 1 9.4 -29',
      ],
    ],
    ['Draw a long stem, straight down.', ['M200 144v138']],
    [
      'Add a leaf on each side of the stem.',
      ['M200 258Q188 202 128 204Q138 262 200 258Z', 'M200 244Q212 188 272 190Q262 248 200 244Z'],
    ],
  ],
};

const FISH: DrawingLesson = {
  name: 'Fish',
  icon: '🐟',
  steps: [
    ['Draw a wide oval for the body.', [oval(190, 168, 105, 70)]],
    ['Add a triangle for the tail.', ['M295 168L362 112L362 224Z']],
    ['Curve a fin on its back.', ['M156 102Q190 42 246 56Q234 84 250 110']],
    ['Give it an eye and a smile.', [circle(130, 150, 11), 'M100 186Q120 204 140 188']],
    [
      'Finish with two stripes and three bubbles.',
      [
        'M180 112Q206 168 180 224',
        'M228 118Q250 168 228 218',
        circle(62, 138, 7),
        circle(48, 102, 11),
        circle(68, 58, 16),
      ],
    ],
  ],
};

const SUN: DrawingLesson = {
  name: 'Sun',
  icon: '☀️',
  steps: [
    ['Draw a circle in the middle.', [circle(200, 150, 64)]],
    ['Add eight rays, all the way around.', range(8).map((n) => ray(45 * n, 80, 120))],
    [
      'Give it two eyes and a smile.',
      [oval(178, 136, 5, 9), oval(222, 136, 5, 9), 'M168 166Q200 202 232 166'],
    ],
  ],
};

const CAR: DrawingLesson = {
  name: 'Car',
  icon: '🚗',
  steps: [
    [
      'Draw a long body, with two gaps underneath.',
      ['M86 208h-42v-42Q44 138 74 138h232Q356 142 356 180v28h-42M246 208h-92'],
    ],
    ['Curve a roof over the top.', ['M92 138Q108 58 164 58h52Q268 58 296 138']],
    ['Add two windows.', ['M116 124Q130 74 166 74h16v50Z', 'M198 124v-50h16Q252 74 272 124Z']],
    [
      'Draw two wheels, with a small circle in each.',
      [circle(120, 208, 34), circle(280, 208, 34), circle(120, 208, 12), circle(280, 208, 12)],
    ],
    ['Finish with a headlight and a door handle.', [circle(332, 170, 10), 'M200 160h24']],
  ],
};

const ROCKET: DrawingLesson = {
  name: 'Rocket',
  icon: '🚀',
  steps: [
    ['Draw a tall body with a pointy top.', ['M200 14Q274 92 238 218h-76Q126 92 200 14Z']],
    ['Add a round window.', [circle(200, 112, 23)]],
    ['Put a fin on each side.', ['M151 158Q108 186 114 250L162 218', 'M249 158Q292 186 286 250L238 218']],
    [
      'Draw a big flame with a small one inside. Blast off!',
      ['M174 218Q166 258 200 288Q234 258 226 218', 'M190 218Q186 240 200 258Q214 240 210 218'],
    ],
  ],
};

const BUTTERFLY: DrawingLesson = {
  name: 'Butterfly',
  icon: '🦋',
  steps: [
    ['Draw a long, thin oval for the body.', [oval(200, 165, 15, 78)]],
    [
      'Add two big wings at the top.',
      [
        'M187 128Q130 36 72 58Q40 84 68 132Q96 172 185 166',
        'M213 128Q270 36 328 58Q360 84 332 132Q304 172 215 166',
      ],
    ],
    [
      'Add two smaller wings under them.',
      ['M126 163Q74 200 94 246Q144 290 187 202', 'M274 163Q326 200 306 246Q256 290 213 202'],
    ],
    ['Curl two feelers up from its head.', ['M196 90Q188 36 164 30', 'M204 90Q212 36 236 30']],
    [
      'Draw a spot on every wing.',
      [circle(108, 106, 22), circle(292, 106, 22), circle(132, 216, 14), circle(268, 216, 14)],
    ],
  ],
};

const STAR: DrawingLesson = {
  name: 'Star',
  icon: '⭐',
  steps: [
    ['Start at the bottom left and go up to the top.', ['M121 272L200 28']],
    ['Go down to the bottom right.', ['M200 28L279 272']],
    ['Go up and across, far to the left.', ['M279 272L72 121']],
    ['Go straight across to the right.', ['M72 121h256']],
    ['Go back down to where you started.', ['M328 121L121 272']],
  ],
};

/** An address names a lesson by its position here. */
export const LESSONS = [SMILEY, FACE, CAT, DOG, HOUSE, FLOWER, FISH, SUN, CAR, ROCKET, BUTTERFLY, STAR];

/** The lesson at a position that was typed or linked; the first one for anything else. */
export const lessonAt = (position: string | undefined): DrawingLesson => LESSONS[Number(position)] ?? SMILEY;

export const guidesOf = (steps: readonly DrawingStep[]): string[] => steps.flatMap(([, guides]) => guides);
