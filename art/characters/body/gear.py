"""Gloves, skates, the goalie's pads and the sticks."""
from functools import cache

import numpy as np

import skeleton
from geometry import loft
from geometry.mesh import Detail, bell, from_front, from_side, ramp
from geometry.sculpt import Sculpt, blend, box, carve, common, egg, limb
from skeleton import ANKLE, ARM, BACK_OF_HAND, GRIP, KNEE, THUMB, WRIST
from textures import layout

# A left hand's own space has its origin in the fist: x to the thumb, y along the fingers, z out of the back of the hand.
HAND_AXES = np.array([THUMB, ARM, BACK_OF_HAND])
GLOVE_SIZE = 1.16


def pads(build, detail, gloves=True):
    def worn(parts, bone='L Hand'):
        return [part.placed(WRIST + GRIP, HAND_AXES, GLOVE_SIZE * build.gloves).bound(bone) for part in parts]

    # The cuff stays with the forearm and the hand turns in it, so no twist of the wrist can wring it out.
    cuff, glove = worn([_cuff(detail)], 'L Forearm'), worn(_glove(detail))
    paired = [piece for part in _skate(build, detail) + cuff for piece in part.pair()]
    if not gloves:
        return paired
    if not build.goalie:
        return paired + glove + [part.mirrored() for part in glove]
    blocker = glove + worn([_blocker(detail)])
    return [*paired, *_leg_pad(detail).pair(), *worn(_mitt(detail)), *(part.mirrored() for part in blocker)]


def _cuff(detail):
    rows = [(-0.170, 0.05, 0.05, 0.02), (-0.200, 0.094, 0.090, 0.02), (-0.188, 0.108, 0.102, 0.02),
            (-0.145, 0.098, 0.090, 0.02), (-0.105, 0.080, 0.072, 0.022), (-0.092, 0.04, 0.04, 0.022)]
    return loft.column(rows, squareness=2.3).mesh(detail).painted(layout.CUFF, gloss=0.3)


def _glove(detail):
    hand = loft.column([(-0.155, 0, 0, 0.022), (-0.13, 0.06, 0.05, 0.022), (-0.07, 0.088, 0.066, 0.012), (0, 0.088, 0.056, 0.004),
                        (0.035, 0.07, 0.025, 0), (0.04, 0, 0, 0)], squareness=3)
    parts = [hand.mesh(detail, fineness=0.5).painted(layout.PALM)]
    for y, half, patch in ((-0.088, 0.074, layout.WRIST_ROLL), (-0.036, 0.084, layout.KNUCKLE_ROLL)):
        path = [(-half, y, 0.036), (-half * 0.6, y, 0.066), (half * 0.6, y, 0.066), (half, y, 0.036)]
        roll = loft.tube(path, (0.030, 0.027), across=(0, 1, 0), squareness=2.8, cap=0.7)
        parts.append(roll.mesh(detail).painted(patch, gloss=0.35))
    thumb = loft.tube([(0.058, -0.085, -0.005), (0.094, -0.058, -0.026), (0.098, -0.018, -0.05)], [0.04, 0.035, 0.029],
                      across=(0, 0, 1), squareness=2.6, cap=0.8)
    return [*parts, *_fingers(detail), thumb.mesh(detail, fineness=1.2).painted(layout.THUMB, gloss=0.35)]


def _fingers(detail):
    """Four padded fingers closed round the shaft; from afar one block, on which they are only painted."""
    near = detail.share == 1
    for x, reach in ((-0.069, 0.93), (-0.023, 1), (0.023, 1.02), (0.069, 0.98)) if near else ((0, 1),):
        path = [(x, y * reach, z * reach) for y, z in ((-0.004, 0.062), (0.042, 0.034), (0.044, -0.024), (-0.012, -0.052))]
        finger = loft.tube(path, (0.0255 if near else 0.093, 0.027), squareness=3.2, cap=0.5).mesh(detail, fineness=1.25)
        yield finger.painted(layout.FINGERS, lambda mesh: (mesh.points[:, 0], mesh.uv[:, 1]), gloss=0.35)


