"""Scenery that moves: shapes that hang on bones, with clips, in one .glb file. The game lights it as it moves."""
import numpy as np
from scipy.spatial.transform import Rotation

from baking import normals
from surfaces import Glb, Surface

FRAMES_PER_SECOND = 30
MIRROR = np.array((-1, 1, 1))


def add_patch(surface, patch):
    surface.join([[surface.corner(point, colour=colour, normal=normal) for point, colour, normal in zip(*row)]
                  for row in zip(patch.points, patch.colours, normals(patch.points))])


class Puppet(Glb):
    def __init__(self):
        super().__init__()
        self.bones = {}     # name: node, and its place at rest

    def bone(self, name, place=(0, 0, 0), parent=None):
        above, origin = self.bones[parent] if parent else (None, 0)
        node = self.node({'name': name, 'translation': ((np.array(place) - origin) * MIRROR).tolist()}, above)
        self.bones[name] = node, np.array(place, float)

    def rigid(self, bone, material, surface):
        self.node({'name': f'{bone} {material}', 'mesh': self.mesh(bone, material, surface)}, self.bones[bone][0])

    def skin(self, material, patches, bone_at):
        """A mesh that follows all bones; `bone_at` names the bone of a point."""
        surface = Surface()
        for patch in patches:
            add_patch(surface, patch)
        self.skinned(material, material, surface, [bone_at(point) for patch in patches for point in patch.points.reshape(-1, 3)])

    def skinned(self, name, material, surface, bone_of_each_corner):
        names = list(self.bones)
        owners = [names.index(bone) for bone in bone_of_each_corner]
        joints, weights = np.zeros((2, len(owners), 4), 'uint8')
        joints[:, 0], weights[:, 0] = owners, 255
        unbind = np.tile(np.eye(4, dtype='float32'), (len(names), 1, 1))
        unbind[:, 3, :3] = [-place * MIRROR for _, place in self.bones.values()]
        self.json['skins'] = [{'joints': [node for node, _ in self.bones.values()],
                               'inverseBindMatrices': self.accessor(unbind.reshape(-1, 16))}]
        mesh = self.mesh(name, material, surface, JOINTS_0=self.accessor(joints),
                         WEIGHTS_0=self.accessor(weights, normalized=True))
        self.node({'name': name, 'mesh': mesh, 'skin': 0})

    def clip(self, name, seconds, turns=None, places=None):
        """Each maps bones to functions of the phase: degrees about x, y and z, or a place."""
        phases = np.linspace(0, 1, round(seconds * FRAMES_PER_SECOND) + 1)
        times = self.accessor((phases * seconds).astype('float32')[:, None], bounds=True)
        tracks = [(bone, 'translation', [np.array(place(phase)) * MIRROR for phase in phases])
                  for bone, place in (places or {}).items()]
        tracks += [(bone, 'rotation', Rotation.from_euler('xyz', [turn(phase) for phase in phases],
                                                          True).as_quat() * (1, -1, -1, 1))
                   for bone, turn in (turns or {}).items()]
        self.json.setdefault('animations', []).append({
            'name': name,
            'samplers': [{'input': times, 'output': self.accessor(np.round(values, 5).astype('float32'))}
                         for *_, values in tracks],
            'channels': [{'sampler': number, 'target': {'node': self.bones[bone][0], 'path': path}}
                         for number, (bone, path, _) in enumerate(tracks)]})
