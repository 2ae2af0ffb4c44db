"""The rink's measures in metres, and the way round its boards, clockwise as seen from above."""
from typing import NamedTuple

import numpy as np

HALF_WIDTH, HALF_LENGTH, CORNER = 13, 30.5, 8.5
BLUE_LINE, GOAL_LINE, CREASE = 7.64, 27.165, 1.8
GOAL_WIDTH, GOAL_HEIGHT = 1.83, 1.22
BOARDS, GLASS, GATE = 1.0, 3.0, 3.0
BENCH_Z = 6
CIRCLE, CIRCLE_X, CIRCLE_Z = 4.5, 6.7, 21
STRAIGHT_X, STRAIGHT_Z = HALF_WIDTH - CORNER, HALF_LENGTH - CORNER


class Station(NamedTuple):
    """A point of the boards and the direction away from the ice."""
    point: np.ndarray
    outwards: np.ndarray

    def ground(self, offset=0):
        return self.point + self.outwards * offset

    def at(self, offset, height):
        x, z = self.ground(offset)
        return x, height, z


def stations(end, corner, side):
    """All the way round and back to the first, with so many steps along an end and a corner, and at these z along a side."""
    def arc(centre_z, start):
        return [Station(np.array((STRAIGHT_X, centre_z)) + CORNER * way, way)
                for way in (np.array((np.sin(a), np.cos(a))) for a in np.radians(np.linspace(start, start + 90, corner + 1)))]

    half = [Station(np.array((x, HALF_LENGTH)), np.array((0., 1))) for x in np.linspace(-STRAIGHT_X, STRAIGHT_X, end + 1)[1:-1]]
    half += arc(STRAIGHT_Z, 0) + [Station(np.array((HALF_WIDTH, z)), np.array((1., 0))) for z in side] + arc(-STRAIGHT_Z, 90)
    whole = half + [Station(-point, -outwards) for point, outwards in half]
    return whole + whole[:1]


def along_side(middle, count):
    """The z between a side's pieces: one of this width in the middle, and so many equal ones to each corner."""
    half = np.linspace(STRAIGHT_Z, middle / 2, count + 1)[1:]
    return [*half, *-half[::-1]]


def pairs(things):
    return list(zip(things, things[1:]))


def is_gate(left, right):
    return left.point[0] == HALF_WIDTH and left.point[1] > 0 > right.point[1]


def quarter(left, right):
    """Names the part of the stadium that a piece lies in, so that what is out of sight is not drawn."""
    x, z = (left.point + right.point) / 2
    return ('East' if x > 0 else 'West') + ('North' if z > 12 else 'South' if z < -12 else 'Middle')


def half_width_at(z):
    beyond = max(abs(z) - STRAIGHT_Z, 0)
    return STRAIGHT_X + np.sqrt(max(CORNER ** 2 - beyond ** 2, 0))


def to_boards(x, z):
    beyond = np.array((abs(x) - STRAIGHT_X, abs(z) - STRAIGHT_Z))
    return CORNER - np.linalg.norm(np.maximum(beyond, 0), axis=0) - np.minimum(beyond.max(axis=0), 0)


def sweep(surface, way, profile):
    """Draws a profile of (offset, height, colour) along stations; from the top down it faces the ice."""
    surface.join([[surface.corner(station.at(offset, height), colour=colour) for station in way]
                  for offset, height, colour in profile])
