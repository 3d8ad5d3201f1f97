vec4 paint()
{
    return texture(picture, uv) * color;
}
