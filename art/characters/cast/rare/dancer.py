"""Lola Pirouette: a tutu that keeps everybody at a distance, swan's feathers at her temples and a tiara."""
from dataclasses import replace

import numpy as np

from cast.builds import NIMBLE, OVAL
from costume.forms import ball, ring, slab, strand, symmetric, turned
from costume.garments import belt
from costume.hairdos import hairdo, scalp
from costume.paints import GOLD, WHITE, cloth, shiny
from geometry.mesh import ramp
from geometry.sculpt import blend, egg
from looks import COFFEE, HAZEL, Expression, Look
from palette import rgb
from textures.faces import eye_shadow

LOOK = Look(replace(NIMBLE, legs=0.8), OVAL,
            Expression(eyes=1.32, lids=0.16, frown=-0.1, brows=0.6, mouth=0.7, smile=1.1, bow=1),
            rgb('#D9A070'), COFFEE, HAZEL, hair=None, marks=('lashes', 'lips', eye_shadow('#F070B0')), lipstick=rgb('#DC2860'))

ROSE, BLUSH = cloth('#FF6FAE'), cloth('#FFC4DE')


def frilled(phase):
    def bend(x, y, z):
        return x, y + 0.022 * ramp(np.hypot(x, z), 0.25, 0.5) * np.cos(np.arctan2(x, z) * 9 + phase), z
    return bend


def chignon(points):
    return blend(0.012, scalp(points, 0.014), egg(points, (0, 0.235, -0.045), (0.088, 0.08, 0.088)))


def dress(outfit):
    head = outfit.head
    head.add(hairdo(chignon, 440), outfit.hair)
    head.add(ring(0.072, 0.018).at((0, 0.178, -0.035), pitch=-12), ROSE)
    tiara = symmetric([(0, 0.115), (0.025, 0.045), (0.055, 0.075), (0.065, 0.025), (0.1, 0.035), (0.09, -0.025), (0, 0)])
    head.add(slab(tiara, 0.016).at((0, 0.138, 0.098), pitch=-4), GOLD)
    head.add(ball((0.016, 0.022, 0.012)).at((0, 0.178, 0.108)), shiny('#FF3C96'), small=True)
    for index, (x, y) in enumerate(((0.25, 0.27), (0.31, 0.17), (0.28, 0.06))):
        feather = [(0.135, 0.03, 0.03), ((0.16 + x) / 2, y / 2 + 0.012, -0.0), (x, y, -0.06)]
        head.pair(strand(feather, [0.014, (0.018, 0.034), 0.004], across=(0.3, 0, 1)), WHITE, small=index == 2)
    head.pair(ball(0.015).at((0.142, -0.062, 0.008)), WHITE, small=True)
    outfit.chest.add(ring(0.062, (0.008, 0.012)).at((0, 1.675, 0)), ROSE, small=True)

    outfit.shoulder.pair(ball((0.15, 0.145, 0.165)).at((0.03, -0.02, 0)), BLUSH)
    tutu = outfit.hips.at((0, 1.04, -0.02), pitch=-18)
    tutu.add(turned([(-0.16, 0.18), (-0.17, 0.57), (-0.04, 0.42), (0.02, 0.16)], bend=frilled(0), sides=18), ROSE)
    tutu.add(turned([(-0.045, 0.16), (-0.05, 0.47), (0.045, 0.32), (0.07, 0.14)], bend=frilled(np.pi), sides=18),
             BLUSH.banded((-1, 0.12, WHITE)))
    belt(outfit, ROSE, y=1.12, height=0.05, buckle=None)
