// Enlarges a picture softly. The second pass adds it to a finer one.
[properties]
texture source
vec2 spread
float strength = 1

[vertex]
#include Screen

[pass 0] cull=none depth=off
#include Blur

[pass 1] blend=add cull=none depth=off
#include Blur
