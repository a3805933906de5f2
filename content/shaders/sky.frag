in vec2 at;
uniform sampler2D picture;
out vec4 colour;

void main()
{
    colour = vec4(texture(picture, at).rgb, 1.0);
}
