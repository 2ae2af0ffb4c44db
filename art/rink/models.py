"""Writes the stadium's models and its rows of seats."""
import numpy as np

import bowl
import equipment
import rink
from surfaces import ModelFile, write

stadium = ModelFile()
rink.build(stadium)
seats = bowl.build(stadium)
stadium.save('Models/Stadium/stadium')
write('Models/Stadium/seats.bytes', np.round(seats, 4).astype('<f4').tobytes())
equipment.goal()
equipment.lamp()
equipment.puck()
