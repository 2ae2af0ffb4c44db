// A face and costume in the gold skin: what is glossy shines like metal.
#define METAL
#include Skin
