// Where a beam along its object's z axis meets the ice: an oval of light, in which one of the picture's channels turns.
#include ShowLight
uniform sampler2D _MainTex;
uniform vec4 _Pattern = vec4(0.0);
uniform float _Spread = 0.08, _Strength = 1.0;
VARYING vec2 corner;
flat VARYING vec4 color, shares;

#ifdef VERTEX
const vec2 StraightBoards = vec2(4.5, 22.0);
const float Corner = 8.5, Widened = 1.25;

void main()
{
    vec3 lamp = Model[3].xyz, way = normalize(Model[2].xyz);
    float steep = max(-way.y, 0.05), reach = lamp.y / steep;
    vec3 middle = lamp + way * reach, ahead = Direction(vec3(way.x, 0.0, way.z + 1e-4));
    float onIce = clamp((Corner + 1.0 - length(max(abs(middle.xz) - StraightBoards, 0.0))) * 0.5, 0.0, 1.0);
    float radius = (0.16 + reach * _Spread) * Widened * step(1e-3, onIce);
    vec3 point = middle + (vec3(ahead.z, 0.0, -ahead.x) * inUv.x + ahead * inUv.y / max(steep, 0.6)) * radius;
    Project(vec3(point.x, 0.01, point.z));

    float turn = Time * 1.1 * sign(lamp.x * lamp.z + 0.1);
    corner = mat2(cos(turn), sin(turn), -sin(turn), cos(turn)) * inUv;
    color = vec4(LampColour() * 1.15 + 0.1, onIce * 0.92 * _Strength);
    shares = _Pattern;
}
#else
void main()
{
    float disc = 1.0 - smoothstep(0.6, 1.0, dot(corner, corner));
#ifdef SPOT
    float pattern = 0.0;
#else
    float pattern = dot(texture(_MainTex, corner * 0.5 + 0.5).rgb, shares.rgb);
#endif
    Finish(color.rgb + pattern * pattern * (0.5 - 0.4 * dot(corner, corner)), color.a * (pattern + disc * shares.a * 0.55));
}
#endif
