// A spectator in the round. As an instance he is posed from a row of "_Poses" (his data's x) and wears the outfit at his y.
#include Fans
uniform float _RowLight = 0.85;
VARYING float shade;

#ifdef VERTEX
#ifdef INSTANCED
uniform sampler2D _Poses;

// No number of a bone's matrix lies farther from 0.
const float Reach = 8.0;

vec4 MatrixRow(int pixel)
{
    ivec2 at = ivec2(pixel, int(inData.x));
    vec4 share = (texelFetch(_Poses, at, 0) * 256.0 + texelFetch(_Poses, at + ivec2(1, 0), 0)) / 257.0;
    return (share - 0.5) * 2.0 * Reach;
}

void Pose(inout vec3 point, inout vec3 normal)
{
    mat3x4 rows = mat3x4(0.0);
    for (int i = 0; i < 4 && inShares[i] > 0.0; i++)
    {
        int first = int(inBones[i]) * 6;
        rows += mat3x4(MatrixRow(first), MatrixRow(first + 2), MatrixRow(first + 4)) * inShares[i];
    }
    point = vec4(point, 1.0) * rows;
    normal = vec4(normal, 0.0) * rows;
}
#endif

void main()
{
    vec3 point = inPosition, normal = inNormal;
    vec2 seat = vec2(0.0);
    uv = inUv;
#if defined(INSTANCED)
    Pose(point, normal);
    seat = inPlace.xz;
    uv.y += inData.y;
#elif defined(SKINNED)
    seat = vec2(Bones[0].w, Bones[2].w);
#endif
    ToWorld(point, normal);
    Project(point);

    // The light comes from the lamps above and from the ice.
    shade = 0.76 + 0.26 * dot(normal, normalize(vec3(-seat.x, 16.0, -seat.y * 0.5)));
    vec4 who = Dice(seat * 37.0);

    // The visitors have two opposite corners, where art/stadiums/layout.py seats the flat ones too.
    float visitors = abs(seat.x) > 7.0 && abs(seat.y) > 14.0 && seat.x * seat.y > 0.0 ? 0.72 : 0.16;
    Dress(who, Dice(seat.yx * 53.0 + 11.0), who.x < visitors, _RowLight, 1.0);
}
#else
void main() { Finish(Worn(texture(_MainTex, uv).rgb) * shade + haze, 1.0); }
#endif
