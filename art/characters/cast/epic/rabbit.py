"""Clover Burrows: all ears, with a powder puff for a tail, long feet and a basket of eggs."""
from dataclasses import replace

import numpy as np

from body.head import MOUTH_Y
from cast.builds import NIMBLE, OVAL
from costume.forms import ball, disc, rod, sculpted, strand, turned
from costume.garments import belt, fan, tufted
from costume.hairdos import curls
from costume.paints import BROWN, WHITE, Paint, cloth, shiny
from geometry.mesh import ramp
from geometry.sculpt import blend, both_sides, egg, limb
from looks import Expression, Look
from palette import rgb
from textures.faces import INK, TEETH, THROAT

CREAM, PINK = rgb('#FFF6EA'), cloth('#FF8FB0')


def muzzle(face, look):
    face.fill(ramp(np.hypot(face.x / 0.125, (face.y + 0.125) / 0.088), 1.05, 0.9), np.minimum(np.add(look.skin, 0.36), 1))
    face.fill((np.abs(face.x) < 0.0016) & (face.y < -0.05) & (face.y > MOUTH_Y), INK)


def buck_teeth(face, look):
    x, y = np.abs(face.x), np.abs(face.y - MOUTH_Y + 0.009)
    face.fill((x < 0.019) & (y < 0.0125), THROAT)
    face.fill((x > 0.0006) & (x < 0.0178) & (y < 0.0112), TEETH)


LOOK = Look(replace(NIMBLE, legs=1.06, waist=0.82, head=1.32), OVAL,
            Expression(eyes=1.42, lids=0.04, squint=0.25, frown=-0.1, cocked=0.3, brows=0.6, open=1.05, mouth=0.95, smile=1.3),
            rgb('#DCAE7E'), rgb('#9A6438'), rgb('#2FB860'), hair=None, marks=('lashes', 'toothless', muzzle),
            top_marks=(buck_teeth,))

FUR, PUFF = Paint(LOOK.skin, gloss=0.1), Paint(CREAM, gloss=0.05)


def rabbit(points):
    p = both_sides(points)
    cheek = blend(0.02, egg(p, (0.07, -0.085, 0.04), (0.075, 0.062, 0.08)),
                  limb(p, (0.11, -0.07, 0.03, 0.04), (0.182, -0.06, 0.01, 0.006)),
                  limb(p, (0.1, -0.1, 0.03, 0.035), (0.165, -0.12, 0.015, 0.006)))
    skull = blend(0.04, egg(points, (0, 0.02, 0), (0.128, 0.145, 0.142)), cheek,
                  egg(points, (0, -0.115, 0.07), (0.06, 0.05, 0.065)))
    forelock = limb(p, (0, 0.14, 0.05, 0.03), (0.02, 0.19, 0.1, 0.005))
    return blend(0.02, skull, egg(p, (0.024, -0.07, 0.13), (0.04, 0.03, 0.036)), forelock)


def wicker(area):
    area.fill((np.floor(area.x * 14) + np.floor(area.y * 9)) % 2 == 0, rgb('#A87434'))


def ear(place, name, path):
    swung = place.swinging(name, path)
    swung.add(strand(path, [(0.03, 0.026), (0.066, 0.028), (0.068, 0.026), (0.018, 0.012)],
                     across=(1, -0.3 * np.sign(path[0][0]), 0)), FUR)
    lining = np.array(path) * 0.86 + np.mean(path, axis=0) * 0.14 + (0, 0, 0.017)
    swung.add(strand(lining, [0.008, (0.038, 0.016), (0.042, 0.016), 0.008], across=(1, -0.3 * np.sign(path[0][0]), 0)), PINK)


def dress(outfit):
    outfit.face = rabbit
    head = outfit.head
    head.add(ball((0.021, 0.014, 0.014)).at((0, -0.046, 0.16)), replace(PINK, gloss=0.8), small=True)
    for rise in (0.018, -0.012):
        head.pair(rod((0.075, -0.07 + rise * 0.5, 0.12), (0.18, -0.07 + rise * 2, 0.12), 0.002, 0.001), WHITE, small=True)
    ear(head, 'Upright Ear', [(-0.06, 0.13, -0.02), (-0.1, 0.28, -0.03), (-0.135, 0.42, -0.04), (-0.15, 0.56, -0.04)])
    ear(head, 'Lop Ear', [(0.06, 0.13, -0.02), (0.105, 0.28, -0.03), (0.18, 0.41, -0.03), (0.32, 0.44, 0.0)])
    clover = head.at((0.085, 0.15, 0.06), pitch=-35, yaw=25)
    for x, _, y in fan(4, 0.028):
        clover.add(disc(0.025, 0.008, dome=0.006).at((x, y, 0)), cloth('#2FC860'), small=True)

    outfit.chest.add(tufted((0.08, 0.045, 0.05), [(0, -0.09, 0.07), (0.07, -0.06, 0.05), (-0.07, -0.06, 0.05)],
                            120).at((0, 1.62, 0.08)), PUFF, small=True)
    root = np.array([0, 0.98, outfit.back(1.0)])
    puff = sculpted(lambda points: curls(points, (0, 0, 0), (0.125,) * 3, size=0.05, count=18), 260, step=0.011)
    outfit.hips.swinging('Tail', [root, root - (0, 0, 0.2)]).add(puff.at(root - (0, 0, 0.11)), PUFF)
    outfit.skate.pair(ball((0.1, 0.068, 0.2)).at((0.005, 0.135, 0.22)), PUFF)

    belt(outfit, BROWN, height=0.045)
    basket = outfit.hips.at((-0.35, 0.97, -0.08), roll=8)
    basket.add(turned([(-0.08, 0), (-0.08, 0.085), (0.06, 0.125), (0.06, 0)]), cloth('#DCAA5C').with_pattern(wicker))
    for (x, _, z), code in zip(fan(3, 0.058), ('#FF6FAE', '#4CC9FF', '#FFD52C')):
        basket.add(ball((0.052, 0.07, 0.052)).at((x, 0.085, z)), shiny(code))
