// Solid things in the light of the place: a colour, a texture and the mesh's own colours.
[properties]
color color = #ffffff
texture picture

[keywords]
SOFT_SHADOWS

[vertex]
#include Light
#include GroundLight
layout(location = 0) in vec3 position;
layout(location = 1) in vec4 vertexColor;
layout(location = 2) in vec3 normal;
layout(location = 4) in vec2 texturePlace;
uniform mat4 viewProjection;
uniform mat4 model;

out vec2 uv;
out vec3 albedo;
out vec3 around;
out vec3 sunlit;
out vec3 shadow;
out vec4 fog;

void main()
{
    vec3 world = (model * vec4(position, 1.0)).xyz;
    vec3 direction = normalize(mat3(model) * normal);
    uv = texturePlace;
    albedo = vertexColor.rgb * color.rgb;
    around = lightAround(model[3].xyz, world, direction);
    sunlit = sunColor * max(0.0, dot(direction, towardsSun));
    shadow = shadowPlace(world, direction);
    fog = fogAt(world);
    gl_Position = viewProjection * vec4(world, 1.0);
}

[pass 0]
#include Shadow
in vec2 uv;
in vec3 albedo;
in vec3 around;
in vec3 sunlit;
in vec3 shadow;
in vec4 fog;
out vec4 result;

void main()
{
    vec3 paint = albedo * texture(picture, uv).rgb;
    vec3 light = paint * paint * (around + sunlit * sunAt(shadow));
    result = vec4(mix(light, fog.rgb, fog.a), 1.0);
}

[pass 1] shadow cull=none
void main()
{
}
