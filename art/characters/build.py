"""Run inside Blender by `make`: builds the looks and kits named after '--', or all of them."""
import io
import sys
from pathlib import Path

HERE = Path(__file__).resolve().parent
sys.path[:0] = [str(HERE), str(HERE.parent)]
sys.dont_write_bytecode = True

import clothes
import faces
import gear
import gltf
import hair
import head
import kits
import occlusion
import silhouette
import trim
from looks import LOOKS
from mesh import Detail, merge

ASSETS = HERE.parent.parent / 'content' / 'assets'

# Name ending of the meshes, most triangles of the character, share of their triangles that the sculpts keep.
LEVELS = (('', 9000, 1.0), ('_LOD1', 2400, 0.23))


def parts(look, detail):
    build = look.build
    pieces = {'Skin': head.skin(look, detail) + hair.grown(look, detail),
              'Kit': clothes.kit(build, detail) + head.helmet(look, detail),
              'Pad': gear.pads(build, detail) + (head.cage(look, detail) if build.goalie else []),
              'Stick': gear.stick(build, Detail(0.003 / detail.share ** 1.1, detail.share))}
    if look.visor:
        pieces['Visor'] = head.visor(look, detail)
    return {name: merge(meshes) for name, meshes in pieces.items()}


def finest_within(look, budget, share):
    tolerance = 0.0015 / share
    while tolerance < 0.1:
        meshes = parts(look, Detail(tolerance, share))
        count = sum(len(mesh.triangles) for mesh in meshes.values())
        if count <= budget:
            return meshes
        tolerance *= max(1.03, count / budget)
    raise ValueError(f'This look does not fit into {budget} triangles: give it less hair or beard.')


def make_character(name, look):
    file = gltf.CharacterFile(name, look.build.goalie)
    for ending, budget, share in LEVELS:
        meshes = occlusion.baked(finest_within(look, budget, share))
        print(name + ending, {part: len(mesh.triangles) for part, mesh in meshes.items()})
        for part, mesh in meshes.items():
            file.add(part + ending, f'Skin_{name}' if part == 'Skin' else part, mesh)
    file.add('Kit_LOD2', 'Kit', silhouette.of(look.build))
    save(f'Models/Characters/{name}.glb', file.bytes())
    save_picture(f'Textures/Characters/{name}.png', faces.paint(look))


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


def main(names):
    for name in names or ['kits', *LOOKS]:
        if name == 'kits':
            make_kits()
        elif name in LOOKS:
            make_character(name, LOOKS[name])
        else:
            raise ValueError(f"There is no look '{name}'. Choose 'kits' or from: {', '.join(LOOKS)}")


main(sys.argv[sys.argv.index('--') + 1:])
