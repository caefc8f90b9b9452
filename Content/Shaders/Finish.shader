// The last step: smooth edges, depth of field, bloom, exposure, colour grading and vignette.
[properties]
texture scene
texture depth
texture soft
texture bloom
vec2 texel
float exposure = 1
float bloomStrength
vec4 focus
float farPlane = 160
vec3 shadowTint = 1 1 1
vec3 lightTint = 1 1 1
vec3 grade

[keywords]
BLOOM SMOOTH_EDGES DEPTH_OF_FIELD

[vertex]
#include Screen

[pass 0] cull=none depth=off
#include FinishLight

// For pictures with a clear background: laid over what is there, without darkened corners.
[pass 1] blend=premultiplied cull=none depth=off
#include FinishLight
