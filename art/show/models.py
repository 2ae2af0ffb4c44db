"""Run inside Blender by `make`: the spectators in the round and the substitutes, both on the players' skeleton."""
from dataclasses import replace

import numpy as np

import gltf
import outfits
import skeleton
from body import clothes, gear, hair, head
from geometry import loft, occlusion
from geometry.mesh import Detail, Mesh, merge, ramp, unit
from looks import LOOKS
from skeleton import ANKLE, ARM, ELBOW, GRIP, HIP, KNEE, SHOULDER, THUMB, WRIST
from surfaces import write
from textures import layout

HEAD, HEAD_RADIUS = np.array([0, 1.80, 0.02]), 0.26
COARSE, THIN = Detail(tolerance=0.021, share=0.17), Detail(tolerance=0.007, share=1)
NEAR, NEAR_GEAR = Detail(tolerance=0.005, share=0.6), Detail(tolerance=0.006, share=1)

# Where the parts of a player's gear are laid on the kit's picture, on which substitutes wear it too. All others are coloured.
GEAR_PATCHES = {
    layout.BOOT: layout.STRAP, layout.PALM: layout.STRAP, layout.HOLDER: layout.PLAIN_WHITE, layout.STEEL: layout.PLAIN_WHITE,
    layout.LEG_PAD: layout.PLAIN_WHITE, layout.BLOCKER: layout.PLAIN_WHITE, layout.MITT_BACK: layout.PLAIN_WHITE,
}


def lit(mesh, light=0.9):
    return replace(mesh, light=np.full_like(mesh.points, light))


def turned(profile, sides):
    """Rows of (radius, height) from the top down, turned about the upright; u runs round from the back, v down."""
    angles = np.linspace(-np.pi, np.pi, sides + 1)
    profile = np.array(profile, float)
    slopes = unit(np.gradient(profile, axis=0))
    points = [(radius * np.sin(a), y, radius * np.cos(a)) for radius, y in profile for a in angles]
    normals = [(-down * np.sin(a), out, -down * np.cos(a)) for out, down in slopes for a in angles]
    uv = [(u, v) for v in np.linspace(0, 1, len(profile)) for u in np.linspace(0, 1, sides + 1)]
    corners = [row * (sides + 1) + column for row in range(len(profile) - 1) for column in range(sides)]
    triangles = [triangle for i in corners for triangle in ((i, i + sides + 1, i + 1), (i + 1, i + sides + 1, i + sides + 2))]
    return Mesh(np.array(points), np.array(normals), np.array(triangles), np.array(uv))


def ball(middle, radii, rings=4, sides=7, down_to=180):
    return turned([(np.sin(a), np.cos(a)) for a in np.radians(np.linspace(0, down_to, rings + 1))], sides).placed(
        middle, scale=np.broadcast_to(radii, 3))


def limb(start, end, radius):
    length, along = np.linalg.norm(end - start), unit(start - end)
    across = unit(np.cross(along, (0, 0.01, 1)))
    profile = [(0, radius), (radius * 0.8, radius * 0.55), (radius, -length * 0.3), (radius * 0.85, -length - radius * 0.3),
               (0, -length - radius * 0.8)]
    return turned(profile, 6).placed(start, (across, along, np.cross(across, along)))


def worn(mesh, patch, bone, uv=None):
    """Lays a piece on a patch of the first outfit: with its own `uv`, or in the patch's plain colour."""
    left, right = outfits.PATCHES[patch]
    u, v = np.full((2, len(mesh.points)), 0.5) if uv is None else np.clip(uv, 0.02, 0.98).T
    placed = np.column_stack([(left + u * (right - left)) / outfits.WIDTH, v / outfits.ROWS])
    return replace(mesh, uv=placed, gloss=np.zeros(len(placed))).bound(bone)


def body(girth):
    def bends(points):
        upper = ramp(points[:, 1], 1.05, 1.4)
        return {'Pelvis': 1 - upper, 'Spine2': upper}

    trunk = turned([(0, 1.6), (0.72, 1.56), (1, 1.42), (1.03, 1.15), (0.95, 0.94), (0, 0.86)], 10).placed(
        0, scale=np.array([girth, 1, girth * 0.74]))
    skull = ball(HEAD, (HEAD_RADIUS, HEAD_RADIUS * 1.05, HEAD_RADIUS), 8, 12)
    left = [worn(limb(SHOULDER - (0.02, 0.02, 0), ELBOW, 0.105), 'shirt', 'L UpperArm'),
            worn(limb(ELBOW, WRIST, 0.09), 'shirt', 'L Forearm'), worn(ball(WRIST + ARM * 0.09, 0.1), 'skin', 'L Hand'),
            worn(limb(HIP, KNEE, 0.135), 'denim', 'L Thigh'), worn(limb(KNEE, ANKLE, 0.11), 'denim', 'L Calf'),
            worn(ball(ANKLE + (0, -0.06, 0.07), (0.1, 0.08, 0.18), 3, 6), 'white', 'L Foot')]
    seen_from_front = np.column_stack([0.5 + trunk.points[:, 0] / 0.7, (1.6 - trunk.points[:, 1]) / 0.7])
    return [worn(trunk, 'trunk', bends, seen_from_front), worn(skull, 'head', 'Head', skull.uv),
            worn(ball(HEAD + (0, -0.055, HEAD_RADIUS - 0.01), 0.042, 3, 5), 'skin', 'Head'),
            *(piece for part in left for piece in part.pair())]


