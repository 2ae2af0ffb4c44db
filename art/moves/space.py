"""Vectors and rotations. y is up, the character faces +z, +x is his LEFT, and positive yaw, lean and twist go to his left."""
import numpy as np
from scipy.spatial.transform import Rotation

X, Y, Z = np.eye(3)
length = np.linalg.norm


def unit(vector):
    return np.asarray(vector, float) / (length(vector) + 1e-12)


def cross(a, b):
    return np.array([a[1] * b[2] - a[2] * b[1], a[2] * b[0] - a[0] * b[2], a[0] * b[1] - a[1] * b[0]])


def across(vector, axis):
    """The direction of what is left of a vector at right angles to a unit axis."""
    return unit(vector - axis * (vector @ axis))


def mix(a, b, share):
    return a + (b - a) * share


def about(axis, degrees):
    x, y, z = axis
    skew, angle = np.array([[0, -z, y], [z, 0, -x], [-y, x, 0]]), np.radians(degrees)
    return np.eye(3) + np.sin(angle) * skew + (1 - np.cos(angle)) * skew @ skew


def attitude(pitch, yaw=0, lean=0, twist=0):
    """Twisted about its own length, bent forward, tipped sideways, and then turned about the vertical."""
    return about(Y, yaw) @ about(Z, -lean) @ about(X, pitch) @ about(Y, twist)


def swing(start, end, share=1, most=180):
    """A share of the shortest turn from one direction to another, of at most so many degrees."""
    axis = cross(start, end)
    return about(unit(axis), min(np.degrees(np.arctan2(length(axis), start @ end)) * share, most))


def between(start, end, share):
    return start @ Rotation.from_rotvec(Rotation.from_matrix(start.T @ end).as_rotvec() * share).as_matrix()


def aligning(rest_axis, rest_side, axis, side):
    """The rotation that lays one axis on another and brings their sides as near as it can."""
    def frame(first, second):
        first = unit(first)
        second = across(second, first)
        return np.column_stack([first, second, cross(first, second)])
    return frame(axis, side) @ frame(rest_axis, rest_side).T


def two_bones(root, target, upper, lower, pole, lowest):
    """A limb that reaches for a target: its middle joint, its end and its hinge.

    The joint points to the pole, or as nearly as it can without sinking below the height `lowest`.
    """
    direction = unit(target - root)
    distance = np.clip(length(target - root), abs(upper - lower) + 0.1, (upper + lower) * 0.995)
    along = (upper ** 2 - lower ** 2 + distance ** 2) / (2 * distance)
    centre, radius, bend = root + direction * along, np.sqrt(upper ** 2 - along ** 2), across(pole, direction)
    if centre[1] + bend[1] * radius < lowest:
        up = across(Y, direction)
        rise = np.clip((lowest - centre[1]) / (radius * up[1] + 1e-9), -1, 1)
        bend = up * rise + across(bend, up) * np.sqrt(1 - rise ** 2)
    return centre + bend * radius, root + direction * distance, unit(cross(bend, direction))
