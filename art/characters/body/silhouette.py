"""The whole character as one very coarse mesh on the kit picture: for shadows, mirror images and the far end of the stadium."""
from dataclasses import replace

import numpy as np

from body import clothes, head
from geometry import loft
from geometry.mesh import Detail, merge
from skeleton import ANKLE, ARM, GRIP, KNEE, THUMB, WRIST
from textures import layout

COARSE = Detail(tolerance=0.021, share=0.02)


def _leg_pad():
    board = loft.column([(0.12, 0.19, 0.08, 0.14), (0.5, 0.19, 0.08, 0.14), (0.8, 0.19, 0.05, 0.18)], x=KNEE[0])
    return board.mesh(COARSE, fineness=0.5).painted(layout.PLAIN_WHITE).bound('L Calf')


def of(build, costume=()):
    def lump(start, end, radius, patch, bone, across=(1, 0, 0), fineness=1.0):
        return loft.tube([start, end], radius, across).mesh(COARSE, fineness).painted(patch).bound(bone)

    middle, radius = head.middle(build), 0.185
    pieces = [*clothes.outline(build, COARSE),
              lump(middle - (0, 0.03, 0), middle + (0, 0.05, 0), radius, layout.PLAIN_BASE, 'Head', fineness=1.5),
              *lump(WRIST + ARM * 0.04, WRIST + GRIP, 0.125 * build.gloves, layout.PLAIN_SECOND, 'L Hand', THUMB).pair(),
              *lump((ANKLE[0], 0.14, -0.02), (ANKLE[0], 0.09, 0.18), (0.08, 0.11), layout.STRAP, 'L Foot').pair()]
    if build.goalie:
        pieces += _leg_pad().pair()
    whole = merge([*pieces, *costume])
    return replace(whole, light=np.full_like(whole.points, 0.9))