def _blocker(detail):
    rows = [(-0.30, 0, 0, 0.165), (-0.298, 0.10, 0.018, 0.165), (-0.27, 0.128, 0.026, 0.158), (-0.15, 0.13, 0.028, 0.140),
            (0.10, 0.13, 0.028, 0.122), (0.135, 0.105, 0.02, 0.122), (0.138, 0, 0, 0.122)]
    return loft.column(rows, squareness=6).mesh(detail, fineness=1.3).painted(layout.BLOCKER, from_front, gloss=0.35)


@cache
def _mitt_sculpt():
    def mitt(p):
        palm = egg(p, (-0.005, -0.03, 0.015), (0.105, 0.13, 0.065))
        fingers = limb(p, (-0.05, -0.05, 0, 0.052), (-0.1, 0.07, -0.015, 0.056), (-0.075, 0.165, -0.035, 0.048),
                       (-0.02, 0.205, -0.045, 0.036))
        thumb = limb(p, (0.05, -0.07, -0.01, 0.05), (0.135, 0.01, -0.035, 0.046), (0.165, 0.1, -0.05, 0.034))
        web = egg(p, (0.04, 0.105, -0.005), (0.125, 0.11, 0.07))
        return carve(0.02, blend(0.025, palm, fingers, thumb, web), egg(p, (0.04, 0.095, -0.07), (0.095, 0.105, 0.1)))
    return Sculpt(mitt, (-0.2, -0.2, -0.13), (0.23, 0.28, 0.13), 0.008, 560)


def _mitt(detail):
    palm, back = _mitt_sculpt().mesh(detail).split(lambda p: p[:, 2] < 0.057 - 0.35 * np.hypot(p[:, 0], p[:, 1] - 0.06))
    return [palm.painted(layout.MITT_PALM, from_front, gloss=0.3), back.painted(layout.MITT_BACK, from_front, gloss=0.3)]


def _leg_pad(detail):
    rows = [(0.125, 0, 0, 0.16), (0.128, 0.11, 0.06, 0.16), (0.16, 0.138, 0.086, 0.155), (0.26, 0.14, 0.078, 0.128),
            (0.45, 0.14, 0.078, 0.125), (0.62, 0.14, 0.066, 0.150), (0.79, 0.136, 0.042, 0.185), (0.822, 0.105, 0.028, 0.19),
            (0.825, 0, 0, 0.19)]

    def knee_rolls(x, y, z):
        return 0.012 * sum(bell(y, middle, 0.026) for middle in (0.485, 0.555, 0.625)) * ramp(z, 0.12, 0.19)

    def weights(points):
        thigh = ramp(points[:, 1], KNEE[1] - 0.05, KNEE[1] + 0.2) * 0.6
        return {'L Thigh': thigh, 'L Calf': 1 - thigh}
    shape = loft.column(rows, squareness=4.5).swollen(knee_rolls).mesh(detail, fineness=1.3, longest=0.09)
    return shape.painted(layout.LEG_PAD, from_front, gloss=0.3).placed((KNEE[0] + 0.008, 0, 0)).bound(weights)


@cache
def _boot_sculpt():
    def boot(p):
        toe_cap = egg(p, (0, 0.112, 0.18), (0.074, 0.06, 0.08))
        foot = blend(0.04, limb(p, (0, 0.125, -0.04, 0.068), (0, 0.115, 0.12, 0.068)), toe_cap)
        shaft = common(0.015, limb(p, (0, 0.14, -0.02, 0.07), (0, 0.3, 0.004, 0.088)), p[:, 1] - 0.285 + 0.15 * p[:, 2])
        instep = limb(p, (0, 0.135, 0.13, 0.048), (0, 0.22, 0.045, 0.052))
        tongue = egg(p, (0, 0.272, 0.088), (0.048, 0.058, 0.022))
        return common(0.014, blend(0.012, blend(0.035, foot, shaft, instep), tongue), 0.074 - p[:, 1])
    return Sculpt(boot, (-0.12, 0.05, -0.15), (0.12, 0.36, 0.29), 0.007, 330)


