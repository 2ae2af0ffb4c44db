"""The boss: a horned white mask with red war paint in a mane of flames, and spikes on every plate."""
from dataclasses import replace

import numpy as np

from cast.builds import JOWLY
from costume.forms import ball, ring, rod, slab, spike, star, strand
from costume.garments import belt, fan
from costume.paints import GOLD, IRON, leather, shiny
from looks import BLUE, CHESTNUT, GOALIE, ROSY, Expression, Look
from palette import rgb

LOOK = Look(replace(GOALIE, chest=1.36, waist=1.2, shoulders=1.42, head=1.2, neck=1.4), JOWLY,
            Expression(frown=1), ROSY, CHESTNUT, BLUE, hair=None)

MASK_RADII = 0.185, 0.235, 0.215
BLOOD, SHADOW = rgb('#E02436'), rgb('#140E22')
FLAME, EMBER, GLARE, IVORY = map(leather, ('#E8302A', '#FF9A1E', '#FFE84A', '#F4E6C4'))
ARMOUR = shiny('#2C2840')


def war_paint(area):
    x, y = np.abs(area.x - 0.5) * 2, (area.y - 0.5) * 2
    area.fill(x < (y - 0.25) * 0.5, BLOOD)
    area.fill(np.abs(y + 0.26) < (x - 0.42) * 0.42, BLOOD)
    area.fill((np.hypot((x - 0.4) / 0.33, (y - 0.14) / 0.24) < 1) & (y < 0.06 + 0.45 * x), SHADOW)
    area.fill((np.abs((x + 0.09) % 0.18 - 0.09) < 0.04) & (x < 0.42) & (np.abs(y + 0.52) < 0.2 - 0.2 * x), SHADOW)


MASK = shiny('#F2F5FC').with_pattern(war_paint)


def dress(outfit):
    head = outfit.head.at((0, -0.02, 0.01))
    width, height, _ = MASK_RADII
    head.add(ball(MASK_RADII, fineness=1.3).mapped(lambda x, y, z: (0.5 + x / width / 2, 0.5 + y / height / 2)), MASK)
    head.add(ball((0.2, 0.245, 0.17)).at((0, 0, -0.07)), ARMOUR)
    head.pair(ball((0.03, 0.017, 0.012)).at((0.072, 0.022, 0.195), yaw=20, roll=22), GLARE)
    head.add(slab(star(11, 0.4, 0.27), 0.03).at((0, 0.04, -0.06)), FLAME)
    head.add(slab(star(11, 0.31, 0.22), 0.07).at((0, 0.03, -0.05), roll=180), EMBER)
    horn = [(0.13, 0.12, 0.05), (0.27, 0.17, 0.08), (0.35, 0.3, 0.1), (0.31, 0.48, 0.12)]
    head.pair(strand(horn, [0.062, 0.058, 0.04, 0.005]), IVORY)
    head.pair(rod((0.13, 0.12, 0.05), (0.19, 0.14, 0.063), 0.072), GOLD, small=True)

    pad = outfit.shoulder.at((0.05, 0.03, 0), roll=-24)
    pad.pair(ball((0.17, 0.13, 0.17), down_to=95), ARMOUR, lining=ARMOUR)
    pad.pair(ring(0.17, (0.012, 0.018)), FLAME, small=True)
    for x, z, length in ((0.0, 0, 0.3), (0.1, 0.07, 0.2), (0.1, -0.07, 0.2)):
        pad.pair(spike((x, 0.07, z), (x * 2.1, length, z * 1.8), 0.045), IVORY)
    belt(outfit, ARMOUR, height=0.11)
    for x, y, z in fan(5, 0.075, y=-0.14):
        outfit.forearm.pair(spike((x, y, z), (x * 2, y, z * 2), 0.025), IRON, small=True)
