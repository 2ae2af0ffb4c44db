"""The goal, whose origin is the middle of its line with the ice towards +z, its lamp, and the puck."""
import numpy as np

from drawing import mix
from palette import GOLD, NAVY, NIGHT, RED, STEEL, WHITE
from plan import GOAL_HEIGHT, GOAL_WIDTH
from surfaces import ModelFile, shaded

# Posts are drawn thicker than they are, outwards, to be seen from the other end.
POST = 0.05
HALF, TOP = GOAL_WIDTH / 2 + POST, GOAL_HEIGHT + POST


def hoop(depth, height, bulge=0.0, steps=14):
    """From post to post round the back."""
    angles = np.linspace(0, np.pi, steps + 1)
    return np.array([(np.sign(np.cos(a)) * abs(np.cos(a)) ** 0.5 * (HALF + bulge * np.sin(a)), height,
                      -depth * abs(np.sin(a)) ** 0.62)
                     for a in angles])


def goal():
    model = ModelFile()
    frame, net = model['Frame', 'Frame'], model['Net', 'Net']
    bend = [(HALF - 0.13 + 0.13 * np.cos(a), TOP - 0.13 + 0.13 * np.sin(a), 0) for a in np.radians((0, 30, 60, 90))]
    half = [(HALF, 0, 0), (HALF, TOP - 0.2, 0), *bend, (HALF - 0.2, TOP, 0)]
    frame.tube(half + [(-x, y, z) for x, y, z in half[::-1]], POST, RED, sides=8)
    shelf, foot = hoop(0.55, TOP - 0.04), hoop(1.05, 0.06, 0.1)
    frame.tube(shelf, 0.026, (*WHITE, 0.3), sides=4)
    frame.tube(foot, 0.07, (*mix(WHITE, STEEL, 0.1), 0.1), sides=5)
    frame.tube([(0, TOP, 0), (0, TOP - 0.03, -0.5), (0, TOP - 0.12, -0.59), (0, 0.06, -1.05)], 0.024, (*WHITE, 0.2), sides=4)

    # The net's u and v are metres along it.
    around = np.cumsum([0, *np.linalg.norm(np.diff((shelf + foot) / 2, axis=0), axis=1)])
    sag = np.array((0, -0.05, 0))
    net.join([[net.corner(point, (u, v), shade) for point, u in zip(row, around)]
              for row, v, shade in ((shelf, 0, 1), ((shelf + foot) / 2 + sag, 0.65, 0.95), (foot, 1.3, 0.85))])
    net.join([[net.corner(point, point[[0, 2]]) for point in row] for row in (shelf * (1, 1, 0), shelf)])
    shade = model['Shade', 'Markings']
    shade.join([[shade.corner((x, 0.004, z), (0, 9), tone) for x, _, z in row]
                for row, tone in ((foot * (1.22, 1, 1.3), 1), (foot, (0.56, 0.62, 0.76)),
                                  (foot * (0.75, 1, 0), (0.8, 0.84, 0.92)))])
    model.save('Models/Stadium/goal')


def lamp():
    """A beacon on a pole; its glass is white, for the game to tint."""
    model = ModelFile()
    model['Housing', 'Frame'].turned((0, 0, 0), [(0, 0, NAVY), (0.19, 0, NAVY), (0.19, -0.09, NAVY), (0.035, -0.14, NIGHT),
                                                 (0.035, -2.4, NAVY)], 8)
    model['Dome', 'Frame'].turned((0, 0, 0), [(0, 0.38, 1), (0.1, 0.35, 1), (0.15, 0.26, 1), (0.165, 0, 0.8)], 8)
    model['Glow', 'Glow'].glow((0, 0.2, 0), 2.2, 1)
    model.save('Models/Stadium/lamp')


def puck(radius=0.035 * 2.2, height=0.025 * 2):
    """Larger than it is, to be seen. Its axis is z and its origin the middle of its lower face."""
    model = ModelFile()
    surface, rubber = model['Puck', 'Frame'], mix(NIGHT, (0, 0, 0), 0.4)
    face = [(0, GOLD), (0.3, GOLD), (0.34, rubber), (0.9, mix(rubber, STEEL, 0.12))]
    surface.turned((0, 0, 0), [*((radius * share, height, colour) for share, colour in face), (radius, height * 0.85, rubber),
                               (radius, height * 0.15, rubber),
                                   *((radius * share, 0, shaded(colour, 0.9)) for share, colour in face[::-1])], 14)
    surface.vertices = [(x, -z, y, nx, -nz, ny, *rest) for x, y, z, nx, ny, nz, *rest in surface.vertices]
    model.save('Models/Stadium/puck')
