"""Works out the light on every face of a site. Blender casts the rays for shadows and occlusion; lamps are added here."""
from typing import NamedTuple

import bpy
import numpy as np
from mathutils import Vector
from scipy import ndimage

from plan import BOARDS, HALF_LENGTH, HALF_WIDTH, stations, to_boards
from surfaces import unit

WIDTH = 1024
GAMMA = 2.2
BRIGHTEST = 1.5     # what white in the picture of light stands for; Scenery.glsl knows it too
BOUNCE = 0.26
ICE_TEXELS_A_METRE = 10
OCCLUSION_REACH, OCCLUSION_RAYS, SUN_RAYS = 4, 40, 12


class Sun(NamedTuple):
    """It stands at a heading and so many degrees high; the wider it is, the softer its shadows."""
    heading: float
    height: float
    colour: tuple
    strength: float = 1
    width: float = 1.2


class Daylight(NamedTuple):
    """The light on what faces up, on what faces down, and the suns."""
    above: tuple
    below: tuple
    suns: list


class Lamp(NamedTuple):
    place: np.ndarray
    colour: tuple
    reach: float
    strength: float


class Shelves:
    """Hands out rectangles of a picture, each on the first shelf that has room."""

    def __init__(self, width):
        self.width, self.height, self.rows = width, 0, []

    def place(self, width, height):
        row = next((row for row in self.rows if height <= row['height'] and row['used'] + width <= self.width), None)
        if row is None:
            row = {'top': self.height, 'height': height, 'used': 0}
            self.rows.append(row)
            self.height += height
        row['used'] += width
        return row['used'] - width, row['top']


def lengths(points):
    """How far each column, and each row, of a grid lies from the first."""
    return [np.cumsum([0, *np.linalg.norm(np.diff(points, axis=axis), axis=2).max(axis=1 - axis)]) for axis in (1, 0)]


def normals(points):
    return unit(np.cross(np.gradient(points, axis=1), np.gradient(points, axis=0)) + 1e-12)


def linear(colour):
    return np.array(colour) ** GAMMA


class Chart:
    """The rectangle of the picture that holds one grid's light: finer near the boards, where the camera comes close."""

    def __init__(self, points, density=None):
        x, y, z = points.mean(axis=(0, 1))
        density = density or 9 / (1 + (max(-to_boards(x, z), 0) + y * 0.7) / 13)
        self.points, self.left, self.top = points, 0, 0
        self.shares = [along / along[-1] for along in lengths(points)]
        self.width, self.height = (int(np.clip(along[-1] * density, len(along), WIDTH * 0.6))
                                   for along in lengths(points))

    @property
    def area(self):
        return np.s_[self.top:self.top + self.height, self.left:self.left + self.width]

    def corners(self, inset):
        """In texels. The game keeps half a texel inside, so that no neighbour's light bleeds in."""
        across, down = np.meshgrid(*self.shares)
        return np.dstack((self.left + inset + across * (self.width - 2 * inset),
                          self.top + inset + down * (self.height - 2 * inset)))

    def spread(self, values):
        """From the grid's corners to its texels."""
        columns, rows = (np.interp((np.arange(size) + 0.5) / size, shares, np.arange(len(shares)))
                         for size, shares in zip((self.width, self.height), self.shares))
        where = np.meshgrid(rows, columns, indexing='ij')
        return np.dstack([ndimage.map_coordinates(values[..., axis], where, order=1) for axis in range(3)])


def bake(patches, lamps, daylight):
    """Gives the picture of light, each patch's corners in it, and the light on the ice."""
    ice = Chart(np.array([[(x, 0.03, z) for x in (-HALF_WIDTH, HALF_WIDTH)] for z in (HALF_LENGTH, -HALF_LENGTH)]),
                ICE_TEXELS_A_METRE)
    boards = Chart(np.array([[station.at(0.1, y) for station in stations(1, 6, ())] for y in (BOARDS, 0)]), 0.01)
    own = [None if patch.glow == 1 else Chart(patch.points) for patch in patches]
    charts = [chart for chart in (ice, boards, *own) if chart]
    shelves = Shelves(WIDTH)
    for chart in sorted(charts, key=lambda chart: -chart.height):
        chart.left, chart.top = shelves.place(chart.width, chart.height)

    size = (WIDTH, shelves.height)
    openness, sunlight = cast_rays(charts, size, daylight.suns)
    places, facing = np.zeros_like(sunlight), np.zeros_like(sunlight)
    for chart in charts:
        places[chart.area], facing[chart.area] = chart.spread(chart.points), chart.spread(normals(chart.points))
        openness[chart.area] = ndimage.gaussian_filter(openness[chart.area], (1.1, 1.1, 0), mode='nearest')
        sunlight[chart.area] = ndimage.gaussian_filter(sunlight[chart.area], (0.6, 0.6, 0), mode='nearest')

    up = facing[..., 1:2] * 0.5 + 0.5
    ambient = linear(daylight.above) * up + linear(daylight.below) * (1 - up)
    # What reaches a corner has bounced, and is richer in colour.
    bounced = ambient ** 2 / ambient.max(axis=2, keepdims=True) * BOUNCE
    light = bounced + (ambient - bounced) * openness ** 1.2 + sunlight
    light += lamplight(places, facing, lamps) * (0.35 + 0.65 * openness)
    light = light.clip(0) ** (1 / GAMMA) * facing.any(axis=2, keepdims=True)
    on_ice = light[ice.area].copy()
    light[ice.area] = 0
    corners = [chart.corners(0.5) / size if chart else np.zeros_like(patch.uv) for chart, patch in zip(own, patches)]
    return light / BRIGHTEST, corners, on_ice


