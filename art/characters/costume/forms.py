"""The shapes from which costumes are put together. A form is cut into triangles anew for every level of detail."""
from dataclasses import dataclass, replace
from typing import Callable

import numpy as np
from mathutils.geometry import tessellate_polygon
from scipy.interpolate import CubicSpline
from scipy.spatial.transform import Rotation

from geometry import loft
from geometry.mesh import Mesh, unit
from geometry.sculpt import Sculpt

# Faces of a turned form that meet at more than this many degrees have an edge between them.
CREASE = 50

# On the finest level a sculpt has this many times the triangles that it is given.
NEAR_SURPLUS = 1.4


@dataclass(frozen=True)
class Form:
    cut: Callable    # from a Detail to a bare Mesh

    @staticmethod
    def axes(pitch=0, yaw=0, roll=0):
        """Pitch tips a top forward, roll towards -x; yaw, which comes last, turns a front towards +x."""
        return Rotation.from_euler('xzy', (pitch, roll, yaw), degrees=True).as_matrix().T

    def at(self, position=(0, 0, 0), pitch=0, yaw=0, roll=0, scale=1.0):
        axes = self.axes(pitch, yaw, roll)
        return Form(lambda detail: self.cut(detail).placed(position, axes, np.asarray(scale, float)))

    def towards(self, position, direction):
        """With its origin at the position and its y along the direction."""
        y = unit(direction)
        x = unit(np.cross(y, (0.01, 0.02, 1)))
        return Form(lambda detail: self.cut(detail).placed(position, [x, y, np.cross(x, y)]))

    def finer_afar(self, times):
        return Form(lambda detail: self.cut(detail.finer_afar(times)))

    def inside_out(self):
        def cut(detail):
            mesh = self.cut(detail)
            return replace(mesh, normals=-mesh.normals, triangles=mesh.triangles[:, ::-1])
        return Form(cut)

    def mapped(self, where):
        """Lays a paint's pattern on it by `where(x, y, z) -> (across, up)`, both from 0 to 1."""
        def cut(detail):
            mesh = self.cut(detail)
            return replace(mesh, uv=np.column_stack(where(*mesh.points.T)))
        return Form(cut)


def lofted(shape, fineness=1.0, longest=np.inf):
    return Form(lambda detail: shape.mesh(detail, fineness, longest))


def rounded(rows, squareness=2.0, turn=(-180, 180), fineness=1.0):
    """A smooth upright shape through rows of (y, half width[, half depth[, z of the middle]])."""
    return lofted(loft.column(_filled(rows), squareness, turn=turn), fineness)


def ball(radii, fineness=1.0, down_to=180):
    """`down_to` degrees from the top: 90 gives a dome."""
    x, y, z = np.broadcast_to(radii, 3)
    angles = np.radians(np.linspace(down_to, 0, 13))
    return rounded([(y * np.cos(a), x * np.sin(a), z * np.sin(a)) for a in angles], fineness=fineness)


def strand(path, radii, across=None, cap=0.7, fineness=0.9, squareness=2.0):
    """Horns, feathers, locks, straps. A radius may be (towards `across`, the other way)."""
    if across is None:
        steps = unit(np.diff(np.array(path, float), axis=0))
        across = np.eye(3)[np.abs(steps).max(axis=0).argmin()]
    return lofted(loft.tube(path, radii, across, squareness, cap), fineness, longest=0.11)


def plait(path, radius, knots=4):
    """A strand that swells and narrows, and ends in a brush."""
    swellings = [radius * share * (1 - 0.06 * knot) for knot in range(knots) for share in (0.72, 1)]
    radii = swellings + [radius * 0.45, radius * 0.8, 0.004]
    return strand(CubicSpline(np.linspace(0, 1, len(path)), path)(np.linspace(0, 1, len(radii))), radii, fineness=0.8)


