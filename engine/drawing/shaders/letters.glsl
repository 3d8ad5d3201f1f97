// extra.x: how far the shape reaches beyond the letter; extra.y: how soft it ends. 1 is as far as the distances reach.
vec4 paint()
{
    float inside = texture(picture, uv).r;
    float pixel = length(vec2(dFdx(inside), dFdy(inside)));
    float blur = max(pixel * 0.7, extra.y * 0.5);
    // The outermost distances are cut off, so no smooth edge can lie there.
    float edge = max(0.5 - extra.x * 0.5, blur + 0.035);
    return color * smoothstep(edge - blur, edge + blur, inside);
}
