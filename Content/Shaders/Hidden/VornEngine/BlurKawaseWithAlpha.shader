// The same blur for pictures that are clear in places.
[properties]
texture _MainTex
float _PixelOffset = 1

[vertex]
#include Quad

[pass 0] cull=none depth=off
#include Kawase

void main()
{
    result = shrink();
}

[pass 1] cull=none depth=off
#include Kawase

void main()
{
    result = grow();
}
