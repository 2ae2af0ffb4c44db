"""Writes the hall's models and its rows of seats."""
import numpy as np

import bowl
import equipment
import rink
from surfaces import ModelFile, write

hall = ModelFile()
rink.build(hall)
seats = bowl.build(hall)
hall.save('Models/Hall/hall')
write('Models/Hall/seats.bytes', np.round(seats, 4).astype('<f4').tobytes())
equipment.goal()
equipment.lamp()
equipment.puck()
