// Halves a picture softly, and grows it again in the second pass.
[properties]
texture _MainTex
float _PixelOffset = 1

[vertex]
#include Quad

[pass 0] cull=none depth=off
#include Kawase

void main()
{
    result = vec4(shrink().rgb, 1.0);
}

[pass 1] cull=none depth=off
#include Kawase

void main()
{
    result = vec4(grow().rgb, 1.0);
}
