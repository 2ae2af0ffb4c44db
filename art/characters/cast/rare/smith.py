"""Greta Anvil: she wears the anvil, carries the hammer and keeps a chain at hand."""
from dataclasses import replace

import numpy as np

from cast.builds import HULK, SNUB, STRONG
from costume.forms import ball, block, plait, ring, rod, sculpted, slab
from costume.garments import belt
from costume.hairdos import short_hair
from costume.paints import BRASS, BROWN, GOLD, IRON, STEEL, TEAM, WOOD, shiny
from geometry.sculpt import blend, box, common, limb
from looks import GREEN, ROSY, Expression, Look
from palette import rgb

LOOK = Look(replace(HULK, chest=1.2, waist=1.14, shoulders=1.34, legs=1.18, neck=1.1),
            replace(STRONG, jaw=1.16, chin=1.3, **SNUB),
            Expression(eyes=1.2, lids=0.14, squint=0.4, frown=0.35, brows=1.05, open=0.62, smirk=0.3, mouth=1.08, smile=0.8,
                       clenched=True),
            ROSY, rgb('#C8401E'), GREEN, hair=None, marks=('lashes', 'lips', 'freckles'))

FORGED = shiny('#66708E')


def anvil(points):
    face = box(points, (-0.05, 0.315, 0), (0.2, 0.045, 0.088), 0.01)
    horn = common(0.01, limb(points, (0.12, 0.31, 0, 0.07), (0.36, 0.345, 0, 0.008)), points[:, 1] - 0.35)
    waist, foot = box(points, (0, 0.23, 0), (0.06, 0.07, 0.05), 0.02), box(points, (0, 0.175, 0), (0.135, 0.022, 0.1), 0.01)
    return blend(0.012, blend(0.07, face, waist), horn, foot)


def dress(outfit):
    head = outfit.head
    head.add(short_hair(0.022), outfit.hair)
    cap = head.at((0, 0.098, 0), pitch=-8)
    cap.add(ball((0.152, 0.09, 0.168), down_to=90).finer_afar(2), BROWN)
    cap.add(ring((0.15, 0.166), (0.012, 0.02)).at((0, 0.006, 0)), TEAM)
    head.at(pitch=-6).add(sculpted(anvil, 480, step=0.007), FORGED)
    braid = [(0.125, 0.04, -0.03), (0.19, -0.06, 0.02), (0.21, -0.16, 0.13), (0.2, -0.31, 0.22)]
    head.swinging('L Plait', braid[1:]).pair(plait(braid, 0.05), outfit.hair)

    hammer = outfit.chest.at((-0.3, 1.12, outfit.back(1.35) + 0.03), roll=24, pitch=-8)
    hammer.add(rod((0, -0.1, 0), (0, 0.72, 0), 0.03), WOOD)
    hammer.add(block(0.36, 0.2, 0.2).at((0, 0.72, 0)), IRON)
    for x in (-0.17, 0.17):
        hammer.add(block(0.05, 0.23, 0.23).at((x, 0.72, 0)), BRASS)

    outfit.shoulder.at(roll=-30).add(ball((0.16, 0.16, 0.18), down_to=78), BROWN.banded((0, 0.15, BRASS)), lining=BROWN)
    belt(outfit, BROWN, height=0.1)
    apron = outfit.trunk.at((0, 1.03, outfit.front(1.03) + 0.02), pitch=-22)
    apron.add(slab([(-0.17, 0), (0.17, 0), (0.16, -0.2), (-0.16, -0.2)], 0.02), BROWN)
    _, width, depth, middle = outfit.girth(1.0, 0.045)
    for link, angle in enumerate(np.radians(np.arange(70, 215, 17))):
        position = (width * np.sin(angle) * 1.06, 1.02 - 0.09 * np.sin(link * np.pi / 8), middle + depth * np.cos(angle) * 1.08)
        outfit.hips.add(ring((0.05, 0.028), 0.011).at(position, pitch=90 * (link % 2), yaw=np.degrees(angle)), STEEL, small=True)
    head.pair(ball(0.012).at((0.142, -0.058, 0.008)), GOLD, small=True)
