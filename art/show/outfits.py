"""The picture of the spectators in the round: a row for each of eight outfits, laid out as `PATCHES` says.

As for the flat crowd, its channels are amounts of skin, shirt and white.
"""
import numpy as np

from drawing import Sheet
from sheets import everything, pixels, save

SKIN, SHIRT, WHITE, BLACK = (1, 0, 0), (0, 1, 0), (0, 0, 0.9), (0, 0, 0.07)
BROWN, GINGER, GREY, DENIM = (0.33, 0, 0), (0.62, 0, 0), (0.08, 0, 0.62), (0, 0.14, 0.17)

# From where to where across a row. The head is unrolled all the way round, the trunk's front and back share one patch.
WIDTH, ROWS = 400, 8
PATCHES = dict(head=(0, 200), trunk=(200, 300), skin=(300, 320), hair=(320, 340), shirt=(340, 360), white=(360, 380),
               denim=(380, 400))
OUTFITS = [(BROWN, '', 'hoops', 0.4), (BLACK, 'beard', 'star', 0.6), (GINGER, '', 'yoke', 1), (BLACK, 'glasses', 'scarf', 0.2),
           (GREY, 'moustache', 'hoops', 0.3), (BROWN, 'paint', 'star', 1), (BLACK, '', 'yoke', 0.8),
           (GINGER, 'beard', 'scarf', 0.5)]


def head(s, hair, mark, mouth):
    if mark == 'paint':
        s.fill(s.box(60, 0, 100, 100), SHIRT)
    if mark == 'beard':
        s.fill(s.box(52, 61, 148, 100, 8), hair)
    s.fill(s.box(0, 0, 200, 68) - s.box(58, 29, 142, 100, 16), hair)
    for side in (-1, 1):
        x = 100 + side * 13
        s.fill(s.oval(x, 49, 7, 7.6), WHITE)
        s.fill(s.oval(x - side, 49.5, 4, 4.8), BLACK)
        s.fill(s.line([(x + side * 7, 38.5), (x - side * 5, 36.5)], 3), tuple(amount * 0.7 for amount in hair))
        if mark == 'glasses':
            s.fill(s.ring(x, 49, 12, 9.5), BLACK)
    lips = s.oval(100, 67, 14, 5 + 9 * mouth) & s.box(0, 67, 200, 100)
    s.fill(lips, (0.22, 0, 0))
    s.fill(lips & s.box(0, 0, 200, 70.5), WHITE)
    if mark == 'moustache':
        s.fill(s.oval(91, 65, 10, 4) | s.oval(109, 65, 10, 4), hair)


def row(hair, mark, trim, mouth):
    s = Sheet(2 * WIDTH, 200, across=WIDTH, samples=2)
    s.fill(everything(s), SKIN)
    head(s, hair, mark, mouth)
    for name, colour in dict(trunk=SHIRT, hair=hair, shirt=SHIRT, white=WHITE, denim=DENIM).items():
        left, right = PATCHES[name]
        s.fill(s.box(left, 0, right, 100), colour)
    s.fill({'hoops': s.box(200, 48, 300, 58) | s.box(200, 65, 300, 71), 'yoke': s.box(200, 0, 300, 28) | s.box(200, 78, 300, 86),
            'star': s.star(250, 50, 24, 11), 'scarf': s.box(200, 0, 300, 20) | s.box(254, 0, 272, 66, 3)}[trim], WHITE)
    return pixels(s)[..., :3]


if __name__ == '__main__':
    save('outfits', np.vstack([row(*outfit) for outfit in OUTFITS]))
