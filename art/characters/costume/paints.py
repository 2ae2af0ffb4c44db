"""What costumes are made of, and the page of a character's picture on which those paints lie."""
from dataclasses import dataclass, replace
from typing import Callable

import numpy as np

from geometry.mesh import bell, ramp
from palette import rgb
from textures import layout
from textures.canvas import Canvas

PATTERN_CELL, SWATCH = 160, 16
PATTERNS_ACROSS = layout.SKIN // PATTERN_CELL

# A gold skin keeps a costume's light and dark, as these tones.
GOLD_TONES = (0, '#3E2206'), (0.2, '#80500E'), (0.45, '#BC8016'), (0.75, '#DEA828'), (1, '#F2CE62')


@dataclass(frozen=True)
class Paint:
    """A colour, on which `pattern(area)` may draw; or a patch of the kit's picture, which takes the team's colours."""
    colour: tuple
    gloss: float
    pattern: Callable = None
    kit_patch: layout.Patch = None

    def with_pattern(self, pattern):
        return replace(self, pattern=pattern)

    def banded(self, *bands):
        """With bands of (start, end, paint) across the form's length."""
        def draw(area):
            for start, end, paint in bands:
                area.fill((area.y > start) & (area.y < end), paint.colour)
        return self.with_pattern(draw)


def cloth(code):
    return Paint(rgb(code), gloss=0.12)


def leather(code):
    return Paint(rgb(code), gloss=0.4)


def shiny(code):
    return Paint(rgb(code), gloss=1.0)


def combed(colour, gloss=0.3):
    """Hair, fur, feathers and wood: streaks along the form."""
    def streaks(area):
        wave = np.sin(area.x * 69 + 2 * np.sin(area.x * 25) + area.y * 3)
        area.fill(0.26 * ramp(wave, 0.2, 1), np.multiply(colour, 0.58))
        area.fill(0.3 * ramp(wave, -0.3, -1) * bell(area.y, 0.55, 0.3), np.add(colour, 0.16))
    return Paint(colour, gloss, streaks)


GOLD, BRASS, STEEL, IRON = map(shiny, ('#F5BE2E', '#D99A35', '#92A2C0', '#464C62'))
WHITE, BLACK, RED = map(cloth, ('#EEF2FA', '#23222E', '#D8283A'))
BONE, BROWN = map(leather, ('#DFD0AC', '#74431F'))
GLASS = shiny('#62D2F5')
WOOD = combed(rgb('#9A5E2C'))

TEAM = Paint((0.5,) * 3, 0.3, kit_patch=layout.PLAIN_BASE)
TEAM_LACQUER = replace(TEAM, gloss=1.0)
TEAM_SECOND = Paint((0.5,) * 3, 0.3, kit_patch=layout.PLAIN_SECOND)
# For what covers the back: name and number are printed on it instead. Its form is mapped in the shirt's metres.
SHIRT_BACK = Paint((0.5,) * 3, 0.2, kit_patch=layout.SHIRT_BACK)


class Page:
    """Gives each of a costume's paints a place: a cell for a pattern, a small swatch for a plain colour."""

    def __init__(self, paints):
        own = [paint for paint in dict.fromkeys(paints) if not paint.kit_patch]
        patterned, plain = [paint for paint in own if paint.pattern], [paint for paint in own if not paint.pattern]
        if len(patterned) > PATTERNS_ACROSS ** 2 or len(plain) > layout.SKIN // SWATCH:
            raise ValueError('This costume has more paints than its page holds: use one of them twice.')
        self.patches = {}
        for index, paint in enumerate(patterned):
            row, column = divmod(index, PATTERNS_ACROSS)
            self.patches[paint] = _square(column * PATTERN_CELL, row * PATTERN_CELL, PATTERN_CELL)
        for index, paint in enumerate(plain):
            self.patches[paint] = _square(index * SWATCH, layout.SKIN - SWATCH, SWATCH)

    def painted(self, mesh, paint):
        # All points of a plain piece read one pixel, so no neighbour bleeds into it from afar.
        spread = paint.pattern or paint is SHIRT_BACK
        where = None if spread else lambda mesh: np.full((2, len(mesh.points)), 0.5)
        return mesh.painted(paint.kit_patch or self.patches[paint], where, paint.gloss)

    def picture(self, gold):
        canvas = Canvas(layout.SKIN, (0.5, 0.5, 0.5), fine=2)
        for paint, patch in self.patches.items():
            area = canvas.area(patch, paint.colour)
            if paint.pattern:
                paint.pattern(area)
        if gold:
            canvas.pixels[:] = gilded(canvas.pixels)
        return canvas.image()


def gilded(colours):
    brightness = np.asarray(colours) @ (0.3, 0.55, 0.15)
    tones = np.array([rgb(code) for _, code in GOLD_TONES])
    return np.stack([np.interp(brightness, [level for level, _ in GOLD_TONES], channel) for channel in tones.T], axis=-1)


def _square(left, top, size):
    return layout.Patch(layout.SKIN, (left, top, left + size, top + size))
