"""Meshes in the game's own axes (x across, y up, z along; fronts run clockwise), and the .glb file that holds them."""
import json
import struct

import numpy as np

from drawing import ASSETS

WHOLE = (0, 0, 1, 1)
COMPONENTS = {'uint8': 5121, 'uint16': 5123, 'float32': 5126}
SHAPES = {1: 'SCALAR', 2: 'VEC2', 3: 'VEC3', 4: 'VEC4', 16: 'MAT4'}


def rgba(colour):
    return (colour, colour, colour, 1) if np.isscalar(colour) else (*colour, 1)[:4]


def shaded(colour, light):
    return tuple(channel * light for channel in colour)


class Surface:
    """Triangles of one material. A colour is a grey, three numbers, or four."""

    def __init__(self):
        self.vertices, self.triangles = [], []

    def corner(self, point, uv=(0, 0), colour=1, normal=(0, 1, 0)):
        self.vertices.append((*point, *normal, *uv, *rgba(colour)))
        return len(self.vertices) - 1

    def join(self, rows):
        """Fills a grid of corners whose rows run left to right, from the top down, as seen from the front."""
        for upper, lower in zip(rows, rows[1:]):
            for i in range(len(upper) - 1):
                self.triangles += [(upper[i], upper[i + 1], lower[i + 1]), (upper[i], lower[i + 1], lower[i])]

    def leave_out_slivers(self):
        """Drops the triangles that have two corners in one place, as half of those round a tip have."""
        places = [vertex[:3] for vertex in self.vertices]
        self.triangles = [corners for corners in self.triangles if len({places[corner] for corner in corners}) == 3]

    def quad(self, top_left, top_right, bottom_right, bottom_left, colour=1, lower=None, uv=WHOLE):
        u0, v0, u1, v1 = uv
        lower = colour if lower is None else lower
        self.join([[self.corner(top_left, (u0, v0), colour), self.corner(top_right, (u1, v0), colour)],
                   [self.corner(bottom_left, (u0, v1), lower), self.corner(bottom_right, (u1, v1), lower)]])

    def wall(self, left, right, bottom, top, colour=1, lower=None, uv=WHOLE):
        """Upright between two points of the ground."""
        (x0, z0), (x1, z1) = left, right
        self.quad((x0, top, z0), (x1, top, z1), (x1, bottom, z1), (x0, bottom, z0), colour, lower, uv)

    def box(self, one, other, colour):
        """Between two opposite corners, with light painted on."""
        (x0, y0, z0), (x1, y1, z1) = np.minimum(one, other), np.maximum(one, other)
        ground = [(x0, z0), (x1, z0), (x1, z1), (x0, z1), (x0, z0)]
        for left, right, light in zip(ground, ground[1:], (0.8, 0.68, 0.6, 0.72)):
            self.wall(left, right, y0, y1, shaded(colour, light), shaded(colour, light * 0.7))
        self.quad((x0, y1, z1), (x1, y1, z1), (x1, y1, z0), (x0, y1, z0), colour)
        self.quad((x0, y0, z0), (x1, y0, z0), (x1, y0, z1), (x0, y0, z1), shaded(colour, 0.5))

    def tube(self, path, radius, colour, sides=6):
        """Round a path that lies in one plane."""
        path = np.array(path, float)
        along = unit(np.gradient(path, axis=0))
        across = np.linalg.svd(path - path.mean(axis=0))[2][2]
        rows = []
        for point, direction in zip(path, along):
            normals = [across * np.cos(a) - np.cross(direction, across) * np.sin(a)
                       for a in np.linspace(0, 2 * np.pi, sides + 1)]
            rows.append([self.corner(point + normal * radius, colour=colour, normal=normal) for normal in normals[::-1]])
        self.join(rows)

    def turned(self, centre, profile, sides=12):
        """A profile of (radius, height, colour) from the top down, turned about the upright through a point."""
        slopes = unit(np.gradient(np.array([step[:2] for step in profile], float), axis=0))
        angles = np.linspace(2 * np.pi, 0, sides + 1)
        self.join([[self.corner(np.add(centre, (radius * np.sin(a), height, radius * np.cos(a))), colour=colour,
                                normal=(-down * np.sin(a), out, -down * np.cos(a))) for a in angles]
                   for (radius, height, colour), (out, down) in zip(profile, slopes)])

    def glow(self, centre, radius, colour):
        """A spot of light that its shader turns to the camera; the normal carries its size."""
        self.join([[self.corner(centre, (u, v), colour, (0, radius, 0)) for u in (-1, 1)] for v in (1, -1)])


