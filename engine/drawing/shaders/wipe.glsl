// setting.x: 1 shows nothing of the new picture, 0 all of it; setting.y: 1 if there is an old picture below.
const float softness = 0.08;

vec4 paint()
{
    // A wave that rolls in from the left.
    float order = 1.0 - (extra.x * 0.86 + 0.07 + 0.05 * sin(extra.y * 19.0) + 0.02 * sin(extra.y * 47.0 + 1.0));
    float shown = smoothstep(setting.x * (1.0 + softness) - softness, setting.x * (1.0 + softness), order);
    vec4 below = texture(picture, uv);
    vec4 wiped = setting.y > 0.5 ? mix(below, texture(second, vec2(extra.x, 1.0 - extra.y)), shown) : below * shown;
    return wiped * color;
}
