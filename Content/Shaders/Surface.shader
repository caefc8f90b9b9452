// Scenery with baked light. Leaves have their sun baked as well: looking it up for every card would take twice the time.
[properties]
texture surface

[keywords]
CUT_OUT SOFT_SHADOWS

[vertex]
#include Light
layout(location = 0) in vec3 position;
layout(location = 1) in vec4 color;     // paint, open sky
layout(location = 2) in vec4 normal;     // direction, sway
layout(location = 3) in vec4 lamps;      // baked lamp light, glow (for leaves: sun that reaches them)
layout(location = 4) in vec2 texturePlace;

uniform mat4 viewProjection;
uniform float time;

out vec2 uv;
out vec3 still;
out vec3 sunlit;
out vec3 shadow;
out vec4 fog;

void main()
{
    vec3 place = position;
    place.x += sin(time * 1.5 + position.x * 0.8 + position.z * 0.6) * normal.w * 0.07;
    place.y += sin(time * 2.3 + position.x * 1.9) * normal.w * 0.03;

    vec3 direction = normalize(normal.xyz);
    vec3 albedo = color.rgb * color.rgb;
    vec3 baked = lamps.rgb * lamps.rgb * 4.0;
    vec3 ambient = hemisphere(direction) * color.a;

    float facing = dot(direction, towardsSun);
#ifdef CUT_OUT
    float through = max(0.0, dot(normalize(place - eye), towardsSun));
    float direct = (max(0.0, facing * 0.6 + 0.4) + through * through * through * 0.45) * lamps.a;
    float glow = 0.0;
#else
    float direct = max(0.0, facing);
    float glow = lamps.a * 3.5;
    shadow = shadowPlace(place, direction);
#endif
    still = albedo * (ambient + baked + flashAt(place, direction) + glow);
    sunlit = albedo * sunColor * direct * mix(1.0, color.a, 0.5);
    uv = texturePlace;
    fog = fogAt(place);
    gl_Position = viewProjection * vec4(place, 1.0);
}

[pass 0]
#include Shadow
in vec3 shadow;
in vec2 uv;
in vec3 still;
in vec3 sunlit;
in vec4 fog;
out vec4 result;


void main()
{
    vec4 texel = texture(surface, uv);
#ifdef CUT_OUT
    if (texel.a < 0.42) discard;
    vec3 light = still + sunlit;
#else
    vec3 light = still + sunlit * sunAt(shadow);
#endif
    vec3 tone = texel.rgb * 1.5;
    result = vec4(mix(tone * tone * light, fog.rgb, fog.a), 1.0);
}

[pass 1] shadow cull=none
in vec2 uv;

void main()
{
#ifdef CUT_OUT
    if (texture(surface, uv).a < 0.42) discard;
#endif
}
