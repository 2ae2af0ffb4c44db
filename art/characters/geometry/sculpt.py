"""Solids as distance functions, for rigid parts that melt from several forms: heads, helmets, boots.

A solid is a function from points (n, 3) to their distance from its surface, negative inside.
"""
from functools import reduce

import bpy
import numpy as np

from geometry.mesh import Mesh, unit


def both_sides(points):
    """Folds the right half on to the left, so that a form is given once."""
    return np.column_stack([np.abs(points[:, 0]), points[:, 1:]])


def blend(softness, *distances):
    def two(a, b):
        overlap = np.maximum(softness - np.abs(a - b), 0) / softness
        return np.minimum(a, b) - overlap * overlap * softness / 4
    return reduce(two, distances)


def common(softness, *distances):
    return -blend(softness, *(-distance for distance in distances))


def carve(softness, solid, hollow):
    return common(softness, solid, -hollow)


def egg(points, middle, radii):
    scaled = (points - middle) / radii
    reach = _length(scaled)
    return (reach - 1) * (reach + 1e-9) / (_length(scaled / radii) + 1e-9 / min(radii))


def limb(points, *joints):
    """Round cones through joints of (x, y, z, radius)."""
    def cone(start, end):
        line = end[:3] - start[:3]
        t = np.clip((points - start[:3]) @ line / (line @ line), 0, 1)
        return _length(points - start[:3] - t[:, None] * line) - (start[3] + (end[3] - start[3]) * t)
    joints = np.array(joints, float)
    return reduce(np.minimum, map(cone, joints[:-1], joints[1:]))


def box(points, middle, halves, rounding):
    beyond = np.abs(points - middle) - halves + rounding
    return _length(np.maximum(beyond, 0)) + np.minimum(beyond.max(axis=1), 0) - rounding


class Sculpt:
    """
    A solid within the box from `low` to `high`. What lies where `hidden(points)` says gets no triangles. With `holds_edges`
    it is thinned out for the distance before those are dropped, since the edge of an open surface recedes when there are few.
    """

    def __init__(self, solid, low, high, step, triangles, hidden=None, holds_edges=False):
        self.solid, self.step, self.triangles = solid, step, triangles
        self.points, self.quads = _surface_net(solid, np.array(low), np.array(high), step)
        self.points = self._settled(self.points)
        self.whole = (self.points, self.quads, hidden) if holds_edges else None
        if hidden:
            self.points, self.quads = _seen(self.points, self.quads, hidden)
        self.levels = {}

    def mesh(self, detail):
        if detail.share not in self.levels:
            points, triangles = self._thinned_out(detail.share)
            normals = self._slope(points, self.step * 0.6 / detail.share)
            self.levels[detail.share] = Mesh(points, normals, triangles, np.full((len(points), 2), 0.5))
        return self.levels[detail.share]

    def _thinned_out(self, share):
        if share == 1 or not self.whole:
            return _decimate(self.points, self.quads, self.triangles * share)
        points, quads, hidden = self.whole
        return _seen(*_decimate(points, quads, self.triangles * share), hidden)

    def _settled(self, points):
        return points - self._slope(points, 0.001) * np.clip(self.solid(points), -self.step / 2, self.step / 2)[:, None]

    def _slope(self, points, reach):
        return unit(np.column_stack([self.solid(points + step) - self.solid(points - step) for step in np.eye(3) * reach]))


def _seen(points, faces, hidden):
    """Without the faces that are wholly hidden, and without the points that only those need."""
    used, corners = np.unique(faces[~hidden(points)[faces].all(axis=1)], return_inverse=True)
    return points[used], corners.reshape(-1, faces.shape[1])


def _length(vectors):
    return np.sqrt(np.einsum('ij,ij->i', vectors, vectors))


def _surface_net(solid, low, high, step):
    """One point in every cell that the surface passes, and one quad across every edge that it cuts."""
    counts = np.ceil((high - low) / step).astype(int) + 1
    low = (low + high - (counts - 1) * step) / 2
    inside = (solid(low + step * np.indices(counts).reshape(3, -1).T) < 0).reshape(counts)
    if inside.sum() != inside[1:-1, 1:-1, 1:-1].sum():
        raise ValueError(f'{solid.__qualname__} sticks out of its box: widen the box')
    quads = []
    for axis in range(3):
        first, second = np.eye(3, dtype=int)[[(axis + 1) % 3, (axis + 2) % 3]]
        edges = np.argwhere(np.diff(inside, axis=axis))
        cells = np.stack([edges - first - second, edges - second, edges, edges - first], axis=1)
        quads.append(np.where(inside[tuple(edges.T)][:, None, None], cells, cells[:, ::-1]))
    cells, quads = np.unique(np.ravel_multi_index(np.concatenate(quads).reshape(-1, 3).T, counts), return_inverse=True)
    points, quads = low + step * (np.column_stack(np.unravel_index(cells, counts)) + 0.5), quads.reshape(-1, 4)
    for _ in range(2):
        sums = np.zeros_like(points)
        np.add.at(sums, quads, points[quads].mean(axis=1, keepdims=True))
        points = sums / np.bincount(quads.ravel())[:, None]
    return points, quads


def _decimate(points, quads, triangles):
    # Blender weighs errors against fixed thresholds that suit things of some metres.
    enlarged = 20
    data = bpy.data.meshes.new('sculpt')
    data.from_pydata((points * enlarged).tolist(), [], quads.tolist())
    thing = bpy.data.objects.new('sculpt', data)
    bpy.context.scene.collection.objects.link(thing)
    modifier = thing.modifiers.new('fewer', 'DECIMATE')
    modifier.ratio = min(1, triangles / (2 * len(quads)))
    modifier.use_collapse_triangulate = modifier.use_symmetry = True
    result = thing.evaluated_get(bpy.context.evaluated_depsgraph_get()).data
    result.calc_loop_triangles()
    made = np.array([v.co for v in result.vertices]) / enlarged, np.array([t.vertices for t in result.loop_triangles])
    bpy.data.objects.remove(thing)
    bpy.data.meshes.remove(data)
    return made
