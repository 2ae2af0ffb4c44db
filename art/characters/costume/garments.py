"""Pieces that several characters wear, each in a cut and paints of his own."""
from dataclasses import replace

import numpy as np

from body.clothes import trunk_weights
from costume.forms import ball, disc, ring, sculpted, sheet, slab, turned
from costume.outfit import LOOSE
from costume.paints import GLASS, GOLD, SHIRT_BACK
from geometry.mesh import ramp, unit
from geometry.sculpt import blend, limb

SHIRT_SQUARENESS = 2.45
NUMBER_HEIGHT = 1.295


def belt(outfit, paint, y=1.06, height=0.08, buckle=GOLD):
    low, high = y - height / 2, y + height / 2
    rows = [outfit.girth(low, -0.01), outfit.girth(low, 0.022), outfit.girth(high, 0.024), outfit.girth(high, -0.01)]
    outfit.trunk.add(turned(rows, SHIRT_SQUARENESS, sides=8), paint)
    if buckle:
        outfit.trunk.add(disc(height * 0.7, 0.025, dome=0.015).at((0, y, outfit.front(y) + 0.024)), buckle, small=True)


def cape(outfit, lining, hem=0.72, width=0.5, scallops=0):
    """In the team's colours, with name and number on it."""
    chest, back = outfit.build.chest, outfit.back(1.42) - 0.035
    heights = [hem, 1.15, 1.42, 1.55, 1.62, 1.66]
    half_widths = [width, 0.2 * chest + width * 0.42, 0.34 * chest, 0.3 * chest, 0.2 * chest, 0.12]
    depths = [back - 0.2, back - 0.07, back, back + 0.025, back + 0.075, -0.1]

    def point(u, v):
        across, height = 2 * u - 1, hem + (1.66 - hem) * np.sin(v * np.pi / 2)
        free = ramp(height, 1.25, hem)
        folds = 0.035 * free * np.cos(across * np.pi * 3)
        wrap = np.interp(height, [hem, 1.42, 1.66], [0.1, 0.1, 0.06]) * np.abs(across) ** 3
        points = 0.1 * free ** 2 * np.abs(np.sin((across + 1) * np.pi * scallops / 2))
        return across * np.interp(height, heights,
                                  half_widths), height + points, np.interp(height, heights, depths) + folds + wrap

    def on_shirt(x, y, z):
        stretch = np.maximum(chest, np.interp(y, heights, half_widths) / 0.36)
        return x / stretch, np.interp(y, [hem, 1.15, 1.67], [0.98, 1.15, 1.67])
    cloth = sheet(point, (0, 1.2, 0.3), fineness=0.9, longest=0.12)
    hung = outfit.chest.swinging('Cape', [(0, 1.42, back), (0, 1.1, back - 0.08), (0, hem, back - 0.2)], LOOSE)
    hung.add(cloth.mapped(on_shirt), SHIRT_BACK)
    hung.add(cloth.inside_out(), lining)


def coat_tails(outfit, paint, lining, length=0.36):
    """Two flaps from the hips to a slit behind. A paint's bands run along their hem."""
    _, width, depth, middle = outfit.girth(1.03, 0.022)

    def point(u, v):
        drop = 1 - v
        angle = np.radians(88 + (92 - 14 * drop) * u)
        flare = 1.06 + 0.5 * drop - 0.12 * drop ** 2
        height = 1.05 - length * drop * (0.55 + 0.45 * u)
        return width * flare * np.sin(angle), height, middle + depth * flare * np.cos(angle) - 0.02 * drop
    flap = sheet(point, (0, 1, 0))
    hung = outfit.hips.swinging('L Tail', [point(0.6, 1), point(0.6, 0)], LOOSE)
    hung.pair(flap, paint)
    hung.pair(flap.inside_out(), lining)


