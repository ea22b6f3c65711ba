// Upscales the picture to the screen with sharpened bilinear filtering.
in vec2 place;

uniform sampler2D scene;
uniform vec2 step_;
uniform float isFlipped;

out vec4 drawn;

void main()
{
    vec2 spot = vec2(place.x, isFlipped > 0.5 ? 1.0 - place.y : place.y) / step_ - 0.5;
    vec2 cell = floor(spot), part = clamp((spot - cell) * 1.6 - 0.3, 0.0, 1.0);
    drawn = texture(scene, (cell + part + 0.5) * step_);
}
