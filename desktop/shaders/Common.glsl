// Stands before every shader. A shader has a vertex half (under VERTEX) and a fragment half in one file.
// Colours are those of the screen (sRGB), also while they are lit: a software renderer has no time to convert them.
// On a software renderer, every texture read counts, and twenty numbers read from uniforms cost a pixel as much as one. No branch
// is skipped. Do per vertex what can be done there, and hand uniforms to what has few vertices as flat varyings.

uniform mat4 ViewProjection, ToShadowMap;
uniform vec3 Eye, ToLight, KeyLight, AmbientAbove, AmbientBelow, RimLight;
uniform vec2 PixelStep;
uniform float Time;

// Below 1 while the house lights are down.
uniform float Dimmer;

// The darker it is, the bluer.
vec3 NightShade() { return mix(vec3(0.42, 0.75, 1.7), vec3(1.0), Dimmer); }

// What has its light painted on is multiplied by this.
vec3 HouseLight() { return NightShade() * Dimmer; }

// As normalize, but a vector without length does not become NaN, which bloom would spread over the picture.
vec3 Direction(vec3 way) { return way * inversesqrt(max(dot(way, way), 1e-20)); }

// The light on a matt surface; it wraps a little round the edge, which keeps shadow sides friendly.
vec3 Diffuse(vec3 normal, float lit)
{
    float key = clamp(dot(normal, ToLight) * 0.75 + 0.25, 0.0, 1.0);
    return mix(AmbientBelow, AmbientAbove, normal.y * 0.5 + 0.5) + KeyLight * (key * lit * 0.62);
}

// Bends what is brighter than 0.8 softly towards white, and darkens the corners a little.
vec3 DevelopAt(vec2 fromCentre, vec3 color)
{
    vec3 over = clamp(color - 0.8, 0.0, 0.4);
    float edge = dot(fromCentre, fromCentre);
    return (min(color, 1.2) - over * over * 1.25) * (1.0 - edge * edge * vec3(1.0, 0.8, 0.45));
}

#ifdef VERTEX
#define VARYING out

layout(location = 0) in vec3 inPosition;
layout(location = 1) in vec3 inNormal;
layout(location = 2) in vec2 inUv;
layout(location = 3) in vec4 inColor;

layout(location = 4) in vec4 inBones;
layout(location = 5) in vec4 inShares;

#if defined(SKINNED)
uniform vec4 Bones[192];
#elif defined(INSTANCED)
layout(location = 6) in vec4 inPlace;
layout(location = 7) in vec4 inData;
#endif
uniform mat4 Model;

// Takes a point and a normal of the mesh into the world.
void ToWorld(inout vec3 point, inout vec3 normal)
{
#ifdef SKINNED
    ivec4 at = ivec4(inBones) * 3;
#define ROW(r) (mat4(Bones[at.x + r], Bones[at.y + r], Bones[at.z + r], Bones[at.w + r]) * inShares)
    mat3x4 rows = mat3x4(ROW(0), ROW(1), ROW(2));
    point = vec4(point, 1.0) * rows;
    normal = Direction(vec4(normal, 0.0) * rows);
#else
#ifdef INSTANCED
    float s = sin(radians(inPlace.w)), c = cos(radians(inPlace.w));
    mat3 turn = mat3(c, 0.0, -s, 0.0, 1.0, 0.0, s, 0.0, c);
    point = turn * point + inPlace.xyz;
    normal = turn * normal;
#endif
    point = (Model * vec4(point, 1.0)).xyz;
    normal = Direction(mat3(Model) * normal);
#endif
}

#ifdef MIRRORED
out float heightAboveIce;
#endif

void Project(vec3 point)
{
    gl_Position = ViewProjection * vec4(point, 1.0);
#ifdef MIRRORED
    heightAboveIce = point.y;
#endif
}

// How far away a point looks through a lens of the usual 48 degrees: a longer one brings it nearer.
float ApparentDistance(vec3 point)
{
    float zoom = length(vec3(ViewProjection[0].y, ViewProjection[1].y, ViewProjection[2].y));
    return (ViewProjection * vec4(point, 1.0)).w * 2.246 / zoom;
}

// The usual beginning of a vertex shader.
void Place(out vec3 point, out vec3 normal)
{
    point = inPosition;
    normal = inNormal;
    ToWorld(point, normal);
    Project(point);
}

#else
#define VARYING in

out vec4 outColor;

// What the ice mirrors where nothing stands on it.
const vec3 NoReflection = vec3(0.7);

#ifdef MIRRORED
in float heightAboveIce;
#endif

#ifdef HIGH
const float SharpBias = 0.0;
#else
// Without filtering along the slope, a picture seen at a glancing angle needs a sharper copy than the usual one.
const float SharpBias = -1.0;
#endif

// How much of a pixel a line covers, given the way from its middle, its half width, and how far that way changes over the pixel.
float Coverage(float across, float halfWidth, float pixel)
{
    pixel = max(pixel, 1e-5);
    return clamp((min(across + pixel * 0.5, halfWidth) - max(across - pixel * 0.5, -halfWidth)) / pixel, 0.0, 1.0);
}

#ifdef HIGH
uniform sampler2DShadow ShadowMap;

// How much of the key light reaches a point.
float Lit(vec3 point, float softness)
{
    vec3 at = (ToShadowMap * vec4(point, 1.0)).xyz - vec3(0.0, 0.0, 0.0004);
    if (any(greaterThan(abs(at - 0.5), vec3(0.495)))) return 1.0;
    float sum = 0.0;
    for (int i = 0; i < 12; i++)
    {
        vec2 offset = vec2(cos(float(i) * 2.4), sin(float(i) * 2.4)) * sqrt((float(i) + 0.5) / 12.0);
        sum += texture(ShadowMap, at + vec3(offset * softness / 56.0, 0.0));
    }
    return sum / 12.0;
}
#endif

vec3 Develop(vec3 color) { return DevelopAt(gl_FragCoord.xy * PixelStep - 0.5, color); }

// The end of every fragment shader.
void Finish(vec3 color, float alpha)
{
#ifndef BLENDED
    alpha = 1.0;
#elif defined(HIGH)
    // With several samples, a sliver's varyings are read beyond its edge, and half-float colour clamps nothing by itself.
    alpha = clamp(alpha, 0.0, 1.0);
#endif
#if defined(MIRRORED)
    float fade = clamp(1.0 - heightAboveIce * 0.45, 0.0, 1.0);
    color = mix(NoReflection, color, fade * fade);
#elif defined(HIGH)
    color = clamp(color, 0.0, 16.0);
#elif !defined(OVERLAY)
    color = Develop(color);
#endif
    outColor = vec4(color, alpha);
}

// Green becomes one colour, red another and the rest white; blue is the shading.
vec3 Recolour(vec3 pattern, vec3 green, vec3 red)
{
    return (pattern.g * green + pattern.r * red + max(1.0 - pattern.r - pattern.g, 0.0)) * pattern.b;
}
#endif
