"""Shirt, trousers and socks: the parts that bend. Paired parts are made for the left side and mirrored."""
from dataclasses import replace

import numpy as np
from scipy.spatial import cKDTree

from geometry import loft
from geometry.mesh import around_and_up, bell, ramp, unit
from skeleton import ARM, BACK_OF_HAND, HIP, KNEE, SHOULDER, THUMB, UPPER_ARM
from textures import layout

# A sleeve is made as an upright column hanging from the shoulder, its front being the arm's outer side.
ARM_AXES = np.array([-THUMB, -ARM, BACK_OF_HAND])


def kit(build, detail):
    return [*outline(build, detail), _collar(build, detail), _seat(build, detail)]


def outline(build, detail):
    """The pieces without which the character would have another shape."""
    return [*_trunk(build, detail), *_sleeves(build, detail), *_trouser_leg(build, detail).pair(), *_sock(build, detail).pair()]


def _sewn(mesh, points, normals):
    """Over the shoulder, shades the piece as one cloth with the left-hand surface that it runs into."""
    flip = np.where(mesh.points[:, :1] < 0, (-1, 1, 1), 1)
    distance, nearest = cKDTree(points).query(mesh.points * flip)
    buried = ((mesh.points * flip - points[nearest]) * normals[nearest]).sum(axis=1) < 0
    share = np.where(buried, 1, ramp(distance, 0.07, 0)) * ramp(mesh.points[:, 1], 1.36, 1.48)
    return replace(mesh, normals=unit(mesh.normals + normals[nearest] * flip * share[:, None] * 0.9))


def trunk_shape(build, turn=(-180, 180)):
    chest, waist, belly = build.chest, build.waist, build.belly
    ribs, hips = (chest + waist) / 2, max(waist, build.legs)
    rows = [(1.010, 0.20 * hips, 0.14 * hips, 0),
            (0.985, 0.246 * hips, 0.180 * hips + belly * 0.3, belly * 0.3),
            (1.030, 0.238 * hips, 0.178 * hips + belly * 0.6, belly * 0.6),
            (1.130, 0.212 * waist, 0.162 * waist + belly, belly),
            (1.260, 0.250 * ribs, 0.186 * ribs + belly * 0.5, belly * 0.6),
            (1.400, 0.296 * chest, 0.208 * chest, 0.008),
            (1.500, 0.310 * chest, 0.196 * chest, 0),
            (1.570, 0.282 * chest, 0.160 * chest, -0.010),
            (1.618, 0.190 * chest, 0.112 * chest, -0.024),
            (1.645, 0.05, 0.04, -0.05)]
    return loft.column(rows, squareness=2.45, turn=turn)


def _trunk(build, detail):
    points, normals = sleeve_shape(build).surface()
    for patch, turn in ((layout.SHIRT_FRONT, (-90, 90)), (layout.SHIRT_BACK, (90, 270))):
        half = trunk_shape(build, turn).mesh(detail, fineness=1.2, longest=0.075)
        half = _sewn(half, points @ ARM_AXES + SHOULDER, normals @ ARM_AXES)
        laid_out = half.painted(patch, lambda mesh: (mesh.points[:, 0] / build.chest, mesh.points[:, 1]), gloss=0.12)
        yield laid_out.bound(trunk_weights)


def trunk_weights(points):
    x, y, z = points.T
    low, middle, high = ramp(y, 1.02, 1.18), ramp(y, 1.16, 1.34), ramp(y, 1.30, 1.46)
    collarbone = ramp(np.abs(x), 0.10, 0.30) * ramp(y, 1.36, 1.54) * 0.8
    # The hem rides up on a lifted thigh instead of being pierced by it; a paunch stays where it is.
    thigh = ramp(y, 1.12, 0.98) * ramp(z, -0.05, 0.15) * ramp(z, 0.46, 0.33) * 0.35
    left, rest = ramp(x, -0.08, 0.08), 1 - collarbone - thigh
    return {'Pelvis': rest * (1 - low), 'Spine': rest * (low - middle), 'Spine1': rest * (middle - high), 'Spine2': rest * high,
            'L Clavicle': collarbone * left, 'R Clavicle': collarbone * (1 - left),
            'L Thigh': thigh * left, 'R Thigh': thigh * (1 - left)}


def _collar(build, detail):
    angle = np.linspace(-np.pi, np.pi, 15)
    radius = 0.078 * build.neck + 0.026
    outline = np.column_stack([radius * np.sin(angle), (radius + 0.05 * bell(angle, 0, 0.6)) * np.cos(angle) - 0.004])
    shoulders = trunk_shape(build).grid.reshape(-1, 3)
    shoulders = shoulders[shoulders[:, 1] > 1.45]
    heights = shoulders[cKDTree(shoulders[:, ::2]).query(outline, 4)[1], 1].mean(axis=1)
    band = loft.tube(np.insert(outline, 1, heights + 0.004, axis=1), (0.022, 0.024), across=(0, 1, 0), cap=0)
    return band.mesh(detail, fineness=0.8).painted(layout.COLLAR).bound('Spine2')