def ring(radii, thickness, fineness=1.0, turn=(-180, 180)):
    """Lies level. The radius may be (x, z), the thickness (outwards, upwards)."""
    (x, z), (outwards, upwards) = np.broadcast_to(radii, 2), np.broadcast_to(thickness, 2)
    small, large = np.meshgrid(np.linspace(0, 2 * np.pi, loft.COLUMNS), np.radians(np.linspace(*turn, loft.ROWS)))
    away = np.stack([np.sin(large), 0 * large, np.cos(large)], axis=-1)
    middle = away * (x, 0, z)
    grid = middle + away * (outwards * np.cos(small))[..., None] + np.sin(small)[..., None] * (0, upwards, 0)
    return lofted(loft.Loft(grid, middle), fineness)


def sheet(point, inside, fineness=1.0, longest=np.inf):
    """A surface `point(u, v) -> (x, y, z)`, seen only from the side away from `inside`."""
    return lofted(loft.sheet(point, inside), fineness, longest)


def turned(rows, squareness=2.0, bend=None, sides=5, turn=(-180, 180)):
    """A shape with edges, as from a lathe: exactly these rows, up its outside. `bend(x, y, z)` moves its points afterwards."""
    rows = _filled(rows)
    along = np.concatenate([[0], np.cumsum(np.linalg.norm(np.diff(rows[:, :2], axis=0), axis=1))])

    def surface(row, angle):
        y, width, depth, middle = row
        reach = (np.abs(np.sin(angle)) ** squareness + np.abs(np.cos(angle)) ** squareness) ** (-1 / squareness)
        point = (width + 1e-4) * reach * np.sin(angle), y + 0 * angle, middle + (depth + 1e-4) * reach * np.cos(angle)
        return np.column_stack(bend(*point) if bend else point)

    def cut(detail):
        arc = np.radians(turn[1] - turn[0])
        count = round(arc * np.sqrt(rows[:, 1:3].max() / (8 * detail.tolerance)))
        least = sides * 2 if detail.share == 1 else sides
        angle = np.radians(np.linspace(*turn, max(least, count + count % 2) + 1))
        rings = np.array([surface(row, angle) for row in rows])
        around = np.array([surface(row, angle + 0.02) - surface(row, angle - 0.02) for row in rows])
        return _banded(rings, around, along / along[-1])
    return Form(cut)


def rod(start, end, radius, end_radius=None):
    """A cylinder or a cone, closed at both ends."""
    line = np.subtract(end, start)
    length, tip = np.linalg.norm(line), radius if end_radius is None else end_radius
    rows = [(0, 0), (0, radius), (length, tip)] + ([(length, 0)] if tip else [])
    return turned(rows, sides=4).towards(start, line)


def spike(start, end, radius):
    """A cone without a foot."""
    line = np.subtract(end, start)
    return turned([(0, radius), (np.linalg.norm(line), 0)], sides=4).towards(start, line)


def slab(outline, thickness):
    """A flat piece that faces +z, from its corners (x, y)."""
    corners = np.array(outline, float)
    following = np.roll(corners, -1, axis=0)
    if np.cross(corners, following).sum() < 0:
        corners = corners[::-1]
    count = len(corners)
    edges = np.roll(corners, -1, axis=0) - corners
    outward = unit(np.column_stack([edges[:, 1], -edges[:, 0], np.zeros(count)]))
    between = unit(outward + np.roll(outward, 1, axis=0))
    face = np.array(tessellate_polygon([[(x, y, 0) for x, y in corners]]))
    turning = np.cross(corners[face[:, 1]] - corners[face[:, 0]], corners[face[:, 2]] - corners[face[:, 0]])
    face = np.where(turning[:, None] > 0, face, face[:, ::-1])

    forward = np.array([0, 0, 1.0])
    front, back = (np.column_stack([corners, np.full(count, side * thickness / 2)]) for side in (1, -1))
    this, after = np.arange(count) + 2 * count, (np.arange(count) + 1) % count + 2 * count
    wall = np.column_stack([this, this + count, after + count, this, after + count, after]).reshape(-1, 3)
    points = np.concatenate([front, back, front, back])
    normals = np.concatenate([between * 0.3 + forward, between * 0.3 - forward, between + forward * 0.4, between - forward * 0.4])
    uv = (points[:, :2] - corners.min(axis=0)) / np.ptp(corners, axis=0)
    mesh = Mesh(points, unit(normals), np.concatenate([face, face[:, ::-1] + count, wall]), uv)
    return Form(lambda detail: mesh)


