"""Percy Tinplate: a beaked visor, a plume, shoulder plates far too large, and an arrow that he has not noticed."""
import numpy as np

import sockets
from cast.builds import LANKY
from costume.forms import ball, disc, rod, slab, strand, turned
from costume.garments import skirt
from costume.hairdos import face_opening, shell
from costume.paints import BLACK, GOLD, IRON, RED, STEEL, TEAM, TEAM_SECOND, WOOD
from geometry.sculpt import blend, carve, common, egg, limb
from looks import BLOND, FAIR, GREEN, LONG, Expression, Look

LOOK = Look(LANKY, LONG, Expression(eyes=1.15, lids=0.04, frown=-0.45, brows=1.1, open=0.6, mouth=0.95),
            FAIR, BLOND, GREEN, hair=None, beard=('moustache',), marks=('plaster',))


def bascinet(points):
    whole = blend(0.06, egg(points, (0, 0.0, -0.005), (0.165, 0.2, 0.178)),
                  limb(points, (0, 0.1, -0.01, 0.1), (0, 0.25, -0.04, 0.012)))
    return carve(0.012, common(0.015, whole, -0.17 - points[:, 1]), face_opening(points, half_width=0.116, bottom=-0.25))


def slits(area):
    x = np.abs(area.x - 0.5)
    area.fill((np.abs(area.y - 0.7) < 0.045) & (x > 0.03) & (x < 0.33), BLACK.colour)
    area.fill((np.abs(area.y - 0.3) < 0.1) & (x % 0.09 > 0.055) & (x < 0.3), BLACK.colour)
    area.fill(np.abs(area.y - 0.5) > 0.43, GOLD.colour)


def dress(outfit):
    head = outfit.head
    head.add(shell(bascinet, 560), STEEL)
    head.pair(disc(0.034, 0.03, dome=0.01).at((0.178, 0.015, 0), yaw=90), GOLD, small=True)

    def beaked(x, y, z):
        taper = 1 - 0.72 * (x / 0.185) ** 4
        return x, y * taper + 0.015 * (1 - taper), z * (1.12 - 0.75 * np.abs(x))
    beak = turned([(-0.15, 0.178, 0.175), (-0.04, 0.185, 0.26), (0.02, 0.183, 0.2), (0.11, 0.178, 0.18)], bend=beaked,
                  turn=(-90, 90), sides=8)
    visor = outfit.hinged(sockets.KNIGHT_VISOR)
    visor.add(beak, STEEL.with_pattern(slits))
    visor.add(beak.inside_out(), IRON)

    plume = [(0, 0.24, -0.05), (0, 0.38, -0.13), (0, 0.39, -0.3), (0, 0.23, -0.44)]
    swung = head.swinging('Plume', plume)
    swung.add(strand(plume, [0.015, 0.06, 0.078, 0.008]), TEAM)
    swung.pair(strand([plume[0], (0.05, 0.33, -0.14), (0.11, 0.31, -0.27), (0.15, 0.18, -0.35)], [0.012, 0.04, 0.05, 0.006]),
               TEAM_SECOND)
    arrow = head.at((0, 0.1, -0.08), roll=14)
    arrow.add(rod((-0.4, 0, 0), (0.33, 0, 0), 0.012), WOOD)
    arrow.add(rod((0.31, 0, 0), (0.42, 0, 0), 0.04, 0), IRON)
    arrow.add(slab([(-0.28, 0), (-0.34, 0.05), (-0.44, 0.05), (-0.4, 0), (-0.44, -0.05), (-0.34, -0.05)],
                   0.012).at(pitch=-25), RED)

    plate = outfit.shoulder.at((0.04, -0.02, 0), roll=-28)
    plate.pair(ball((0.215, 0.2, 0.22), down_to=92), STEEL.banded((0, 0.14, GOLD)), lining=STEEL)
    plate.pair(slab([(-0.15, 0.1), (0.15, 0.1), (0.14, 0.24), (0, 0.29), (-0.14, 0.24)],
                    0.02).at((-0.03, 0, 0), pitch=-4, yaw=90), STEEL)
    outfit.chest.add(turned([(1.58, 0.17, 0.16), (1.64, 0.11, 0.115), (1.69, 0.1, 0.105)]), STEEL)
    skirt(outfit, STEEL.banded((0, 0.12, GOLD), (0.42, 0.47, IRON)), hem=0.86, flare=0.08)
    outfit.shin.pair(ball((0.095, 0.1, 0.07)).at((0, 0, 0.085)), STEEL, small=True)
