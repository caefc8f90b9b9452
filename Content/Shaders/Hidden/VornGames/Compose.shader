// The last step: what the effects have prepared, smooth edges, then the look of the place: exposure, film, tints and dark corners.
[properties]
texture _MainTex
texture _BloomTex
float _BloomIntensity
texture _DoFMask
texture _DoFBlur
texture _FocusBlur
texture _FocusDepth
float _FocusDistance
float _FocusRange
float _FocusNear
float _FocusFar
mat4 _ColorMatrix
float exposure = 1
float bloomStrength = 1
vec3 shadowTint = 1 1 1
vec3 lightTint = 1 1 1
vec3 grade = 0 1 0

[keywords]
_BLOOM_ENABLED _DOF_ENABLED _FOCUS_ENABLED _SIMPLE_COLOR_GRADE _IS_SCENE_CAMERA

[vertex]
#include Quad

[pass 0] cull=none depth=off
#include ComposeLight

// For pictures with a clear background: laid over what is there, without darkened corners.
[pass 1] blend=premultiplied cull=none depth=off
#include ComposeLight
