"""A building site: shapes are put up on it one by one, and in the end it is lit and saved as a stadium."""
from contextlib import contextmanager
from typing import NamedTuple

import numpy as np
from scipy import ndimage

import baking
from layout import Layout
from noise import blend, step
from paints import TILE_METRES
from plan import CIRCLE_X, CIRCLE_Z, HALF_LENGTH, HALF_WIDTH, Station, pairs, quarter, stations, to_boards
from sheets import pixels, save_picture
from surfaces import ModelFile, unit

SIGNS_SIZE = 1024
NEAR = 13       # what is nearer to the boards is seen in play
POINT = 0.001   # the width of a tip: a face without area has no normal


class Patch(NamedTuple):
    """A grid of corners, in rows from the top down and from left to right as seen from its front."""
    material: str
    points: np.ndarray
    uv: np.ndarray
    colours: np.ndarray
    glow: float


def turning(heading):
    sine, cosine = np.sin(np.radians(heading)), np.cos(np.radians(heading))
    return np.array(((cosine, 0, -sine), (0, 1, 0), (sine, 0, cosine)))


def heading_of(way):
    return np.degrees(np.arctan2(way[0], way[-1]))


def region(points):
    """Names the part of the stadium that a patch lies in, so that what is out of sight is not drawn."""
    x, y, z = points.mean(axis=(0, 1))
    place = Station(np.array((x, z)), None)
    if -to_boards(x, z) < NEAR and y < 8:
        return quarter(place, place)
    return 'Far' + (('East' if x > 0 else 'West') if abs(x) > abs(z) * 0.7 else 'North' if z > 0 else 'South')


def tiled(points):
    """Metres along and down a patch. Flat ones are measured from the origin, so that neighbours' pictures meet."""
    if points.shape[:2] == (2, 2):
        right = unit((points[:, 1] - points[:, 0]).sum(axis=0))
        down = (points[1] - points[0]).sum(axis=0)
        return np.dstack((points @ right, points @ unit(down - right * (down @ right))))
    return np.dstack(np.meshgrid(*baking.lengths(points)))


def closed(points):
    """Rows that run round a tip meet in it, however large their frame."""
    tips = np.ptp(points, axis=1).max(axis=1) < 15 * POINT
    return np.where(tips[:, None, None], points.mean(axis=1, keepdims=True), points)


def under_lamps(picture, x, z):
    """Pools of lamplight over the circles, and dusk between them and along the boards. On white ice no snow or cut would show."""
    circles = [(0, 0), *((side * CIRCLE_X, end * CIRCLE_Z) for side in (-1, 1) for end in (-1, 1))]
    pools = np.max([step(8.4, 3.2, np.hypot(x - px, z - pz)) for px, pz in circles], axis=0)
    edges = np.exp(-to_boards(x, z).clip(0) / 1.8)
    return (picture * blend(np.array((0.81, 0.855, 0.92)), (1.05, 1.03, 0.99), pools)
            * blend(np.ones(3), (0.66, 0.72, 0.84), edges))


