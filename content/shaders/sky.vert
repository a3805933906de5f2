layout(location = 0) in vec3 position;
layout(location = 1) in vec2 uv;

uniform mat4 viewProjection;       // turned like the camera, but not moved

out vec2 at;

void main()
{
    gl_Position = (viewProjection * vec4(position, 1.0)).xyww;
    gl_Position.z *= 0.99999;
    at = uv;
}
