// Included by the shaders of characters and props, and their whole vertex half: a rounded, partly glossy surface with a gleam along
// its edge. The vertex colour is baked occlusion, its alpha the gloss.
// A software renderer shades sixteen pixels for the smallest triangle, so the low class lights the vertices instead.
#ifdef TEAM_COLOURS
// A team's materials hold one of its colours under this name, which is no tint.
const vec4 _MainColor = vec4(1.0);
#else
uniform vec4 _MainColor = vec4(1.0);
#endif
VARYING vec2 uv;
#ifdef HIGH
VARYING vec3 point, normal;
VARYING vec4 baked;
#else
VARYING vec3 light, gleam;
#endif

// Besides the stadium's light, a warm lamp above and beside the camera shines on it, so that a face is never dull whichever way
// the player skates.
void Illuminate(vec3 point, vec3 normal, vec4 baked, float lit, out vec3 light, out vec3 gleam)
{
    vec3 toEye = normalize(Eye - point);
    vec3 toLamp = normalize(toEye + vec3(toEye.z * 0.55, 0.55, toEye.x * -0.55));
    float lamp = smoothstep(-0.15, 0.95, dot(normal, toLamp));
    light = (Diffuse(normal, lit) * 0.68 + vec3(0.58, 0.52, 0.40) * lamp) * baked.rgb * _MainColor.rgb;

    float edge = 1.0 - clamp(dot(normal, toEye), 0.0, 1.0);
    float shine = clamp(dot(normal, normalize(toEye + toLamp)), 0.0, 1.0);
    shine = shine / (40.0 - 39.0 * shine);
    gleam = (RimLight * (edge * edge * edge * (0.5 + 0.25 * normal.y)) + shine * shine * baked.a * 0.55) * baked.rgb;
#ifdef METAL
    // Metal mirrors a bright sky above a dark horizon, and its gleam has its own colour.
    float up = reflect(-toEye, normal).y, metal = 0.35 + 0.65 * baked.a;
    light *= 1.0 + metal * (0.5 * smoothstep(0.05, 0.5, up) - 0.3 * (1.0 - smoothstep(0.0, 0.45, abs(up + 0.15))));
    gleam = vec3(1.0, 0.82, 0.42) * (edge * edge * 0.45 + shine * metal * 0.7) * baked.rgb;
#endif
}

#ifdef VERTEX
void PlacePrints();

void main()
{
    uv = inUv;
#ifdef PRINTED
    PlacePrints();
#endif
#ifdef HIGH
    Place(point, normal);
    baked = inColor;
#else
    vec3 point, normal;
    Place(point, normal);
    Illuminate(point, normal, inColor, 1.0, light, gleam);
#endif
}
#else
#ifdef HIGH
uniform sampler2D _ReflectionTex;
uniform float _Mirrors = 0.0;

// What a glossy part mirrors of its stadium, whose picture runs once round and from the roof to the ice.
vec3 Mirrored(vec3 facing)
{
    vec3 way = reflect(Direction(point - Eye), facing);
    vec2 at = vec2(atan(way.x, way.z + 1e-6) / 6.28318 + 0.5, acos(clamp(way.y, -1.0, 1.0)) / 3.14159);
    return textureLod(_ReflectionTex, at, 0.0).rgb * (_Mirrors * clamp(baked.a, 0.0, 1.0) * 0.22);
}
#endif

vec3 Glossy(vec3 albedo)
{
#ifdef HIGH
    vec3 light, gleam, facing = Direction(normal);
    Illuminate(point, facing, clamp(baked, 0.0, 1.0), Lit(point + facing * 0.03, 0.025), light, gleam);
    gleam += Mirrored(facing);
#endif
    return albedo * light + gleam;
}
#endif
