// The ice under the stadium's light ("_Light", seen from above), with the shadows and mirror images of what stands on it.
// Its picture repeats: red is its cloudiness, green the first cuts of skates, blue those that "_Scratches" adds.
uniform sampler2D _MainTex, _Light, Ground;
uniform vec4 _AlbedoTint = vec4(1.0);

// The coloured light of a show.
uniform vec4 _Wash = vec4(1.0);
uniform float _Scratches = 0.0;
VARYING vec2 uv;
VARYING vec4 lightAndMirror;
flat VARYING float brightness, scratches;
#ifdef HIGH
VARYING vec3 world;
#endif

#ifdef VERTEX
void main()
{
    vec3 point, normal;
    Place(point, normal);
    uv = inUv;
    float glancing = 1.0 - normalize(Eye - point).y;
    lightAndMirror = vec4(inColor.rgb * _AlbedoTint.rgb * _Wash.rgb * NightShade(), 0.3 + 0.35 * glancing * glancing);
    brightness = _AlbedoTint.a * _Wash.a;
    scratches = _Scratches * 0.4;
#ifdef HIGH
    world = point;
#endif
}
#else
void main()
{
    vec2 onScreen = gl_FragCoord.xy * PixelStep;
    vec4 ground = textureLod(Ground, onScreen, 0.0);
#ifdef HIGH
    for (int i = 0; i < 8; i++)
        ground += textureLod(Ground, onScreen + vec2(cos(float(i) * 2.4), sin(float(i) * 2.4) * 2.0) * 0.0006
            * sqrt(float(i + 1)), 0.0);
    ground /= 9.0;
    ground.a = mix(ground.a, Lit(world, 0.06), 0.35);
#endif
    vec3 surface = texture(_MainTex, uv, SharpBias).rgb;
    float snow = (surface.r - 0.5) * 0.3 + surface.g * 0.34 + surface.b * scratches;
    vec3 color = lightAndMirror.rgb + snow * vec3(0.62, 0.42, 0.22) * brightness;
    color *= textureLod(_Light, uv * vec2(0.5, -13.0 / 61.0) + 0.5, 0.0).rgb;

    // Dark ice mirrors little but the lamps.
    vec3 mirrored = ground.rgb - NoReflection;
    color += mix(mirrored, max(mirrored, 0.0), 1.0 - brightness) * lightAndMirror.a;
    Finish(color * mix(vec3(0.42, 0.52, 0.72), vec3(1.0), ground.a), 1.0);
}
#endif
