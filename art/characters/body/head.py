"""Heads and what is worn on them, in the head's own space: origin between the ears at the height of the eyes."""
from functools import cache

import numpy as np

from geometry import loft
from geometry.mesh import from_front, ramp, unit
from geometry.sculpt import Sculpt, blend, both_sides, box, carve, common, egg, limb
from textures import layout

MIDDLE, SIZE = np.array([0, 1.835, 0.026]), 1.14
EYE_X, EYE_Y, MOUTH_Y = 0.054, 0.004, -0.102


def middle(build):
    """A large head sits higher, so that its chin stays clear of the chest."""
    return MIDDLE + (0, 0.24 * max(0, build.head - 1.05), 0)


def on_head(parts, build):
    return [part.placed(middle(build), scale=SIZE * build.head).bound('Head') for part in parts]


def _soft_skull(head, points):
    p = both_sides(points)
    lower_face = egg(points, (0, -0.058, 0.028), (0.113 * head.jaw ** 0.6, 0.102, 0.107))
    chin = egg(points, (0, -0.146 - head.chin_drop, 0.086 + head.chin_jut), (0.028 + 0.018 * head.chin, 0.028, 0.034))
    cheek = egg(p, (0.06, -0.06, 0.07), np.array([0.04, 0.038, 0.044]) * head.cheeks)
    form = blend(0.04, blend(0.03, egg(points, (0, 0.025, 0), (0.130, 0.145, 0.143)), lower_face), chin, cheek)
    if head.corner:
        x, y = 0.07 + 0.014 * head.corner, -0.104 - head.chin_drop / 2
        form = blend(0.03, form, limb(p, (0.088, -0.04, 0.0, 0.03), (x, y, 0.02, 0.03),
                                      (0.012 + 0.018 * head.chin, -0.15 - head.chin_drop, 0.084 + head.chin_jut, 0.027)))
    return form


def skull(head, points):
    """The head without nose and ears: what beards grow on."""
    if head.soft:
        return _soft_skull(head, points)
    p = both_sides(points)
    chin = (0.02 * head.chin, -0.150 - head.chin_drop, 0.092 + head.chin_jut, 0.034)
    hinge, corner = (0.092 * head.jaw ** 0.6, -0.02, -0.01, 0.034), (0.082 * head.jaw, -0.105 - head.chin_drop / 2, 0.005, 0.034)
    jaw = limb(p, hinge, corner, chin, (0, *chin[1:3], 0.033))
    muzzle = egg(points, (0, -0.078, 0.045), (0.098 * head.jaw ** 0.7, 0.088, 0.098))
    form = blend(0.035, egg(points, (0, 0.025, 0), (0.130, 0.145, 0.146)), muzzle, jaw)
    form = blend(0.035, form, egg(p, (0.068, -0.052, 0.072), np.array([0.04, 0.036, 0.042]) * head.cheeks))
    form = blend(0.02, form, limb(p, (0.015, 0.05, 0.124, 0.021 * head.brow), (0.078, 0.055, 0.098, 0.019 * head.brow)))
    return carve(0.025, form, egg(p, (EYE_X + 0.008, EYE_Y, 0.168), (0.04, 0.026, 0.034)))


def human(head):
    """The solid of a head with nose and ears."""
    def face(points):
        p = both_sides(points)
        tip = np.array([0, -0.040 + head.nose_tilt, 0.140 + 0.024 * head.nose])
        width = head.nose_width
        bridge = limb(points, (0, 0.025, 0.132, 0.011), (0, -0.008, (0.128 + tip[2]) / 2 + head.nose_hook, 0.013 * width ** 0.5),
                      (*tip, 0.014))
        nose = blend(0.012, bridge, egg(points, tip, (0.020 * width, 0.018 * width ** 0.5, 0.02)),
                     egg(p, (0.02 * width, -0.049, 0.143), (0.015 * width ** 0.5, 0.012, 0.016)))
        if head.soft:
            nose = _soft_nose(head, points, tip)
        ear = egg(p, (0.137, -0.022, -0.004), (0.019, 0.037, 0.026))
        ear = carve(0.008, ear, egg(p, (0.154, -0.02, 0.004), (0.011, 0.02, 0.014)))
        return blend(0.012, skull(head, points), nose, ear)
    return face


