"""Bonny Marlin: a three-cornered hat with a great feather, a mass of curls, a patch and a cutlass."""
import numpy as np

from body.head import EYE_X, EYE_Y
from cast.builds import SPORTY, TAPERED
from costume.forms import ball, disc, ring, rod, slab, strand, turned
from costume.garments import belt, coat_tails
from costume.hairdos import curls, framing, hairdo, scalp
from costume.paints import BROWN, GOLD, RED, STEEL, TEAM, WHITE, combed, leather
from geometry.mesh import ramp
from geometry.sculpt import blend, both_sides
from looks import GREEN, TAN, Expression, Look
from palette import rgb
from textures.faces import INK

FELT = leather('#2E2838')


def eyepatch(face, look):
    face.fill(np.abs(face.y - 0.05 - 0.62 * (face.x + 0.01)) < 0.005, INK)
    face.fill(face.oval(-EYE_X - 0.004, EYE_Y + 0.002, 0.044, 0.035), INK)


LOOK = Look(SPORTY, TAPERED,
            Expression(eyes=1.28, lids=0.12, frown=0.5, cocked=0.9, brows=0.85, open=0.7, smirk=0.8, mouth=1.0, aside=1),
            TAN, rgb('#8E2A1C'), GREEN, hair=None, marks=('lashes', 'lips'), top_marks=(eyepatch,), lipstick=rgb('#B8202E'))


def skull_and_sticks(area):
    x, y = np.abs(area.x - 0.5), area.y
    area.fill((np.abs(np.abs(y - 0.4) - x * 0.62) < 0.04) & (x < 0.4), WHITE.colour)
    area.fill(area.oval(0.5, 0.62, 0.26, 0.24) | ((x < 0.14) & (y > 0.28) & (y < 0.5)), WHITE.colour)
    area.fill((np.hypot(x - 0.105, y - 0.59) < 0.07) | ((np.abs(x - 0.045) < 0.012) & (y > 0.28) & (y < 0.39)), FELT.colour)


def cocked(x, y, z):
    """Folds the brim up between three corners, one of them behind."""
    fold = (0.5 + 0.5 * np.cos(3 * np.arctan2(x, z))) ** 0.7 * ramp(np.hypot(x, z), 0.15, 0.34)
    return x * (1 - 0.44 * fold), y + 0.15 * fold, z * (1 - 0.44 * fold)


def mane(points):
    side = curls(both_sides(points), (0.105, -0.07, -0.06), (0.095, 0.135, 0.095), size=0.042, count=26)
    return framing(points, blend(0.03, scalp(points, 0.02), side), half_width=0.125)


def dress(outfit):
    head = outfit.head
    head.add(hairdo(mane, 620), outfit.hair)
    hat = head.at((0, 0.112, 0), pitch=-8, roll=-6)
    hat.add(ring((0.142, 0.155), (0.012, 0.022)).at((0, -0.012, 0)), RED, small=True)
    hat.add(ball((0.15, 0.14, 0.16), down_to=90), FELT)
    rows = [(0, 0.14), (-0.004, 0.24), (0, 0.35), (0.022, 0.35), (0.016, 0.14)]
    hat.add(turned(rows, bend=cocked, sides=18), FELT.banded((0.41, 0.58, GOLD)))
    hat.add(disc(0.058, 0.008).at((0, 0.07, 0.204), pitch=4), FELT.with_pattern(skull_and_sticks))
    feather = [(0.1, 0.08, 0.02), (0.17, 0.24, -0.04), (0.27, 0.32, -0.14), (0.39, 0.26, -0.24)]
    plume = strand(feather, [0.012, (0.03, 0.06), (0.035, 0.08), 0.006], across=(0.6, 0, 1))
    hat.swinging('Feather', feather).add(plume, combed(rgb('#FF5A70'), gloss=0))
    head.pair(ring(0.03, 0.007).at((0.142, -0.085, 0.03), pitch=90, yaw=35), GOLD, small=True)

    belt(outfit, RED, y=1.08, height=0.1)
    coat_tails(outfit, FELT.banded((-1, 0.16, GOLD)), TEAM)
    cutlass = outfit.hips.at((0.29, 1.05, -0.02), pitch=50, yaw=-28)
    blade = [(-0.025, 0), (0.025, 0), (0.035, -0.3), (0.075, -0.46), (0.03, -0.45), (0.02, -0.6), (-0.04, -0.44)]
    cutlass.add(slab(blade, 0.018).at(yaw=50), STEEL)
    cutlass.add(ball((0.065, 0.05, 0.065)).at((0, 0.01, 0)), GOLD)
    cutlass.add(rod((0, 0.03, 0), (0, 0.16, 0), 0.02), BROWN, small=True)