@cache
def _holder_sculpt():
    def holder(p):
        posts = (limb(p, (0, 0.09, z, 0.04), (0, 0.04, z * 1.06, 0.016)) for z in (-0.055, 0.175))
        return common(0.004, blend(0.02, box(p, (0, 0.036, 0.068), (0.014, 0.013, 0.178), 0.011), *posts), p[:, 1] - 0.09)
    return Sculpt(holder, (-0.06, 0, -0.14), (0.06, 0.11, 0.28), 0.005, 130, hidden=lambda p: p[:, 1] > 0.084)


def _skate(build, detail):
    heel, toe = skeleton.SKATE_HEEL, skeleton.SKATE_TOE
    rocker = [(0, 0.024, heel), (0, 0.017, heel + 0.06), (0, 0.017, toe - 0.07), (0, 0.028, toe)]
    steel = loft.tube(rocker, (0.006, 0.017), cap=1.5)
    parts = (_boot_sculpt().mesh(detail).painted(layout.BOOT, from_side, gloss=0.55),
             _holder_sculpt().mesh(detail).painted(layout.HOLDER, gloss=0.4),
             steel.mesh(detail).painted(layout.STEEL, gloss=1))

    def weights(points):
        calf = ramp(points[:, 1], 0.17, 0.32) * 0.6
        return {'L Foot': 1 - calf, 'L Calf': calf}
    return [part.placed((ANKLE[0], 0, 0), scale=np.array([build.legs ** 0.8, 1, 1])).bound(weights) for part in parts]


def stick(build, detail):
    """In the space of the stick's bone. Far thicker than a real one: it has to show from the stands."""
    detail = Detail(0.003 / detail.share ** 1.1, detail.share)
    measures = skeleton.stick(build.goalie)
    half = measures.blade_height / 2

    def on_blade(share, curl):
        return measures.heel + measures.along_blade * measures.blade_length * share + measures.blade_up * half + (curl, 0, 0)

    def on_shaft(z):
        return np.array([0, 0, z])

    shaft, paddle = (0.019, 0.024), (0.015, 0.05)
    heel = measures.heel[2]
    if build.goalie:
        sections = [(on_shaft(0.09), shaft), (on_shaft(0.17), paddle), (on_shaft(heel - 0.3), paddle),
                    (on_shaft(heel - 0.16) + (0, 0.004, 0), paddle)]
    else:
        sections = [(on_shaft(heel - 0.5), shaft), (on_shaft(heel - 0.3), shaft),
                    (on_shaft(heel - 0.15) + (0, 0.002, 0), (0.017, 0.027))]
    sections = [(measures.butt, shaft), (measures.butt / 2, shaft), *sections, (on_blade(0.04, 0), (0.014, half * 0.92)),
                (on_blade(0.35, -0.004), (0.013, half)), (on_blade(0.75, 0.01), (0.012, half * 1.04)),
                (on_blade(0.92, 0.024), (0.011, half * 0.96)), (on_blade(1, 0.034), (0.009, half * 0.6))]
    body = loft.tube([at for at, _ in sections], [size for _, size in sections],
                     squareness=4, cap=0.6 if detail.share == 1 else 0)
    knob = loft.tube([measures.butt - (0, 0, 0.005), measures.butt + (0, 0, 0.02)], (0.024, 0.029), cap=0.4)
    patch = layout.GOALIE_STICK if build.goalie else layout.SKATER_STICK
    parts = [body.mesh(detail, fineness=1.6)] + ([knob.mesh(detail)] if detail.share == 1 else [])
    return [part.painted(patch, from_side, gloss=0.4) for part in parts]
