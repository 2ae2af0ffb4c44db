"""Paints the kit patterns. A pixel's green is its share of the team's base colour, red that of the second colour,
the rest is white, and blue is how bright the result is."""
from dataclasses import dataclass
from typing import Callable

import numpy as np
from scipy.ndimage import zoom

from body.clothes import sleeve_shape
from body.head import helmet_rim, helmet_shell, mask_shell, mask_window
from geometry.mesh import bell, ramp
from looks import ALLROUNDER
from skeleton import BACK_OF_HAND, SHOULDER
from textures import layout
from textures.canvas import Canvas, between

BASE, SECOND, WHITE = (0, 1, 1), (1, 0, 1), (0, 0, 1)
DARK, BLACK = (0, 0.85, 0.3), (0, 0.25, 0.13)


@dataclass(frozen=True)
class Pattern:
    shirt: Callable
    sleeve: Callable
    bands: tuple          # (width in metres, colour) of the stripes round the socks
    helmet_stripes: tuple


def _yoke(area, height):
    area.stripes(height, 1.495, (0.018, WHITE), (1, SECOND))


def _yoked_shirt(shirt):
    shirt.stripes(shirt.y, 1.0, (0.018, WHITE), (0.05, SECOND), (0.018, WHITE))
    _yoke(shirt, shirt.y - 0.035 * ramp(np.abs(shirt.x), 0.26, 0.05))


def _yoked_sleeve(sleeve):
    grid = sleeve_shape(ALLROUNDER).grid[::-1]
    outwards = np.interp(sleeve.y, grid[:, 0, 1], grid[:, :, 2].max(axis=1)) * np.cos((sleeve.x - 0.5) * 2 * np.pi)
    _yoke(sleeve, SHOULDER[1] + (sleeve.y + outwards) * BACK_OF_HAND[1])
    sleeve.stripes(sleeve.y, -0.395, (0.022, WHITE), (0.07, SECOND), (0.022, WHITE))


def _chevron(shirt):
    shirt.stripes(shirt.y - 0.42 * np.abs(shirt.x), 0.995, (0.018, WHITE), (0.065, SECOND), (0.018, WHITE))


def _striped_sleeve(sleeve):
    sleeve.stripes(sleeve.y + 0.22 * np.abs(sleeve.x - 0.5), -1.27, (1, SECOND), (0.024, WHITE))
    sleeve.stripes(np.abs(sleeve.x - 0.5) + (sleeve.y < -0.07), 0, (0.045, SECOND), (0.022, WHITE))


HOOP = (0.012, WHITE), (0.04, SECOND), (0.012, WHITE), (0.04, BASE)
TRIMMED = (0.02, WHITE), (1, SECOND)


def _hooped_shirt(shirt):
    shirt.stripes(shirt.y, 0.98, *HOOP * 2)
    shirt.stripes(shirt.y, 1.47, *HOOP)


def _hooped_sleeve(sleeve):
    sleeve.stripes(sleeve.y, -0.47, *HOOP * 4)


def _panelled_shirt(shirt):
    shirt.stripes(np.abs(shirt.x) - 0.3 * np.abs(shirt.y - 1.25) * np.where(shirt.y > 1.25, 0.4, -0.5), 0.145, *TRIMMED)


def _second_sleeve(sleeve):
    sleeve.stripes(sleeve.y, -1, (2, SECOND))
    sleeve.stripes(sleeve.y, -0.38, (0.022, WHITE), (0.05, BASE), (0.022, WHITE))


def _teeth(value, pitch):
    """Runs from 0 to 1 and back once in every pitch."""
    return np.abs(value / pitch % 1 - 0.5) * 2


def _jagged_shirt(shirt):
    shirt.stripes(0.11 * _teeth(shirt.x, 0.1) - shirt.y, -1.09, *TRIMMED)


def _jagged_sleeve(sleeve):
    sleeve.stripes(0.12 * _teeth(sleeve.x, 0.2) - sleeve.y, 0.3, *TRIMMED)


def _sash(shirt):
    shirt.stripes(shirt.y + 1.25 * shirt.x, 1.17, (0.028, WHITE), (0.15, SECOND), (0.028, WHITE))


def _cuffed_sleeve(sleeve):
    sleeve.stripes(-sleeve.y, 0.37, *TRIMMED)


PATTERNS = {
    'kit_001': Pattern(_yoked_shirt, _yoked_sleeve,
                       bands=((0.018, WHITE), (0.05, SECOND), (0.018, WHITE)), helmet_stripes=((0.02, SECOND), (0.008, WHITE))),
    'kit_002': Pattern(_chevron, _striped_sleeve,
                       bands=((0.016, WHITE), (0.024, SECOND)) * 2, helmet_stripes=((0.012, BASE), (0.018, WHITE))),
    'kit_003': Pattern(_hooped_shirt, _hooped_sleeve,
                       bands=((0.022, SECOND), (0.018, BASE)) * 3, helmet_stripes=((0.008, WHITE), (0.022, SECOND))),
    'kit_004': Pattern(_panelled_shirt, _second_sleeve,
                       bands=((0.016, WHITE), (0.2, SECOND)), helmet_stripes=((0.045, SECOND), (0.008, WHITE))),
    'kit_005': Pattern(_jagged_shirt, _jagged_sleeve,
                       bands=((0.06, SECOND), (0.016, WHITE)), helmet_stripes=((0.01, SECOND), (0.01, BASE)) * 2),
    'kit_006': Pattern(_sash, _cuffed_sleeve,
                       bands=((0.014, WHITE), (0.035, SECOND), (0.014, WHITE)), helmet_stripes=((0.014, WHITE),)),
}