def unit(vectors):
    return vectors / np.linalg.norm(vectors, axis=-1, keepdims=True)


class ModelFile(dict):
    """Surfaces by (node name, material name); asking for one makes it."""

    def __missing__(self, key):
        return self.setdefault(key, Surface())

    def save(self, name):
        file = Glb()
        for (node, material), surface in self.items():
            file.node({'name': node, 'mesh': file.mesh(node, material, surface)})
        file.save(name)


class Glb:
    """The parts of a .glb file. Adding one gives its number."""

    def __init__(self):
        self.data = bytearray()
        self.json = {'asset': {'version': '2.0'}, 'scene': 0, 'scenes': [{'nodes': []}], 'nodes': [], 'meshes': [],
                     'materials': [], 'accessors': [], 'bufferViews': []}

    def add(self, kind, entry):
        self.json[kind].append(entry)
        return len(self.json[kind]) - 1

    def node(self, node, parent=None):
        siblings = self.json['scenes'][0]['nodes'] if parent is None else self.json['nodes'][parent].setdefault('children', [])
        siblings.append(self.add('nodes', node))
        return siblings[-1]

    def accessor(self, values, bounds=False, **more):
        view = self.add('bufferViews', {'buffer': 0, 'byteOffset': len(self.data), 'byteLength': values.nbytes})
        self.data.extend(values.tobytes() + bytes(-values.nbytes % 4))
        if bounds:
            more.update(min=values.min(axis=0).tolist(), max=values.max(axis=0).tolist())
        return self.add('accessors', {'bufferView': view, 'componentType': COMPONENTS[values.dtype.name],
                                      'count': len(values),
                                      'type': SHAPES[values.shape[1]], **more})

    def mesh(self, name, material, surface, **attributes):
        # The file's axes are right-handed: x is mirrored and the triangles are turned over.
        table = np.round(surface.vertices, 5).astype('float32') * np.float32([-1, 1, 1] * 2 + [1] * 6)
        attributes.update(POSITION=self.accessor(table[:, :3], bounds=True), NORMAL=self.accessor(table[:, 3:6]),
                          TEXCOORD_0=self.accessor(table[:, 6:8]),
                          COLOR_0=self.accessor(np.round(table[:, 8:].clip(0, 1) * 255).astype('uint8'), normalized=True))
        indices = self.accessor(np.array(surface.triangles, 'uint16')[:, ::-1].reshape(-1, 1))
        if {'name': material} not in self.json['materials']:
            self.add('materials', {'name': material})
        part = {'attributes': attributes, 'indices': indices,
                'material': self.json['materials'].index({'name': material})}
        return self.add('meshes', {'name': name, 'primitives': [part]})

    def save(self, name):
        text = json.dumps({**self.json, 'buffers': [{'byteLength': len(self.data)}]}, separators=(',', ':')).encode()
        text += b' ' * (-len(text) % 4)
        chunks = struct.pack('<I4s', len(text), b'JSON') + text + struct.pack('<I4s', len(self.data), b'BIN') + self.data
        write(f'{name}.glb', struct.pack('<4sII', b'glTF', 2, 12 + len(chunks)) + chunks)


def write(name, content):
    path = ASSETS / name
    path.parent.mkdir(parents=True, exist_ok=True)
    path.with_suffix('.new').write_bytes(content)
    path.with_suffix('.new').replace(path)
