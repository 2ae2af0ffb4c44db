// A lamp's halo, turned to the camera: the four corners share the centre, uv says which corner and the normal's y the radius.
// In the ice it is a long, soft gleam.
uniform vec4 _Tint = vec4(1.0);
VARYING vec2 corner;
VARYING vec3 color;

#ifdef VERTEX
void main()
{
    vec3 centre = (Model * vec4(inPosition, 1.0)).xyz, toEye = normalize(Eye - centre);
    vec3 right = normalize(vec3(-toEye.z, 0.0, toEye.x)), up = cross(right, toEye);
    corner = inUv;
    color = inColor.rgb * _Tint.rgb * _Tint.a;
#ifdef MIRRORED
    up *= 2.6;
    right *= 1.3;
#endif
    vec3 point = centre + (right * corner.x + up * corner.y) * inNormal.y;
    Project(point);

    // It counts as nearer than it is drawn, so that the wall behind the lamp doesn't cut it when both are seen from aside. More
    // than this, and it would shine through what hides the lamp.
    float nearer = min(0.6 * inNormal.y, 0.5 * distance(Eye, centre));
    vec4 front = ViewProjection * vec4(point + toEye * nearer, 1.0);
    if (front.w > 0.0) gl_Position.z = front.z / front.w * gl_Position.w;
}
#else
void main()
{
    float away = dot(corner, corner), halo = max(1.0 - away, 0.0);
#ifdef MIRRORED
    outColor = vec4(color, halo * halo * halo * 0.26);
#else
    outColor = vec4(color * (halo * halo * (0.14 + 0.035 / (0.012 + away))), 1.0);
#endif
}
#endif
