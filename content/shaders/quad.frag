// Colours and texels come already times their opacity.
in vec2 at;
in vec4 tint;
uniform sampler2D picture;
out vec4 colour;

void main()
{
    colour = texture(picture, at) * tint;
}
