"""Where every part lies on its texture. All bodies share it, so one kit picture fits everyone."""
from dataclasses import dataclass

import numpy as np

MARGIN = 6


@dataclass(frozen=True)
class Patch:
    """A rectangle of pixels with axes of its own: x from left to right, y from bottom to top, metres where that helps."""
    size: int
    pixels: tuple
    x: tuple = (0, 1)
    y: tuple = (0, 1)

    def uv(self, x, y):
        left, top, right, bottom = self.pixels
        u = np.interp((x - self.x[0]) / (self.x[1] - self.x[0]), (0, 1), (left + MARGIN, right - MARGIN))
        v = np.interp((y - self.y[0]) / (self.y[1] - self.y[0]), (0, 1), (bottom - MARGIN, top + MARGIN))
        return np.column_stack([u, v]) / self.size

    def holds(self, uv):
        left, top, right, bottom = self.pixels
        return ((uv * self.size >= (left, top)) & (uv * self.size <= (right, bottom))).all()

    def axes(self, columns, rows):
        """The patch's x and y at these pixel positions."""
        left, top, right, bottom = self.pixels
        return (self.x[0] + (columns - left - MARGIN) / (right - left - 2 * MARGIN) * (self.x[1] - self.x[0]),
                self.y[0] + (bottom - MARGIN - rows) / (bottom - top - 2 * MARGIN) * (self.y[1] - self.y[0]))


KIT, PAD, SKIN = 1024, 1024, 512

# The game prints crest, name and number on the shirt and SLEEVE: moving them means changing CharacterMaterials.cs as well.
SHIRT_FRONT = Patch(KIT, (0, 0, 512, 512), (-0.36, 0.36), (0.95, 1.67))
SHIRT_BACK = Patch(KIT, (512, 0, 1024, 512), (0.36, -0.36), (0.95, 1.67))
SLEEVE = Patch(KIT, (640, 512, 1024, 896), y=(-0.62, 0.20))
HELMET = Patch(KIT, (0, 512, 320, 832), (-2.5, 2.5), (-2.5, 2.5))
MASK = Patch(KIT, (320, 512, 640, 832), (-2.8, 2.8), (-2.8, 2.8))
TROUSER_LEG = Patch(KIT, (0, 832, 320, 1024), y=(0.58, 1.08))
SOCK = Patch(KIT, (320, 832, 640, 1024), y=(0.18, 0.74))
COLLAR = Patch(KIT, (640, 896, 768, 960))
PLAIN_BASE = Patch(KIT, (640, 960, 704, 1024))
PLAIN_SECOND = Patch(KIT, (704, 960, 768, 1024))
SEAT = Patch(KIT, (768, 896, 896, 960))
PLAIN_WHITE = Patch(KIT, (768, 960, 896, 1024))
STRAP = Patch(KIT, (896, 896, 1024, 1024))

BOOT = Patch(PAD, (0, 0, 448, 320), (-0.15, 0.28), (0.05, 0.36))
CUFF = Patch(PAD, (512, 0, 704, 128))
WRIST_ROLL = Patch(PAD, (448, 128, 512, 256))
KNUCKLE_ROLL = Patch(PAD, (512, 128, 576, 256))
FINGERS = Patch(PAD, (576, 128, 704, 256), (-0.1, 0.1))
THUMB = Patch(PAD, (448, 0, 512, 128))
PALM = Patch(PAD, (448, 256, 512, 320))
HOLDER = Patch(PAD, (512, 256, 576, 320))
STEEL = Patch(PAD, (576, 256, 640, 320))
CAGE = Patch(PAD, (640, 256, 704, 320))
LEG_PAD = Patch(PAD, (704, 0, 1024, 640), (-0.17, 0.17), (0.04, 0.84))
BLOCKER = Patch(PAD, (0, 320, 192, 640), (-0.14, 0.14), (-0.31, 0.15))
MITT_PALM = Patch(PAD, (192, 320, 448, 640), (-0.2, 0.2), (-0.18, 0.26))
MITT_BACK = Patch(PAD, (448, 320, 704, 640), (-0.2, 0.2), (-0.18, 0.26))
SKATER_STICK = Patch(PAD, (0, 640, 1024, 832), (-0.16, 1.60), (-0.06, 0.38))
GOALIE_STICK = Patch(PAD, (0, 832, 1024, 1024), (-0.64, 1.14), (-0.07, 0.44))

FACE = Patch(SKIN, (0, 0, 512, 448), (-0.17, 0.17), (-0.22, 0.10))
HAIR = Patch(SKIN, (0, 448, 384, 512))
BARE = Patch(SKIN, (384, 448, 448, 512))
RIBBON = Patch(SKIN, (448, 448, 512, 512))

VISOR = Patch(128, (0, 0, 128, 128))
