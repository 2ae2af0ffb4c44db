// A flying piece of glass, which flashes whenever it turns its face to the camera or to the light.
VARYING vec4 color;

#ifdef VERTEX
void main()
{
    vec3 point, normal;
    Place(point, normal);
    vec3 toEye = Direction(Eye - point);
    float glint = pow(abs(dot(normal, Direction(toEye + ToLight))), 6.0) + 0.5 * pow(abs(dot(normal, toEye)), 8.0);

    // One corner of each is brighter, which tells the pieces apart while they still lie side by side.
    float corner = gl_VertexID % 3 == 0 ? 0.3 : 0.0;
    color = vec4(mix(vec3(0.42, 0.76, 1.0), vec3(1.15), min(glint + corner, 1.0)), min(0.72 + 0.3 * glint + corner, 1.0) * inColor.a);
}
#else
void main() { Finish(color.rgb, color.a); }
#endif
