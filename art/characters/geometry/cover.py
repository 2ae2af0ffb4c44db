"""What is worn over a surface, and hides parts of it from every side."""
from dataclasses import replace

import numpy as np
from mathutils.bvhtree import BVHTree

from geometry.mesh import merge

# What lies at least SAFE below its cover can't be seen. What is covered more thinly is drawn in until it lies so deep, also
# where it sticks out by LEEWAY, as coarse meshes do.
SAFE, LEEWAY = 0.015, 0.004


class Cover:
    def __init__(self, pieces):
        """`pieces` are meshes by any key."""
        self.tree, self.owners = None, [key for key, mesh in pieces.items() for _ in mesh.triangles]
        if pieces:
            worn = merge(list(pieces.values()))
            self.tree = BVHTree.FromPolygons(worn.points.tolist(), worn.triangles.tolist())

    def uncovered(self, mesh, own=None):
        """Without the triangles that lie wholly below pieces other than its own, and well below them where it goes on."""
        if not self.tree:
            return mesh
        depths = np.array([self._depth(*place, own) for place in zip(mesh.points.tolist(), mesh.normals.tolist())])
        missing = np.where(depths > -LEEWAY, np.maximum(SAFE - depths, 0), 0)
        drawn_in = replace(mesh, points=mesh.points - mesh.normals * missing[:, None])
        return drawn_in.with_triangles(mesh.triangles[~(depths >= SAFE)[mesh.triangles].all(axis=1)])

    def _depth(self, point, normal, own):
        """Below the first surface on the way out, if that is a cover's outside. What merely hangs over a place doesn't cover it."""
        depth = -LEEWAY
        while True:
            start = [at + depth * along for at, along in zip(point, normal)]
            _, facing, triangle, distance = self.tree.ray_cast(start, normal)
            if facing is None:
                return -np.inf
            depth += distance + 1e-4
            if self.owners[triangle] != own:
                return depth if facing.dot(normal) > 0 else -np.inf
