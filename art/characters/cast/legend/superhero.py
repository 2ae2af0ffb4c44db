"""Max Meteor: a chest, a chin, a mask, a cape, and hair that burns like a falling star."""
import numpy as np

from body.head import EYE_X, EYE_Y
from cast.builds import HERO, LANTERN
from costume.forms import ball, slab, star, turned
from costume.garments import belt, cape
from costume.hairdos import scalp, shell
from costume.paints import GOLD, RED, Paint, shiny
from geometry.mesh import ramp
from geometry.sculpt import blend, both_sides, limb
from looks import BLUE, Expression, Look
from palette import rgb

MASK = shiny('#232A70')


def domino(face, look):
    x = np.abs(face.x)
    face.fill((np.abs(face.y - EYE_Y - 0.002 - 1.1 * x * x) < 0.016 + 0.02 * ramp(x, 0, EYE_X)), MASK.colour)


def cleft(face, look):
    face.fill(0.5 * face.oval(0, -0.178, 0.0025, 0.014), np.multiply(look.skin, 0.6))


def flames(area):
    area.fill(ramp(area.y, 0.25, 0.5), rgb('#FF8A1E'))
    area.fill(ramp(area.y, 0.55, 0.85), rgb('#FFE04A'))


LOOK = Look(HERO, LANTERN, Expression(eyes=1.05, lids=0.1, squint=0.3, frown=0.5, cocked=0.5, brows=1.4, open=0.75,
                                      mouth=1.25, smirk=0.5, clenched=True),
            rgb('#E8AC80'), rgb('#E0401C'), BLUE, hair=None, marks=(domino, cleft))


def blaze(points):
    tongues = [((0, 0.13, 0.1), (0, 0.26, 0.1), (0, 0.4, -0.04)), ((0.07, 0.12, 0.05), (0.11, 0.22, 0.0), (0.13, 0.32, -0.12)),
               ((0, 0.13, -0.03), (0, 0.24, -0.12), (0, 0.33, -0.27)),
               ((0.08, 0.07, -0.06), (0.13, 0.12, -0.15), (0.16, 0.2, -0.27)),
               ((0, 0.04, -0.1), (0, 0.07, -0.21), (0, 0.14, -0.32))]
    locks = (limb(both_sides(points), (*root, 0.055), (*middle, 0.052), (*tip, 0.008)) for root, middle, tip in tongues)
    return blend(0.025, scalp(points, 0.016), *locks)


def dress(outfit):
    head = outfit.head
    hair = shell(blaze, 700).mapped(lambda x, y, z: (0.5 + x, (y - 0.5 * np.minimum(z, 0)) * 2.3))
    head.add(hair, Paint(LOOK.hair_colour, 0.2, flames))
    wing = slab([(0, -0.02), (0.06, 0.0), (0.05, 0.025), (0.11, 0.05), (0.09, 0.07), (0.15, 0.15), (0, 0.05)], 0.014)
    head.pair(wing.at((0.125, 0.0, 0.055), yaw=35), GOLD)

    cape(outfit, GOLD, hem=0.56, width=0.68)
    plate = outfit.shoulder.at((0.02, -0.01, 0), roll=-20)
    plate.pair(ball((0.16, 0.15, 0.175), down_to=75), GOLD, lining=GOLD)
    plate.pair(slab([(-0.02, 0.13), (0.25, 0.24), (0.14, 0.05)], 0.07), GOLD)
    outfit.chest.pair(slab(star(5, 0.062, 0.03), 0.03).at((0.29, 1.57, 0.215), pitch=-25, yaw=5), RED, small=True)
    belt(outfit, GOLD, y=1.08, buckle=None)
    outfit.trunk.add(slab(star(5, 0.085, 0.04), 0.03).at((0, 1.08, outfit.front(1.08) + 0.03)), RED, small=True)
    outfit.shin.pair(turned([(-0.3, 0.095), (-0.17, 0.13)], bend=lambda x, y, z: (x, y + 0.3 * z * ramp(y, -0.3, -0.17), z)),
                     GOLD, lining=GOLD)
