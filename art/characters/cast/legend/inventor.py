"""Ada Sprocket: a bright idea above a cloud of hair, lenses on her brow, and a clockwork time machine on her back."""
from dataclasses import replace

import numpy as np

from cast.builds import SNUB, SPORTY, TAPERED
from costume.forms import ball, block, disc, ring, rod, rounded, slab, strand
from costume.garments import belt, coat_tails, goggles, number_plate
from costume.hairdos import curls, framing, shell
from costume.paints import BLACK, BRASS, BROWN, GOLD, STEEL, WHITE, Paint, shiny
from looks import BROWN as BROWN_SKIN
from looks import HAZEL, Expression, Look
from palette import rgb

LOOK = Look(SPORTY, replace(TAPERED, **SNUB),
            Expression(eyes=1.3, lids=0.05, frown=0.3, cocked=1.1, brows=0.85, open=0.6, mouth=0.88, smirk=0.5, smile=1.1),
            BROWN_SKIN, rgb('#4A2440'), HAZEL, hair=None, marks=('lashes', 'lips', 'gap'))

COPPER, SPARK = shiny('#D06A34'), shiny('#5CF0FF')


def cog(teeth, radius):
    angle = (np.arange(teeth)[:, None] + (0, 0.15, 0.45, 0.6)).ravel() * 2 * np.pi / teeth
    reach = np.resize([0.78, 1, 1, 0.78], teeth * 4) * radius
    return np.column_stack([reach * np.sin(angle), reach * np.cos(angle)])


def dial(area):
    x, y = area.x - 0.5, area.y - 0.5
    area.fill((np.abs(np.hypot(x, y) - 0.4) < 0.05) & (np.cos(np.arctan2(x, y) * 12) > 0.75), BLACK.colour)
    area.fill(((np.abs(x) < 0.03) & (np.abs(y - 0.15) < 0.18)) | ((np.abs(y + x * 0.5) < 0.035) & (np.abs(x - 0.1) < 0.12)),
              BLACK.colour)


def cloud(points):
    return framing(points, curls(points, (0, 0.075, -0.045), (0.215, 0.175, 0.185), size=0.05, count=46), top=0.105,
                   half_width=0.13)


def dress(outfit):
    head = outfit.head
    head.add(shell(cloud, 760), Paint(LOOK.hair_colour, gloss=0.15))
    brow = head.at((0, 0.145, 0.145), pitch=-22)
    goggles(brow, BRASS, 0.048, shiny('#6CF0A8'))
    brow.add(disc(0.026, 0.05).at((0.11, 0.05, 0)), COPPER, small=True)
    head.pair(slab(cog(6, 0.026), 0.008).at((0.14, -0.08, 0.02), yaw=40), GOLD, small=True)
    bulb = head.swinging('Bulb', [(0, 0.24, -0.02), (0, 0.5, -0.02)]).at((0, 0.24, -0.02))
    bulb.add(rod((0, 0, 0), (0, 0.1, 0), 0.036), STEEL.banded((0.35, 0.42, BLACK), (0.55, 0.62, BLACK)))
    bulb.add(rounded([(0.095, 0.036), (0.14, 0.055), (0.2, 0.088), (0.26, 0.066), (0.285, 0)]), shiny('#FFEE58'))

    pack = outfit.chest.at((0, 1.33, outfit.back(1.38) - 0.08))
    pack.add(block(0.36, 0.34, 0.17), COPPER)
    number_plate(pack, (0, -0.02, -0.085), scale=0.8)
    pack.add(slab(cog(8, 0.17), 0.04).at((0, 0.26, -0.05), pitch=-12), BRASS)
    pack.add(disc(0.105, 0.06).at((0, 0.26, -0.05), pitch=12, yaw=180), WHITE.with_pattern(dial))
    coil = pack.at((0.16, 0.05, -0.02), roll=-38, pitch=-10, scale=1.12)
    coil.pair(rod((0, 0, 0), (0, 0.52, 0), 0.04, 0.022), COPPER)
    for y, radius in ((0.26, 0.095), (0.35, 0.08), (0.43, 0.062)):
        coil.pair(ring(radius, 0.017).at((0, y, 0)), BRASS, small=y != 0.35)
    coil.pair(ball(0.08).at((0, 0.57, 0)), SPARK)
    pack.pair(strand([(0.17, -0.1, 0), (0.27, -0.2, 0.03), (0.2, -0.28, 0.12)], 0.02), BLACK, small=True)
    belt(outfit, BROWN)
    coat_tails(outfit, WHITE, WHITE)
