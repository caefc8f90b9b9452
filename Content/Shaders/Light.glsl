// The light of the place, for vertex programs.
uniform vec3 eye;
uniform vec3 towardsSun;
uniform vec3 sunColor;
uniform vec3 skyColor;
uniform vec3 bounceColor;
uniform vec3 fogColor;
uniform vec3 fogSunColor;
uniform vec4 fogShape;      // distance where it starts, where it is full, strongest cover, height that it reaches
uniform vec4 flashes[4];    // two lights of the moment, such as explosions: place and reach, then colour
uniform mat4 shadowMatrix;

vec3 hemisphere(vec3 normal)
{
    return mix(bounceColor, skyColor, normal.y * 0.5 + 0.5);
}

vec3 flashAt(vec3 place, vec3 normal)
{
    vec3 sum = vec3(0.0);
    for (int i = 0; i < 4; i += 2)
    {
        vec3 way = flashes[i].xyz - place;
        float distance = length(way);
        float fade = max(0.0, 1.0 - distance / flashes[i].w);
        sum += flashes[i + 1].rgb * fade * fade * (0.35 + 0.65 * max(0.0, dot(way, normal) / max(distance, 0.01)));
    }
    return sum;
}

// The fog's colour and how much it covers.
vec4 fogAt(vec3 place)
{
    vec3 way = place - eye;
    float distance = length(way);
    float cover = smoothstep(fogShape.x, fogShape.y, distance) * fogShape.z;
    cover *= exp(-max(place.y, 0.0) / fogShape.w);
    float towards = max(0.0, dot(way / distance, towardsSun));
    return vec4(mix(fogColor, fogSunColor, pow(towards, 5.0)), cover);
}

// Hand it on to sunAt in the fragment program.
vec3 shadowPlace(vec3 place, vec3 normal)
{
    return (shadowMatrix * vec4(place + normal * 0.07, 1.0)).xyz * 0.5 + 0.5;
}