def lamplight(places, facing, lamps):
    light = np.zeros_like(places)
    for lamp in lamps:
        near = (np.abs(places[..., 0] - lamp.place[0]) < lamp.reach) & (np.abs(places[...,
                                                                                      2] - lamp.place[2]) < lamp.reach)
        way = lamp.place - places[near]
        distance = np.linalg.norm(way, axis=1) + 1e-6
        slant = ((way * facing[near]).sum(axis=1) / distance * 0.85 + 0.15).clip(0)
        light[near] += ((1 - distance / lamp.reach).clip(0) ** 2 * slant)[:, None] * linear(lamp.colour) * lamp.strength
    return light


def cast_rays(charts, size, suns):
    """Gives how open each texel lies, and the suns' light on it."""
    bpy.ops.wm.read_factory_settings(use_empty=True)
    scene = bpy.context.scene
    scene.render.engine = 'CYCLES'
    scene.cycles.use_denoising = False
    scene.world = bpy.data.worlds.new('Dark')
    scene.world.color = (0, 0, 0)
    scene.world.light_settings.distance = OCCLUSION_REACH
    image = bpy.data.images.new('Light', *size, float_buffer=True)
    scenery = bpy.data.objects.new('Scenery', blender_mesh(charts, size, image))
    scene.collection.objects.link(scenery)
    bpy.context.view_layer.objects.active = scenery
    scenery.select_set(True)
    for sun in suns:
        scene.collection.objects.link(blender_sun(sun))

    def baked(rays, **kind):
        scene.cycles.samples = rays
        bpy.ops.object.bake(margin=0, **kind)
        values = np.zeros(size[0] * size[1] * 4, np.float32)
        image.pixels.foreach_get(values)
        return values.reshape(size[1], size[0], 4)[..., :3].copy()

    return baked(OCCLUSION_RAYS, type='AO'), baked(SUN_RAYS * len(suns), type='DIFFUSE', pass_filter={'DIRECT'})


def blender_mesh(charts, size, image):
    """Blender's y is the game's z, and its fronts run the other way round."""
    points, faces, first = [], [], 0
    for chart in charts:
        rows, columns, _ = chart.points.shape
        index = first + np.arange(rows * columns).reshape(rows, columns)
        for corners in ((index[:-1, :-1], index[1:, 1:], index[:-1, 1:]),
                        (index[:-1, :-1], index[1:, :-1], index[1:, 1:])):
            faces += np.dstack(corners).reshape(-1, 3).tolist()
        points += chart.points.reshape(-1, 3)[:, (0, 2, 1)].tolist()
        first += rows * columns
    mesh = bpy.data.meshes.new('Scenery')
    mesh.from_pydata(points, [], faces)
    mesh.polygons.foreach_set('use_smooth', [True] * len(faces))
    # A hair off the texels' middles, which would else fall between the two triangles of a square.
    uv = (np.vstack([chart.corners(0).reshape(-1, 2) for chart in charts]) + (0.013, 0.029)) / size
    mesh.uv_layers.new().data.foreach_set('uv', uv[np.ravel(faces)].ravel())
    material = bpy.data.materials.new('White')
    material.use_nodes = True
    nodes = material.node_tree.nodes
    material.node_tree.links.new(nodes.new('ShaderNodeBsdfDiffuse').outputs[0], nodes['Material Output'].inputs[0])
    nodes.active = nodes.new('ShaderNodeTexImage')
    nodes.active.image = image
    mesh.materials.append(material)
    return mesh


def blender_sun(sun):
    light = bpy.data.lights.new('Sun', 'SUN')
    light.color, light.energy, light.angle = linear(sun.colour), sun.strength * np.pi, np.radians(sun.width)
    heading, height = np.radians((sun.heading, sun.height))
    to_sun = Vector((np.sin(heading) * np.cos(height), np.cos(heading) * np.cos(height), np.sin(height)))
    holder = bpy.data.objects.new('Sun', light)
    holder.rotation_euler = to_sun.to_track_quat('Z', 'Y').to_euler()
    return holder
