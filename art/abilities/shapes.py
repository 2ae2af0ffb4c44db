"""The solids of which props are put together, in the game's axes. They are meshes of art/characters with a colour a corner."""
from dataclasses import replace

import numpy as np
from scipy.spatial.transform import Rotation

from geometry import loft
from geometry.mesh import Detail, Mesh, unit
from palette import rgb

IRON, STEEL, WOOD, GOLD = rgb('#3A4258'), rgb('#8E9DB8'), rgb('#9A5B2A'), rgb('#FFC21F')
X, Y, Z = np.eye(3)


def painted(mesh, colour, gloss=0.2):
    """In one colour, or in those that a function gives for its points."""
    colours = colour(mesh.points) if callable(colour) else np.tile(colour, (len(mesh.points), 1))
    return replace(mesh, light=colours, gloss=np.full(len(mesh.points), gloss), uv=np.zeros((len(mesh.points), 2)))


def moved(meshes, place=(0, 0, 0), turn=(0, 0, 0), scale=1.0):
    """Scaled, turned by degrees about x, y and z in that order, and put at a place."""
    axes = Rotation.from_euler('xyz', turn, True).as_matrix().T
    return [mesh.placed(np.array(place, float), axes, np.array(scale, float)) for mesh in meshes]


def mirrored(meshes):
    return [mesh.placed(0, np.diag([-1, 1, 1])) for mesh in meshes]


def grid(points, normals):
    """Rows of points joined into a surface that faces the way of its normals."""
    rows, columns, _ = points.shape
    index = np.arange(rows * columns).reshape(rows, columns)
    a, b, c, d = index[:-1, :-1], index[:-1, 1:], index[1:, 1:], index[1:, :-1]
    return facing(points.reshape(-1, 3), normals.reshape(-1, 3), np.stack([a, b, c, a, c, d], axis=-1).reshape(-1, 3))


def facing(points, normals, triangles):
    """A mesh without empty triangles, each turned the way of its corners' normals."""
    a, b, c = points[triangles].transpose(1, 0, 2)
    side = (np.cross(b - a, c - a) * normals[triangles].sum(axis=1)).sum(axis=1)
    triangles = np.where(side[:, None] < 0, triangles[:, ::-1], triangles)
    return Mesh(points, normals, triangles[np.abs(side) > 1e-9], np.zeros((len(points), 2)))


def turned(profile, sides=12):
    """A profile of (radius, height), from the top down on its outer side, turned about y."""
    profile = np.array(profile, float)
    radius, height = profile.T[..., None]
    out, down = unit(np.gradient(profile, axis=0)).T[..., None]
    angle = np.linspace(0, 2 * np.pi, sides + 1)

    def around(across, up):
        return np.stack([across * np.sin(angle), up + 0 * angle, across * np.cos(angle)], axis=-1)
    return grid(around(radius, height), around(-down, out))


def ball(centre, radii, sides=10):
    arc = np.linspace(0, np.pi, sides * 2 // 3 + 1)
    return turned(np.column_stack([np.sin(arc), np.cos(arc)]), sides).placed(np.array(centre, float), scale=np.array(radii))


def rod(start, end, radius, end_radius=None, sides=6):
    """Open at both ends."""
    way = np.subtract(end, start)
    along = unit(way)
    across = unit(np.cross(along, Z if abs(along[2]) < 0.9 else X))
    shaft = turned([(radius if end_radius is None else end_radius, np.linalg.norm(way)), (radius, 0)], sides)
    return shaft.placed(np.array(start, float), [across, along, np.cross(across, along)])


def hoop(path, radius, sides=5):
    """A wire along a closed path in the plane of x and y."""
    path = np.array([(x, y, 0) for x, y in path])
    out = unit(np.cross(np.roll(path, -1, axis=0) - np.roll(path, 1, axis=0), Z))
    path, out = (np.vstack([rows, rows[:1]])[:, None] for rows in (path, out))
    angle = np.linspace(0, 2 * np.pi, sides + 1)[:, None]
    normals = out * np.cos(angle) + Z * np.sin(angle)
    return grid(path + normals * radius, normals)


def circle(radius, corners):
    return [(radius * np.sin(angle), radius * np.cos(angle)) for angle in np.arange(corners) * 2 * np.pi / corners]


def facets(triangles):
    """Flat triangles, each given by three points, of a solid that surrounds its own middle."""
    corners = np.array(triangles, float)
    normals = unit(np.cross(corners[:, 1] - corners[:, 0], corners[:, 2] - corners[:, 0]))
    normals *= np.sign((normals * (corners.mean(axis=1) - corners.mean(axis=(0, 1)))).sum(axis=1, keepdims=True))
    return facing(corners.reshape(-1, 3), np.repeat(normals, 3, axis=0), np.arange(corners.size // 3).reshape(-1, 3))


def gem(outline, thickness):
    """An outline in the plane of x and y, drawn to a point on either side: a star, a blade, a fin."""
    rim = [(x, y, 0) for x, y in outline]
    middle = np.mean(rim, axis=0)
    return facets([(a, b, middle + Z * side * thickness / 2) for a, b in zip(rim, rim[1:] + rim[:1]) for side in (-1, 1)])


def block(centre, size):
    square = [(-1, -1), (1, -1), (1, 1), (-1, 1)]
    faces = [[np.roll((side, u, v), axis) for u, v in square] for axis in range(3) for side in (-1, 1)]
    corners = np.array([triangle for a, b, c, d in faces for triangle in ((a, b, c), (a, c, d))])
    return facets(corners * np.array(size) / 2 + centre)


def limb(path, radii, across=X, error=0.005):
    """Something grown, along a curve: see `loft.tube`. It strays no further than the error from its true shape."""
    return loft.tube(path, radii, across).mesh(Detail(error, 1))
