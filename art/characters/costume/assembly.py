"""Puts a character of the cast together from his look and his outfit."""
from dataclasses import replace
from functools import cached_property

import numpy as np
from PIL import Image

from body import clothes, gear, hair, head, silhouette
from costume.outfit import Outfit
from costume.paints import Page, gilded
from geometry.cover import Cover
from geometry.mesh import Detail, merge
from palette import rgb
from textures import faces, layout

GOLD_FACE = rgb('#E0A830')

# The silhouette takes the costume's largest pieces, this coarsely, for as long as these triangles last.
OUTLINE_DETAIL, OUTLINE_TRIANGLES = Detail(tolerance=0.035, share=0.07), 230

# Headgear nearly in its true shape, but without the small pieces, which don't hide anything from afar.
COVER_DETAIL, BEARD = Detail(tolerance=0.004, share=0.9), -1


class CastMember:
    """His picture has two pages: face and hair on the left, as a club player's, and the costume's paints on the right."""

    budgets = 10500, 2400

    def __init__(self, module):
        self.look = module.LOOK
        self.outfit = Outfit(self.look)
        module.dress(self.outfit)
        self.page = Page(piece.paint for piece in self.outfit.pieces)
        self.bones = self.outfit.bones

    def parts(self, detail):
        look, outfit = self.look, self.outfit
        body = head.bare(look, detail, outfit.face)
        if detail.share < 1:
            body = [self.headgear.uncovered(mesh) for mesh in body]
        body += hair.grown(look, detail)
        pieces = {'Skin': [_on_page(mesh, 0) for mesh in body],
                  'Costume': [],
                  'Kit': clothes.kit(look.build, detail),
                  'Pad': gear.pads(look.build, detail, outfit.gloves),
                  'Stick': gear.stick(look.build, detail)}
        for number, (piece, meshes) in enumerate(outfit.meshes(self.page, detail)):
            if detail.share < 1 and piece.paint is outfit.hair and _is_on_head(meshes[0]):
                meshes = [self.headgear.uncovered(mesh, number) for mesh in meshes]
            if piece.paint.kit_patch:
                pieces['Kit'] += meshes
            else:
                pieces['Costume'] += [_on_page(mesh, 1) for mesh in meshes]
        if outfit.glass:
            pieces['Visor'] = [outfit.head.holding(form.cut(detail).painted(layout.VISOR, gloss=1)) for form in outfit.glass]
        return pieces

    @cached_property
    def headgear(self):
        """The pieces by their number among those that are seen from afar, and the beard."""
        worn = enumerate(self.outfit.meshes(self.page, COVER_DETAIL))
        pieces = {number: merge(meshes) for number, (_, meshes) in worn if _is_on_head(meshes[0])}
        beard = hair.grown(self.look, COVER_DETAIL)
        return Cover(pieces | ({BEARD: merge(beard)} if beard else {}))

    def silhouette(self):
        by_size = sorted(self.outfit.meshes(self.page, OUTLINE_DETAIL), key=lambda entry: -_area(entry[1][0]))
        lumps, left = [], OUTLINE_TRIANGLES
        for piece, meshes in by_size:
            lump = merge(meshes)
            if len(lump.triangles) <= left and _area(meshes[0]) > 0.02:
                left -= len(lump.triangles)
                lumps.append(replace(lump, uv=np.full_like(lump.uv, 0.5)).painted(_nearest_kit_patch(piece.paint)))
        return silhouette.of(self.look.build, lumps)

    def pictures(self):
        """By the ending of their names."""
        golden = replace(self.look, skin=GOLD_FACE, hair_colour=tuple(gilded(self.look.hair_colour)))
        return {'': self._picture(self.look, gold=False), '_Gold': self._picture(golden, gold=True)}

    def _picture(self, look, gold):
        return Image.fromarray(np.hstack([faces.paint(look), self.page.picture(gold)]))


def _is_on_head(mesh):
    return set(mesh.weights) == {'Head'}


def _on_page(mesh, page):
    return replace(mesh, uv=(mesh.uv + (page, 0)) * (0.5, 1))


def _area(mesh):
    corners = mesh.points[mesh.triangles]
    return np.linalg.norm(np.cross(corners[:, 1] - corners[:, 0], corners[:, 2] - corners[:, 0]), axis=1).sum() / 2


def _nearest_kit_patch(paint):
    if paint.kit_patch:
        return layout.PLAIN_BASE
    return layout.PLAIN_WHITE if np.mean(paint.colour) > 0.6 else layout.SEAT
