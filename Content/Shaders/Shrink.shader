// Halves or quarters a picture; with a threshold only what is brighter passes.
[properties]
texture source
vec2 spread
float threshold

[vertex]
#include Screen

[pass 0] cull=none depth=off
in vec2 uv;
out vec4 result;

void main()
{
    vec3 sum = texture(source, uv + spread * vec2(-1.0, -1.0)).rgb + texture(source, uv + spread * vec2(1.0, -1.0)).rgb
             + texture(source, uv + spread * vec2(-1.0, 1.0)).rgb + texture(source, uv + spread).rgb;
    sum = min(sum * 0.25, vec3(24.0));
    float bright = max(sum.r, max(sum.g, sum.b));
    float keep = threshold > 0.0 ? max(0.0, bright - threshold) / max(bright, 0.001) : 1.0;
    result = vec4(sum * keep, 1.0);
}
