// Fighters: they bend with their bones, take the light of the place, and keep a warm key light and a rim in the colour
// of their affinity, so that they stand out everywhere.
[properties]
texture facePicture
vec2 faceCell
color rimColor = #000000
float _DissolveStartTime
float _DissolveDuration = 0.3

[keywords]
SOFT_SHADOWS _DISSOLVE_ON _DISSOLVE_OFF

[vertex]
#include Light
#include GroundLight

const int MostBones = 64;

layout(location = 0) in vec3 position;
layout(location = 1) in vec4 vertexColor;   // colour, and how open the spot is to the sky
layout(location = 2) in vec4 normal;
layout(location = 4) in vec2 face;
layout(location = 5) in vec4 surface;       // gloss, metal, glow, and the share of the first bone
layout(location = 6) in vec2 boneIndex;
uniform mat4 viewProjection;
uniform mat4 model;
uniform vec4 bones[MostBones * 3];

out vec3 rest;
#if PASS == 0
out vec3 worldPlace;
out vec3 worldNormal;
out vec3 albedo;
out vec4 material;
out vec2 faceAt;
out vec3 around;
out vec3 shadow;
out vec4 fog;
#elif PASS == 1
flat out vec3 ink;
#endif

void main()
{
    int a = int(boneIndex.x) * 3;
    int b = int(boneIndex.y) * 3;
    vec4 row0 = mix(bones[b], bones[a], surface.a);
    vec4 row1 = mix(bones[b + 1], bones[a + 1], surface.a);
    vec4 row2 = mix(bones[b + 2], bones[a + 2], surface.a);
    vec4 still = vec4(position, 1.0);
    vec3 world = vec3(dot(row0, still), dot(row1, still), dot(row2, still));
    vec3 outward = vec3(dot(row0.xyz, normal.xyz), dot(row1.xyz, normal.xyz), dot(row2.xyz, normal.xyz));
    rest = position;
    gl_Position = viewProjection * vec4(world, 1.0);

#if PASS == 0
    worldPlace = world;
    worldNormal = normalize(outward);
    albedo = vertexColor.rgb * vertexColor.rgb;
    material = vec4(surface.rgb, vertexColor.a);
    faceAt = face;
    around = lightAround(model[3].xyz, world, worldNormal);
    shadow = shadowPlace(world, worldNormal);
    fog = fogAt(world);
#elif PASS == 1
    // The back of a figure that is a little larger: what peeks out behind the figure is its outline.
    vec2 direction = (viewProjection * vec4(outward, 0.0)).xy;
    gl_Position.xy += direction / max(length(direction), 1e-4) * 0.0035 * gl_Position.w;
    vec4 haze = fogAt(world);
    vec3 dark = vertexColor.rgb * mix(vec3(0.32, 0.26, 0.35), vec3(0.67), surface.b);
    ink = mix(dark * dark * lightAround(model[3].xyz, world, vec3(0.0, 1.0, 0.0)), haze.rgb, haze.a);
#endif
}

[pass 0]
#include Shadow
#include Dissolve
uniform vec3 eye;
uniform vec3 towardsSun;
uniform vec3 sunColor;
uniform vec3 skyColor;
uniform vec3 bounceColor;
in vec3 worldPlace;
in vec3 worldNormal;
in vec3 albedo;
in vec4 material;
in vec2 faceAt;
in vec3 around;
in vec3 shadow;
in vec4 fog;
out vec4 result;

// A made-up room: dark floor, bright horizon, calm sky. Enough for steel and gold to read as metal.
vec3 polished(vec3 normal, vec3 view, vec3 tint, vec3 key)
{
    float height = reflect(-view, normal).y;
    float horizon = smoothstep(-0.35, 0.12, height) * (1.0 - 0.55 * smoothstep(0.15, 0.75, height));
    return tint * (bounceColor * 0.5 + horizon * (skyColor * 0.8 + key * 0.35));
}

float strength(vec3 light)
{
    return dot(light, vec3(0.3, 0.59, 0.11));
}

// Grass and lava colour the air around them, but skin must stay skin.
vec3 calm(vec3 light)
{
    return mix(light, vec3(strength(light)), 0.55);
}

void main()
{
    float edge = dissolve();
    float open = material.a;
    vec3 normal = normalize(worldNormal);
    vec3 view = normalize(eye - worldPlace);
    vec3 base = albedo;
    if (faceAt.x > 0.0)
    {
        vec4 paint = texture(facePicture, (faceAt + faceCell) / vec2(3.0, 2.0));
        vec3 painted = sqrt(base) * (1.0 - paint.a) + paint.rgb;
        base = painted * painted;
    }

    // The key light is the sun where it shines, and a lamp beside the camera where it does not.
    vec3 lamp = normalize(view + vec3(view.z, 1.1, -view.x) * 0.6);
    vec3 key = sunColor * sunAt(shadow);
    vec3 air = calm(around);
    vec3 fill = (calm(skyColor) + air) * vec3(0.66, 0.6, 0.54);
    fill *= max(0.8 / max(strength(fill), 0.1), 1.0);       // faces must be seen at night, too
    float facing = dot(normal, towardsSun);
    float lit = smoothstep(-0.12, 0.38, facing) * smoothstep(0.1, 0.75, open);
    float lampLit = smoothstep(-0.1, 0.8, dot(normal, lamp)) * open;

    // Creases get darker and richer instead of grey.
    vec3 shaded = mix(base * base * 0.8, base, open);
    vec3 light = key * lit * (0.75 + 0.25 * facing) + fill * lampLit + air * mix(0.35, 1.0, open);
    vec3 color = shaded * light + base * lit * (1.0 - lit) * key * vec3(0.45, 0.14, 0.09);

    float metal = material.g;
    if (metal > 0.0)
    {
        color = mix(color, color * 0.35 + polished(normal, view, base, key + fill) * mix(0.4, 1.0, open), metal);
    }

    // The wider a highlight, the weaker.
    float narrow = mix(18.0, 70.0, material.r);
    float shine = pow(max(dot(normal, normalize(towardsSun + view)), 0.0), narrow);
    float gleam = pow(max(dot(normal, normalize(lamp + view)), 0.0), narrow);
    color += (key * shine * lit + fill * gleam) * mix(vec3(1.0), base * 2.0, metal) * material.r * narrow / 70.0;

    float grazing = 1.0 - max(dot(normal, view), 0.0);
    float rim = smoothstep(0.5, 0.95, grazing) * (0.45 + 0.55 * normal.y) * open;
    color += (rimColor.rgb * 1.4 + skyColor * 0.5) * max(rim, 0.0) * (0.35 + base);

    // What glows is hottest where one looks straight into it.
    vec3 fire = mix(albedo * 2.6, albedo * albedo * 2.0, smoothstep(0.25, 0.95, grazing));
    color = mix(color, fire + pow(1.0 - grazing, 3.0) * 0.25, material.b);
    color = mix(color, fog.rgb, fog.a * (1.0 - 0.6 * material.b));
    result = vec4(mix(color, rimColor.rgb * 3.0 + vec3(0.6), edge), 1.0);
}

[pass 1] cull=front if=OUTLINES
#include Dissolve
flat in vec3 ink;
out vec4 result;

void main()
{
    dissolve();
    result = vec4(ink, 1.0);
}

[pass 2] shadow
#include Dissolve
void main()
{
    dissolve();
}
