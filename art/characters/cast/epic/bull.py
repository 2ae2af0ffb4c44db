"""Bruno Stampede: horns wider than his shoulders, a ring in his nose, a bell at his neck and a tail."""
from dataclasses import replace

import numpy as np

from cast.builds import HULK, JOWLY
from costume.forms import ball, ring, strand, turned
from costume.garments import collar, tufted
from costume.outfit import LOOSE
from costume.paints import BONE, BRASS, GOLD, IRON, RED, Paint, cloth
from geometry.mesh import ramp
from geometry.sculpt import blend, both_sides, carve, egg, limb
from looks import Expression, Look
from palette import rgb
from textures.faces import INK

LIGHTER = 0.39, 0.4, 0.4


def snout(face, look):
    x = np.abs(face.x)
    face.fill(ramp(((x / 0.118) ** 3 + np.abs((face.y + 0.115) / 0.088) ** 3) ** (1 / 3), 1.02, 0.96), np.add(look.skin, LIGHTER))
    face.fill(np.hypot((x - 0.046) / 0.017, (face.y + 0.058 - 0.4 * (x - 0.046)) / 0.011) < 1, INK)


LOOK = Look(replace(HULK, chest=1.46, waist=1.14, shoulders=1.52, arms=1.4, legs=1.0, head=1.36, neck=1.9), JOWLY,
            Expression(eyes=1.1, lids=0.08, squint=0.2, frown=0.8, brows=1.9, open=0.75, mouth=1.55, smile=0.8, smirk=0.5,
                       clenched=True),
            rgb('#8A4A2C'), rgb('#34201C'), rgb('#E05A18'), hair=None, marks=(snout,))

HIDE, SHAG = Paint(LOOK.skin, gloss=0.2), cloth('#3E2620')


def bull(points):
    p = both_sides(points)
    skull = blend(0.05, egg(points, (0, 0.03, 0), (0.14, 0.135, 0.14)), egg(points, (0, -0.08, 0.01), (0.14, 0.11, 0.125)))
    brow = limb(p, (0.02, 0.045, 0.12, 0.024), (0.09, 0.065, 0.095, 0.024))
    muzzle = blend(0.02, egg(points, (0, -0.105, 0.135), (0.118, 0.078, 0.1)),
                   egg(p, (0.048, -0.06, 0.19), (0.034, 0.028, 0.034)))
    return carve(0.008, blend(0.022, skull, brow, muzzle), egg(p, (0.047, -0.058, 0.228), (0.015, 0.01, 0.018)))


def dress(outfit):
    outfit.face = bull
    head = outfit.head
    horn = [(0.1, 0.1, 0), (0.25, 0.1, 0.0), (0.39, 0.14, 0.05), (0.45, 0.27, 0.13)]
    head.pair(strand(horn, [0.058, 0.056, 0.04, 0.005]), BONE.banded((0.72, 1.1, IRON)))
    ear = [(0.12, 0.02, -0.01), (0.195, 0.0, 0), (0.27, -0.035, 0.01)]
    head.pair(strand(ear, [0.02, (0.02, 0.042), 0.006], across=(0, 0, 1)), HIDE)
    head.pair(ball((0.04, 0.022, 0.01)).at((0.2, -0.002, 0.016), roll=-20), cloth('#EDB094'), small=True)
    forelock = [(0, -0.04, 0.14), (0.07, -0.02, 0.11), (-0.07, -0.02, 0.11), (0.02, 0.1, 0.03), (-0.04, 0.08, -0.05),
                (0, 0, -0.15)]
    head.add(tufted((0.095, 0.055, 0.1), forelock, 240, softness=0.02).at((0, 0.145, 0.02)), SHAG)
    head.add(ring(0.026, 0.0065, fineness=1.6).at((0, -0.078, 0.238), pitch=80), GOLD, small=True)

    collar(outfit, RED, 0.028)
    bell = turned([(-0.11, 0), (-0.11, 0.062, 0.045), (-0.02, 0.042, 0.032), (0, 0)], squareness=3)
    outfit.chest.add(bell.at((0, 1.59, 0.265), pitch=-30), BRASS, small=True)
    hump = tufted((0.24, 0.1, 0.13),
                  [(0, 0.14, -0.12), (0.15, 0.1, -0.12), (-0.15, 0.1, -0.12), (0.29, 0.04, -0.05), (-0.29, 0.04, -0.05)], 240)
    outfit.chest.add(hump.at((0, 1.66, -0.13)), SHAG)

    back = outfit.back(1.0)
    tail = [(0, 0.98, back + 0.03), (0.03, 0.92, back - 0.16), (0.12, 0.78, back - 0.28), (0.24, 0.76, back - 0.42)]
    swung = outfit.hips.swinging('Tail', tail, LOOSE)
    swung.add(strand(tail, [0.036, 0.028, 0.024, 0.022]), HIDE)
    swung.add(strand([tail[-1], (0.3, 0.79, back - 0.48), (0.38, 0.88, back - 0.54)], [0.03, 0.066, 0.005]), SHAG)
