"""June Tinstar: a hat that shades half the rink, a star, a neckerchief, a long plait and a lasso."""
import numpy as np

from cast.builds import SPORTY, STRONG
from costume.forms import disc, plait, ring, rod, rounded, slab, star, strand, turned
from costume.garments import belt, brim, collar, fan
from costume.hairdos import short_hair
from costume.paints import BROWN, GOLD, RED, TEAM, cloth, leather
from geometry.mesh import ramp
from looks import BLOND, BLUE, Expression, Look
from palette import rgb

LOOK = Look(SPORTY, STRONG,
            Expression(eyes=1.22, lids=0.2, squint=0.35, frown=0.35, cocked=0.5, brows=0.9, smirk=0.9, mouth=1.0, open=0.5,
                       aside=1),
            rgb('#F0BC94'), BLOND, BLUE, hair=None, marks=('lashes', 'lips'))

SUEDE, ROPE = leather('#B87A3E'), cloth('#E4C688')


def curled(x, y, z):
    return x, y + 0.15 * ramp(np.abs(x), 0.16, 0.5) - 0.03 * ramp(np.abs(z), 0.16, 0.34), z


def dress(outfit):
    head = outfit.head
    head.add(short_hair(0.022), outfit.hair)
    fringe = [(-0.03, 0.125, 0.125), (0.06, 0.098, 0.132), (0.125, 0.035, 0.095), (0.135, -0.06, 0.07)]
    head.add(strand(fringe, [0.02, 0.028, 0.024, 0.004]), outfit.hair)
    braid = [(-0.1, -0.03, -0.05), (-0.16, -0.13, 0.02), (-0.175, -0.22, 0.14), (-0.17, -0.37, 0.19)]
    head.swinging('Plait', braid[1:]).add(plait(braid, 0.045), outfit.hair)

    hat = head.at((0, 0.118, -0.005), pitch=-14)
    hat.add(brim((0.13, 0.145), (0.42, 0.33), curled, sides=14), SUEDE)
    hat.pair(rounded([(0, 0.095, 0.158), (0.12, 0.085, 0.14), (0.2, 0.062, 0.11), (0.22, 0)]).at((0.052, 0, 0), roll=2), SUEDE)
    hat.add(turned([(0, 0.156, 0.166), (0.055, 0.154, 0.163), (0.056, 0.12)], squareness=2.8, sides=8), TEAM)
    hat.add(slab(star(5, 0.066, 0.03), 0.018).at((0, 0.09, 0.164), pitch=-6), GOLD)

    collar(outfit, RED, 0.036)
    outfit.chest.add(slab([(-0.11, 0), (0.11, 0), (0, -0.13)], 0.025).at((0, 1.635, 0.15), pitch=-30), RED)
    for x, _, z in fan(7, 0.15, turn=(5, 175)):
        outfit.shoulder.pair(rod((x, 0.07, z), (x * 1.3, -0.05, z * 1.12), 0.022, 0.012), SUEDE, small=True)
    outfit.shoulder.at(roll=-12).pair(rounded([(0.05, 0.15, 0.16), (0.12, 0.1, 0.11), (0.15, 0)]), SUEDE, lining=SUEDE)
    belt(outfit, BROWN)
    outfit.hips.add(ring(0.15, 0.028).at((0.3, 0.93, -0.12), roll=105, yaw=35), ROPE)
    outfit.hips.add(ring(0.12, 0.02).at((0.33, 0.95, -0.14), roll=112, yaw=30), ROPE, small=True)
    outfit.skate.pair(slab(star(6, 0.06, 0.025), 0.012).at((0, 0.17, -0.17), yaw=90), GOLD, small=True)
    outfit.skate.pair(disc(0.012, 0.09).at((0, 0.17, -0.13)), GOLD, small=True)
