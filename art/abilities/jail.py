"""The sheriff's cell. Its roof is bars too, so that the prisoner is seen from above."""
import numpy as np

from drawing import polar
from palette import NIGHT
from propfile import PropFile, swing
from shapes import GOLD, IRON, STEEL, WOOD, ball, block, circle, gem, hoop, moved, painted, rod

HALF, HEIGHT, BAR = 1.05, 2.65, 0.045
LANDS, DROP_SECONDS, DROP_HEIGHT = 0.3, 0.9, 7
BARS = np.linspace(-HALF, HALF, 6)[1:-1]


def star():
    outline = [polar(0, 0, 0.24 if corner % 2 else 0.44, corner * 30) for corner in range(12)]
    knobs = [ball((x, y, 0), 0.055, sides=5) for x, y in outline[::2]]
    return [painted(piece, GOLD, gloss=1) for piece in (gem(outline, 0.2), *knobs)]


def padlock():
    shackle = moved([painted(hoop(circle(0.12, 8), 0.035), STEEL, gloss=1)], (0, 0.17, 0))
    return [*shackle, painted(block((0, 0, 0), (0.38, 0.32, 0.14)), GOLD, gloss=1),
            painted(block((0, -0.01, 0), (0.06, 0.16, 0.15)), NIGHT)]


def side():
    beams = [painted(block((0, height, HALF), (2 * HALF, 0.26, 0.2)), WOOD) for height in (0.13, HEIGHT)]
    bars = [painted(rod((x, 0.2, HALF), (x, HEIGHT, HALF), BAR), IRON, gloss=1) for x in BARS]
    rail = painted(block((0, 0.95, HALF), (2 * HALF, 0.09, 0.11)), IRON, gloss=1)
    corner = [painted(block((HALF, HEIGHT / 2, HALF), (0.17, HEIGHT, 0.17)), IRON, gloss=0.6),
              *(painted(block((HALF, height, HALF), (0.3, 0.32, 0.3)), STEEL, gloss=1) for height in (0.16, HEIGHT))]
    return [*beams, *bars, rail, *corner, *moved(star(), (0, HEIGHT, HALF + 0.13))]


def dropping(_, time):
    since = time - LANDS
    height = DROP_HEIGHT * max(1 - (time / LANDS) ** 2, 0) + 0.3 * abs(swing(since, 3, 0.08))
    return (0, height, 0), (4 * swing(since, 4, 0.1), 50 * min(since, 0), 6 * swing(since, 3, 0.1))


def build():
    pieces = [piece for yaw in range(0, 360, 90) for piece in moved(side(), turn=(0, yaw, 0))]
    pieces += [painted(rod((x, HEIGHT, -HALF), (x, HEIGHT, HALF), BAR), IRON, gloss=1) for x in BARS]
    pieces += [piece for way in (-1, 1) for piece in moved(padlock(), (0, 0.72, way * (HALF + 0.1)))]
    file = PropFile()
    file.bone('Cell')
    file.part('Bars', pieces, 'Cell')
    file.motion('Drop', DROP_SECONDS, dropping)
    file.save('jail')
