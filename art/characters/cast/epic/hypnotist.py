"""Mira Mesmer: a great spiral behind her head, two small ones in her eyes, and a watch that swings from her hair."""
import numpy as np

from body.head import EYE_X, EYE_Y
from cast.builds import NIMBLE, TAPERED
from costume.forms import ball, disc, ring, rod, slab, star, strand
from costume.garments import belt, fan, skirt
from costume.hairdos import framing, hairdo
from costume.outfit import LOOSE
from costume.paints import GOLD, WHITE, cloth, leather, shiny
from geometry.mesh import ramp
from geometry.sculpt import common, egg
from looks import Expression, Look
from palette import rgb
from textures.faces import eye_shadow

VIOLET, PLUM = leather('#7A2CE0'), cloth('#43207E')


def swirling_eyes(face, look):
    for side in (1, -1):
        x, y = face.x - side * (EYE_X - 0.004), face.y - EYE_Y
        reach = np.hypot(x, y)
        iris = (reach < 0.019) & (y < 0.019) & (y > -0.019)
        face.fill(iris, PLUM.colour)
        face.fill(iris & ((reach / 0.0085 - np.arctan2(y, x) / (2 * np.pi)) % 1 < 0.5), look.iris)


def spiral(area):
    x, y = area.x - 0.5, area.y - 0.5
    area.fill(ramp(np.sin(np.hypot(x, y) * 40 - 2 * np.arctan2(y, x)), -0.15, 0.15), WHITE.colour)


LOOK = Look(NIMBLE, TAPERED,
            Expression(eyes=1.35, lids=0.15, frown=0.25, cocked=0.8, brows=0.65, smirk=0.6, mouth=0.75, bow=1),
            rgb('#B87A50'), rgb('#20C4C0'), rgb('#FF8CF0'), hair=None, marks=('lashes', 'lips', eye_shadow('#8A3CF0')),
            top_marks=(swirling_eyes,), lipstick=rgb('#7A1E8C'))


def sleek(points):
    x, y, z = points.T
    cut = common(0.012, egg(points, (0, 0.0, -0.005), (0.17, 0.2, 0.172)), -0.11 - y - 0.6 * z)
    return framing(points, cut, top=0.102, half_width=0.118, squareness=4)


def dress(outfit):
    head = outfit.head
    head.add(hairdo(sleek, 460), outfit.hair)
    head.add(ring((0.137, 0.139), 0.008).at((0, 0.122, -0.003)), GOLD, small=True)
    head.add(ball((0.018, 0.026, 0.012)).at((0, 0.118, 0.142)), shiny('#FF3CC8'), small=True)

    halo = head.at((0, 0.2, -0.17), pitch=4, scale=0.92)
    halo.add(disc(0.33, 0.02, sides=12), VIOLET.with_pattern(spiral))
    halo.add(ring(0.335, 0.018).at(pitch=90), GOLD)
    for x, _, y in fan(5, 0.39, turn=(-80, 80)):
        halo.add(slab(star(4, 0.065, 0.028), 0.02).at((x, y, 0), roll=-np.degrees(np.arctan2(x, y))), GOLD)

    hook = [(0, 0.19, 0.02), (0.06, 0.29, 0.1), (0.18, 0.29, 0.16), (0.24, 0.22, 0.17)]
    head.add(strand(hook, [0.022, 0.016, 0.011, 0.007]), outfit.hair, small=True)
    watch = head.swinging('Watch', [hook[-1], (0.24, 0.06, 0.17)], LOOSE)
    watch.add(rod(hook[-1], (0.24, 0.09, 0.17), 0.004), GOLD, small=True)
    watch.add(disc(0.048, 0.02).at((0.24, 0.05, 0.17)), GOLD, small=True)
    watch.add(disc(0.037, 0.024).at((0.24, 0.05, 0.17)), VIOLET.with_pattern(spiral), small=True)

    outfit.shoulder.pair(strand([(-0.07, 0.08, 0), (0.08, 0.09, 0), (0.26, 0.19, 0)], [(0.12, 0.05), (0.14, 0.075), 0.006],
                                across=(0, 0, 1)), PLUM)
    skirt(outfit, PLUM.banded((0, 0.14, GOLD)), hem=0.78, flare=0.14, points=4)
    belt(outfit, GOLD, height=0.04)
