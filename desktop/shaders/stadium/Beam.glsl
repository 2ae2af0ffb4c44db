// A shaft of light along its object's z axis, as a strip that turns to the camera; u runs across it from -1 to 1, v along it.
// Corners with a normal of their own make a glow instead: its z is the share of the way along the shaft, its x the size.
#include ShowLight
uniform float _Spread = 0.08, _Length = 40.0, _Strength = 0.5, _Glow = 1.0;
VARYING vec4 shape;
VARYING vec3 color;
flat VARYING float isGlow, drift;

#ifdef VERTEX
const float LensRadius = 0.16, CoreShare = 0.7;

void main()
{
    vec3 lamp = Model[3].xyz, way = normalize(Model[2].xyz);
    float reach = min(_Length, lamp.y / max(-way.y, 0.01));
    isGlow = step(1e-4, inNormal.x);
    float along = reach * (isGlow > 0.0 ? inNormal.z : inUv.y), radius = LensRadius + along * _Spread;
    vec3 point = lamp + way * along, toEye = normalize(Eye - point);
    float headOn = dot(way, normalize(Eye - lamp));
    color = LampColour();
    drift = fract(Time * 0.27);
    if (isGlow > 0.0)
    {
        // The lamp dazzles when it points at the camera; the patch at the far end lies before the spectators whom it lights.
        float dazzle = inNormal.z > 0.0 ? 0.0 : pow(max(headOn, 0.0), 14.0);
        vec3 right = normalize(vec3(-toEye.z, 0.0, toEye.x));
        // Close to the camera it would be cut off by the lens, so it shrinks away before that.
        float far = clamp(distance(Eye, point) / 8.0 - 0.7, 0.0, 1.0);
        point += (right * inUv.x + cross(right, toEye) * inUv.y) * radius * inNormal.x * (1.0 + 2.5 * dazzle) * far;
        point += toEye * (inNormal.z > 0.0 ? 3.5 : 0.6);
        shape = vec4(inUv, inNormal.z > 0.0 ? 0.0 : 0.03, inNormal.z > 0.0 ? 0.6 : 0.5);
    }
    else
    {
        // A shaft that comes near the camera would veil the picture, and cost all its pixels: it thins out instead.
        float near = clamp(length(cross(way, Eye - lamp)) / 7.0 - 0.3, 0.0, 1.0);
        radius *= CoreShare * mix(0.3, 1.0, near);
        point += Direction(cross(way, toEye)) * (inUv.x * radius);
        shape = vec4(inUv.x * radius, radius, point.y, inUv.y);
        color *= _Strength * near * (1.15 - 0.45 * Dimmer);
    }
    Project(point);
}
#else
void main()
{
    if (isGlow > 0.0)
    {
        float away = dot(shape.xy, shape.xy), halo = max(1.0 - away, 0.0);
        outColor = vec4((color * shape.w + shape.z / (0.01 + away)) * (halo * halo * _Glow), 1.0);
        return;
    }
    float across = shape.x / shape.y, body = max(1.0 - across * across, 0.0);
    float wave = abs(fract(across * 1.43 + drift) * 2.0 - 1.0), rays = 0.56 + 0.44 * wave * wave * (3.0 - 2.0 * wave);
    float thinning = (0.3 + 0.22 / (0.14 + shape.w)) * clamp(shape.z * 0.6, 0.0, 1.0) * min((1.0 - shape.w) * 8.0, 1.0);
    outColor = vec4(max(color * (body * rays * thinning), 0.0), 1.0);
}
#endif
