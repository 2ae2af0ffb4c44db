"""Where the game puts crowd, lights and scoreboards in a stadium: its plan.json and seats.bytes."""
import json

import numpy as np

from surfaces import write

SEATS_A_ROW, SEAT_WIDTH = 8, 0.72


def rounded(numbers):
    return [round(float(number), 3) for number in numbers]


def point(place):
    return dict(zip('xyz', rounded(place)))


class Layout:
    """Lists that a stadium's script fills; content/stadiums/scenery/StadiumPlan.cs says what each is for."""

    def __init__(self):
        self.seats, self.front_blocks, self.scoreboards = [], [], []
        self.floodlights, self.beams, self.crowd_beams, self.perimeter = [], [], [], []

    def seat_row(self, block, start, end, light, spacing=SEAT_WIDTH):
        """Spectators from left to right as seen from the ice. Those of one block are drawn, or left out, together."""
        start, end = np.array(start, float), np.array(end, float)
        count = max(round(np.linalg.norm(end - start) / spacing), 1)
        step = (end - start) / count
        heading = np.degrees(np.arctan2(-step[2], step[0]))
        x, _, z = start
        visitors = 0.72 if x > 7 and z > 14 or x < -7 and z < -14 else 0.16
        for chunk in np.array_split(np.arange(count), -(-count // SEATS_A_ROW)):
            middle = start + step * (chunk.mean() + 0.5)
            self.seats.append((block, *middle, heading, np.linalg.norm(step), light, visitors, len(chunk)))

    def front_block(self, start, end, depth, rise, steps):
        """Straight rows near the ice, given by the ends of the lowest."""
        along = np.subtract(end, start)
        heading, width = rounded((np.degrees(np.arctan2(-along[2], along[0])), np.linalg.norm(along)))
        self.front_blocks.append({'middle': point(np.add(start, end) / 2), 'heading': heading, 'width': width,
                                  'stepDepth': depth, 'stepHeight': rise, 'stepCount': steps})

    def scoreboard(self, middle, heading, width):
        self.scoreboards.append({'middle': point(middle), 'heading': round(float(heading), 3), 'width': width})

    def save(self, folder):
        lights = {'floodlights': self.floodlights, 'beams': self.beams, 'crowdBeams': self.crowd_beams,
                  'perimeter': self.perimeter}
        plan = {name: [point(place) for place in places] for name, places in lights.items()}
        plan.update(frontBlocks=self.front_blocks, scoreboards=self.scoreboards)
        write(f'{folder}/plan.json', json.dumps(plan, separators=(',', ':')).encode())
        write(f'{folder}/seats.bytes', np.round(self.seats, 4).astype('<f4').tobytes())
