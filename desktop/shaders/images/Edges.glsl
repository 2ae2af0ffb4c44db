// Included by what softens stair-steps. It asks for reads of single pixels, without filtering: a software renderer takes several
// times as long over a filtered one.
const float FaintestEdge = 0.06, FullEdge = 0.2, Blur = 0.56;
const vec4 Weights = vec4(0.3, 0.55, 0.15, 0.5);

// Blurs a pixel with its two neighbours along an edge, never across it.
vec4 Softened(vec4 pixel, vec4 left, vec4 right, vec4 below, vec4 above)
{
    vec2 slope = abs(vec2(dot(right - left, Weights), dot(above - below, Weights)));
    float edge = slope.x + slope.y;
    vec4 along = mix(left + right, below + above, slope.x / max(edge, 1e-4)) * 0.5;
    return mix(pixel, along, Blur * smoothstep(FaintestEdge, FullEdge, edge));
}
