"""Hair that shows below a helmet, and beards. A style turns a head and a detail into pieces in the head's space."""
from functools import cache

import numpy as np

from body.head import MOUTH_Y, on_head, skull
from geometry import loft
from geometry.mesh import ramp
from geometry.sculpt import Sculpt, blend, both_sides, carve, common, egg, limb
from textures import layout


def grown(look, detail):
    styles = [BEARDS[name] for name in look.beard]
    if look.hair:
        styles.insert(0, HAIR[look.hair])
    return on_head([piece for style in styles for piece in style(look.head, detail)], look.build)


def _lock(path, radii, detail, across=(1, 0, 0)):
    return loft.tube(path, radii, across, cap=0.6).mesh(detail, fineness=0.9).painted(layout.HAIR, gloss=0.3)


def _around_nape(degrees, *reaches):
    """Points of (distance from the neck's axis, y), turned from straight behind to the left; and the direction across them."""
    sin, cos = np.sin(np.radians(degrees)), np.cos(np.radians(degrees))
    return [(reach * 0.9 * sin, y, -reach * cos) for reach, y in reaches], (cos, 0, sin)


def _short(head, detail):
    def point(u, v):
        angle = (u - 0.5) * np.radians(150)
        reach = 0.085 + 0.06 * np.sin(v * np.pi / 2)
        return reach * 0.92 * np.sin(angle), -0.125 + 0.11 * v * v + 0.02 * angle ** 2 * (1 - v), -reach * np.cos(angle)
    return [loft.sheet(point, (0, 0, 0)).mesh(detail).painted(layout.HAIR, gloss=0.2)]


def _mane(head, detail):
    locks = []
    for degrees, drop in ((-66, 0), (-44, 0.014), (-22, 0.006), (0, 0.022), (22, 0.008), (44, 0.016), (66, 0)):
        path, across = _around_nape(degrees, (0.125, -0.03), (0.132, -0.095), (0.158, -0.135 - drop), (0.198, -0.135 - drop))
        locks.append(_lock(path, [(0.036, 0.026), (0.038, 0.03), (0.028, 0.02), 0.004], detail, across))
    return locks


def _locks(head, detail):
    locks = []
    for index, degrees in enumerate(range(-72, 73, 18)):
        path, across = _around_nape(degrees, (0.135, -0.03), (0.155, -0.1), (0.185, -0.155 - 0.022 * (index % 2)))
        locks.append(_lock(path, [0.021, 0.021, 0.017], detail, across))
    return locks


def _ribbon(start, end, radius, detail):
    return loft.tube([start, end], radius, cap=0.3).mesh(detail).painted(layout.RIBBON)


def _ponytail(head, detail):
    path = [(0, -0.075, -0.14), (0, -0.06, -0.21), (0.005, -0.062, -0.27), (0.018, -0.115, -0.315), (0.0, -0.16, -0.375)]
    return [*_short(head, detail), _lock(path, [0.035, 0.026, 0.052, 0.042, 0.004], detail),
            _ribbon((0, -0.062, -0.196), (0, -0.06, -0.218), 0.033, detail)]


def _braids(head, detail):
    root, end = np.array([(0.095, -0.05, -0.07), (0.21, -0.125, -0.135)])
    knots = [0.036, 0.026, 0.036, 0.024, 0.033, 0.021, 0.028, 0.017, 0.015]
    plait = _lock(np.linspace(root, end, len(knots)), knots, detail, (0, 0, 1))
    brush = _lock([end, end + (0.03, -0.008, -0.014), end + (0.065, 0.008, -0.03)], [0.014, 0.026, 0.003], detail, (0, 0, 1))
    return [*_short(head, detail), *plait.pair(), *brush.pair(), *_ribbon(end * 0.96, end * 1.02, 0.022, detail).pair()]


def beard_line(x):
    """How high a full beard reaches on the face: under the nose, over the cheek, up to the temple."""
    return -0.064 - 0.02 * ramp(np.abs(x), 0.03, 0.07) + 0.09 * ramp(np.abs(x), 0.095, 0.14)


@cache
def _beard_sculpt(head, thickness, length, width):
    def beard(points):
        x, y, z = both_sides(points).T
        mass = skull(head, points) - thickness * ramp(y, -0.03, -0.14) - 0.004
        if length:
            tip = (0.018, -0.15 - head.chin_drop - length, 0.125, 0.046)
            mass = blend(0.05, mass, limb(both_sides(points), (0.055, -0.15, 0.06, 0.062), tip))
            mass += 0.0035 * np.cos(np.arctan2(x, z) * 17) * ramp(y, -0.1, -0.17)
        mass = common(0.012, mass, y - beard_line(x), -0.012 - z, x - width)
        return carve(0.012, mass, egg(points, (0, MOUTH_Y - 0.007, 0.15), (min(0.062, width - 0.016), 0.022, 0.09)))
    return Sculpt(beard, (-0.2, -0.33, -0.05), (0.2, 0.04, 0.22), 0.005, 440 if width > 0.1 else 240,
                  hidden=lambda p: skull(head, p) < -0.008)


def _beard(thickness, length=0.0, width=1.0):
    def combed(mesh):
        x, y, z = mesh.points.T
        return 0.5 + np.arctan2(x, z + 0.03) / np.pi, 0.1 - y * 3

    def style(head, detail):
        # Cut as roughly as other things, its edge would recede and bare the chin.
        beard = _beard_sculpt(head, thickness, length, width).mesh(detail.finer_afar(2))
        return [beard.painted(layout.HAIR, combed, gloss=0.1)]
    return style


def _moustache(head, detail):
    path = [(0.006, -0.068, 0.158), (0.034, -0.076, 0.156), (0.064, -0.080, 0.142), (0.09, -0.062, 0.13)]
    return _lock(path, [0.012, 0.018, 0.013, 0.003], detail, (0, 0, 1)).pair()


def _horseshoe(head, detail):
    path = [(0.004, -0.071, 0.152), (0.04, -0.077, 0.144), (0.062, -0.108, 0.127), (0.062, -0.16, 0.116)]
    return _lock(path, [0.014, 0.018, 0.017, 0.011], detail, (0, 0, 1)).pair()


def _tuft(head, detail):
    y, z = -0.15 - head.chin_drop, 0.118 + head.chin_jut
    path = [(0, y + 0.012, z), (0, y - 0.022, z + 0.004), (0, y - 0.06, z + 0.024)]
    return [_lock(path, [0.014, (0.026, 0.02), 0.003], detail)]


HAIR = {'short': _short, 'mane': _mane, 'locks': _locks, 'ponytail': _ponytail, 'braids': _braids}
BEARDS = {'bushy': _beard(0.016, length=0.06), 'trimmed': _beard(0.008), 'goatee': _beard(0.006, width=0.074),
          'moustache': _moustache, 'horseshoe': _horseshoe, 'tuft': _tuft}
