// Knotted cord, drawn from metres along the net. From afar the meshes melt into a veil.
uniform vec4 _Tint = vec4(1.0);
VARYING vec2 mesh;
VARYING float shade;

#ifdef VERTEX
void main()
{
    vec3 point, normal;
    Place(point, normal);
    mesh = vec2(inUv.x + inUv.y, inUv.x - inUv.y) * 6.0;
    shade = inColor.r;
}
#else
void main()
{
    vec2 pixel = fwidth(mesh), across = fract(mesh) - 0.5;
    vec2 cord = vec2(Coverage(across.x, 0.075, pixel.x), Coverage(across.y, 0.075, pixel.y));
    float far = clamp(max(pixel.x, pixel.y) * 2.0 - 0.9, 0.0, 1.0);
    float cover = mix(max(cord.x, cord.y), 0.42, far);

    // A dusk between the cords lets white show against white ice.
    Finish(mix(vec3(0.2, 0.26, 0.42), _Tint.rgb * shade, cover / (0.14 + 0.86 * cover)), 0.14 + 0.86 * cover);
}
#endif
