"""Ogg Boulder: a sabre-toothed skull on a thicket of hair, one long brow, a spotted hide and a club as tall as his legs."""
from dataclasses import replace

import numpy as np

import sockets
from body.head import MOUTH_Y
from cast.builds import HULK
from costume.forms import ball, rounded, sculpted, spike, strand
from costume.garments import belt, fan, skirt, tufted
from costume.hairdos import framing, hairdo, scalp
from costume.paints import BLACK, BONE, BROWN, WOOD, cloth
from geometry.sculpt import blend, both_sides, carve, egg, limb
from looks import CHESTNUT, GREEN, Expression, Head, Look
from palette import rgb
from textures.faces import TEETH


def one_brow(face, look):
    face.fill((np.abs(face.y - 0.052 - 0.003 * np.cos(face.x * 260)) < 0.011) & (np.abs(face.x) < 0.07),
              np.multiply(look.hair_colour, 0.68))


def snaggle_tooth(face, look):
    face.fill(face.polygon([(0.016, MOUTH_Y - 0.02), (0.036, MOUTH_Y - 0.014), (0.03, MOUTH_Y + 0.014)]), TEETH)


LOOK = Look(replace(HULK, waist=1.32, belly=0.05, arms=1.42),
            Head(jaw=1.32, chin=2.1, chin_drop=0.012, chin_jut=0.026, brow=1.5, nose=1.0, nose_width=1.6, cheeks=1.15),
            Expression(eyes=1.0, lids=0.05, frown=-0.2, brows=2.0, open=0.8, mouth=1.35, smirk=-0.4),
            rgb('#F0B088'), CHESTNUT, GREEN, hair=None, marks=('stubble', 'gap'), top_marks=(one_brow, snaggle_tooth))


def spots(area):
    row, up = np.divmod(area.y * 4, 1)
    across = (area.x * 11 + row * 0.5) % 1
    area.fill(np.hypot(across - 0.5, up - 0.5 + 0.15 * np.sin(area.x * 37)) < 0.24, rgb('#4A2A16'))


HIDE = cloth('#F09A2A').with_pattern(spots)


def thicket(points):
    tips = [(0.27, 0.13, -0.02), (0.29, 0.0, -0.04), (0.25, -0.11, -0.05), (0.17, 0.1, -0.23),
            (0.15, -0.08, -0.23), (0, 0.02, -0.28), (0, -0.15, -0.22)]
    locks = (limb(both_sides(points), (*np.multiply(tip, 0.42), 0.068), (*tip, 0.01)) for tip in tips)
    return framing(points, blend(0.018, scalp(points, 0.03), *locks), half_width=0.128)


def trophy(points):
    p = both_sides(points)
    snout = limb(p, (0.05, 0.05, 0.05, 0.065), (0.045, 0.025, 0.17, 0.048))
    cheekbone = limb(p, (0.12, 0.04, -0.03, 0.035), (0.135, 0.005, 0.1, 0.028))
    brow = limb(p, (0.04, 0.13, 0.08, 0.026), (0.115, 0.15, 0.04, 0.024), (0.14, 0.22, -0.02, 0.008))
    bone = blend(0.03, egg(points, (0, 0.05, -0.01), (0.15, 0.115, 0.15)), snout, cheekbone, brow)
    return carve(0.012, bone, egg(p, (0.085, 0.092, 0.12), (0.036, 0.028, 0.04)))


def dress(outfit):
    outfit.head.add(hairdo(thicket, 620), outfit.hair)
    skull = outfit.head.at((0, 0.135, 0), pitch=-8)
    skull.add(sculpted(trophy, 520, step=0.007), BONE)
    skull.pair(ball((0.033, 0.026, 0.016)).at((0.08, 0.09, 0.094), yaw=25), BLACK, small=True)
    skull.add(ball((0.026, 0.018, 0.012)).at((0, 0.045, 0.212)), BLACK, small=True)
    skull.pair(strand([(0.125, 0.0, 0.11), (0.15, -0.09, 0.135), (0.145, -0.2, 0.125)], [0.026, 0.022, 0.003]), BONE)
    for x, z in ((0.022, 0.2), (0.066, 0.19)):
        skull.pair(spike((x, 0, z), (x, -0.045, z), 0.016), BONE, small=True)

    for x, _, z in fan(5, 1, turn=(-48, 48)):
        root = np.array([x * 0.22, 1.655 - z * 0.09, z * 0.235])
        outfit.chest.add(spike(root, root + (x * 0.03, -0.08, 0.06), 0.024), BONE, small=True)
    tips = fan(6, 0.21, y=-0.09, turn=(-10, 190))
    pelt = tufted((0.17, 0.085, 0.175), tips).finer_afar(1.5).mapped(lambda x, y, z: (0.5 + x * 0.9, 0.5 + z * 2.2))
    outfit.shoulder.at((0.02, 0.06, 0), roll=-20).add(pelt, HIDE)
    skirt(outfit, HIDE, hem=0.82, points=6, lift=0.6)
    belt(outfit, BROWN, height=0.05, buckle=BONE)

    club = outfit.carrying(sockets.CLUB).at(pitch=90)
    club.add(rounded([(-0.16, 0), (-0.14, 0.055), (-0.08, 0.04), (0.25, 0.052), (0.65, 0.11), (1.0, 0.185), (1.17, 0.16),
                      (1.25, 0)]), WOOD)
    for index, (x, _, z) in enumerate(fan(5, 1)):
        y = 0.85 + 0.2 * (index % 2)
        club.add(spike((x * 0.13, y, z * 0.13), (x * 0.28, y + 0.03, z * 0.28), 0.055), BONE)
