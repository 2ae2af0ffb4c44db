"""Run inside Blender by `make`: builds the looks and kits named after '--', or all that have changed."""
import io
import sys
from pathlib import Path

HERE = Path(__file__).resolve().parent
sys.path[:0] = [str(HERE), str(HERE.parent)]
sys.dont_write_bytecode = True

import cast
import gltf
from club import ClubPlayer
from costume.assembly import CastMember
from geometry import occlusion
from geometry.mesh import Detail, merge
from looks import LOOKS
from stamps import Stamp
from textures import kits, trim

ASSETS = HERE.parent.parent / 'content' / 'assets'

# Name ending of the meshes, and the share of their triangles that the sculpts keep.
LEVELS = (('', 1.0), ('_LOD1', 0.23))


def finest_within(character, budget, share):
    tolerance = 0.0015 / share
    while tolerance < 0.1:
        meshes = {name: merge(pieces) for name, pieces in character.parts(Detail(tolerance, share)).items()}
        count = sum(len(mesh.triangles) for mesh in meshes.values())
        if count <= budget:
            return meshes
        tolerance *= max(1.03, count / budget)
    raise ValueError(f'This look does not fit into {budget} triangles: give it less hair, or mark pieces as small.')


def make_character(name, character):
    file = gltf.CharacterFile(name, character.look.build.goalie, character.bones)
    for (ending, share), budget in zip(LEVELS, character.budgets):
        meshes = occlusion.baked(finest_within(character, budget, share))
        print(name + ending, {part: len(mesh.triangles) for part, mesh in meshes.items()})
        if 'Costume' in meshes:
            meshes['Skin'] = merge([meshes['Skin'], meshes.pop('Costume')])
        for part, mesh in meshes.items():
            file.add(part + ending, f'Skin_{name}' if part == 'Skin' else part, mesh)
    file.add('Kit_LOD2', 'Kit', character.silhouette())
    save(f'Models/Characters/{name}.glb', file.bytes())
    for ending, picture in character.pictures().items():
        save_picture(f'Textures/Characters/{name}{ending}.png', picture)


def make_kits():
    for name, pattern in kits.PATTERNS.items():
        save_picture(f'Kits/{name}.png', kits.paint(pattern))
    save_picture('Textures/Characters/pad.png', trim.paint())
    save_picture('Textures/Characters/visor.png', trim.visor())


def save_picture(path, image):
    data = io.BytesIO()
    image.save(data, 'PNG', optimize=True)
    save(path, data.getvalue())


def save(path, data):
    """By way of another name, so that a running game never reads half a file."""
    target = ASSETS / path
    target.parent.mkdir(parents=True, exist_ok=True)
    draft = target.with_suffix('.draft')
    draft.write_bytes(data)
    draft.replace(target)


def stamp_of(name):
    made = [f'Models/Characters/{name}.glb', f'Textures/Characters/{name}.png']
    if name in LOOKS:
        return Stamp(name, [], [ASSETS / path for path in made])
    return Stamp(name, [cast.SCRIPTS[name]], [ASSETS / path for path in (*made, f'Textures/Characters/{name}_Gold.png')])


def main(names):
    everybody = [*LOOKS, *cast.SCRIPTS]
    for name in names or ['kits', *(name for name in everybody if not stamp_of(name).holds())]:
        if name == 'kits':
            make_kits()
        elif name in everybody:
            make_character(name, ClubPlayer(LOOKS[name]) if name in LOOKS else CastMember(cast.load(name)))
            stamp_of(name).renew()
        else:
            raise ValueError(f"There is no look '{name}'. Choose 'kits' or from: {', '.join(everybody)}")


main(sys.argv[sys.argv.index('--') + 1:])
