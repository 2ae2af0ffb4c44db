"""What a face of the scenery is made of: a repeating picture of tiles.py, times a colour."""
from typing import NamedTuple

from palette import rgb
from surfaces import shaded

# How many metres one repeat of each picture covers.
TILE_METRES = {'Smooth': 1, 'Signs': 1, 'Planks': 2.4, 'Stone': 4, 'Brick': 3, 'Shingles': 3, 'Snow': 12, 'Asphalt': 6,
               'Cobbles': 4, 'Plates': 5, 'Tenement': 13.6, 'Offices': 40, 'Floes': 22}


class Paint(NamedTuple):
    """At a glow of 1 it shines by itself, whatever light falls on it; less suits what light shines through."""
    material: str
    colour: tuple
    glow: float = 0

    def shade(self, light):
        return self._replace(colour=shaded(self.colour, light))


def paint(code, material='Smooth', glow=0):
    return Paint(material, rgb(code), glow)


def glowing(code, material='Smooth'):
    return paint(code, material, 1)


SNOW = paint('#F4F8FF', 'Snow', 0.15)
CHALK = paint('#F6F1E6')
IRON = paint('#2E3345')
BRASS = paint('#F2B53A')
SCARLET = paint('#D8323C')
ROPE = paint('#C9A66B')
TIMBER = paint('#6B4226', 'Planks')
PINE_WOOD = paint('#C98F55', 'Planks')
LAMPLIGHT = glowing('#FFDF9A')
PICTURE = paint('#FFFFFF', 'Signs')
LIT_PICTURE = glowing('#FFFFFF', 'Signs')
