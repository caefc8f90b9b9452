// The painted ground with the shadows of everything.
[properties]
texture painting

[keywords]
SOFT_SHADOWS

[vertex]
#include Light
layout(location = 0) in vec3 position;
layout(location = 2) in vec4 normal;
layout(location = 4) in vec2 texturePlace;
uniform mat4 viewProjection;
uniform vec4 bakedPlace;

out vec2 uv;
out vec2 bakedUv;
out vec3 ambient;
out vec3 sunlit;
out vec3 shadow;
out vec4 fog;
out vec3 place;

void main()
{
    vec3 direction = normalize(normal.xyz);
    ambient = hemisphere(direction);
    sunlit = sunColor * max(0.0, dot(direction, towardsSun));
    uv = texturePlace;
    bakedUv = (position.xz - bakedPlace.xy) / bakedPlace.zw;
    place = position;
    shadow = shadowPlace(position, direction);
    fog = fogAt(position);
    gl_Position = viewProjection * vec4(position, 1.0);
}

[pass 0]
#include Shadow
uniform sampler2D bakedLight;
uniform vec4 flashes[4];

in vec2 uv;
in vec2 bakedUv;
in vec3 ambient;
in vec3 sunlit;
in vec3 shadow;
in vec4 fog;
in vec3 place;
out vec4 result;

vec3 flash(int i)
{
    float near = max(0.0, 1.0 - distance(place, flashes[i].xyz) / flashes[i].w);
    return flashes[i + 1].rgb * near * near;
}

void main()
{
    vec4 paint = texture(painting, uv);
    vec4 baked = texture(bakedLight, bakedUv);
    vec3 albedo = paint.rgb * paint.rgb;
    vec3 light = ambient * baked.a + baked.rgb * baked.rgb * 4.0 + sunlit * sunAt(shadow) + flash(0) + flash(2);
    vec3 color = albedo * (light * (1.0 - paint.a) + paint.a * 4.5);
    result = vec4(mix(color, fog.rgb, fog.a * (1.0 - paint.a * 0.7)), 1.0);
}
