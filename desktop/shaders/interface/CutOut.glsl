// A picture that was drawn over clear black, so that its colours come already multiplied by its alpha. One that is as fine as the
// screen has its stair-steps softened here.
#include Canvas

#ifndef VERTEX
#ifdef SOFTENED
#include Edges

vec4 At(int x, int y)
{
    ivec2 last = textureSize(_MainTex, 0) - 1;
    return texelFetch(_MainTex, clamp(ivec2(uv * vec2(last + 1)) + ivec2(x, y), ivec2(0), last), 0);
}

vec4 Picture() { return Softened(At(0, 0), At(-1, 0), At(1, 0), At(0, -1), At(0, 1)); }
#else
vec4 Picture() { return texture(_MainTex, uv); }
#endif

void main()
{
    vec4 picture = Picture();
    Finish(picture.rgb / max(picture.a, 0.004) * color.rgb, picture.a * color.a);
}
#endif
