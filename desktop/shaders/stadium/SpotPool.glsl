// A pool of light without a pattern, which spares a software renderer the reading of the picture.
#define SPOT
#include BeamPool
