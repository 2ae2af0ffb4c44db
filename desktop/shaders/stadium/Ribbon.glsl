// A ribbon board: each unit of u shows half of one of the sheet's eight rows, which the offset chooses from the bottom up.
// The sheet's pure green becomes "_ColorSwapG", and the band's edges gleam in "_SecondaryColor".
uniform sampler2D _MainTex;
uniform vec4 _MainTex_ST = vec4(1.0, 1.0, 0.0, 1.0), _ColorSwapG = vec4(1.0), _SecondaryColor = vec4(1.0);
uniform float _Glow = 1.0;
VARYING vec2 uv;

#ifdef VERTEX
void main()
{
    vec3 point, normal;
    Place(point, normal);
    uv = inUv;
}
#else
const vec2 Cell = vec2(0.5, 0.125);

void main()
{
    vec2 inCell = vec2(fract(uv.x), clamp(uv.y, 0.03, 0.97)), sharpened = Cell * exp2(SharpBias * 0.5);
    vec2 at = inCell * Cell + vec2(_MainTex_ST.z, 1.0 - _MainTex_ST.w);
    vec3 color = textureGrad(_MainTex, at, dFdx(uv) * sharpened, dFdy(uv) * sharpened).rgb;
    float green = max(color.g - max(color.r, color.b), 0.0);
    color += green * (_ColorSwapG.rgb - vec3(0.0, 1.0, 0.0));
    Finish(mix(color, _SecondaryColor.rgb, smoothstep(0.44, 0.48, abs(uv.y - 0.5))) * _Glow, 1.0);
}
#endif
