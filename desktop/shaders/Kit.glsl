// Clothes and pads in a team's two colours, with name and number laid over a rectangle of the pattern.
// The vertex colour is baked occlusion, its alpha the gloss.
uniform sampler2D _MainTex, _OverlayTex;
uniform vec4 _ColorSwapG = vec4(1.0), _ColorSwapR = vec4(1.0), _MainColor = vec4(1.0), _OverlayRect = vec4(2.0, 2.0, 1.0, 1.0);
VARYING vec3 point, normal;
VARYING vec2 uv;
VARYING vec4 baked;

#ifdef VERTEX
void main()
{
    Place(point, normal);
    uv = inUv;
    baked = inColor;
}
#else
void main()
{
    vec3 pattern = texture(_MainTex, uv).rgb;
    vec3 albedo = Recolour(pattern, _ColorSwapG.rgb, _ColorSwapR.rgb);
#ifndef MIRRORED
    vec2 onPrint = (uv - _OverlayRect.xy) / _OverlayRect.zw;
    vec4 print = texture(_OverlayTex, onPrint);
    albedo = mix(albedo, print.rgb * pattern.b, onPrint == clamp(onPrint, 0.0, 1.0) ? print.a : 0.0);
#endif
    Finish(Glossy(albedo * _MainColor.rgb, baked.rgb, baked.a, point, normal), _MainColor.a);
}
#endif
