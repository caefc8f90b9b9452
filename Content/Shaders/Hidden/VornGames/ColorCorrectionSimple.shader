// Mixes the channels anew.
[properties]
texture _MainTex
mat4 _ColorMatrix

[vertex]
#include Quad

[pass 0] cull=none depth=off
in vec2 uv;
out vec4 result;

void main()
{
    vec4 light = texture(_MainTex, uv);
    result = vec4(max((_ColorMatrix * vec4(light.rgb, 1.0)).rgb, 0.0), light.a);
}
