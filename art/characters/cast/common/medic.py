"""Nell Patchwell: a starched cap with wings, a warm smile, her bag and a syringe that nobody argues with."""
import numpy as np

from cast.builds import APPLE, STURDY
from costume.forms import ball, block, disc, rod, slab, strand, symmetric, turned
from costume.garments import belt
from costume.hairdos import curls, framing, hairdo, scalp
from costume.paints import BLACK, GOLD, STEEL, WHITE, cloth, shiny
from geometry.sculpt import blend, both_sides
from looks import BLACK as BLACK_HAIR
from looks import DARK, DEEP, Expression, Look
from palette import rgb

LOOK = Look(STURDY, APPLE,
            Expression(eyes=1.28, lids=0.1, squint=0.35, frown=-0.15, brows=0.75, open=0.65, mouth=0.92, smile=1.15),
            DEEP, BLACK_HAIR, DARK, hair=None, marks=('lashes', 'lips'), lipstick=rgb('#8A2438'))

MINT = cloth('#1FBF78')
CROSS = symmetric([(0.33, 1), (0.33, 0.33), (1, 0.33), (1, -0.33), (0.33, -0.33), (0.33, -1)])


def two_buns(points):
    bun = curls(both_sides(points), (0.175, 0.035, -0.06), (0.078,) * 3, size=0.03, count=22)
    return framing(points, blend(0.02, scalp(points, 0.022), bun))


def dose(area):
    area.fill(area.y < 0.6, rgb('#3BE896'))
    area.fill((area.y * 12 % 1 < 0.16) & (area.x * 3 % 1 < 0.4), rgb('#1C5A5C'))


def dress(outfit):
    head = outfit.head
    head.add(hairdo(two_buns, 560), outfit.hair)
    head.pair(ball(0.014).at((0.142, -0.058, 0.008)), GOLD, small=True)

    def winged(x, y, z):
        return x, y * (1 + 3.2 * x * x), z
    cap = head.at((0, 0.125, 0.0), pitch=-16)
    band = turned([(0, 0.135, 0.135), (0.15, 0.235, 0.16)], bend=winged, turn=(-115, 115), sides=6)
    cap.add(band, WHITE.banded((0.78, 0.9, MINT)))
    cap.add(band.inside_out(), WHITE)
    cap.add(ball((0.135, 0.11, 0.13), down_to=90), WHITE, lining=WHITE)
    cap.add(slab(np.multiply(CROSS, 0.045), 0.012).at((0, 0.062, 0.15), pitch=9), MINT)

    hose = [(0, 1.66, -0.11), (0.12, 1.65, -0.03), (0.15, 1.59, 0.14), (0.165, 1.48, 0.205)]
    outfit.chest.pair(strand(hose, 0.014), BLACK, small=True)
    outfit.chest.pair(disc(0.034, 0.02).at((0.167, 1.46, 0.212)), STEEL, small=True)

    syringe = outfit.chest.at((0.33, 1.3, outfit.back(1.35) - 0.07), roll=-24, pitch=-8, scale=1.1)
    syringe.add(rod((0, 0, 0), (0, 0.52, 0), 0.095), shiny('#D6F2FA').with_pattern(dose))
    syringe.add(turned([(0.5, 0.105), (0.55, 0.105), (0.62, 0.025), (0.9, 0.012)]), STEEL)
    syringe.add(turned([(-0.22, 0), (-0.22, 0.1), (-0.19, 0.03), (-0.03, 0.03), (-0.02, 0.14), (0.01, 0.09)]), WHITE)

    belt(outfit, WHITE, buckle=MINT)
    bag = outfit.hips.at((-0.37, 0.98, -0.1), yaw=-115)
    bag.add(block(0.28, 0.21, 0.13), WHITE)
    bag.add(slab(np.multiply(CROSS, 0.07), 0.012).at((0, 0, 0.068)), MINT)
