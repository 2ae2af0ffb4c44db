"""Flurry Bigfoot: a blue face in a snowdrift of fur, which bursts out of his kit wherever it can."""
from dataclasses import replace

import numpy as np

from body.head import MOUTH_Y
from cast.builds import HULK
from costume.forms import ball, strand
from costume.garments import fan, tufted
from costume.hairdos import face_opening, shell
from costume.paints import Paint, shiny
from geometry.sculpt import blend, both_sides, carve, egg, limb
from looks import Expression, Head, Look
from palette import rgb
from textures.faces import TEETH


def fangs(face, look):
    for side in (1, -1):
        corners = (0.04, -0.038), (0.066, -0.022), (0.058, 0.028)
        face.fill(face.polygon([(side * x, MOUTH_Y + y) for x, y in corners]), TEETH)


LOOK = Look(replace(HULK, chest=1.4, waist=1.42, belly=0.05, arms=1.42, legs=1.16, gloves=1.3, head=1.36),
            Head(),
            Expression(eyes=1.2, lids=0.04, squint=0.45, frown=0.15, brows=2.0, open=1.5, mouth=1.85, smile=1.3),
            rgb('#58A8F0'), (1.4, 1.45, 1.47), rgb('#FFB020'), hair=None, top_marks=(fangs,))

FUR, ICICLE, SOLE = Paint(rgb('#B4D2FA'), gloss=0.05), shiny('#58D8FF'), Paint(LOOK.skin, gloss=0.2)


def yeti(points):
    p = both_sides(points)
    jaw = egg(points, (0, -0.095, 0.04), (0.155, 0.095, 0.125))
    brow = limb(p, (0.02, 0.052, 0.122, 0.022), (0.085, 0.055, 0.098, 0.022))
    return blend(0.03, egg(points, (0, 0.025, 0), (0.14, 0.145, 0.143)), jaw, brow)


def mane(points):
    tips = [(0, 0.37, 0.05), (0.1, 0.32, -0.08), (0.27, 0.05, 0), (0.3, -0.07, 0.02), (0.25, -0.19, 0.05), (0.12, -0.26, 0.13),
            (0, -0.3, 0.17), (0.16, 0.1, -0.23), (0.17, -0.12, -0.22), (0, 0.2, -0.24), (0, -0.02, -0.29), (0.05, 0.13, 0.2)]
    tufts = (limb(both_sides(points), (*tip * 0.5, 0.072), (*tip * 0.76 + (0, 0.012, 0), 0.042), (*tip - (0, 0.01, 0), 0.008))
             for tip in np.array(tips))
    fur = blend(0.022, egg(points, (0, 0.0, -0.005), (0.205, 0.22, 0.185)), *tufts)
    return carve(0.025, fur, face_opening(points, top=0.092, half_width=0.14, bottom=-0.178))


def dress(outfit):
    outfit.face = yeti
    outfit.head.add(ball((0.032, 0.018, 0.018)).at((0, -0.04, 0.155)), shiny('#24346E'), small=True)
    outfit.head.add(shell(mane, 1050), FUR)
    outfit.head.pair(strand([(0.13, 0.14, 0.03), (0.21, 0.19, 0.04), (0.235, 0.29, 0.05)], [0.042, 0.034, 0.005]), ICICLE)

    shaggy = [*((x, -0.07, z) for x, _, z in fan(5, 0.23, turn=(0, 180))), (0.17, 0.15, 0.06), (0.08, 0.19, -0.08),
              (0.2, 0.08, -0.12)]
    outfit.shoulder.at((0.02, 0.04, 0), roll=-14).pair(tufted((0.16, 0.115, 0.175), shaggy), FUR)
    outfit.forearm.at((0, -0.1, 0)).pair(tufted((0.115, 0.1, 0.115), fan(6, 0.19, y=0.07), 220).finer_afar(1.5), FUR)
    outfit.shin.at((0, -0.22, 0)).pair(tufted((0.11, 0.1, 0.115), fan(6, 0.17, y=-0.09), 220), FUR)
    outfit.skate.pair(ball((0.125, 0.075, 0.16)).at((0.015, 0.14, 0.17)), FUR)
    for x in (-0.06, 0.015, 0.09):
        outfit.skate.pair(ball((0.04, 0.038, 0.05)).at((x, 0.125, 0.31)), SOLE, small=True)
