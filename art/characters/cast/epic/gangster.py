"""Vinnie Rattat: a snap-brim hat, pinstriped shoulders like a wardrobe, a lollipop and a gun that fires pucks."""
from dataclasses import replace

import numpy as np

import sockets
from body.head import MOUTH_Y
from cast.builds import HULK, LANTERN
from costume.forms import ball, block, disc, ring, rod, rounded, slab, turned
from costume.garments import brim, coat_tails
from costume.hairdos import short_hair
from costume.paints import BLACK, GOLD, IRON, RED, STEEL, WHITE, WOOD, cloth
from geometry.mesh import ramp
from looks import BLACK as BLACK_HAIR
from looks import BLUE, Expression, Look
from palette import rgb


def gold_tooth(face, look):
    face.fill(face.oval(0.022, MOUTH_Y - 0.001, 0.007, 0.0065), GOLD.colour)


def pinstripes(area):
    area.fill(area.x * 9 % 1 < 0.13, rgb('#C4C8DC'))


LOOK = Look(replace(HULK, waist=1.1, head=1.2), replace(LANTERN, nose_width=1.3, nose_hook=0.006),
            Expression(eyes=1.1, lids=0.27, frown=0.55, cocked=1, brows=1.6, open=0.65, mouth=1.15, smirk=1.1, smile=0.7,
                       clenched=True),
            rgb('#EDB892'), BLACK_HAIR, BLUE, hair=None, marks=('stubble', 'scar'), top_marks=(gold_tooth,))

CHARCOAL = cloth('#45486A')
SUIT = CHARCOAL.with_pattern(pinstripes)


def dress(outfit):
    head = outfit.head
    head.add(short_hair(), outfit.hair)
    hat = head.at((0, 0.118, 0), pitch=-6, roll=-10)
    hat.add(brim((0.13, 0.145), (0.33, 0.32), lambda x, y,
                 z: (x, y + 0.07 * ramp(z, -0.05, -0.33) - 0.025 * ramp(z, 0.15, 0.3), z)), CHARCOAL)

    def pinched(x, y, z):
        return x * (1 - 2.2 * y * ramp(z, 0, 0.15)), y * (1 + 0.7 * z), z
    hat.add(turned([(0, 0.15, 0.165), (0.13, 0.135, 0.155), (0.17, 0.1, 0.13), (0.125, 0.02, 0.06), (0.125, 0)],
                   bend=pinched, sides=8), CHARCOAL, lining=CHARCOAL)
    hat.add(ring((0.146, 0.163), (0.009, 0.03)).finer_afar(2).at((0, 0.036, 0)), WHITE)
    head.add(rod((-0.035, -0.112, 0.135), (-0.11, -0.125, 0.21), 0.005), WHITE, small=True)
    head.add(ball(0.022).at((-0.115, -0.126, 0.215)), replace(RED, gloss=1), small=True)

    pad = rounded([(-0.12, 0.06, 0.1), (-0.05, 0.11, 0.16), (0.1, 0.125, 0.165), (0.17, 0.125, 0.15), (0.19, 0)], squareness=5)
    outfit.shoulder.pair(pad.at((0.01, 0, 0), roll=-86).mapped(lambda x, y, z: (0.4 + x * 2.6, y)), SUIT)
    shirt = outfit.chest.at((0, 1.6, 0.2), pitch=-38)
    shirt.pair(slab([(0, 0.0), (0.13, 0.07), (0.1, -0.045)], 0.03), WHITE, small=True)
    shirt.add(slab([(-0.025, 0.01), (0.025, 0.01), (0.014, -0.03), (0.04, -0.11), (0, -0.15), (-0.04, -0.11),
                    (-0.014, -0.03)], 0.05), RED, small=True)
    coat_tails(outfit, SUIT, RED, length=0.3)

    gun = outfit.carrying(sockets.TOMMY_GUN)
    gun.add(block(0.085, 0.11, 0.44).at((0, 0.09, 0.13)), IRON)
    gun.add(rod((0, 0.1, 0.33), (0, 0.1, 0.72), 0.042),
            IRON.banded(*((start, start + 0.04, STEEL) for start in np.arange(0.12, 0.6, 0.09))))
    gun.add(rod((0, 0.1, 0.7), (0, 0.1, 0.8), 0.05, 0.065), GOLD)
    gun.add(disc(0.15, 0.12).at((0, -0.07, 0.25), yaw=90), BLACK)
    gun.add(disc(0.06, 0.135).at((0, -0.07, 0.25), yaw=90), GOLD, small=True)
    gun.add(slab([(0.05, 0.13), (0.42, 0.1), (0.44, -0.08), (0.07, 0.04)], 0.07).at(yaw=90), WOOD)
    gun.add(rod((0, 0.05, 0.02), (0, -0.1, -0.03), 0.032), WOOD, small=True)
    gun.add(rod((0, 0.07, 0.52), (0, -0.1, 0.49), 0.032), WOOD)
