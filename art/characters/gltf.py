"""Writes a character as a .glb file: the skeleton, skinned meshes beside it and the stick under its bone."""
import json
import struct

import numpy as np

import skeleton

COMPONENTS = {'uint8': 5121, 'uint16': 5123, 'float32': 5126}
SHAPES = {1: 'SCALAR', 2: 'VEC2', 3: 'VEC3', 4: 'VEC4', 16: 'MAT4'}
VERTICES, INDICES = 34962, 34963

# What is nearer to zero than this is what rounding left of a zero. In Blender its digits hang on where in memory the numbers
# happened to lie, and so on whom it had made before.
NOISE = 1e-9


class CharacterFile:
    def __init__(self, name, goalie, own_bones=()):
        self.bones = skeleton.bones(goalie) + [(bone.name, bone.parent, bone.position) for bone in own_bones]
        self.extras = {bone.name: bone.extras for bone in own_bones if bone.extras}
        self.names = [row[0] for row in self.bones]
        self.data = bytearray()
        self.json = {'asset': {'version': '2.0'}, 'scene': 0, 'scenes': [{'nodes': [0]}], 'nodes': [{'name': name}],
                     'meshes': [], 'materials': [], 'accessors': [], 'bufferViews': []}
        self._add_skeleton()

    def add(self, name, material, mesh):
        """A mesh without weights is the stick, and hangs on its bone; its far level hangs on it, and so is hidden with it."""
        attributes = {
            'POSITION': self._accessor(_clean(mesh.points), VERTICES, bounds=True),
            'NORMAL': self._accessor(_clean(mesh.normals), VERTICES),
            'TEXCOORD_0': self._fractions(mesh.uv, 'uint16'),
            'COLOR_0': self._fractions(np.column_stack([mesh.light, mesh.gloss]), 'uint8')}
        node = {'name': name, 'mesh': len(self.json['meshes'])}
        if mesh.weights:
            joints, weights = self._four_strongest(mesh.weights)
            attributes['JOINTS_0'] = self._accessor(joints, VERTICES)
            attributes['WEIGHTS_0'] = self._accessor(weights, VERTICES, normalized=True)
            node['skin'] = 0
        indices = self._accessor(mesh.triangles.astype('uint16').reshape(-1, 1), INDICES)
        primitive = {'attributes': attributes, 'indices': indices, 'material': self._material(material)}
        self.json['meshes'].append({'name': name, 'primitives': [primitive]})
        self._add_node(node, None if mesh.weights else skeleton.PROP if name == skeleton.STICK else skeleton.STICK)

    def bytes(self):
        text = json.dumps({**self.json, 'buffers': [{'byteLength': len(self.data)}]}, separators=(',', ':')).encode()
        text += b' ' * (-len(text) % 4)
        chunks = struct.pack('<I4s', len(text), b'JSON') + text + struct.pack('<I4s', len(self.data), b'BIN') + self.data
        return struct.pack('<4sII', b'glTF', 2, 12 + len(chunks)) + chunks

    def _add_skeleton(self):
        rest = {name: position for name, _, position in self.bones}
        unbind = np.tile(np.eye(4, dtype='float32'), (len(rest), 1, 1))
        for index, (name, parent, position) in enumerate(self.bones):
            node = {'name': name, 'translation': np.round(position - rest.get(parent, 0), 6).tolist()}
            if name in self.extras:
                node['extras'] = self.extras[name]
            self._add_node(node, parent)
            unbind[index, 3, :3] = -position
        self.json['skins'] = [{'joints': list(range(1, len(rest) + 1)), 'skeleton': 1,
                               'inverseBindMatrices': self._accessor(unbind.reshape(-1, 16))}]

    def _add_node(self, node, parent):
        nodes = self.json['nodes']
        next((other for other in nodes if other['name'] == parent), nodes[0]).setdefault('children', []).append(len(nodes))
        nodes.append(node)

    def _material(self, name):
        materials = self.json['materials']
        if {'name': name} not in materials:
            materials.append({'name': name})
        return materials.index({'name': name})

    def _four_strongest(self, weights):
        table = np.zeros((len(next(iter(weights.values()))), len(self.names)))
        for name, share in weights.items():
            table[:, self.names.index(name if name in self.names else skeleton.bone(name))] = share
        joints = np.argsort(-table, axis=1, kind='stable')[:, :4]
        shares = np.take_along_axis(table, joints, axis=1)
        shares = np.floor(shares / shares.sum(axis=1, keepdims=True) * 255).astype(int)
        shares[:, 0] += 255 - shares.sum(axis=1)
        return np.where(shares > 0, joints, 0).astype('uint8'), shares.astype('uint8')

    def _fractions(self, values, kind):
        return self._accessor(np.round(np.clip(values, 0, 1) * np.iinfo(kind).max).astype(kind), VERTICES, normalized=True)

    def _accessor(self, values, target=None, normalized=False, bounds=False):
        view = {'buffer': 0, 'byteOffset': len(self.data), 'byteLength': values.nbytes}
        accessor = {'bufferView': len(self.json['bufferViews']), 'componentType': COMPONENTS[values.dtype.name],
                    'count': len(values), 'type': SHAPES[values.shape[1]]}
        if target:
            view['target'] = target
        if normalized:
            accessor['normalized'] = True
        if bounds:
            accessor.update(min=values.min(axis=0).tolist(), max=values.max(axis=0).tolist())
        self.data += values.tobytes() + bytes(-values.nbytes % 4)
        self.json['bufferViews'].append(view)
        self.json['accessors'].append(accessor)
        return len(self.json['accessors']) - 1


def _clean(values):
    return np.where(np.abs(values) < NOISE, 0, values).astype('float32')
