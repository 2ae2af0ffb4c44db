"""Bakes into every point how much of the stadium's light reaches it."""
from dataclasses import replace

import numpy as np
from mathutils.bvhtree import BVHTree
from scipy.spatial import cKDTree

from geometry.mesh import merge, unit

UNSHADED = 'Visor', 'Stick'
RAYS, REACH, LIFT = 48, 0.22, 0.008
CLOTH_SHADOW, SKIN_SHADOW = (0.22, 0.23, 0.34), (0.62, 0.38, 0.33)


def baked(meshes):
    """{name: mesh} with light. The visor and the stick neither take nor cast any shadow."""
    solid = merge([mesh for name, mesh in meshes.items() if name not in UNSHADED])
    tree = BVHTree.FromPolygons(solid.points.tolist(), solid.triangles.tolist())
    result = {}
    for name, mesh in meshes.items():
        openness = _openness(mesh, tree) if name not in UNSHADED else np.ones(len(mesh.points))
        shadow = np.array(SKIN_SHADOW if name == 'Skin' else CLOTH_SHADOW)
        result[name] = replace(mesh, light=shadow + (1 - shadow) * openness[:, None])
    return result


def _openness(mesh, tree):
    spiral = np.arange(RAYS) + 0.5
    spread, turn = np.sqrt(spiral / RAYS * 0.9), spiral * np.pi * (3 - np.sqrt(5))
    fan = np.column_stack([spread * np.cos(turn), spread * np.sin(turn), np.sqrt(1 - spread ** 2)])
    openness = np.ones(len(mesh.points))
    for index, (point, normal) in enumerate(zip(mesh.points, mesh.normals)):
        side = unit(np.cross(normal, (0.01, 1, 0.02)))
        start = (point + normal * LIFT).tolist()
        for ray in (fan @ [side, np.cross(normal, side), normal]).tolist():
            _, facing, _, distance = tree.ray_cast(start, ray, REACH)
            if facing is not None:
                # A point buried in another piece sees it from within. It may come out when a joint bends, so it stays light.
                openness[index] -= (0.3 if facing.dot(ray) > 0 else 1) * (1 - (distance / REACH) ** 2) / RAYS
    return _smoothed(mesh, openness)


def _smoothed(mesh, values):
    sums, counts = values * 4, np.full(len(values), 4.0)
    np.add.at(sums, mesh.triangles, values[mesh.triangles].mean(axis=1, keepdims=True))
    np.add.at(counts, mesh.triangles, 1)
    # Twins along a texture seam must agree, or the seam shows.
    twins = cKDTree(mesh.points).query_ball_point(mesh.points, 1e-4)
    return np.array([sums[group].sum() / counts[group].sum() for group in twins])
