// Looks each colour up in a table of slices, one for each step of blue.
[properties]
texture _MainTex
texture _LUT

[vertex]
#include Quad

[pass 0] cull=none depth=off
in vec2 uv;
out vec4 result;

void main()
{
    vec4 light = texture(_MainTex, uv);
    vec2 size = textureSize(_LUT, 0);
    float steps = size.y;
    // The table holds paint from 0 to 1; what is brighter keeps its strength.
    float strength = max(1.0, max(light.r, max(light.g, light.b)));
    vec3 paint = sqrt(clamp(light.rgb / strength, 0.0, 1.0)) * (steps - 1.0);
    float slice = min(floor(paint.b), steps - 2.0);
    vec2 at = (paint.rg + 0.5) / size + vec2(slice / steps, 0.0);
    vec3 graded = mix(texture(_LUT, at).rgb, texture(_LUT, at + vec2(1.0 / steps, 0.0)).rgb, paint.b - slice);
    result = vec4(graded * graded * strength, light.a);
}