def paint(pattern):
    canvas = Canvas(layout.KIT, BASE)
    _shirt(canvas.area(layout.SHIRT_BACK), pattern)
    _shirt(canvas.area(layout.SHIRT_FRONT), pattern)
    _sleeve(canvas.area(layout.SLEEVE), pattern)
    _trousers(canvas.area(layout.TROUSER_LEG, DARK))
    _sock(canvas.area(layout.SOCK), pattern)
    _helmet(canvas.area(layout.HELMET), pattern)
    _mask(canvas.area(layout.MASK), pattern)
    collar = canvas.area(layout.COLLAR, DARK)
    collar.stripes(np.abs(collar.x - 0.5), 0, (0.14, WHITE))
    canvas.area(layout.SEAT, DARK)
    canvas.area(layout.STRAP, BLACK)
    canvas.area(layout.PLAIN_SECOND, SECOND)
    canvas.area(layout.PLAIN_WHITE, WHITE)
    return canvas.image()


def _fold(area, distance, reach):
    """A crease of cloth along the line where `distance` is 0: sharp on one side, fading on the other."""
    area.shade(0.17 * reach * np.where(distance > 0, bell(distance, 0, 0.004), bell(distance, 0, 0.016)))


def _shirt(shirt, pattern):
    x, y = np.abs(shirt.x), shirt.y
    pattern.shirt(shirt)
    for height, slope, start in ((1.09, 0.3, 0.08), (1.12, 0.55, 0.11), (1.15, 0.8, 0.15)):
        _fold(shirt, y - height - slope * x * x * 4, ramp(x, start, start + 0.08))
    shirt.shade(0.1 * ramp(y, 1.35, 1.0))


def _sleeve(sleeve, pattern):
    pattern.sleeve(sleeve)
    for height, slope in ((-0.27, 0.2), (-0.325, 0), (-0.38, -0.2)):
        _fold(sleeve, sleeve.y - height - slope * np.abs(sleeve.x - 0.75), bell(sleeve.x, 0.75, 0.1))


def _trousers(leg):
    leg.stripes(np.abs(leg.x - 0.75), 0, (0.026, SECOND), (0.013, WHITE))
    leg.shade(0.4 * bell(leg.y, 0.665, 0.004))


def _sock(sock, pattern):
    sock.stripes(sock.y, 0.37, *((width * 1.25, colour) for width, colour in pattern.bands))
    sock.shade(0.06 * ramp(np.sin(sock.x * 2 * np.pi * 40), -0.5, 0.5))


def _on_shell(area, solid):
    """Where on a helmet each pixel lies: the way back from head.from_above."""
    angle = np.hypot(area.x, area.y) + 1e-9
    directions = np.stack([area.x / angle * np.sin(angle), np.cos(angle), -area.y / angle * np.sin(angle)])
    step = 6
    coarse = directions[:, ::step, ::step]
    reach = np.full(coarse.shape[1:], 0.28)
    for _ in range(14):
        reach -= solid((coarse * reach).reshape(3, -1).T).reshape(reach.shape)
    return directions * zoom(reach, step, order=1)


def _helmet(area, pattern):
    x, y, z = _on_shell(area, helmet_shell)
    x = np.abs(x)
    area.stripes(x, 0, *pattern.helmet_stripes)
    for middle in (0.078, 0.104):
        for start, end in ((0.045, 0.095), (-0.115, -0.06)):
            area.fill((np.hypot(x - middle, z - np.clip(z, start, end)) < 0.0068) & (y > 0.11), BLACK)
    area.fill(y - helmet_rim(z) < 0.008, BLACK)
    for radius, colour in ((0.013, BLACK), (0.009, WHITE)):
        area.fill(np.hypot(y - 0.04, z - 0.052) < radius, colour)


def _mask(area, pattern):
    x, y, z = _on_shell(area, mask_shell)
    x = np.abs(x)
    flame = np.hypot(y + 0.02, z - 0.16) - 0.05 * np.abs((np.arctan2(y + 0.02, 0.16 - z) * 2.4) % 1 - 0.5) * 2
    area.stripes(flame, 0, (0.165, WHITE), (0.028, SECOND))
    area.stripes(x + (y < 0) * (z > 0), 0, *pattern.helmet_stripes)
    area.fill((mask_window(x, y) < 0.004) & (z > 0), BLACK)
    area.fill(between(y, -0.2, -0.168) & (z > 0.1) & (np.abs((x + 0.011) % 0.022 - 0.011) < 0.004) & (x < 0.03), BLACK)
