vec4 paint()
{
    vec4 pixel = texture(picture, uv) * color;
    float grey = dot(pixel.rgb, vec3(0.299, 0.587, 0.114));
    return vec4(mix(pixel.rgb, vec3(grey), setting.x), pixel.a);
}
