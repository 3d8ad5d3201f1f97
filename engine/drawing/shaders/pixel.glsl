// Comes before each effect, which says what paint() does. All colours are premultiplied.

in vec2 uv;
in vec4 color;
in vec4 extra;
in vec4 fog;

uniform sampler2D picture;
uniform sampler2D second;
uniform vec4 setting;

#ifdef MASKED
uniform sampler2D mask;
uniform ivec2 maskPlace;
#endif

out vec4 result;

vec4 paint();

void main()
{
    result = paint();
    result.rgb = mix(result.rgb, fog.rgb * result.a, fog.a);
#ifdef MASKED
    // Masks within masks lie in separate channels.
    vec4 shown = texelFetch(mask, ivec2(gl_FragCoord.xy) + maskPlace, 0);
    result *= min(min(shown.r, shown.g), min(shown.b, shown.a));
#endif
}
