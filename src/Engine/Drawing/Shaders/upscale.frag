#include effect.glsl
// Upscales the picture to the screen with sharpened bilinear filtering.
in vec2 place;

uniform sampler2D scene;
uniform vec2 step_;
uniform float isFlipped;
uniform vec3 darks;
uniform vec3 lights;

out vec4 drawn;

void main()
{
    vec2 spot = vec2(place.x, isFlipped > 0.5 ? 1.0 - place.y : place.y) / step_ - 0.5;
    vec2 cell = floor(spot), part = spot - cell;
    part = clamp((part - 0.5) * 1.6 + 0.5, 0.0, 1.0);
    vec4 shown = texture(scene, (cell + part + 0.5) * step_);
    vec2 aside = place - 0.5;
    float grey = dot(shown.rgb, vec3(0.3, 0.55, 0.15));
    drawn = applyEffect(vec4(shown.rgb * mix(darks, lights, grey) * (1.0 - dot(aside, aside) * 0.45), shown.a), place);
}