def on_head(patch, offset, radii, **cut):
    return worn(ball(HEAD + offset, radii, **cut), patch, 'Head')


def crown(patch):
    return on_head(patch, (0, 0.09, -0.015), (0.272, 0.23, 0.275), sides=12, rings=3, down_to=85)


def spectators():
    finger = [worn(limb(WRIST + ARM * 0.1, WRIST + ARM * 0.2, 0.16), 'shirt', 'L Hand'),
              worn(limb(WRIST + ARM * 0.3 + THUMB * 0.05, WRIST + ARM * 0.58 + THUMB * 0.05, 0.065), 'shirt', 'L Hand')]
    band = turned([(0.25, 0.19), (0.288, 0.17), (0.292, 0.1), (0.25, 0.085)], 12).placed(HEAD - (0, 0, 0.01))
    kinds = {
        'bobble': (0.3, [crown('shirt'), worn(band, 'white', 'Head'), on_head('white', (0, 0.37, -0.02), 0.08)]),
        'cap': (0.35, [crown('shirt'), on_head('white', (0, 0.12, 0.25), (0.19, 0.025, 0.17), rings=2, sides=8)]),
        'mane': (0.27, [crown('hair'), on_head('hair', (0, -0.08, -0.11), (0.31, 0.34, 0.21), sides=9)]),
        'curls': (0.3, [on_head('hair', (0, 0.13, -0.09), (0.34, 0.29, 0.29), rings=5, sides=10)]),
        'finger': (0.32, [crown('hair'), *finger]),
    }
    for name, (girth, extras) in kinds.items():
        save(f'spectator_{name}', False, Person=lit(merge(body(girth) + extras)))


def substitute(name, look):
    """For the plain picture he is coarse, as he is seen only from afar and above the boards. All but his head wears the kit."""
    def lump(start, end, radius, patch, bone, across=(1, 0, 0), detail=COARSE):
        return loft.tube([start, end], radius, across).mesh(detail).painted(patch).bound(bone)

    stick, fist = skeleton.stick(look.build.goalie), fist_with_stick(look)
    lumps = [*lump(WRIST + ARM * 0.04, WRIST + GRIP, 0.125 * look.build.gloves, layout.PLAIN_SECOND, 'L Hand', THUMB).pair(),
             *lump((ANKLE[0], 0.14, -0.02), (ANKLE[0], 0.09, 0.18), (0.08, 0.11), layout.STRAP, 'L Foot').pair(),
             lump(fist + stick.butt, fist + stick.heel, 0.024, layout.STRAP, 'Prop2', detail=THIN),
             lump(fist + stick.heel, fist + stick.toe, (0.018, 0.045), layout.PLAIN_WHITE, 'Prop2', detail=THIN)]
    save(name, look.build.goalie, Body=lit(merge(clothes.outline(look.build, COARSE) + head.helmet(look, COARSE))),
         Head=lit(merge(head.skin(look, COARSE)), 0.8), Extras=lit(merge(lumps)))


def near_substitute(name, look):
    """For the rich picture, whose replays show him from near."""
    heel = skeleton.stick(look.build.goalie).heel[2]
    extras = [plain(piece, next((kit for pad, kit in GEAR_PATCHES.items() if pad.holds(piece.uv)), layout.PLAIN_SECOND))
              for piece in gear.pads(look.build, NEAR_GEAR)]
    for piece in gear.stick(look.build, NEAR_GEAR):
        blade, shaft = piece.split(lambda points: points[:, 2] > heel - 0.04)
        extras += [plain(part, patch).placed(fist_with_stick(look)).bound('Prop2')
                   for part, patch in ((blade, layout.STRAP), (shaft, layout.PLAIN_WHITE)) if len(part.triangles)]
    clothing, skin = clothes.kit(look.build, NEAR) + head.helmet(look, NEAR), head.skin(look, NEAR) + hair.grown(look, NEAR)
    baked = occlusion.baked({'Body': merge(clothing), 'Skin': merge(skin), 'Extras': merge(extras)})
    save(name, look.build.goalie, Body=baked['Body'], Head=baked['Skin'], Extras=baked['Extras'])


def fist_with_stick(look):
    return next(place for bone, _, place in skeleton.bones(look.build.goalie) if bone == skeleton.PROP)


def plain(mesh, patch):
    """In the one colour of a patch of the kit."""
    return mesh.painted(patch, lambda mesh: np.full((2, len(mesh.points)), 0.5), gloss=0.3)


def save(name, goalie, **meshes):
    file = gltf.CharacterFile(name, goalie)
    for part, mesh in meshes.items():
        file.add(part, part, mesh)
    print(name, {part: len(mesh.triangles) for part, mesh in meshes.items()})
    write(f'Models/Show/{name}.glb', file.bytes())


spectators()
for kind, look in ('skater', LOOKS['allrounder_1']), ('goalie', LOOKS['goalie_1']):
    substitute(f'substitute_{kind}', look)
    near_substitute(f'substitute_{kind}_near', look)