def _soft_nose(head, points, tip):
    width = head.nose_width
    nose = egg(points, tip - (0, 0.006, 0.006), (0.022 * width, 0.014, 0.018))
    if head.bridge:
        ridge = limb(points, (0, 0.03, 0.126, 0.01), (0, -0.006, 0.13 + 0.01 * head.bridge + head.nose_hook, 0.011),
                     (*(tip - (0, 0.004, 0.004)), 0.0125))
        nose = blend(0.01, nose, ridge)
    if head.nostrils:
        wing = egg(both_sides(points), (0.019 * width, tip[1] - 0.007, 0.136), np.array([0.011, 0.010, 0.013]) * head.nostrils)
        nose = blend(0.012, nose, wing)
    return nose


@cache
def _head_sculpt(head, goalie):
    shell = mask_solid if goalie else helmet_solid
    return Sculpt(human(head), (-0.18, -0.23, -0.17), (0.18, 0.19, 0.22), 0.005, 700 if goalie else 1350,
                  hidden=lambda p: shell(p) < -0.016)


@cache
def _bare_sculpt(head, creature):
    def under_hair(points):
        return (points[:, 1] > 0.145) | ((points[:, 2] < -0.085) & (points[:, 1] > -0.03))
    box_corners = (-0.2, -0.24, -0.18), (0.2, 0.21, 0.27)
    return Sculpt(creature or human(head), *box_corners, 0.005, 1500, hidden=None if creature else under_hair)


def skin(look, detail):
    """What shows of a head in a helmet or a mask."""
    return _skin(_head_sculpt(look.head, look.build.goalie), look, detail)


def bare(look, detail, creature=None):
    """A whole head: the look's, or the solid of a creature's."""
    return _skin(_bare_sculpt(look.head, creature), look, detail)


def _skin(sculpt, look, detail):
    face, behind = sculpt.mesh(detail).split(lambda p: p[:, 2] > 0.012)
    parts = [face.painted(layout.FACE, from_front, gloss=0.22), behind.painted(layout.BARE, gloss=0.22)]
    return on_head(parts, look.build) + [_neck(look.build, detail)]


def _neck(build, detail):
    radius = 0.078 * build.neck

    def weights(points):
        head, chest = ramp(points[:, 1], 1.63, 1.73), ramp(points[:, 1], 1.65, 1.58)
        return {'Head': head, 'Neck': 1 - head - chest, 'Spine2': chest}
    rows = [(1.55, radius * 1.2, radius * 1.5, 0.005), (1.65, radius, radius * 1.05, -0.005),
            (1.78, radius * 1.1, radius * 1.1, 0)]
    return loft.column(rows).mesh(detail, fineness=0.7, longest=0.06).painted(layout.BARE, gloss=0.2).bound(weights)


def helmet_rim(z):
    """The height of the helmet's lower edge: over the brow, down the temple, over the ear, down the nape."""
    return 0.086 - 0.09 * ramp(z, 0.1, 0.045) + 0.028 * ramp(z, 0.05, 0.02) - 0.085 * ramp(z, -0.02, -0.075)


def helmet_shell(points):
    x, y, z = both_sides(points).T
    dome = blend(0.03, egg(points, (0, 0.05, -0.002), (0.156, 0.146, 0.184)),
                 box(points, (0, 0.035, -0.008), (0.152, 0.142, 0.168), 0.132))
    return dome - 0.006 * ramp(x, 0.07, 0.045) * ramp(y, 0.0, 0.08)


def helmet_solid(points):
    above_rim = points[:, 1] - helmet_rim(points[:, 2])
    return common(0.014, helmet_shell(points) - 0.005 * ramp(above_rim, 0.045, 0.015), -above_rim * 0.8)


def mask_window(x, y):
    """Distance from the edge of the mask's opening, seen from the front."""
    half_width = 0.108 - 0.036 * ramp(y, -0.02, -0.14)
    return ((np.abs(x / half_width) ** 4 + np.abs((y + 0.028) / 0.106) ** 4) ** 0.25 - 1) * 0.1


def mask_shell(points):
    p = both_sides(points)
    x, y, z = p.T
    jaw = limb(p, (0.075, -0.06, 0.0, 0.085), (0.012, -0.165, 0.115, 0.062))
    ridge = 0.005 * ramp(x, 0.06, 0.02) * ramp(y, 0.05, 0.12)
    return blend(0.06, egg(points, (0, 0.04, -0.002), (0.162, 0.165, 0.186)), jaw) - ridge


