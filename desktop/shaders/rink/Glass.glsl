// Panes and their posts, which stand at the whole numbers of u. A streak of light slides over them as the camera moves.
// The vertex's red is the damage. In "_Cracks", red is the damage at which a crack shows, and green how little of it is there.
uniform sampler2D _Cracks;
uniform float _Alpha = 1.0, _Intensity = 0.0, _EffectRadius = 1.0, _StartHeight = 0.0, _MaxHeight = 1.0;
uniform vec3 _ImpactPoint = vec3(0.0), _ImpactDirection = vec3(0.0);
VARYING vec4 pane;
VARYING vec2 damageAndFlash;

#ifdef VERTEX
const float WidestSwing = 0.22, SwingSpeed = 26.0;

void main()
{
    vec3 point = inPosition, normal = inNormal;
    ToWorld(point, normal);

    // A wave runs along the glass from where it was hit.
    float away = distance(point.xz, _ImpactPoint.xz), near = clamp(1.0 - away / _EffectRadius, 0.0, 1.0);
    float swing = sin(Time * SwingSpeed - away * 1.3) * _Intensity * _Intensity * near;
    float free = clamp((point.y - _StartHeight) / (_MaxHeight - _StartHeight), 0.0, 1.0);
    Project(point + Direction(_ImpactDirection) * (swing * free * WidestSwing));

    // From outside, the glass stands between the camera and the play, and holds back.
    float inside = dot(Eye.xz - point.xz, point.xz * vec2(4.0, 1.0)) < 0.0 ? 1.0 : 0.6;
    float streak = (point.x + point.z - (Eye.x + Eye.z) * 0.4) * 0.16 + inUv.y * 0.22 + swing * 0.2;
    pane = vec4(inUv, streak, inside * _Alpha);

    // Right before the lens, cracks would hide whom it shows.
    float clearOfLens = clamp((distance(Eye, point) - 3.0) / 2.0, 0.0, 1.0);
    damageAndFlash = vec2(inColor.r * clearOfLens, abs(swing) * free * 0.16);
}
#else
void main()
{
    vec2 pixel = fwidth(pane.xy) * 1.2;
    float post = Coverage(fract(pane.x + 0.5) - 0.5, 0.014, pixel.x), edge = Coverage(pane.y - 0.02, 0.01, pixel.y);
    float streak = clamp(1.0 - abs(fract(pane.z) - 0.5) * 7.0, 0.0, 1.0);
    vec2 cracks = texture(_Cracks, pane.xy).rg;
    float crack = (1.0 - cracks.g) * clamp((damageAndFlash.x - cracks.r) * 12.0, 0.0, 1.0);
    float alpha = 0.025 + 0.07 * pane.y * pane.y + 0.08 * streak + max(post * 0.8, edge * 0.55) + damageAndFlash.y;
    Finish(mix(vec3(0.66, 0.84, 1.0), vec3(1.0), crack), (alpha + crack * 1.3) * pane.w);
}
#endif
