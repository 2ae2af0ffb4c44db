"""A piece of a character, and the steps that take it from a bare shape to a painted, skinned part."""
from dataclasses import dataclass, field, replace

import numpy as np


def unit(vectors):
    vectors = np.asarray(vectors, float)
    return vectors / (np.linalg.norm(vectors, axis=-1, keepdims=True) + 1e-12)


def ramp(value, start, end):
    """0 at start, 1 at end, eased between. Start may be the larger."""
    t = np.clip((value - start) / (end - start), 0, 1)
    return t * t * (3 - 2 * t)


def bell(value, middle, width):
    return np.exp(-((value - middle) / width) ** 2)


@dataclass(frozen=True)
class Detail:
    """How finely shapes are cut: the error in metres allowed to a loft, and the share of its triangles that a sculpt keeps."""
    tolerance: float
    share: float

    def finer_afar(self, times):
        """For what would show its rough cut more than other things: so many times as fine on every level but the finest."""
        return self if self.share == 1 else Detail(self.tolerance / times, self.share * times)


@dataclass(frozen=True)
class Mesh:
    points: np.ndarray
    normals: np.ndarray
    triangles: np.ndarray
    uv: np.ndarray                                # of a loft before it is painted: (around, along), both 0 to 1
    gloss: np.ndarray = None
    weights: dict = field(default_factory=dict)   # bone -> share of each point
    light: np.ndarray = None

    def painted(self, patch, where=None, gloss=0.0):
        """Lays the piece on a patch of its texture. `where(mesh)` gives the patch's own x and y; a loft's uv by default."""
        x, y = where(self) if where else self.uv.T
        return replace(self, uv=patch.uv(x, y), gloss=np.full(len(self.points), gloss))

    def placed(self, origin, axes=np.eye(3), scale=1.0):
        """From a part's own space into the character's; the rows of `axes` are that space's x, y and z."""
        axes = np.asarray(axes, float)
        triangles = self.triangles if np.linalg.det(axes) > 0 else self.triangles[:, ::-1]
        return replace(self, points=(self.points * scale) @ axes + origin, normals=unit((self.normals / scale) @ axes),
                       triangles=triangles)

    def bound(self, weights):
        """Skins it to one bone, or by a function from points to {bone: shares}."""
        return replace(self, weights={weights: np.ones(len(self.points))} if isinstance(weights, str) else weights(self.points))

    def mirrored(self):
        other = {'L ': 'R ', 'R ': 'L '}
        weights = {other.get(bone[:2], bone[:2]) + bone[2:]: share for bone, share in self.weights.items()}
        return replace(self.placed(0, np.diag([-1, 1, 1])), weights=weights)

    def pair(self):
        return [self, self.mirrored()]

    def split(self, chosen):
        """Two shapes: the triangles whose middle `chosen(points)` accepts, and the others."""
        keep = chosen(self.points[self.triangles].mean(axis=1))
        return self.with_triangles(self.triangles[keep]), self.with_triangles(self.triangles[~keep])

    def with_triangles(self, triangles):
        used, renumbered = np.unique(triangles, return_inverse=True)
        return replace(self, points=self.points[used], normals=self.normals[used], triangles=renumbered.reshape(-1, 3),
                       uv=self.uv[used], gloss=None if self.gloss is None else self.gloss[used],
                       weights={bone: share[used] for bone, share in self.weights.items()})


def merge(meshes):
    def joined(name):
        return np.concatenate([getattr(mesh, name) for mesh in meshes])

    starts = np.cumsum([0] + [len(mesh.points) for mesh in meshes])
    triangles = np.concatenate([mesh.triangles + start for mesh, start in zip(meshes, starts)])
    weights = {bone: np.concatenate([mesh.weights.get(bone, np.zeros(len(mesh.points))) for mesh in meshes])
               for bone in sorted({bone for mesh in meshes for bone in mesh.weights})}
    light = None if meshes[0].light is None else joined('light')
    return Mesh(joined('points'), joined('normals'), triangles, joined('uv'), joined('gloss'), weights, light)


def from_front(mesh):
    return mesh.points[:, 0], mesh.points[:, 1]


def from_side(mesh):
    return mesh.points[:, 2], mesh.points[:, 1]


def around_and_up(mesh):
    return mesh.uv[:, 0], mesh.points[:, 1]
