// setting.x: radius of the hole, 1 reaching the corners of a square; setting.y: softness.
vec4 paint()
{
    vec2 fromCentre = (extra.xy - 0.5) * extra.zw / max(extra.z, extra.w);
    float far = length(fromCentre) * 1.41421356;
    float soft = max(setting.y, fwidth(far));
    return texture(picture, uv) * color * smoothstep(setting.x - soft, setting.x, far);
}
