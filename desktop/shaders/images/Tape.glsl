// A video tape that is wound back: washed-out colours that lag behind, lines, two bands of snow, and a tear.
// Of the tape's own picture, red is grain, green is snow, and blue is how far each line is pulled sideways.
uniform sampler2D Source, _VHSTex;
uniform float _yScanline = 0.0, _xScanline = 0.0;

#ifdef VERTEX
void main() { Project(inPosition); }
#else
const float Lines = 180.0;

void main()
{
    vec2 at = gl_FragCoord.xy * PixelStep;
    vec3 tape = textureLod(_VHSTex, at, 0.0).rgb;
    float band = clamp(1.3 - abs(fract((at.y + _yScanline * 12.0) * 2.0 + 0.1) - 0.5) * 16.0, 0.0, 1.0);
    float tear = at.y < _xScanline ? max(1.0 - (_xScanline - at.y) * 14.0, 0.0) : 0.0;
    at.x += (tape.b - 0.5) * (0.004 + 0.05 * band) + tear * tear * 0.025;

    vec3 color = texture(Source, at).rgb;
    color.r = texture(Source, at + vec2(0.004, 0.0)).r;
    color = mix(vec3(dot(color, vec3(0.3, 0.55, 0.15))), color, 0.7) * vec3(0.84, 0.9, 0.94) + vec3(0.05, 0.04, 0.08);
    color *= 0.84 + 0.32 * abs(fract(at.y * Lines) - 0.5);
    color += (tape.r - 0.5) * 0.16;
    outColor = vec4(mix(color, vec3(0.95), clamp(tape.g * (0.9 + 2.6 * band) - 0.75, 0.0, 0.9)), 1.0);
}
#endif
