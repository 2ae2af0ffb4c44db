"""Monty Sterling: round as a coin, with a stack of them for a hat, a monocle, an ermine collar and a sack of money."""
from dataclasses import replace

import numpy as np

from body.head import EYE_X, EYE_Y
from cast.builds import JOWLY, PORTLY
from costume.forms import disc, ring, rounded, star, strand, turned
from costume.garments import belt, bow, brim
from costume.hairdos import short_hair
from costume.paints import BLACK, GOLD, RED, WHITE, cloth, leather, shiny
from geometry.mesh import ramp
from looks import GREY, HAZEL, Expression, Look
from palette import rgb

LOOK = Look(replace(PORTLY, chest=1.24, waist=1.68, belly=0.1, shoulders=1.16, arms=1.14, neck=1.5),
            replace(JOWLY, nose=1.0, nose_width=1.3),
            Expression(eyes=1.05, lids=0.2, squint=0.55, frown=-0.1, cocked=1.1, brows=1.5, open=0.85, mouth=1.15, smile=1.3),
            rgb('#B4784C'), GREY, HAZEL, hair=None)

SHADED_GOLD = rgb('#B47E14')
BURLAP, VELVET = cloth('#C8A468'), leather('#14784A')


def milled(area):
    area.fill((area.x * 30 % 1 < 0.35) & (np.abs(area.y - 0.5) < 0.075), SHADED_GOLD)


def minted(area):
    area.fill(area.oval(0.5, 0.5, 0.42) & ~area.oval(0.5, 0.5, 0.37), SHADED_GOLD)
    area.fill(area.polygon(star(5, 0.3, 0.13) + 0.5), SHADED_GOLD)


def ermine(area):
    row, along = np.divmod(area.y * 12, 1)
    area.fill(np.hypot((along - 0.5) * 1.6, ((area.x * 4 + row * 0.5) % 1 - 0.5)) < 0.24, BLACK.colour)


def dress(outfit):
    head = outfit.head
    head.add(short_hair(0.024), outfit.hair)
    moustache = [(0.004, -0.068, 0.166), (0.045, -0.072, 0.16), (0.095, -0.06, 0.145), (0.15, -0.035, 0.13)]
    head.pair(strand(moustache, [0.012, 0.018, 0.011, 0.003]), outfit.hair)
    head.add(ring(0.04, 0.005, fineness=2).at((EYE_X + 0.002, EYE_Y, 0.152), pitch=90, yaw=14), GOLD, small=True)
    head.add(strand([(0.095, -0.005, 0.145), (0.135, -0.11, 0.13), (0.15, -0.2, 0.13)], 0.003), GOLD, small=True)

    hat = head.at((0, 0.118, 0), pitch=-7, roll=6)
    hat.add(brim((0.12, 0.13), (0.27, 0.26), lambda x, y, z: (x, y + 0.04 * ramp(np.abs(x), 0.12, 0.3), z)), VELVET)
    hat.add(turned([(0, 0.15, 0.16), (0.055, 0.148, 0.156), (0.055, 0)]), VELVET)
    coin = turned([(0, 0), (0, 0.15), (0.05, 0.15), (0.05, 0)], sides=8)
    for index, x in enumerate((0.012, -0.016, 0.02, -0.006)):
        hat.add(coin.at((x, 0.055 + index * 0.054, 0), roll=x * 120), GOLD.with_pattern(milled))
    hat.add(turned([(0.26, 0), (0.365, 0.1), (0.405, 0.062), (0.405, 0)], sides=3), shiny('#8CEBFF'))

    collar = ring((0.27, 0.21), (0.085, 0.065), turn=(30, 330)).at((0, 1.62, 0), pitch=14)
    outfit.chest.add(collar, WHITE.with_pattern(ermine), lining=WHITE)
    bow(outfit.chest.at((0, 1.61, 0.205), pitch=-30), RED, 0.085)
    belt(outfit, VELVET, y=1.05, height=0.08)

    sack = outfit.chest.at((0.5, 1.55, -0.37), roll=-22, pitch=-10, scale=0.88)
    sack.add(rounded([(-0.27, 0), (-0.23, 0.22, 0.2), (-0.04, 0.32, 0.28), (0.17, 0.24, 0.21), (0.32, 0.09), (0.43, 0.18),
                      (0.42, 0)]), BURLAP)
    sack.add(ring(0.1, 0.022).at((0, 0.32, 0)), RED, small=True)
    sack.add(disc(0.14, 0.04).at((0, -0.03, -0.27)), GOLD.with_pattern(minted))
    for x, z, roll in ((-0.07, 0, 25), (0.06, -0.04, -20), (0, 0.05, 0)):
        sack.add(disc(0.075, 0.022).at((x, 0.46, z), roll=roll, yaw=roll, pitch=-15), GOLD, small=roll == 0)
