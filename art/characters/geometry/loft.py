"""Smooth shapes drawn through cross-sections. They have clean rows of edges, so everything that bends is made of them."""
import numpy as np
from scipy.interpolate import CubicSpline, PchipInterpolator
from scipy.ndimage import gaussian_filter1d

from geometry.mesh import Mesh, unit

ROWS, COLUMNS = 121, 73


class Loft:
    """A surface as a fine grid of points, from which `mesh` picks as many rows and columns as its curvature needs."""

    def __init__(self, grid, inside):
        self.grid, self.inside = grid, inside

    def swollen(self, height):
        """Raised by `height(x, y, z)` metres: padding under cloth, folds, seams."""
        return Loft(self.grid + self._normals()[0] * height(*self.grid.transpose(2, 0, 1))[..., None], self.inside)

    def surface(self):
        """Many points on it, and their normals."""
        return self.grid.reshape(-1, 3), self._normals()[0].reshape(-1, 3)

    def mesh(self, detail, fineness=1.0, longest=np.inf):
        """`longest` limits the rows' distance at the nearest level, for what has to bend."""
        tolerance = detail.tolerance / fineness
        rows = _stations(self.grid, tolerance, longest / np.sqrt(detail.share), least=1)
        columns = _stations(self.grid.transpose(1, 0, 2), tolerance, np.inf, least=4)
        normals, outward = self._normals()
        pick = np.ix_(rows, columns)
        points = self.grid[pick].reshape(-1, 3)
        index = np.arange(len(points)).reshape(len(rows), len(columns))
        a, b, c, d = index[:-1, :-1], index[:-1, 1:], index[1:, 1:], index[1:, :-1]
        triangles = np.stack([a, b, c, a, c, d], axis=-1).reshape(-1, 3)
        corners = points[triangles]
        areas = np.linalg.norm(np.cross(corners[:, 1] - corners[:, 0], corners[:, 2] - corners[:, 0]), axis=1)
        uv = np.stack(np.meshgrid(columns / (COLUMNS - 1), rows / (ROWS - 1)), axis=-1).reshape(-1, 2)
        return Mesh(points, normals[pick].reshape(-1, 3), triangles[areas > 2e-6, ::1 if outward else -1], uv)

    def _normals(self):
        along, around = np.gradient(self.grid, axis=(0, 1), edge_order=2)
        normals = np.cross(around, along)
        outward = (normals * (self.grid - self.inside)).sum() > 0
        return unit(normals) * (1 if outward else -1), outward


def column(rows, squareness=2.0, x=0.0, turn=(-180, 180)):
    """An upright shape from rows of (y, half width, half depth, z of the middle). Angles count from the front towards +x."""
    rows = np.array(rows, float)
    y, width, depth, z = PchipInterpolator(_fractions(rows[:, :3]), rows)(np.linspace(0, 1, ROWS)).T
    y, width, depth, z = (_eased(values) for values in (y, width, depth, z))
    middles = np.column_stack([np.full(ROWS, x), y, z])
    return _rings(middles, np.outer(width, (1, 0, 0)), np.outer(depth, (0, 0, 1)), squareness, turn)


def tube(path, radii, across=(1, 0, 0), squareness=2.0, cap=1.0):
    """A shape along a curved path. A radius is a number or (towards `across`, the other way); `cap` is the ends' roundness."""
    path = np.array(path, float)
    radii = np.array([np.broadcast_to(radius, 2) for radius in (radii if isinstance(radii, list) else [radii] * len(path))])
    knots = _fractions(path)
    length = np.linalg.norm(np.diff(path, axis=0), axis=1).sum()
    curve = CubicSpline(knots, path, bc_type='natural')
    dome = np.linspace(0, np.pi / 2, 15)[:-1] if cap else np.zeros(0)
    t = np.concatenate([dome * 0, np.linspace(0, 1, ROWS - 2 * len(dome)), dome * 0 + 1])
    shrink, beyond = np.ones(ROWS), np.zeros(ROWS)
    if cap:
        shrink[:len(dome)], shrink[-len(dome):] = np.sin(dome), np.sin(dome)[::-1]
        beyond[:len(dome)], beyond[-len(dome):] = -np.cos(dome) * radii[0].min(), np.cos(dome)[::-1] * radii[-1].min()
    forward = unit(curve(t, 1) / length)
    other = unit(np.cross(forward, across))
    size = PchipInterpolator(knots, radii)(t) * shrink[:, None]
    middles = curve(t) + forward * beyond[:, None] * cap
    return _rings(middles, np.cross(other, forward) * size[:, :1], other * size[:, 1:], squareness, (-180, 180))


def sheet(point, inside):
    """Any surface `point(u, v) -> (x, y, z)` over 0 to 1; it faces away from `inside`."""
    return Loft(np.stack(point(*np.meshgrid(np.linspace(0, 1, COLUMNS), np.linspace(0, 1, ROWS))), axis=-1), np.array(inside))


def _rings(middles, sideways, frontways, squareness, turn):
    angle = np.radians(np.linspace(*turn, COLUMNS))
    reach = (np.abs(np.sin(angle)) ** squareness + np.abs(np.cos(angle)) ** squareness) ** (-1 / squareness)
    # A ring never quite closes, so that its points keep a normal.
    sideways, frontways = (axis + unit(axis[ROWS // 2]) * 1e-5 for axis in (sideways, frontways))
    grid = sideways[:, None] * (reach * np.sin(angle))[:, None] + frontways[:, None] * (reach * np.cos(angle))[:, None]
    return Loft(middles[:, None] + grid, middles[:, None])


def _fractions(points):
    distance = np.concatenate([[0], np.cumsum(np.linalg.norm(np.diff(points, axis=0), axis=1))])
    return distance / distance[-1]


def _eased(values):
    """Takes the kinks out and leaves the ends where they are."""
    return gaussian_filter1d(np.pad(values, 8, 'reflect', reflect_type='odd'), 1.2)[8:-8]


def _stations(grid, tolerance, longest, least):
    """Indices along the grid's first axis, spaced so that every chord strays about as far from the surface."""
    steps = np.diff(grid, axis=0)
    lengths = np.linalg.norm(steps, axis=-1)
    turning = np.linalg.norm(np.gradient(unit(steps), axis=0), axis=-1)
    need = np.sqrt(np.percentile(turning * lengths, 75, axis=1) / (8 * tolerance))
    need = np.maximum(gaussian_filter1d(need, 1, mode='nearest'), lengths.mean(axis=1) / longest) + 1e-4
    total = np.concatenate([[0], np.cumsum(need)])
    marks = np.linspace(0, total[-1], max(least, round(total[-1])) + 1)
    return np.unique(np.round(np.interp(marks, total, np.arange(len(grid)))).astype(int))