def skirt(outfit, paint, hem=0.8, flare=0.09, points=0, lift=0.8):
    """
    Rides up on a lifted thigh and bends over it halfway down. `points` cuts its hem into a zigzag; `lift` is its share of
    the thigh's turn, and a small one keeps it below a paunch.
    """
    def weights(at):
        thigh, left = ramp(at[:, 2], -0.3, 0.05) * lift, ramp(at[:, 0], -0.2, 0.2)
        below = {'Pelvis': 1 - thigh, 'L Thigh': thigh * left, 'R Thigh': thigh * (1 - left)}
        # Its waist moves with the shirt, which would come through it otherwise.
        free = ramp(at[:, 1], 1.02, 0.93)
        return {bone: share * (1 - free) + below.get(bone, 0) * free for bone, share in trunk_weights(at).items()}

    def ragged(x, y, z):
        return x, y + 0.04 * ramp(y, hem + 0.06, hem) * np.cos(np.arctan2(x, z) * points), z
    _, width, depth, middle = outfit.girth(1.0, 0.018)
    halfway = flare / 2 + 0.02
    rows = [(hem, width + flare, depth + flare + 0.02, middle - 0.02),
            ((hem + 1) / 2, width + halfway, depth + halfway + 0.015, middle - 0.015),
            (1.0, width, depth + 0.01, middle - 0.01), outfit.girth(1.05, 0.01)]
    cloth = turned(rows, SHIRT_SQUARENESS, ragged if points else None, sides=max(10, points * 2))
    replace(outfit.hips, weights=weights).add(cloth, paint, lining=paint)


def numbered(form, middle=(0, 0), scale=1.0):
    """Maps a form that looks backwards so that the shirt's number lies at `middle`, `scale` times as large as on the shirt."""
    return form.mapped(lambda x, y, z: ((x - middle[0]) / scale, NUMBER_HEIGHT + (y - middle[1]) / scale))


def number_plate(place, position, scale=0.75):
    """For a pack that hides the back."""
    corners = np.array([(-0.2, -0.15), (0.2, -0.15), (0.2, 0.135), (-0.2, 0.135)]) * scale
    place.add(numbered(slab(corners, 0.02), scale=scale).at(position), SHIRT_BACK)


def brim(inner, outer, bend=None, thickness=0.016, sides=10):
    """Of a hat; the radii are (x, z)."""
    half, middle = thickness / 2, np.add(inner, outer) / 2
    rows = [(-half, *inner), (-half, *middle), (-half, *outer), (half, *outer), (half, *middle), (half, *inner)]
    return turned(rows, bend=bend, sides=sides)


def goggles(place, frame, radius=0.045, glass=GLASS):
    """Two eyepieces beside the place's origin, looking along +z."""
    eye = place.at((radius * 1.2, 0, 0), yaw=16)
    eye.pair(disc(radius, 0.05), frame)
    eye.pair(disc(radius * 0.74, 0.01, dome=0.012).at((0, 0, 0.024)), glass, small=True)


def collar(outfit, paint, thickness=0.045):
    """A thick roll round the neck: a scarf, a ruff, a towel."""
    radius = 0.078 * outfit.build.neck + thickness + 0.012
    outfit.chest.add(ring((radius, radius + 0.025), thickness).at((0, 1.655, 0.005), pitch=16), paint)


def bow(place, paint, size=0.07):
    wing = [(0, 0), (size, -size * 0.55), (size * 1.1, 0), (size, size * 0.55)]
    place.pair(slab(wing, size * 0.35), paint)
    place.add(ball(size * 0.3), paint, small=True)


def tufted(radii, tufts, triangles=320, softness=0.022):
    """A lump of fur with pointed tufts, each given by its tip."""
    def solid(points):
        thick = min(radii) * 0.62
        cones = (limb(points, (*(unit(tip) * radii * 0.55), thick), (*tip, 0.012)) for tip in np.array(tufts))
        return blend(softness, np.linalg.norm(points / radii, axis=1) * min(radii) - min(radii), *cones)
    return sculpted(solid, triangles, step=0.011).mapped(lambda x, y, z: (np.abs(np.arctan2(x, z)) / np.pi, 0.5 + y * 3))


def fan(count, radius, y=0.0, turn=(0, 360)):
    """Points on a level circle, from straight ahead towards +x."""
    whole = turn[1] - turn[0] == 360
    return [(radius * np.sin(angle), y, radius * np.cos(angle))
            for angle in np.radians(np.linspace(*turn, count, endpoint=not whole))]
