"""Whole heads of hair and close-fitting headgear, in the head's space, for those who wear no hockey helmet."""
import numpy as np

from costume.forms import sculpted
from geometry.mesh import ramp
from geometry.sculpt import blend, carve, common, egg


def dome(points, thickness):
    """The skull, thicker by this much."""
    return egg(points, (0, 0.025, -0.002), np.array([0.132, 0.147, 0.148]) + thickness)


def scalp(points, thickness=0.016, brow=0.1):
    """Short hair: from the forehead down the temple, over the ear and into the nape."""
    x, y, z = points.T
    line = brow - (brow + 0.03) * ramp(z, 0.095, 0.055) + 0.05 * ramp(z, 0.04, 0.015) - 0.13 * ramp(z, -0.02, -0.07)
    return common(0.012, dome(points, thickness), (line - y) * 0.7)


def face_opening(points, top=0.092, half_width=0.112, bottom=-0.3, squareness=3):
    """A tunnel in front of the face, to carve out of hoods, helmets and long hair."""
    x, y, z = points.T
    middle, half_height = (top + bottom) / 2, (top - bottom) / 2
    reach = (np.abs(x / half_width) ** squareness + np.abs((y - middle) / half_height) ** squareness) ** (1 / squareness)
    return np.maximum((reach - 1) * half_width, 0.02 - z)


def framing(points, mass, **opening):
    return carve(0.015, mass, face_opening(points, **opening))


def shell(solid, triangles=600, step=0.007):
    """Whatever lies deep in the skull gets no triangles. Cut as roughly as other things, it would shrink into the head."""
    return sculpted(solid, triangles, step, hidden=lambda points: dome(points, -0.022) < 0).finer_afar(2)


def hairdo(solid, triangles=520):
    """With a paint's streaks running down from the crown."""
    return shell(solid, triangles).mapped(lambda x, y, z: (np.abs(np.arctan2(x, z + 0.02)) / np.pi, 0.4 + y * 1.6))


def short_hair(thickness=0.016, brow=0.1):
    return hairdo(lambda points: scalp(points, thickness, brow), triangles=300)


def curls(points, middle, radii, size=0.045, count=34):
    """A cloud of hair: an egg set with balls."""
    index = np.arange(count) + 0.5
    height, turn = 1 - 2 * index / count, index * np.pi * (3 - np.sqrt(5))
    around = np.sqrt(1 - height ** 2)
    places = middle + np.column_stack([around * np.cos(turn), height, around * np.sin(turn)]) * np.subtract(radii, size * 0.45)
    return blend(0.012, egg(points, middle, radii), *(np.linalg.norm(points - place, axis=1) - size for place in places))
