#version 330

layout(location = 0) in vec4 cornerPlace;
layout(location = 1) in vec2 cornerUv;
layout(location = 2) in vec4 cornerColor;
layout(location = 3) in vec4 cornerExtra;
layout(location = 4) in vec4 cornerFog;

out vec2 uv;
out vec4 color;
out vec4 extra;
out vec4 fog;

void main()
{
    gl_Position = cornerPlace;
    uv = cornerUv;
    color = cornerColor;
    extra = cornerExtra;
    fog = cornerFog;
}
