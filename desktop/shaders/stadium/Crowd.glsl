// The flat crowd: an instance is a row of seats, and each quad of its mesh one person who turns to the camera.
// The instance's data are the seats' spacing, the light, the share of visiting fans and the number of seats.
// art/show/spectators.py lays the sheet out; the texture offset runs through its rows, and is the beat that all move to.
#include Fans
uniform vec4 _MainTex_ST = vec4(1.0, 1.0, 0.0, 0.0);
uniform float _StateFrom = 0.0, _StateTo = 0.0, _Timer = 0.0;

#ifdef VERTEX
const vec2 Cells = vec2(8.0, 32.0);
const float CellWidth = 1.22, CellHeight = 1.83;

// The share of a cell that the row in front hides from a low camera: the legs, and where nobody could tell, the waist too.
float HiddenLegs(vec3 toEye)
{
#ifdef HIGH
    return 0.0;
#else
    float away = length(toEye);
    float hidden = 0.2 * smoothstep(9.0, 18.0, away) + 0.16 * smoothstep(28.0, 40.0, away);
    return hidden * (1.0 - smoothstep(0.1, 0.5, toEye.y / away));
#endif
}

void main()
{
    float seat = inPosition.x;
    vec3 along = vec3(cos(radians(inPlace.w)), 0.0, -sin(radians(inPlace.w)));
    vec3 place = inPlace.xyz + along * ((seat - (inData.w - 1.0) * 0.5) * inData.x);
    vec4 who = Dice(place.xz * 37.0), how = Dice(place.zx * 53.0 + 11.0);
    bool visitor = who.x < inData.z;

    // Each changes his mood at a moment of his own, and some are always livelier than the rest. Visitors cheer when hosts don't.
    float state = how.x < _Timer ? _StateTo : _StateFrom;
    float mood = (visitor ? max(2.0 - state, 0.0) : state) * 0.3 + how.y * 0.62 + 0.1 * sin(Time * 0.5 + how.z * 40.0);
    float level = step(0.5, mood) + step(0.78, mood) + step(1.05, mood);
    float beat = level == 0.0 ? Time * 0.03 + how.w : _MainTex_ST.w * (level == 1.0 ? 3.0 : 2.0) + how.w;
    float lift = mood < 0.72 ? -0.26 + 0.012 * sin(Time * 4.0 + how.w * 18.0) : abs(sin(beat * 3.14159)) * (mood - 0.7) * 0.3;

    // The quad is trimmed to the pose, because every pixel of it costs. Every fourth kind holds up a flag or a foam hand.
    float kind = floor(who.z * 7.999), reach = mod(kind, 4.0) == 0.0 ? 0.99 : 0.875;
    vec2 extent = level < 2.0 ? vec2(0.57, 0.81) : vec2(level < 3.0 ? 0.71 : 0.93, reach);
    vec2 corner = vec2(inUv.x - 0.5, 1.0 - inUv.y) * extent;
    vec3 toEye = Eye - place;
    corner.y = max(corner.y, HiddenLegs(toEye));
    bool taken = seat < inData.w && who.y > 0.04 && dot(toEye, toEye) > 20.0;
    float size = taken ? 0.92 + 0.16 * who.w : 0.0;
    vec3 right = normalize(vec3(-toEye.z, 0.0, toEye.x));
    vec3 up = normalize(vec3(0.0, 1.0, 0.0) + cross(right, normalize(toEye)) * 0.7);
    vec3 fromSeat = right * (corner.x * CellWidth + (how.x - 0.5) * 0.1) + up * (corner.y * CellHeight);
    Project(place + vec3(0.0, lift, 0.0) + fromSeat * size);

    bool behind = dot(normalize(toEye.xz), vec2(along.z, -along.x)) < -0.25;
    vec2 cell = vec2(kind, level * 8.0 + (behind ? 4.0 : 0.0) + floor(fract(beat) * 4.0));
    uv = (cell + vec2(0.5 + corner.x * sign(how.w - 0.5), 0.995 - corner.y)) / Cells;
    Dress(who, how, visitor, inData.y, behind ? 0.6 : 1.0);
#ifndef HIGH
    vec2 fromCentre = clamp(gl_Position.xy / gl_Position.w, -1.0, 1.0) * 0.5;
    skin = DevelopAt(fromCentre, skin);
    shirt = DevelopAt(fromCentre, shirt);
    white = DevelopAt(fromCentre, white);
    haze = DevelopAt(fromCentre, haze);
#endif
}
#else
void main()
{
    const float Outline = 0.45;
    vec4 amount = texture(_MainTex, uv);
#ifdef SAMPLED
    float cover = clamp((amount.a - Outline) / max(fwidth(amount.a), 0.001) + 0.5, 0.0, 1.0);
#else
    const float cover = 1.0;
    if (amount.a < Outline) discard;
#endif
    outColor = vec4(Worn(amount.rgb) + haze, cover);
}
#endif
