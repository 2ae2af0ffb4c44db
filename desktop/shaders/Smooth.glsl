// Finds the way in which an edge runs from the brightness of four neighbours, and blurs along it only.
uniform sampler2D Source;

#ifdef VERTEX
void main() { Project(inPosition); }
#else
const float FaintestEdge = 0.07, LongestBlur = 2.5;

vec3 At(vec2 pixels) { return textureLod(Source, (gl_FragCoord.xy + pixels) * PixelStep, 0.0).rgb; }
float Brightness(vec3 color) { return dot(color, vec3(0.3, 0.55, 0.15)); }

void main()
{
    vec4 corners = vec4(
        Brightness(At(vec2(-0.5, 0.5))), Brightness(At(vec2(0.5, 0.5))),
        Brightness(At(vec2(-0.5, -0.5))), Brightness(At(vec2(0.5, -0.5))));
    vec2 along = vec2(dot(corners, vec4(1.0, 1.0, -1.0, -1.0)), dot(corners, vec4(1.0, -1.0, 1.0, -1.0)));
    float strength = length(along);
    if (strength < FaintestEdge) discard;

    // The nearer an edge is to level or upright, the longer are its steps.
    along /= strength;
    along *= min(0.4 / max(min(abs(along.x), abs(along.y)), 0.01), LongestBlur);
    outColor = vec4((At(along) + At(-along) + At(along * 0.3) + At(along * -0.3)) * 0.25, 1.0);
}
#endif
