// Only the depth counts; where the picture has holes, light falls through.
#ifdef HOLES
in vec2 at;
uniform sampler2D picture;
uniform float cutoff;
#endif

void main()
{
#ifdef HOLES
    if (texture(picture, at).a < cutoff) discard;
#endif
}