class Site:
    """Measures are those of the present frame (see `at`). Things are built to be seen from -z, with x to the right."""

    def __init__(self, name, seed=1):
        self.folder, self.dice = f'Stadiums/{name}', np.random.default_rng(seed)
        self.model, self.layout = ModelFile(), Layout()
        self.patches, self.lamps = [], []
        self.origin, self.axes, self.heading = np.zeros(3), np.eye(3), 0
        self.signs, self.shelves = np.ones((SIGNS_SIZE, SIGNS_SIZE, 3)), baking.Shelves(SIGNS_SIZE)

    @contextmanager
    def at(self, x=0, y=0, z=0, heading=0, scale=1, roll=0):
        before = self.origin, self.axes, self.heading
        sine, cosine = np.sin(np.radians(roll)), np.cos(np.radians(roll))
        rolled = np.array(((cosine, -sine, 0), (sine, cosine, 0), (0, 0, 1)))
        self.origin = self.world((x, y, z))
        self.axes = scale * rolled @ turning(heading) @ self.axes
        self.heading += heading
        yield
        self.origin, self.axes, self.heading = before

    def world(self, points):
        return np.array(points, float) @ self.axes + self.origin

    def pick(self, choices):
        return choices[self.dice.integers(len(choices))]

    def patch(self, points, paint, uv=None, row_colours=None):
        points = self.world(points)
        uv = tiled(points) / TILE_METRES[paint.material] if uv is None else np.array(uv, float)
        colours = np.array(row_colours or [paint.colour] * len(points))[:, None].repeat(points.shape[1], axis=1)
        self.patches.append(Patch(paint.material, points, uv, colours, paint.glow))

    def sheet(self, points, paint):
        """A patch that is seen from both sides, such as a sail."""
        points = np.array(points, float)
        gap = baking.normals(points) * 0.012
        self.patch(points + gap, paint)
        # Swapping rows and columns turns it over and keeps its diagonals, so the two sides never cross.
        self.patch((points - gap).swapaxes(0, 1), paint, tiled(points).swapaxes(0, 1) / TILE_METRES[paint.material])

    def wall(self, left, right, bottom, top, paint, picture=None):
        """Upright between two points of the ground."""
        uv = picture and [[(u, v) for u in picture[::2]] for v in picture[1::2]]
        self.patch([[(x, y, z) for x, z in (left, right)] for y in (top, bottom)], paint, uv)

    def panel(self, middle, width, height, paint, picture=None):
        x, y, z = middle
        self.wall((x - width / 2, z), (x + width / 2, z), y - height / 2, y + height / 2, paint, picture)

    def floor(self, middle, width, depth, paint):
        x, y, z = middle
        self.patch([[(x + across, y, z + along) for across in (-width / 2, width / 2)]
                    for along in (depth / 2, -depth / 2)], paint)

    def box(self, foot, size, paint, top=None, taper=(1, 1), under=False):
        """From the middle of its underside. The top may have a paint of its own, and be narrower in x and z."""
        width, height, depth = size
        corners = np.array(((-1, 0, -1), (1, 0, -1), (1, 0, 1), (-1, 0, 1), (-1, 0, -1))) * (width / 2, 0, depth / 2)
        lower, upper = corners + foot, corners * (taper[0], 1, taper[1]) + foot + (0, height, 0)
        for side in range(4):
            self.patch([upper[side:side + 2], lower[side:side + 2]], paint)
        if min(taper) > POINT:
            self.patch([upper[[3, 2]], upper[[0, 1]]], top or paint)
        if under:
            self.patch([lower[[0, 1]], lower[[3, 2]]], paint)

    def roof(self, foot, size, paint, gable, eaves=0.4):
        """Its ridge runs along z."""
        (x, y, z), (width, height, depth) = foot, size
        drop = eaves * height / (width / 2)
        for side in (-1, 1):
            ends = (z - side * (depth / 2 + eaves), z + side * (depth / 2 + eaves))
            self.sheet([[(x, y + height, end) for end in ends],
                        [(x + side * (width / 2 + eaves), y - drop, end) for end in ends]],
                       paint)
            self.patch([[(x - side * half * way, level, z + side * depth / 2) for way in (-1, 1)]
                        for half, level in ((POINT, y + height), (width / 2, y))], gable)

    def turned(self, foot, profile, paint, sides=8):
        """A profile of (radius, height) from the top down, turned about the upright. A third entry is that ring's own paint."""
        angles = np.linspace(2 * np.pi, 0, sides + 1) + np.pi / sides
        points = [[np.add(foot, (max(radius, POINT) * np.sin(a), height, max(radius, POINT) * np.cos(a))) for a in angles]
                  for radius, height, *_ in profile]
        self.patch(points, paint, row_colours=[(own or [paint])[0].colour for _, _, *own in profile])

    def ball(self, middle, radius, paint, sides=7, squash=1):
        angles = np.linspace(0, np.pi, max(sides // 2 + 2, 4))
        self.turned(middle, [(radius * np.sin(a), radius * squash * np.cos(a)) for a in angles], paint, sides)

    def tube(self, path, radius, paint, sides=4):
        """Along points that lie in one plane; the radius may be one for each."""
        self.patch(rings(path, radius, sides), paint)

    def ground(self, offsets, paint, height=0):
        """Rings of floor between these distances from the boards."""
        way = stations(2, 4, (12, 0, -12))
        for inner, outer in pairs(offsets):
            for first in range(0, len(way) - 1, 2):
                points = np.array([[station.at(offset, height) for station in way[first:first + 3]]
                                   for offset in (outer, inner)])
                self.patch(points, paint, points[..., ::2] / TILE_METRES[paint.material])

    def picture(self, sheet):
        """Puts a drawing among the stadium's signs, and gives its place there."""
        width, height = sheet.size
        left, top = self.shelves.place(width + 8, height + 8)
        self.signs[top:top + height + 8, left:left + width + 8] = np.pad(pixels(sheet)[..., :3],
                                                                         ((4, 4), (4, 4), (0, 0)), 'edge')
        return tuple(np.divide((left + 4, top + 4, left + 4 + width, top + 4 + height), SIGNS_SIZE))

    def lamp(self, place, colour, reach, strength=1, halo=0):
        """Lights what is within reach, without shadows. Its halo is mirrored in the ice."""
        self.lamps.append(baking.Lamp(self.world(place), colour, reach, strength))
        if halo:
            self.model['Lamps', 'Glow'].glow(self.world(place), halo, colour)

    def bulb(self, place, colour, halo=0.45):
        self.model['Bulbs', 'Glow'].glow(self.world(place), halo, colour)

    def live(self, material, middle, width, height, uv=(0, 0, 1, 1), light=1):
        """A panel whose picture or colour the game decides."""
        corners = [np.add(middle, (across * width / 2, up * height / 2, 0))
                   for across, up in ((-1, 1), (1, 1), (1, -1), (-1, -1))]
        self.model[material, material].quad(*self.world(corners), light, uv=uv)

    def save(self, daylight, grade_ice, finer=1):
        """
        `grade_ice` turns the light that falls on the ice, and the x and z of its points, into the ice's picture. That has so many
        times the pixels a side for what is drawn on it with sharp edges.
        """
        light, charts, on_ice = baking.bake(self.patches, self.lamps, daylight)
        built = {}
        for patch, chart in zip(self.patches, charts):
            name = region(patch.points) + patch.material, patch.material
            surface = built[name] = self.model[name]
            # The normal carries the place in the picture of light; alpha is 0 for what glows.
            surface.join([[surface.corner(point, uv, (*colour, 1 - patch.glow), (*texel, 0))
                           for point, uv, colour, texel in zip(*row)]
                          for row in zip(closed(patch.points), patch.uv, patch.colours, chart)])
        # The other surfaces hold glows, whose corners all lie in one place.
        for surface in built.values():
            surface.leave_out_slivers()
        on_ice = ndimage.zoom(on_ice, (finer, finer, 1), order=1)
        rows, columns, _ = on_ice.shape
        x, z = np.meshgrid(np.linspace(-HALF_WIDTH, HALF_WIDTH, columns), np.linspace(HALF_LENGTH, -HALF_LENGTH, rows))
        save_picture(f'{self.folder}/ice_light', under_lamps(grade_ice(on_ice, x, z), x, z))
        save_picture(f'{self.folder}/light', light, levels=85)
        save_picture(f'{self.folder}/signs', self.signs)
        self.model.save(f'{self.folder}/scenery')
        self.layout.save(self.folder)
        print(f'{self.folder}: {sum(len(surface.triangles) for surface in self.model.values())} triangles in {len(self.model)} '
              f'meshes, {sum(row[-1] for row in self.layout.seats)} spectators, {light.shape[1]} x {light.shape[0]} of light')


def rings(path, radius, sides):
    path = np.array(path, float)
    along = unit(np.gradient(path, axis=0))
    spread, directions = np.linalg.svd(path - path.mean(axis=0))[1:]
    straight = spread[1] < 1e-6
    across = unit(np.cross(along[0], (0, 1, 0) if abs(along[0][1]) < 0.99 else (0, 0, 1))) if straight else directions[2]
    angles = np.linspace(0, 2 * np.pi, sides + 1) + np.pi / sides
    return np.array([[point + (across * np.cos(a) + np.cross(direction, across) * np.sin(a)) * max(size, POINT)
                      for a in angles]
                     for point, direction, size in zip(path, along, np.broadcast_to(radius, len(path)))])
