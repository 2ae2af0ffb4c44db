// Blurs each pixel with its two neighbours along an edge, never across it. Five unfiltered reads: a software renderer takes
// several times as long over a filtered one.
uniform sampler2D Source;

#ifdef VERTEX
void main() { Project(inPosition); }
#else
const float FaintestEdge = 0.06, FullEdge = 0.2, Blur = 0.56;
const vec3 Brightness = vec3(0.3, 0.55, 0.15);

vec3 At(int x, int y)
{
    return texelFetch(Source, clamp(ivec2(gl_FragCoord.xy) + ivec2(x, y), ivec2(0), ivec2(1.0 / PixelStep - 0.5)), 0).rgb;
}

void main()
{
    vec3 left = At(-1, 0), right = At(1, 0), below = At(0, -1), above = At(0, 1);
    vec2 slope = abs(vec2(dot(right - left, Brightness), dot(above - below, Brightness)));
    float edge = slope.x + slope.y;
    vec3 along = mix(left + right, below + above, slope.x / max(edge, 1e-4)) * 0.5;
    outColor = vec4(mix(At(0, 0), along, Blur * smoothstep(FaintestEdge, FullEdge, edge)), 1.0);
}
#endif
