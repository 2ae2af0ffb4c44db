"""A firework rocket that stands on its fins, its nose along +z."""
from palette import BLUE, GOLD, GREEN, RED, VIOLET, WHITE
from propfile import PropFile
from shapes import IRON, gem, moved, painted, turned

SIDES, RADIUS, FOOT, SHOULDER, TIP, STRIPES = 10, 0.19, 0.3, 1.1, 1.62, 5


def rocket(colour, trim):
    step = (SHOULDER - FOOT) / STRIPES
    pieces = [painted(turned([(RADIUS, FOOT + step * (stripe + 1)), (RADIUS, FOOT + step * stripe)], SIDES),
                      WHITE if stripe % 2 else colour, gloss=0.6) for stripe in range(STRIPES)]
    pieces += [painted(turned([(0, TIP), (0.16, SHOULDER + 0.27), (0.29, SHOULDER)], SIDES), trim, gloss=1),
               painted(turned([(0.29, SHOULDER), (RADIUS, SHOULDER)], SIDES), trim),
               painted(turned([(RADIUS, FOOT), (0.09, FOOT - 0.04), (0.14, 0.14), (0, 0.16)], SIDES), IRON)]
    fin = painted(gem([(0.16, 0.72), (0.42, 0.34), (0.44, 0), (0.16, 0.3)], 0.09), trim, gloss=0.6)
    return moved(pieces + [piece for yaw in (0, 120, 240) for piece in moved([fin], turn=(0, yaw, 0))], turn=(90, 0, 0))


def build():
    for number, colours in enumerate([(RED, GOLD), (BLUE, RED), (VIOLET, GREEN)], 1):
        file = PropFile()
        file.part('RocketModel', rocket(*colours))
        file.save(f'rocket_{number}')
