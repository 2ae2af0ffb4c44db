// Up to four flat shapes on one another, the lowest first. The picture's channels hold the distances to their edges, so these stay
// sharp at any size.
#ifdef VERTEX
uniform vec4 _Tint = vec4(1.0), _Layer1 = vec4(1.0), _Layer2 = vec4(1.0), _Layer3 = vec4(1.0), _Layer4 = vec4(1.0);
out vec2 uv;
flat out vec4 layer1, layer2, layer3, layer4;

void main()
{
    vec3 point, normal;
    Place(point, normal);
    uv = inUv;
    vec4 color = inColor * _Tint;
    layer1 = _Layer1 * color;
    layer2 = _Layer2 * color;
    layer3 = _Layer3 * color;
    layer4 = _Layer4 * color;
}
#else
uniform sampler2D _MainTex;
in vec2 uv;
flat in vec4 layer1, layer2, layer3, layer4;

// How far across the picture the distances run from one end to the other, as art/effects/layers.py writes them.
const float Slope = 0.025 * 1.4;

void main()
{
    vec4 inside = texture(_MainTex, uv) - 0.5;
#ifdef HIGH
    vec4 cover = clamp(inside / max(fwidth(inside), 1e-4) + 0.5, 0.0, 1.0);
#else
    // A software renderer measures the pixel once for all of them. Below 1, what lies farthest outside would shine through.
    vec2 pixel = fwidth(uv);
    vec4 cover = clamp(inside * max(Slope / (pixel.x + pixel.y), 1.0) + 0.5, 0.0, 1.0);
#endif
    vec4 surface = vec4(layer1.rgb, layer1.a * cover.r);
    surface = mix(surface, layer2, cover.g);
    surface = mix(surface, layer3, cover.b);
    surface = mix(surface, layer4, cover.a);
    Finish(surface.rgb, surface.a);
}
#endif
