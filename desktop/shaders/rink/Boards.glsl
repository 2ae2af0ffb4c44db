// The face of the boards: adverts above a kick plate, times the tint. Painted here, its edge is smooth.
uniform sampler2D _MainTex;
uniform vec4 _Tint = vec4(1.0), _KickPlate = vec4(1.0, 0.8, 0.18, 1.0);
VARYING vec3 uvAndHeight, light;

#ifdef VERTEX
void main()
{
    vec3 point, normal;
    Place(point, normal);
    uvAndHeight = vec3(inUv, point.y);
    light = inColor.rgb;
}
#else
void main()
{
    float height = uvAndHeight.z, pixel = fwidth(height);
    vec3 color = texture(_MainTex, uvAndHeight.xy, SharpBias).rgb * light;
    color = mix(color, _KickPlate.rgb * min(0.8 + height * 1.2, 1.0), Coverage(height + 1.0, 1.17, pixel));
    Finish(color * _Tint.rgb * NightShade(), 1.0);
}
#endif
