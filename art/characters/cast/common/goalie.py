"""Wally Stonewall: a castle's tower for a mask, its portcullis for a cage, and a moustache that nothing gets past."""
from dataclasses import replace

import numpy as np

from cast.builds import JOWLY
from costume.forms import block, rod, slab, strand, turned
from costume.garments import fan
from costume.hairdos import face_opening, shell
from costume.paints import GOLD, IRON, TEAM, leather
from geometry.mesh import ramp
from geometry.sculpt import carve, common
from looks import BLUE, CHESTNUT, GOALIE, ROSY, Expression, Look
from palette import rgb

LOOK = Look(replace(GOALIE, chest=1.22, waist=1.34, shoulders=1.22, head=1.16, neck=1.3), JOWLY,
            Expression(eyes=1.05, lids=0.14, squint=0.35, frown=0.45, brows=1.7, smile=0.9, open=0.5), ROSY, CHESTNUT, BLUE,
            hair=None)


def masonry(area):
    course, within = np.divmod(area.y * 6, 1)
    brick, along = np.divmod(area.x * 4 + course * 0.5, 1)
    area.fill(0.35 * (np.sin(brick * 12.9 + course * 4.7) > 0.2), rgb('#7C88A6'))
    area.fill((within < 0.13) | (along < 0.07), rgb('#565E7C'))


STONE = leather('#A0AAC4')
WALL = STONE.with_pattern(masonry)


def tower(points):
    x, y, z = points.T
    wall = common(0.012, np.hypot(x, z - 0.005) - 0.178 + 0.02 * ramp(y, -0.1, -0.19), y - 0.16, -0.175 - y)
    return carve(0.01, wall, face_opening(points, top=0.1, half_width=0.122, bottom=-0.4, squareness=4))


def dress(outfit):
    head = outfit.head
    head.add(shell(tower, 420).finer_afar(1.5).mapped(lambda x, y, z: (np.abs(np.arctan2(x, z)) / np.pi, 0.5 + y * 2.6)), WALL)
    head.add(turned([(0.115, 0.176), (0.15, 0.215), (0.2, 0.215), (0.2, 0)], sides=8), STONE)
    for index, position in enumerate(fan(6, 0.185, 0.235)):
        head.add(block(0.115, 0.08, 0.055).at(position, yaw=index * 60), STONE)
    head.add(rod((0, 0.2, 0), (0, 0.47, 0), 0.009), GOLD)
    flag = head.swinging('Flag', [(0, 0.41, 0), (0.1, 0.41, -0.05), (0.2, 0.41, -0.1)])
    flag.add(slab([(0, -0.06), (0.22, -0.05), (0.15, 0), (0.22, 0.05), (0, 0.06)], 0.012).at((0, 0.4, 0), yaw=27), TEAM)

    head.pair(strand([(0.004, -0.068, 0.165), (0.045, -0.078, 0.158), (0.085, -0.105, 0.135)], [0.02, 0.026, 0.006]), outfit.hair)
    for y in (-0.135, -0.18):
        head.add(strand([(-0.135, y, 0.11), (-0.075, y, 0.175), (0, y, 0.195), (0.075, y, 0.175), (0.135, y, 0.11)], 0.009), IRON)
    for x, z in ((0.03, 0.195), (0.09, 0.168)):
        head.pair(rod((x, -0.12, z), (x, -0.225, z), 0.011, 0.004), IRON, small=True)

    pad = outfit.shoulder.at((0.05, 0.08, 0), roll=-20)
    pad.pair(block(0.24, 0.1, 0.28).mapped(lambda x, y, z: (0.5 + (x + z) * 1.6, 0.5 + y * 3.3)), WALL)
    for z in (-0.095, 0.095):
        pad.pair(block(0.08, 0.06, 0.09).at((0.08, 0.075, z)), STONE)
