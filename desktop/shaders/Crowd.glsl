// Spectators: an instance is a row of seats, and each quad of its mesh one person who turns to the camera.
// The instance's data are the seats' spacing, the light, the share of visiting fans (2 and 3: a team's players) and the
// number of seats.
// The picture holds amounts of skin, shirt and white; art/rink/spectators.py lays it out.
uniform sampler2D _MainTex;
uniform vec4 _HomeColour = vec4(1.0), _SecondaryColor = vec4(1.0), _AwayColour = vec4(1.0), _Dusk = vec4(0.0);
uniform float _StateFrom = 0.0, _StateTo = 0.0, _Timer = 0.0, _AwayState = 0.0;
VARYING vec2 uv;
flat VARYING vec3 skin, shirt, white, haze;

#ifdef VERTEX
const vec2 Cells = vec2(16.0, 11.0);
const float CellWidth = 1.22, CellHeight = 1.83;

vec4 Dice(vec2 seed)
{
    vec4 p = fract(seed.xyxy * vec4(0.1031, 0.103, 0.0973, 0.1099));
    p += dot(p, p.wzxy + 33.33);
    return fract((p.xxyz + p.yzzw) * p.zywx);
}

void main()
{
    float seat = inPosition.x, players = step(1.5, inData.z);
    vec3 along = vec3(cos(radians(inPlace.w)), 0.0, -sin(radians(inPlace.w)));
    vec3 place = inPlace.xyz + along * ((seat - (inData.w - 1.0) * 0.5) * inData.x);
    vec4 who = Dice(place.xz * 37.0), how = Dice(place.zx * 53.0 + 11.0);
    bool visitor = players > 0.0 ? inData.z > 2.5 : who.x < inData.z;

    // Each changes his mood at a moment of his own, and some are always livelier than the rest.
    float mood = (visitor ? _AwayState : how.x < _Timer ? _StateTo : _StateFrom) * 0.3 + how.y * 0.62;
    mood += 0.1 * sin(Time * 0.5 + how.z * 40.0);
    float beat = Time * (1.5 + how.z) + how.w * 9.0;
    float pose = mood < 0.5 ? step(0.7, fract(beat * 0.06)) : mood < 0.78 ? 2.0 + step(0.5, fract(beat * 1.5))
        : (mood < 1.05 ? 4.0 : 6.0) + step(0.5, fract(beat));
    float lift = mood < 0.72 ? -0.26 + 0.012 * sin(beat * 2.0) : abs(sin(beat * 3.14159)) * (mood - 0.7) * 0.3;

    // The quad is trimmed to the pose, because every pixel of it costs.
    vec2 extent = pose < 3.5 ? vec2(0.6, 0.81) : vec2(pose < 6.5 ? 0.72 : 0.98, 0.99);
    vec2 corner = vec2(inUv.x - 0.5, 1.0 - inUv.y) * extent;
    vec3 toEye = Eye - place;
    bool taken = seat < inData.w && (who.y > 0.04 || players > 0.0) && dot(toEye, toEye) > 20.0;
    float size = taken ? 0.92 + 0.16 * who.w : 0.0;
    vec3 right = normalize(vec3(-toEye.z, 0.0, toEye.x));
    vec3 up = normalize(vec3(0.0, 1.0, 0.0) + cross(right, normalize(toEye)) * 0.7);
    vec3 fromSeat = right * (corner.x * CellWidth + (how.x - 0.5) * 0.1) + up * (corner.y * CellHeight);
    Project(place + vec3(0.0, lift, 0.0) + fromSeat * size);

    bool behind = dot(normalize(toEye.xz), vec2(along.z, -along.x)) < -0.25;
    float person = players > 0.0 ? 10.0 : floor(who.z * 9.999);
    uv = (vec2(pose + (behind ? 8.0 : 0.0), person) + vec2(0.5 + corner.x * sign(how.w - 0.5), 0.995 - corner.y)) / Cells;

    float wear = fract(who.w * 17.0) * (1.0 - players), light = inData.y * (0.82 + 0.18 * how.z) * (behind ? 0.6 : 1.0);
    vec3 cloth = visitor ? _AwayColour.rgb : wear < 0.62 ? _HomeColour.rgb : _SecondaryColor.rgb;
    cloth = wear > 0.8 ? mix(vec3(0.2, 0.24, 0.36), vec3(0.62, 0.66, 0.74), how.w * how.w) : cloth;
    white = mix(normalize(_Dusk.rgb + 0.22) * 1.7, vec3(1.14, 1.06, 1.0), inData.y) * light;
    shirt = cloth * white;
    skin = mix(vec3(1.0, 0.78, 0.64), vec3(0.48, 0.3, 0.21), pow(fract(who.y * 13.0), 2.0)) * white;
    haze = _Dusk.rgb * (1.0 - light) * 0.6;
}
#else
void main()
{
    vec4 amount = texture(_MainTex, uv);
    if (amount.a < 0.45) discard;
    Finish(amount.r * skin + amount.g * shirt + amount.b * white + haze, 1.0);
}
#endif
