"""A boss match's heap: five outsized pucks, numbered from the bottom, which are taken from the top."""
from palette import GOLD, rgb
from propfile import PropFile
from shapes import moved, painted, turned

RADIUS, HEIGHT, SIDES = 0.36, 0.24, 14
RUBBER = rgb('#23263A')

# Place and turn of each.
PUCKS = (((-0.4, 0, -0.22), (0, 0, 0)), ((0.4, 0, -0.2), (0, 0, 0)), ((0, 0, 0.46), (0, 0, 0)),
         ((0.02, HEIGHT, 0), (0, 0, 0)), ((-0.04, 2 * HEIGHT + 0.06, -0.05), (-22, 0, 8)))


def puck():
    rings = (((0, HEIGHT), (0.45 * RADIUS, HEIGHT), GOLD), ((0.45 * RADIUS, HEIGHT), (RADIUS, HEIGHT), RUBBER),
             ((RADIUS, HEIGHT), (RADIUS, 0), RUBBER), ((RADIUS, 0), (0, 0), RUBBER))
    return [painted(turned([start, end], SIDES), colour, gloss=0.7) for start, end, colour in rings]


def build():
    file = PropFile()
    for number, (place, turn) in enumerate(PUCKS, 1):
        file.part(f'Puck {number}', moved(puck(), place, turn))
    file.save('pucks')
