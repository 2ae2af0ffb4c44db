// Softens the stair-steps of a patch of the finished screen.
uniform sampler2D Source;

#ifdef VERTEX
void main() { Project(inPosition); }
#else
#include Edges

vec4 At(int x, int y)
{
    ivec2 last = ivec2(1.0 / PixelStep - 0.5);
    return vec4(texelFetch(Source, clamp(ivec2(gl_FragCoord.xy) + ivec2(x, y), ivec2(0), last), 0).rgb, 1.0);
}

void main() { outColor = Softened(At(0, 0), At(-1, 0), At(1, 0), At(0, -1), At(0, 1)); }
#endif
