// Light of a surface: what comes from all around (baked, or the probe's), the sun behind its shadows, lamps, and light of its own.
in vec3 place;
in vec3 facing;
in vec2 at;
in vec3 baked;

uniform sampler2D picture;
uniform vec4 tint;
uniform vec3 emission;
uniform float cutoff;

uniform vec3 eye;
uniform vec3 fromAbove, fromBelow;
uniform vec3 around;               // this thing's own share of that light: 1 on unmoving things, which have it baked in
uniform vec3 sunDirection, sunLight;
uniform mat4 sunView;              // to the map of what never moves: 0 to 1 in all three directions
uniform vec4 movingArea;           // the part of it that the map of moving things covers: x, y and width; its depth is the same
uniform sampler2DShadow standingShadows, movingShadows;
uniform int lamps;
uniform vec4 lampPlace[MAX_LAMPS]; // w: 1 / range squared
uniform vec4 lampLight[MAX_LAMPS];
uniform vec3 fog;
uniform vec2 fogReach;             // where it begins, 1 / its length

out vec4 colour;

float shadow(sampler2DShadow map, vec3 p)
{
#ifdef SOFT
    vec2 step = 0.75 / vec2(textureSize(map, 0));
    return 0.25 * (texture(map, p + vec3(-step.x, -step.y, 0.0)) + texture(map, p + vec3(step.x, -step.y, 0.0))
        + texture(map, p + vec3(-step.x, step.y, 0.0)) + texture(map, p + vec3(step.x, step.y, 0.0)));
#else
    return texture(map, p);
#endif
}

float sunshine(vec3 n)
{
    vec3 p = (sunView * vec4(place + n * 0.06, 1.0)).xyz;
    float lit = 1.0;
    if (all(lessThan(abs(p - 0.5), vec3(0.5)))) lit = shadow(standingShadows, p);
    vec3 m = vec3((p.xy - movingArea.xy) * movingArea.z, p.z);
    if (lit > 0.0 && all(lessThan(abs(m.xy - 0.5), vec2(0.49)))) lit *= shadow(movingShadows, m);
    return lit;
}

// The film curve of the art's own preview pictures, display gamma included.
vec3 develop(vec3 light)
{
    vec3 root = sqrt(light);
    return (root * 0.3233 + light * 4.094) / (1.0 - root * 0.4101 + light * 4.2685);
}

void main()
{
    vec4 texel = texture(picture, at) * tint;
#ifdef HOLES
    if (texel.a < cutoff) discard;
#endif
    vec3 albedo = texel.rgb * texel.rgb * (texel.rgb * 0.22 + 0.78);
#ifdef UNLIT
    vec3 light = albedo + emission;
#else
    vec3 n = normalize(facing);
    vec3 lit = mix(fromBelow, fromAbove, n.y * 0.5 + 0.5) * around * baked;
    float slant = dot(n, sunDirection);
    if (slant > 0.0) lit += sunLight * (slant * sunshine(n));
    for (int i = 0; i < lamps; i++)
    {
        vec3 way = lampPlace[i].xyz - place;
        float far = dot(way, way) * lampPlace[i].w;
        if (far < 1.0) lit += lampLight[i].rgb * ((1.0 - far) * (1.0 - far) * max(dot(n, way) * inversesqrt(dot(way, way)) * 0.75 + 0.25, 0.0));
    }
    vec3 light = albedo * (lit + emission);
#endif
    float haze = clamp((distance(place, eye) - fogReach.x) * fogReach.y, 0.0, 1.0);
    colour = vec4(develop(mix(light, fog, haze)), texel.a);
}
