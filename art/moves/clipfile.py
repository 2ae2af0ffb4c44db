"""Writes clips as the animations of a .glb file that holds the bare skeleton."""
import numpy as np
from scipy.spatial.transform import Rotation

import skeleton
import sockets
from gltf import CharacterFile
from rig import Character

FRAMES_PER_SECOND = 30
SLIDING_BONES = (skeleton.bone('Pelvis'), skeleton.PROP, skeleton.PUCK)


class ClipFile(CharacterFile):
    def __init__(self, name, goalie):
        super().__init__(name, goalie)
        self.goalie = goalie
        for unused in ('meshes', 'materials', 'skins'):
            del self.json[unused]
        self.json['animations'] = []

    def add_clip(self, clip):
        phases = np.linspace(0, 1, round(clip.seconds * FRAMES_PER_SECOND) + 1)
        frames = [Character(clip.movement(phase), self.goalie) for phase in phases]
        times = self._accessor((phases * clip.seconds).astype('float32')[:, None], bounds=True)
        animation = {'name': clip.name, 'samplers': [], 'channels': []}

        def channel(name, path, values):
            target = {'node': [node['name'] for node in self.json['nodes']].index(name), 'path': path}
            animation['channels'].append({'sampler': len(animation['samplers']), 'target': target})
            animation['samplers'].append({'input': times, 'output': self._accessor(np.round(values, 5).astype('float32'))})

        for name in self.names[1:]:
            places, turns = zip(*(frame.local(name) for frame in frames))
            if name in SLIDING_BONES:
                channel(name, 'translation', np.array(places))
            if name != skeleton.PUCK:
                channel(name, 'rotation', _unbroken(Rotation.from_matrix(np.array(turns)).as_quat()))
        if clip.socket:
            self._add_socket(clip.socket)
            places, turns = zip(*(frame.wielded(clip.socket) for frame in frames))
            channel(clip.socket.bone, 'translation', np.array(places))
            channel(clip.socket.bone, 'rotation', _unbroken(Rotation.from_matrix(np.array(turns)).as_quat()))
        self.json['animations'].append(animation)

    def _add_socket(self, socket):
        if all(node['name'] != socket.bone for node in self.json['nodes']):
            parent = skeleton.bone('Head' if isinstance(socket, sockets.Visor) else 'Spine2')
            rest = next(place for name, _, place in self.bones if name == parent)
            self._add_node({'name': socket.bone, 'translation': np.round(socket.position - rest, 6).tolist()}, parent)


def _unbroken(quaternions):
    """Of a quaternion's two signs, the one nearer to the frame before."""
    for before, now in zip(quaternions, quaternions[1:]):
        now *= -1 if before @ now < 0 else 1
    return quaternions
