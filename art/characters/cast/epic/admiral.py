"""Horace Broadside: a hat like a ship's hull, epaulettes, white whiskers and a cannon of his own."""
import numpy as np

import sockets
from cast.builds import JOWLY, PORTLY
from costume.forms import ball, disc, ring, rod, slab, star, strand, turned
from costume.garments import belt, coat_tails, tufted
from costume.hairdos import short_hair
from costume.paints import BLACK, BRASS, GOLD, IRON, RED, TEAM, WHITE, cloth
from geometry.mesh import ramp
from looks import BLUE, Expression, Look
from palette import rgb

LOOK = Look(PORTLY, JOWLY, Expression(eyes=1.0, lids=0.12, squint=0.55, frown=0.1, cocked=0.7, brows=2.1, open=0.5, mouth=0.9),
            rgb('#EA9E80'), rgb('#E4E8F4'), BLUE, hair=None)

NAVY = cloth('#1E2C66')


def fringe(area):
    area.fill((area.x * 22 % 1 < 0.3) & (area.y < 0.45), rgb('#A06A14'))


def dress(outfit):
    head = outfit.head
    head.add(short_hair(0.02), outfit.hair)
    whiskers = tufted((0.04, 0.065, 0.05), [(0.075, -0.01, 0), (0.065, -0.07, 0.02), (0.0, -0.11, 0.04)], 160, softness=0.02)
    head.pair(whiskers.at((0.135, -0.085, 0.06)), WHITE)
    moustache = [(0.005, -0.068, 0.168), (0.05, -0.078, 0.162), (0.1, -0.07, 0.145), (0.14, -0.03, 0.13)]
    head.pair(strand(moustache, [0.016, 0.025, 0.018, 0.003]), outfit.hair)

    hat = head.at((0, 0.1, 0), pitch=-3)
    across = np.linspace(-0.45, 0.45, 9)
    crown = np.column_stack([across, 0.29 * ramp(np.abs(across), 0.52, -0.03) - 0.03])
    outline = [*crown, (0.4, -0.05), (0.17, -0.008), (-0.17, -0.008), (-0.4, -0.05)]
    hat.add(ball((0.16, 0.17, 0.155), down_to=90), NAVY, lining=NAVY)
    for side in (1, -1):
        flap = hat.at((0, 0, 0.16 * side), pitch=-20 * side)
        flap.add(slab(outline, 0.03), NAVY)
        flap.add(strand(np.column_stack([crown, np.zeros(len(crown))]), 0.022, across=(0, 0, 1), fineness=0.6), GOLD)
    cockade = hat.at((0, 0.125, 0.135), pitch=-20)
    cockade.add(disc(0.068, 0.012), TEAM)
    cockade.add(slab(star(8, 0.05, 0.026), 0.024), GOLD, small=True)
    hat.add(strand([(-0.2, 0.17, 0), (-0.1, 0.27, 0), (0, 0.29, 0), (0.1, 0.27, 0), (0.2, 0.17, 0)],
                   [0.02, 0.05, 0.055, 0.05, 0.02]), WHITE)

    epaulette = turned([(-0.05, 0.15), (0.07, 0.135), (0.085, 0.148), (0.125, 0.11), (0.135, 0)], sides=6)
    outfit.shoulder.at((0.08, 0.03, 0), roll=-10).pair(epaulette, GOLD.with_pattern(fringe), lining=GOLD)
    for x, ribbon in ((0.19, RED), (0.125, WHITE)):
        medal = outfit.chest.at((x, 1.5, outfit.front(1.5) - 0.012 - x * 0.06), pitch=-15, yaw=15)
        medal.add(slab([(-0.024, 0.05), (0.024, 0.05), (0, -0.01)], 0.02), ribbon, small=True)
        medal.add(disc(0.024, 0.026).at((0, -0.02, 0)), GOLD, small=True)
    belt(outfit, WHITE, y=1.04, height=0.06)
    coat_tails(outfit, NAVY.banded((-1, 0.16, GOLD)), RED, length=0.3)

    cannon = outfit.carrying(sockets.CANNON).at(pitch=90)
    barrel = [(-0.32, 0), (-0.26, 0.125), (-0.14, 0.155), (0.66, 0.11), (0.72, 0.145), (0.8, 0.145), (0.8, 0.095)]
    cannon.add(turned(barrel, sides=6), IRON.banded((0.2, 0.25, BRASS), (0.52, 0.56, BRASS), (0.82, 1.1, BRASS)))
    cannon.add(turned([(0.8, 0.095), (0.7, 0)], sides=6), BLACK)
    cannon.add(ball(0.05).at((0, -0.35, 0)), BRASS, small=True)
    cannon.add(rod((-0.19, 0.1, 0), (0.19, 0.1, 0), 0.035), BRASS, small=True)
    cannon.add(ring(0.15, 0.016).at((0, -0.06, 0)), BRASS, small=True)