def mask_solid(points):
    x, y, z = points.T
    return carve(0.014, mask_shell(points), np.maximum(mask_window(x, y), 0.04 - z))


def from_above(mesh):
    """Unrolls a shell about its crown: the distance from the middle is the angle down from the top."""
    x, y, z = unit(mesh.points).T
    stretch = np.arccos(y) / (np.hypot(x, z) + 1e-9)
    return x * stretch, -z * stretch


@cache
def _shell_sculpt(goalie):
    def inside_head(p):
        return egg(p, (0, 0, 0), (0.115, 0.15, 0.125)) < 0
    if goalie:
        return Sculpt(mask_solid, (-0.2, -0.27, -0.22), (0.2, 0.25, 0.23), 0.006, 780,
                      hidden=lambda p: inside_head(p) | (unit(p)[:, 1] < -0.94))
    return Sculpt(helmet_solid, (-0.2, -0.11, -0.23), (0.2, 0.25, 0.23), 0.005, 880, inside_head)


def helmet(look, detail):
    goalie = look.build.goalie
    parts = [_shell_sculpt(goalie).mesh(detail).painted(layout.MASK if goalie else layout.HELMET, from_above, gloss=1)]
    if detail.share == 1 and goalie:
        parts.append(_mask_lining(detail))
    elif detail.share == 1 and not {'bushy', 'trimmed'} & set(look.beard):
        parts += _chin_strap(look.head, detail).pair()
    return on_head(parts, look.build)


def _mask_lining(detail):
    angle = np.linspace(0, 2 * np.pi, 25)
    x, y = np.sin(angle) * 0.1, np.cos(angle) * 0.1
    for _ in range(8):
        shrink = 1 / (1 + 10 * (mask_window(x, y - 0.028) - 0.003))
        x, y = x * shrink, y * shrink
    path = np.column_stack([x, y - 0.028, np.full(len(x), 0.25)])
    for _ in range(12):
        path[:, 2] -= mask_shell(path) + 0.004
    return loft.tube(path, 0.0095, across=(0, 0, 1), cap=0).mesh(detail, fineness=0.9).painted(layout.STRAP)


def _chin_strap(head, detail):
    directions = unit([(1, 0.05, 0.33), (1, -0.3, 0.3), (1, -0.7, 0.28), (0.8, -1, 0.25), (0.45, -1, 0.2), (0, -1, 0.18)])
    path = directions * 0.2
    for _ in range(12):
        path -= directions * (skull(head, path) - 0.002)[:, None]
    return loft.tube(path, (0.008, 0.005), across=(0, 0, 1), cap=0).mesh(detail).painted(layout.STRAP)


def visor(look, detail):
    def point(u, v):
        angle = (u - 0.5) * np.radians(165)
        bottom = -0.04 + 0.02 * np.exp(-(angle / 0.22) ** 2) + 0.07 * np.abs(2 * u - 1) ** 5
        top = 0.1 - 0.04 * np.abs(2 * u - 1) ** 3
        bulge = 0.008 * np.sin(v * np.pi)
        return (0.17 + bulge) * np.sin(angle), bottom + (top - bottom) * v, (0.192 + bulge) * np.cos(angle) ** 0.9
    glass = loft.sheet(point, (0, 0, 0)).mesh(detail, fineness=2.5)
    return on_head([glass.painted(layout.VISOR, gloss=1)], look.build)


def cage(look, detail):
    def bar(corners):
        path = [(x, y, 0.212 - 6.0 * x * x - 1.9 * (y + 0.04) ** 2) for x, y in corners]
        across = (0, 1, 0) if corners[0][0] * corners[-1][0] < 0 else (1, 0, 0)
        return loft.tube(path, 0.0052, across, cap=0).mesh(detail, fineness=1.5).painted(layout.CAGE, gloss=1)

    def level(y, half, sag=0.0):
        return bar([(half * t, y - sag * (1 - t * t)) for t in np.linspace(-1, 1, 5)])
    bars = [level(0.078, 0.112, -0.006), level(-0.03, 0.128, 0.014), level(-0.076, 0.118, 0.012), level(-0.125, 0.092, 0.014),
            bar([(0, -0.044), (0, -0.1), (0, -0.155)])]
    bars += bar([(0.05, -0.042), (0.046, -0.09), (0.036, -0.15)]).pair()
    bars += bar([(0.098, 0.086), (0.112, 0.02), (0.104, -0.06), (0.078, -0.135)]).pair()
    return on_head(bars, look.build)
