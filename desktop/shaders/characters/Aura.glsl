// A coloured light that clings to a character's edges and rises over him in bands. "_Body" is how much it covers between the edges,
// "_Swell" how far it stands off him when he is seen from afar.
uniform vec4 _Tint = vec4(1.0);
uniform float _Body = 0.1;
uniform float _Swell = 0.03;
uniform float _Rise = 0.0;
VARYING vec2 heightAndEdge;
#include Swelling

#ifdef VERTEX
void main()
{
    vec3 point = inPosition, normal = inNormal;
    ToWorld(point, normal);
    heightAndEdge = vec2(point.y, 1.0 - abs(dot(normal, Direction(Eye - point))));
    Project(point + normal * (_Swell * Swelling(point)));
}
#else
void main()
{
    float edge = smoothstep(0.35, 0.75, heightAndEdge.y);
    float band = smoothstep(0.8, 0.95, fract(heightAndEdge.x * 0.6 - _Rise));
    Finish(mix(_Tint.rgb, vec3(1.0), 0.6 * band), _Tint.a * min(_Body + 0.8 * edge + 0.45 * band, 1.0));
}
#endif
