"""The breakable panes on the boards with their posts, the cracks that damage draws, and the shards of a broken pane."""
import numpy as np
from PIL import Image, ImageDraw
from scipy import spatial

from plan import BOARDS, GATE, GLASS, HALF_WIDTH, along_side, is_gate, pairs, quarter, stations
from sheets import save
from surfaces import ModelFile

# Nearly flush with the boards, so that no puck comes to lie on a ledge.
SET_BACK = 0.025

# The game closes this stretch of the west side with an unseen wall; RinkColliders.cs knows the same measures.
BENCHES = (1.5, 9)

# The shader paints a post at u = 0 and u = 1: panes keep clear of both, and a post is a strip of this half width in u.
POST, PANE_WIDTH = 0.04, 1.85


def upright(surface, left, right, u0, u1):
    """One quad with four corners of its own, facing the ice."""
    (x0, z0), (x1, z1) = left, right
    normal = np.array((z1 - z0, 0, x0 - x1)) / np.hypot(x1 - x0, z1 - z0)
    surface.join([[surface.corner((x, height, z), (u, v), 0, normal) for x, z, u in ((x0, z0, u0), (x1, z1, u1))]
                  for height, v in ((GLASS, 0), (BOARDS, 1))])


def has_pane(left, right):
    x, z = (left.point + right.point) / 2
    return not is_gate(left, right) and not (x == -HALF_WIDTH and BENCHES[0] < abs(z) < BENCHES[1])


def panes():
    model = ModelFile()
    posts = {}
    for left, right in pairs(stations(5, 8, along_side(GATE, 11))):
        if has_pane(left, right):
            upright(model['Panes' + quarter(left, right), 'Glass'], left.ground(SET_BACK), right.ground(SET_BACK), POST, 1 - POST)
            posts.update({tuple(np.round(end.point, 3)): end for end in (left, right)})
    for post in posts.values():
        along = post.outwards[::-1] * (1, -1) * POST * PANE_WIDTH
        upright(model['Pillars', 'Glass'], post.ground(SET_BACK) - along, post.ground(SET_BACK) + along, -POST, POST)
    model.save('Models/Stadium/glass')


def cracks(side=256, samples=4):
    """A web round the point of a blow. It grows with the damage, which is the red of each place."""
    rng = np.random.default_rng(4)
    middle = np.array((0.48, 0.58))
    lines = Image.new('L', (side * samples,) * 2)
    pen = ImageDraw.Draw(lines)

    def stroke(one, other, width, strength=255):
        pen.line([tuple(point * side * samples) for point in (one, other)], strength, round(width * samples))

    radii = np.array((0, 0.05, 0.11, 0.19, 0.29, 0.42, 0.58, 0.8))
    rays = []
    for angle in np.linspace(0, 2 * np.pi, 13, endpoint=False) + rng.uniform(-0.16, 0.16, 13):
        angles = angle + np.cumsum(rng.normal(0, 0.07, len(radii)))
        reach = radii * rng.uniform(0.85, 1.15, len(radii))
        rays.append(middle + np.column_stack((np.cos(angles), np.sin(angles))) * reach[:, None])
    for ray, neighbour in zip(rays, rays[1:] + rays[:1]):
        for step in range(1, len(radii)):
            if rng.random() < 1.1 - 0.15 * step:
                stroke(ray[step], neighbour[step], 1.8, 210)
            stroke(ray[step - 1], ray[step], 3.4 - 0.25 * step)

    y, x = (np.mgrid[:side, :side] + 0.5) / side
    away = np.hypot(x - middle[0], y - middle[1])
    covered = np.maximum(np.asarray(lines.resize((side, side), Image.LANCZOS)) / 255, 0.6 * np.exp(-(away / 0.07) ** 2))
    save('cracks', np.dstack((0.1 + away * 1.15, 1 - covered, np.zeros_like(away))))


def broken(surface, rng):
    """The unit square in triangles: splinters round the blow, larger pieces towards the frame."""
    middle = rng.uniform(0.38, 0.62, 2)
    angles = rng.uniform(0, 2 * np.pi, 90)
    inner = middle + np.column_stack((np.cos(angles), np.sin(angles))) * (0.03 + 0.7 * rng.random((90, 1)) ** 1.3)
    shares = np.linspace(0, 1, 6)[:-1]
    frame = [point for t in shares for point in ((t, 0), (1, t), (1 - t, 1), (0, 1 - t))]
    points = np.vstack((inner[(np.abs(inner - 0.5) < 0.46).all(axis=1)], frame))
    for x, y in points:
        surface.corner((x, y, 0))
    surface.triangles += spatial.Delaunay(points).simplices.tolist()


def shards():
    model = ModelFile()
    for number in (1, 2, 3):
        broken(model[f'Broken{number}', 'Shard'], np.random.default_rng(number))
    model.save('Models/Stadium/shards')


panes()
cracks()
shards()