def sleeve_shape(build):
    cap, arm = 0.136 * build.shoulders, build.arms
    # The dome sits low on the joint, so that it carries on the slope of the shoulder instead of standing up from it.
    sunk = (0.136 - cap) * 0.7
    dome = [(cap * 0.92 * np.cos(a) + sunk * np.cos(a), cap * 1.14 * np.sin(a), cap * np.sin(a), sunk * 0.5)
            for a in np.radians((0, 22, 45, 68, 90))]
    return loft.column(dome + [(-0.075, cap * 1.07, cap * 0.99, 0.008),
                               (-0.165, 0.118 * arm, 0.112 * arm, 0),
                               (-0.250, 0.104 * arm, 0.098 * arm, 0),
                               (-0.340, 0.108 * arm, 0.100 * arm, 0),
                               (-0.440, 0.094 * arm, 0.088 * arm, 0),
                               (-0.600, 0.056 * arm, 0.054 * arm, 0)], squareness=2.1)


def _sleeves(build, detail):
    shape = sleeve_shape(build).mesh(detail, fineness=1.1, longest=0.06)
    # The right one is laid out the other way round, so that its number is not mirrored.
    left, right = (replace(shape, uv=uv).painted(layout.SLEEVE, around_and_up, gloss=0.12).placed(SHOULDER, ARM_AXES)
                   for uv in (shape.uv, 1 - shape.uv))
    left, right = (_sewn(sleeve, *trunk_shape(build).surface()).bound(_sleeve_weights) for sleeve in (left, right))
    return left, right.mirrored()


def _sleeve_weights(points):
    along = (points - SHOULDER) @ ARM
    arm, forearm = 0.1 + 0.9 * ramp(along, -0.15, 0.08), ramp(along, UPPER_ARM - 0.075, UPPER_ARM + 0.075)
    return {'L Clavicle': 1 - arm, 'L UpperArm': arm - forearm, 'L Forearm': forearm}


def _seat(build, detail):
    size = max(build.legs, build.waist * 0.97)
    rows = [(0.80, 0, 0, 0), (0.82, 0.09 * size, 0.085 * size, -0.005), (0.90, 0.20 * size, 0.155 * size, -0.012),
            (0.98, 0.222 * size, 0.162 * size, -0.008), (1.07, 0.185 * size, 0.135 * size, 0)]
    return loft.column(rows, squareness=2.4).mesh(detail, fineness=0.8).painted(layout.SEAT, gloss=0.2).bound('Pelvis')


def _trouser_leg(build, detail):
    size = build.legs
    rows = [(0.650, 0.07, 0.07, 0.02),
            (0.612, 0.116 * size, 0.124 * size, 0.018),
            (0.630, 0.131 * size, 0.140 * size, 0.018),
            (0.780, 0.143 * size, 0.156 * size, 0.012),
            (0.880, 0.134 * size, 0.156 * size, 0),
            (0.970, 0.102 * size, 0.130 * size, 0),
            (1.040, 0.02, 0.03, 0)]

    def weights(points):
        thigh = 0.3 + 0.7 * ramp(points[:, 1], 1.02, 0.84)
        return {'Pelvis': 1 - thigh, 'L Thigh': thigh}
    shape = loft.column(rows, squareness=2.3, x=HIP[0] + 0.05 * (size - 1)).mesh(detail, fineness=0.8, longest=0.09)
    return shape.painted(layout.TROUSER_LEG, around_and_up, gloss=0.2).bound(weights)


def _sock(build, detail):
    size = build.legs
    rows = [(0.20, 0.058, 0.062, 0.005),
            (0.29, 0.074 * size, 0.080 * size, 0.008),
            (0.41, 0.094 * size, 0.104 * size, 0.006),
            (0.49, 0.092 * size, 0.100 * size, 0.018),
            (0.56, 0.098 * size, 0.104 * size, 0.022),
            (0.70, 0.092 * size, 0.095 * size, 0.018)]

    def kneecap(x, y, z):
        return 0.02 * bell(y, KNEE[1] - 0.01, 0.06) * ramp(z, 0.02, 0.11)

    def weights(points):
        thigh, foot = ramp(points[:, 1], KNEE[1] - 0.06, KNEE[1] + 0.08), ramp(points[:, 1], 0.36, 0.18) * 0.6
        return {'L Thigh': thigh, 'L Calf': 1 - thigh - foot, 'L Foot': foot}
    shape = loft.column(rows, x=KNEE[0]).swollen(kneecap).mesh(detail, fineness=0.8, longest=0.06)
    return shape.painted(layout.SOCK, around_and_up).bound(weights)
