// A glow that fills a character from the ice up to "_FillValue" metres. It keeps to his edges, so that his kit still shows.
uniform float _FillValue = 0.0;
uniform vec4 _FillColor = vec4(1.0);
VARYING vec2 depthAndEdge;
#include Swelling

#ifdef VERTEX
void main()
{
    vec3 point = inPosition, normal = inNormal;
    ToWorld(point, normal);
    depthAndEdge = vec2(_FillValue - point.y, 1.0 - abs(dot(normal, Direction(Eye - point))));
    Project(point + normal * (0.035 * Swelling(point)));
}
#else
void main()
{
    float filled = smoothstep(0.0, 0.04, depthAndEdge.x);
    float surface = 1.0 - smoothstep(0.05, 0.3, depthAndEdge.x);
    float edge = smoothstep(0.25, 0.7, depthAndEdge.y);
    Finish(mix(_FillColor.rgb, vec3(1.0), 0.5 * surface), filled * min(0.12 + 0.8 * edge + 0.6 * surface, 0.92));
}
#endif