def block(width, height, depth):
    return slab(np.array([(-1, -1), (1, -1), (1, 1), (-1, 1)]) * (width / 2, height / 2), depth)


def disc(radius, thickness, dome=0.0, sides=6):
    """Faces +z, with a paint's pattern laid flat on it."""
    bulge = [(thickness / 2 + dome * 0.75, radius * 0.55)] if dome else []
    rows = [(-thickness / 2, 0), (-thickness / 2, radius), (thickness / 2, radius), *bulge, (thickness / 2 + dome, 0)]
    return turned(rows, sides=sides).at(pitch=90).mapped(lambda x, y, z: (0.5 + x / radius / 2, 0.5 + y / radius / 2))


def sculpted(solid, triangles, step=0.008, hidden=None):
    """A solid of sculpt.py that lies within 0.75 m of the origin."""
    probe = 0.04
    points = np.indices((39, 39, 39)).reshape(3, -1).T * probe - 0.76
    near = points[solid(points) < probe]
    low, high = near.min(axis=0) - probe, near.max(axis=0) + probe
    sculpt = Sculpt(solid, low, high, step, triangles * NEAR_SURPLUS, hidden, holds_edges=hidden is not None)
    return Form(lambda detail: sculpt.mesh(detail if detail.share == 1 else replace(detail, share=detail.share / NEAR_SURPLUS)))


def star(points, outer, inner):
    angle = np.arange(points * 2) * np.pi / points
    reach = np.resize([outer, inner], points * 2)
    return np.column_stack([reach * np.sin(angle), reach * np.cos(angle)])


def symmetric(half):
    """An outline from its corners with x >= 0."""
    return [*half, *((-x, y) for x, y in reversed(half) if x > 0)]


def _filled(rows):
    return np.array([(row[0], row[1], row[2] if len(row) > 2 else row[1], row[3] if len(row) > 3 else 0) for row in rows], float)


def _banded(rings, around, along):
    """Bands of quads between rings. Two bands share a ring unless they meet in a crease."""
    steps = np.diff(rings, axis=0)
    feet, heads = unit(np.cross(unit(around[:-1]), steps)), unit(np.cross(unit(around[1:]), steps))
    rows = [(0, feet[0])]
    bands = []
    for band in range(len(steps)):
        bands.append(len(rows) - 1)
        below, above = heads[band], feet[band + 1] if band + 1 < len(steps) else heads[band]
        if (below * above).sum(axis=1).mean() > np.cos(np.radians(CREASE)):
            rows.append((band + 1, below + above))
        else:
            rows += [(band + 1, below + above * 0.2), (band + 1, above + below * 0.2)]
    columns = rings.shape[1]
    points = np.concatenate([rings[index] for index, _ in rows])
    normals = unit(np.concatenate([normal for _, normal in rows]))
    uv = np.array([(across, along[index]) for index, _ in rows for across in np.linspace(0, 1, columns)])
    first = (np.array(bands)[:, None] * columns + np.arange(columns - 1)).ravel()
    triangles = (first[:, None] + [0, 1, columns + 1, 0, columns + 1, columns]).reshape(-1, 3)
    corners = points[triangles]
    shortest = np.linalg.norm(corners - np.roll(corners, 1, axis=1), axis=2).min(axis=1)
    return Mesh(points, normals, triangles[shortest > 4e-4], uv)
