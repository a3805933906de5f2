// Places a vertex in the world. SKIN: moved by bones; PLACED: by one matrix; else it already stands in the world.
layout(location = 0) in vec3 position;
layout(location = 1) in vec2 uv;
layout(location = 2) in vec3 normal;
layout(location = 3) in vec4 light;

#ifdef SKIN
layout(location = 7) in vec4 bones;
layout(location = 8) in vec4 shares;
uniform vec4 palette[3 * MAX_BONES];
#endif
#ifdef PLACED
uniform mat4 model;
#endif

uniform mat4 viewProjection;

#ifdef OUTLINE
uniform float width;
#endif
#if defined(LIT) || defined(HOLES)
uniform vec2 uvOffset;
out vec2 at;
#endif
#ifdef LIT
out vec3 place;
out vec3 facing;
out vec3 baked;
#endif

void main()
{
    vec3 p = position;
    vec3 n = normal;
#ifdef SKIN
    ivec4 b = ivec4(bones) * 3;
    vec4 x = palette[b.x] * shares.x + palette[b.y] * shares.y + palette[b.z] * shares.z + palette[b.w] * shares.w;
    vec4 y = palette[b.x + 1] * shares.x + palette[b.y + 1] * shares.y + palette[b.z + 1] * shares.z + palette[b.w + 1] * shares.w;
    vec4 z = palette[b.x + 2] * shares.x + palette[b.y + 2] * shares.y + palette[b.z + 2] * shares.z + palette[b.w + 2] * shares.w;
    p = vec3(dot(x, vec4(position, 1.0)), dot(y, vec4(position, 1.0)), dot(z, vec4(position, 1.0)));
    n = vec3(dot(x.xyz, normal), dot(y.xyz, normal), dot(z.xyz, normal));
#endif
#ifdef PLACED
    p = (model * vec4(position, 1.0)).xyz;
    n = mat3(model) * normal;
#endif
#ifdef OUTLINE
    p += normalize(n) * width;
#endif
    gl_Position = viewProjection * vec4(p, 1.0);
#if defined(LIT) || defined(HOLES)
    at = uv + uvOffset;
#endif
#ifdef LIT
    place = p;
    facing = n;
    baked = light.rgb * light.rgb;
#endif
}
