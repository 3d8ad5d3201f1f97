// The shape of a mask: only how opaque it is counts.
vec4 paint()
{
    return vec4(texture(picture, uv).a * color.a);
}
