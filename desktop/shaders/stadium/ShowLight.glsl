// Included by beams and flares. A lamp has no dark colours: a black kit gives white light.
uniform vec4 _Color = vec4(1.0);

vec3 LampColour()
{
    vec3 color = _Color.rgb + 0.02;
    return color / max(color.r, max(color.g, color.b));
}
