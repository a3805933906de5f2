// Flat pictures: particles, beams, decals and the whole interface.
layout(location = 0) in vec3 position;
layout(location = 1) in vec2 uv;
layout(location = 3) in vec4 light;

uniform mat4 viewProjection;

out vec2 at;
out vec4 tint;

void main()
{
    gl_Position = viewProjection * vec4(position, 1.0);
    at = uv;
    tint = light;
}
