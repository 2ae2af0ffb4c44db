"""Maximus Vox: a crest as wide as his shoulders, plate on plate, and a mouth that is never shut."""
from dataclasses import replace

import numpy as np

from cast.builds import ATHLETE
from costume.forms import ball, disc, ring, sheet, slab, turned
from costume.garments import belt, skirt
from costume.hairdos import short_hair
from costume.paints import BRASS, BROWN, GOLD, STEEL, combed
from looks import COFFEE, HAZEL, OLIVE, Expression, Head, Look
from palette import rgb

LOOK = Look(ATHLETE, Head(jaw=1.1, chin=1.4, chin_drop=0.02, chin_jut=0.012, nose=1.3, nose_hook=0.012, nose_tilt=-0.003),
            Expression(eyes=1.05, lids=0.1, frown=0.6, cocked=0.7, brows=1.4, open=1.3, mouth=1.05, smile=0.7),
            OLIVE, COFFEE, HAZEL, hair=None, marks=('stubble',))

HORSEHAIR = combed(rgb('#E22A34'), gloss=0.1)


def strips(area):
    along = area.x * 14 % 1
    area.fill(area.y < 0.14, GOLD.colour)
    area.fill(along < 0.14, rgb('#2E1A12'))


def crest(u, v):
    """A brush from ear to ear: u runs round its section, v along its arc."""
    arc, section = np.radians(-88 + 176 * v), u * 2 * np.pi
    ends = np.clip(np.minimum(v, 1 - v) * 30, 1e-4, 1) ** 0.5
    reach = 0.27 + 0.1 * np.sign(np.cos(section)) * np.abs(np.cos(section)) ** 0.5
    return reach * np.sin(arc), reach * np.cos(arc), np.sin(section) * (reach - 0.1) * 0.22 * ends


def dress(outfit):
    outfit.head.add(short_hair(), outfit.hair)
    helmet = outfit.head.at((0, 0.085, 0), pitch=-6)
    helmet.add(ball((0.156, 0.135, 0.174), down_to=90).finer_afar(2), BRASS)
    helmet.add(ring((0.156, 0.174), (0.011, 0.018)).at((0, 0.008, 0)), GOLD, small=True)
    helmet.add(turned([(0.01, 0.15, 0.17), (0.03, 0.17, 0.225), (0.045, 0.14, 0.16)], turn=(-80, 80)), GOLD)
    guard = turned([(-0.19, 0.21, 0.24), (-0.14, 0.168, 0.185), (0, 0.162, 0.18)], turn=(105, 255)).finer_afar(2)
    helmet.add(guard, BRASS, lining=BROWN)
    cheek = slab([(-0.045, 0), (0.05, 0), (0.035, -0.09), (0.06, -0.15), (0.03, -0.22), (-0.04, -0.16)], 0.016)
    helmet.pair(cheek.at((0.15, 0.01, 0.055), pitch=4, yaw=-104), BRASS)
    helmet.add(disc(0.03, 0.02, dome=0.012).at((0, 0.085, 0.14), pitch=-35), GOLD, small=True)
    plume = helmet.at((0, 0.0, -0.01))
    middle = np.stack(crest(np.full((121, 1), 0.25), np.linspace(0, 1, 121)[:, None]), axis=-1) * (1, 1, 0)
    brush = sheet(crest, middle).mapped(lambda x, y, z: (0.5 + np.arctan2(x, y) / np.pi, np.hypot(x, y) * 2.6))
    plume.add(brush, HORSEHAIR)
    plume.add(ring(0.17, (0.022, 0.03), turn=(-90, 90)).at(pitch=-90), GOLD)

    for layer, (size, tilt) in enumerate(((0.172, -16), (0.162, -46), (0.15, -70))):
        plate = outfit.shoulder.at((0.045 * layer, -0.04 * layer, 0), roll=tilt)
        shell = ball((size * 0.95, size * 0.92, size * 1.12), down_to=68)
        plate.pair(shell, STEEL.banded((0, 0.2, GOLD)), lining=STEEL)
    skirt(outfit, replace(BROWN, pattern=strips), hem=0.8)
    belt(outfit, BROWN)
