// setting.x: the way of the gleam, 0 before the picture and 1 behind it.
const float halfWidth = 0.14;

vec4 paint()
{
    vec4 pixel = texture(picture, uv) * color;
    float place = extra.x + (extra.y - 0.5) * 0.35;
    float gleam = 1.0 - smoothstep(0.0, halfWidth, abs(place - mix(-0.35, 1.35, setting.x)));
    return vec4(min(pixel.rgb + gleam * 0.7 * pixel.a, vec3(pixel.a)), pixel.a);
}
