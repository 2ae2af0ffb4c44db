"""Writes the rink that all stadiums share, its goals and the puck."""
import equipment
import rink
from surfaces import ModelFile

model = ModelFile()
rink.build(model)
model.save('Models/Stadium/rink')
equipment.goal()
equipment.lamp()
equipment.puck()
