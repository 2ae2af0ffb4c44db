"""Iris Palette: a beret like a pancake, hair in all her colours, round glasses, a palette and a brush fit for a wall."""
import numpy as np

from body.head import EYE_X, EYE_Y
from cast.builds import NIMBLE, PIXIE
from costume.forms import ball, ring, rod, rounded, slab, spike
from costume.garments import collar
from costume.hairdos import framing, hairdo
from costume.paints import BLACK, GOLD, STEEL, WOOD, Paint, cloth, leather, shiny
from geometry.mesh import ramp
from geometry.sculpt import common, egg
from looks import FAIR, Expression, Look
from palette import rgb

RAINBOW = [shiny(code) for code in ('#F0303F', '#FF8A1E', '#FFD52C', '#2FD073', '#28A8FF', '#8A4DFF')]


def smears(face, look):
    for x, y, paint in ((0.085, -0.06, RAINBOW[4]), (0.088, -0.076, RAINBOW[3]), (-0.088, -0.068, RAINBOW[2])):
        face.fill(face.oval(x, y, 0.02, 0.006), paint.colour)


LOOK = Look(NIMBLE, PIXIE, Expression(eyes=1.35, lids=0.02, frown=-0.3, brows=0.7, mouth=0.85, smile=1.2, tongue=True),
            FAIR, rgb('#7A3CC8'), rgb('#18B48C'), hair=None, marks=('lashes', 'lips', smears))


def dyed(area):
    for index, paint in enumerate(RAINBOW):
        area.fill(area.y + 0.012 * np.sin(area.x * 50) < 0.66 - index * 0.085, paint.colour)
    area.fill(0.15 * ramp(np.sin(area.x * 70), 0.2, 1), BLACK.colour)


def loaded(area):
    for index, paint in enumerate(RAINBOW):
        area.fill((area.x * 12 % 6 // 1 == index) & (area.y > 0.3 + 0.04 * np.sin(area.x * 75)), paint.colour)


def bob(points):
    y = points[:, 1]
    bell = egg(points, (0, 0.0, -0.012), (0.172, 0.195, 0.19)) - 0.035 * ramp(y, 0.02, -0.14)
    return framing(points, common(0.025, bell, -0.135 - y), top=0.092, half_width=0.122)


def dress(outfit):
    head = outfit.head
    head.add(hairdo(bob, 640), Paint(RAINBOW[0].colour, 0.3, dyed))
    beret = head.at((0.02, 0.125, -0.005), pitch=-8, roll=-15)
    felt = cloth('#B81E48')
    beret.add(rounded([(-0.012, 0), (-0.01, 0.165), (0.025, 0.2), (0.06, 0.3), (0.11, 0.27), (0.145, 0.13), (0.15, 0)],
                      fineness=1.2).at((0.02, 0, 0)), felt)
    beret.add(rod((0.02, 0.14, 0), (0.02, 0.21, 0), 0.016), felt)
    head.pair(ring(0.049, 0.0042, fineness=2).at((EYE_X + 0.003, EYE_Y + 0.002, 0.148), pitch=90, yaw=12), GOLD, small=True)
    collar(outfit, RAINBOW[2], 0.034)

    brush = outfit.chest.at((-0.22, 1.15, outfit.back(1.35) + 0.02), roll=24, pitch=-9)
    brush.add(rod((0, -0.25, 0), (0, 0.56, 0), 0.018, 0.042), WOOD)
    brush.add(rod((0, 0.54, 0), (0, 0.68, 0), 0.048, 0.064), STEEL)
    brush.add(rounded([(0.67, 0.06), (0.78, 0.125), (0.9, 0.095), (1.08, 0)]), cloth('#F0DCB0').with_pattern(loaded))

    board = outfit.shoulder.at((0.1, 0.13, 0), pitch=-72, roll=-24)
    angles = np.radians(np.arange(0, 360, 36))
    reach = np.array([0.27, 0.25, 0.22, 0.2, 0.19, 0.12, 0.19, 0.21, 0.23, 0.26])
    board.add(slab(np.column_stack([reach * np.cos(angles), reach * np.sin(angles)]), 0.025), leather('#E2B070'))
    for paint, angle in zip(RAINBOW, np.radians(np.linspace(-115, 115, 6))):
        board.add(spike((0.16 * np.cos(angle), 0.15 * np.sin(angle), 0.012),
                        (0.16 * np.cos(angle), 0.15 * np.sin(angle), 0.04), 0.05), paint)
    head.pair(ball(0.006).at((0.006, EYE_Y + 0.012, 0.157)), GOLD, small=True)
