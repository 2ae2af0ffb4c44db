"""Duke Haymaker: gloves as large as his head, a sparring guard, the champion's belt and a duke's crown."""
from dataclasses import replace

import numpy as np

from cast.builds import HULK
from costume.forms import ball, disc, ring, sculpted, slab, star, strand, turned
from costume.garments import belt, fan
from costume.hairdos import dome, face_opening, shell
from costume.paints import BLACK, GOLD, RED, TEAM_LACQUER, WHITE, shiny
from geometry.mesh import ramp
from geometry.sculpt import blend, both_sides, carve, common, egg, limb
from looks import BLACK as BLACK_HAIR
from looks import DARK, DEEP, Expression, Head, Look

LOOK = Look(replace(HULK, waist=1.0, belly=0, legs=1.0),
            Head(jaw=1.15, chin=1.5, chin_drop=0.014, chin_jut=0.012, nose_width=1.25),
            Expression(eyes=1.12, lids=0.12, squint=0.35, frown=0.35, cocked=0.6, brows=1.3, open=0.65, mouth=1.1, smirk=0.6),
            DEEP, BLACK_HAIR, DARK, hair=None, marks=('stubble',))

GLOVE = shiny('#E2222E')


def guard(points):
    p = both_sides(points)
    padding = carve(0.012, common(0.02, dome(points, 0.026), -0.11 - points[:, 1]),
                    face_opening(points, top=0.1, half_width=0.12))
    brow = limb(p, (0, 0.122, 0.128, 0.028), (0.085, 0.118, 0.1, 0.028))
    cheek = limb(p, (0.135, -0.03, 0.05, 0.03), (0.118, -0.075, 0.085, 0.028), (0.1, -0.14, 0.04, 0.016))
    return blend(0.008, padding, brow, cheek)


def pointed(x, y, z):
    return x, y * (1 + 0.5 * ramp(y, 0.04, 0.11) * np.cos(np.arctan2(x, z) * 5)), z


def glove(points):
    mitt = blend(0.05, egg(points, (0, 0.035, 0.02), (0.135, 0.15, 0.125)), egg(points, (0, -0.09, 0.02), (0.095, 0.09, 0.085)))
    return blend(0.012, mitt, limb(points, (0.08, -0.06, -0.03, 0.05), (0.115, 0.03, -0.07, 0.048)))


def dress(outfit):
    outfit.head.add(shell(guard, 620), TEAM_LACQUER)
    outfit.head.pair(ring(0.042, 0.018).at((0.165, 0.0, -0.01), roll=90), WHITE)
    crown = outfit.head.at((0.022, 0.148, -0.003), roll=-11, pitch=-3)
    band = turned([(0, 0.118), (0.04, 0.122), (0.13, 0.175)], bend=pointed, sides=10)
    crown.add(ring(0.125, 0.02).at((0, 0.008, 0)), WHITE, small=True)
    crown.add(band, GOLD)
    crown.add(band.inside_out(), GOLD)
    crown.add(ball((0.115, 0.1, 0.115), down_to=90), RED)
    for position in fan(5, 0.177, y=0.2):
        crown.add(ball(0.024).at(position), WHITE, small=True)
    crown.add(ball((0.022, 0.03, 0.014)).at((0, 0.085, 0.138)), GLOVE, small=True)
    outfit.gloves = False
    outfit.fist.pair(sculpted(glove, 480, step=0.01).at(scale=1.15), GLOVE)

    towel = [(0.17, 1.43, 0.275), (0.17, 1.56, 0.21), (0.165, 1.65, 0.05), (0.1, 1.67, -0.12), (0, 1.665, -0.16)]
    outfit.chest.pair(strand(towel, [(0.022, 0.06), (0.03, 0.06), 0.048, 0.045, 0.045], across=(0, 1, 0.9), cap=0.3), WHITE)
    belt(outfit, BLACK, y=1.08, height=0.13, buckle=None)
    plate = outfit.trunk.at((0, 1.08, outfit.front(1.08) + 0.035))
    plate.add(disc(0.1, 0.025, dome=0.02).at(scale=(1.35, 1, 1)), GOLD)
    plate.add(slab(star(5, 0.06, 0.026), 0.02).at((0, 0, 0.03)), RED, small=True)
