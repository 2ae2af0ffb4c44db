"""Milo Presto: a very tall hat with cards in its band, a collar like a stage curtain, and a cape."""
import numpy as np

from cast.builds import LANKY
from costume.forms import ring, slab, star, strand, turned
from costume.garments import bow, brim, cape
from costume.hairdos import short_hair
from costume.paints import GOLD, RED, WHITE, cloth, leather
from geometry.mesh import ramp
from looks import BLACK, Expression, Head, Look
from palette import rgb

LOOK = Look(LANKY, Head(jaw=0.82, chin=0.4, chin_drop=0.016, chin_jut=0.012, cheeks=0.95, nose=1.2, nose_width=0.85),
            Expression(eyes=1.2, lids=0.12, frown=0.25, cocked=1.3, brows=1.05, open=0.6, mouth=1.05, smile=1.3),
            rgb('#E8B48A'), BLACK, rgb('#20B8B0'), hair=None, beard=('tuft',))

SILK, SATIN = leather('#3C2A78'), cloth('#E0284E')


def ace(area):
    area.fill(np.abs(area.x - 0.5) / 0.3 + np.abs(area.y - 0.6) / 0.28 < 1, RED.colour)


def dress(outfit):
    head = outfit.head
    head.add(short_hair(0.018), outfit.hair)
    curl = [(0.004, -0.07, 0.16), (0.05, -0.074, 0.15), (0.1, -0.06, 0.135), (0.115, -0.025, 0.13), (0.092, -0.018, 0.135)]
    head.pair(strand(curl, [0.008, 0.011, 0.008, 0.005, 0.003], across=(0, 0, 1)), outfit.hair, small=True)

    hat = head.at((0, 0.118, -0.005), pitch=-9, roll=-9)
    hat.add(brim((0.12, 0.135), (0.25, 0.245), lambda x, y, z: (x, y + 0.06 * ramp(np.abs(x), 0.12, 0.3), z)), SILK)
    hat.add(turned([(0, 0.138, 0.152), (0.13, 0.13, 0.14), (0.28, 0.15, 0.158), (0.41, 0.195, 0.2), (0.41, 0)], sides=8), SILK)
    hat.add(ring((0.136, 0.15), (0.01, 0.042)).finer_afar(2).at((0, 0.055, 0)), SATIN)
    card = slab([(-0.042, 0), (0.042, 0), (0.042, 0.13), (-0.042, 0.13)], 0.006)
    for index, roll in enumerate((12, -22)):
        hat.add(card.at((0.085 + 0.012 * index, 0.07, 0.125 + 0.006 * index), pitch=5, roll=roll, yaw=32),
                WHITE.with_pattern(ace), small=index == 0)
    for x, y, size in ((-0.06, 0.24, 0.042), (0.03, 0.33, 0.028), (-0.1, 0.35, 0.022)):
        reach = np.interp(y, (0.13, 0.28, 0.41), (0.14, 0.158, 0.2))
        hat.add(slab(star(5, size, size * 0.45), 0.008).at((x, y, np.sqrt(reach ** 2 - x * x)), pitch=12, yaw=x * 380), GOLD,
                small=True)

    collar = turned([(1.6, 0.13, 0.12, -0.02), (1.74, 0.24, 0.2, -0.04), (1.9, 0.4, 0.25, -0.06)], turn=(80, 280), sides=8)
    outfit.chest.add(collar, SILK)
    outfit.chest.add(collar.inside_out(), SATIN)
    cape(outfit, SATIN, hem=0.74, width=0.42, scallops=3)
    bow(outfit.chest.at((0, 1.635, 0.14), pitch=-20), SATIN, 0.075)
