// Keeps only what is bright enough to shine.
[properties]
texture _MainTex
vec4 _Filter = 1 1 0 0
float bloomThreshold = 1

[keywords]
_USE_SOFT_KNEE

[vertex]
#include Quad

[pass 0] cull=none depth=off
in vec2 uv;
out vec4 result;

void main()
{
    // Also a much smaller picture has to catch each bright spot, or it would flicker.
    vec2 reach = 1.0 / textureSize(_MainTex, 0);
    vec3 light = (texture(_MainTex, uv + reach).rgb + texture(_MainTex, uv - reach).rgb
        + texture(_MainTex, uv + vec2(reach.x, -reach.y)).rgb + texture(_MainTex, uv + vec2(-reach.x, reach.y)).rgb) * 0.25;
    light = min(light, vec3(24.0));
    float bright = max(light.r, max(light.g, light.b));
#ifdef _USE_SOFT_KNEE
    // The place says how bright its light is; the filter is meant for a threshold of 1.
    vec4 filtering = _Filter * vec4(bloomThreshold, bloomThreshold, bloomThreshold, 1.0 / bloomThreshold);
    float soft = clamp(bright - filtering.y, 0.0, filtering.z);
    float keep = max(soft * soft * filtering.w, bright - filtering.x) / max(bright, 0.00001);
#else
    float keep = max(0.0, bright - bloomThreshold) / max(bright, 0.00001);
#endif
    result = vec4(light * keep, 1.0);
}
