// Panes with their posts: one pane is one unit of u. A streak of light slides over them as the camera moves.
uniform float _Alpha = 1.0;
VARYING vec4 pane;

#ifdef VERTEX
void main()
{
    vec3 point, normal;
    Place(point, normal);
    vec3 toEye = Eye - point;

    // From outside, the glass stands between the camera and the play, and holds back.
    float inside = dot(toEye.xz, point.xz * vec2(4.0, 1.0)) < 0.0 ? 1.0 : 0.6;
    pane = vec4(inUv, (point.x + point.z - (Eye.x + Eye.z) * 0.4) * 0.16 + inUv.y * 0.22, inside * _Alpha);
}
#else
void main()
{
    vec2 pixel = fwidth(pane.xy) * 1.2;
    float post = Coverage(fract(pane.x + 0.5) - 0.5, 0.014, pixel.x), edge = Coverage(pane.y - 0.02, 0.01, pixel.y);
    float streak = clamp(1.0 - abs(fract(pane.z) - 0.5) * 7.0, 0.0, 1.0);
    float frame = max(post * 0.8, edge * 0.55);
    Finish(vec3(0.66, 0.84, 1.0), (0.025 + 0.07 * pane.y * pane.y + 0.08 * streak + frame) * pane.w);
}
#endif
