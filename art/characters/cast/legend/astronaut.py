"""Stella Orbit: a helmet like a planet, with a ring and a moon of its own, and two rocket engines on her back."""
from dataclasses import replace

import numpy as np

from cast.builds import OVAL, STURDY
from costume.forms import ball, block, disc, ring, rod, sheet, slab, star, strand, turned
from costume.garments import belt, number_plate
from costume.hairdos import hairdo, scalp
from costume.paints import BLACK, GOLD, IRON, STEEL, TEAM, shiny
from looks import Expression, Look
from palette import rgb

LOOK = Look(replace(STURDY, waist=1.0, belly=0, shoulders=1.05, arms=1.1, legs=1.08, head=1.16), OVAL,
            Expression(eyes=1.32, lids=0.06, squint=0.25, frown=0.0, brows=0.8, open=0.7, mouth=0.9, smile=1.2),
            rgb('#D49A68'), rgb('#30222C'), rgb('#3C78E8'), hair=None, marks=('lashes', 'lips'))

HULL, ORANGE = shiny('#D4DEF2'), shiny('#FF7A1E')
RADIUS, WINDOW = 0.25, 50    # of the helmet, in metres and degrees from straight ahead


def window(u, v):
    around, up = (2 * u - 1) * np.radians(WINDOW), (2 * v - 1) * np.radians(WINDOW)
    x, y = np.sin(around) * np.sqrt(1 - (2 * v - 1) ** 2 / 2), np.sin(up) * np.sqrt(1 - (2 * u - 1) ** 2 / 2)
    return RADIUS * x, RADIUS * y, RADIUS * np.sqrt(1 - x * x - y * y)


def dress(outfit):
    head = outfit.head
    head.add(hairdo(lambda points: scalp(points, 0.024), 300), outfit.hair)
    head.add(strand([(-0.05, 0.135, 0.11), (0.04, 0.11, 0.135), (0.115, 0.05, 0.105), (0.13, -0.06, 0.07)],
                    [0.022, 0.032, 0.026, 0.004]), outfit.hair)
    head.add(strand([(-0.14, -0.03, 0.02), (-0.125, -0.09, 0.11), (-0.07, -0.115, 0.155)], [0.006, 0.005, 0.012]), BLACK,
             small=True)

    globe = ball(RADIUS, fineness=1.3, down_to=180 - WINDOW).at(pitch=-90)
    head.add(globe, HULL)
    head.add(globe.inside_out(), shiny('#27346E'))
    opening = np.radians(WINDOW)
    head.add(ring(RADIUS * np.sin(opening), 0.02, fineness=1.2).at((0, 0, RADIUS * np.cos(opening)), pitch=90), TEAM)
    outfit.glass.append(sheet(window, (0, 0, 0), fineness=0.7))
    head.pair(disc(0.07, 0.05, dome=0.015).at((0.272, -0.02, 0), yaw=90), ORANGE)

    orbit = head.at((0, 0.125, -0.02), pitch=-22, roll=14)
    orbit.add(turned([(0, 0.31), (0, 0.42), (0.014, 0.42), (0.014, 0.31), (0, 0.31)], sides=12),
              GOLD.banded((0.14, 0.24, ORANGE), (0.68, 0.78, ORANGE)))
    orbit.add(ball(0.062).at((0.35, 0.02, 0.12)), shiny('#58C8FF'))
    head.add(rod((-0.1, 0.22, -0.04), (-0.16, 0.39, -0.06), 0.007), STEEL, small=True)
    head.add(slab(star(5, 0.055, 0.025), 0.018).at((-0.168, 0.41, -0.06), roll=18), GOLD, small=True)

    outfit.shoulder.at(roll=-38).pair(ball((0.165, 0.16, 0.18), down_to=85), HULL.banded((0.08, 0.24, ORANGE)), lining=HULL)
    belt(outfit, HULL, buckle=ORANGE)
    pack = outfit.chest.at((0, 1.33, outfit.back(1.38) - 0.09))
    pack.add(block(0.4, 0.42, 0.2), HULL)
    number_plate(pack, (0, 0, -0.1), scale=0.88)
    engine = pack.at((0.28, 0, -0.02), roll=5)
    engine.pair(turned([(-0.22, 0.07), (-0.17, 0.1), (0.16, 0.1), (0.27, 0.06), (0.32, 0)]),
                HULL.banded((0.7, 1.1, ORANGE), (0.15, 0.22, ORANGE)))
    engine.pair(turned([(-0.3, 0), (-0.36, 0.11), (-0.21, 0.055)]), IRON)
    engine.pair(slab([(0.09, 0.02), (0.22, -0.16), (0.22, -0.29), (0.09, -0.16)], 0.02), ORANGE)
