"""A prop's .glb file: painted shapes on bones, and the clips that move them."""
import numpy as np

from puppet import Puppet
from surfaces import Surface

MATERIAL = 'Prop'


def surface_of(meshes):
    surface = Surface()
    for mesh in meshes:
        surface.triangles += (mesh.triangles + len(surface.vertices)).tolist()
        surface.vertices += np.column_stack([mesh.points, mesh.normals, mesh.uv, mesh.light, mesh.gloss]).tolist()
    return surface


def swing(seconds, hertz, half_life):
    """A shake that begins at time 0, at rest, and dies away."""
    return np.sin(2 * np.pi * hertz * seconds) * 0.5 ** (seconds / half_life) if seconds > 0 else 0.0


class PropFile(Puppet):
    def __init__(self):
        super().__init__()
        self.triangles = 0

    def part(self, name, meshes, bone=None):
        """A rigid mesh, in the space of its bone."""
        surface = self._counted(meshes)
        self.node({'name': name, 'mesh': self.mesh(name, MATERIAL, surface)}, self.bones[bone][0] if bone else None)

    def body(self, name, meshes_by_bone):
        """One mesh in the prop's own space, whose pieces follow their bones."""
        pieces = [(bone, mesh) for bone, meshes in meshes_by_bone.items() for mesh in meshes]
        owners = [bone for bone, mesh in pieces for _ in mesh.points]
        self.skinned(name, MATERIAL, self._counted([mesh for _, mesh in pieces]), owners)

    def motion(self, name, seconds, pose):
        """A clip from `pose(bone, time)`, which gives the bone's way from its rest and its turn, or nothing."""
        parents = {child: number for number, node in enumerate(self.json['nodes']) for child in node.get('children', [])}
        rests = dict(self.bones.values())
        turns, places = {}, {}
        for bone, (node, rest) in self.bones.items():
            if pose(bone, 0) is None:
                continue
            local = rest - rests.get(parents.get(node), 0)
            places[bone] = lambda phase, bone=bone, local=local: local + pose(bone, phase * seconds)[0]
            turns[bone] = lambda phase, bone=bone: pose(bone, phase * seconds)[1]
        self.clip(name, seconds, turns, places)

    def save(self, name):
        super().save(f'Models/Abilities/{name}')
        print(f'{name}: {self.triangles} triangles')

    def _counted(self, meshes):
        surface = surface_of(meshes)
        self.triangles += len(surface.triangles)
        return surface
