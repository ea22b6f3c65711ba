#include effect.glsl
// Post-process anti-aliasing along luminance edges.
in vec2 place;

uniform sampler2D scene;
uniform vec2 step_;
uniform float isFlipped;

out vec4 drawn;

#if LEVEL == 0
// This level has no tone mapping pass, so its grading and lens shading are done here.
uniform vec3 darks;
uniform vec3 lights;

vec4 finish(vec4 colour)
{
    vec2 aside = place - 0.5;
    colour.rgb *= mix(darks, lights, dot(colour.rgb, vec3(0.3, 0.55, 0.15))) * (1.0 - dot(aside, aside) * 0.45);
    return applyEffect(colour, place);
}
#else
vec4 finish(vec4 colour)
{
    return applyEffect(colour, place);
}
#endif

float bright(vec3 colour) { return dot(colour, vec3(0.299, 0.587, 0.114)); }

void main()
{
    vec2 at = vec2(place.x, isFlipped > 0.5 ? 1.0 - place.y : place.y);
    vec4 here = texture(scene, at);
    float m = bright(here.rgb);
    float nw = bright(texture(scene, at + vec2(-0.5, 0.5) * step_).rgb), ne = bright(texture(scene, at + vec2(0.5, 0.5) * step_).rgb);
    float sw = bright(texture(scene, at + vec2(-0.5, -0.5) * step_).rgb), se = bright(texture(scene, at + vec2(0.5, -0.5) * step_).rgb);
    float low = min(m, min(min(nw, ne), min(sw, se))), high = max(m, max(max(nw, ne), max(sw, se)));
    if (high - low < max(0.035, high * 0.10))
    {
        drawn = finish(here);
        return;
    }
    vec2 along = vec2((sw + se) - (nw + ne), (ne + se) - (nw + sw));
    float small = max((nw + ne + sw + se) * 0.03125, 0.0078125);
    along = clamp(along / (min(abs(along.x), abs(along.y)) + small), -8.0, 8.0) * step_;
    vec4 near = 0.5 * (texture(scene, at + along * (1.0 / 3.0 - 0.5)) + texture(scene, at + along * (2.0 / 3.0 - 0.5)));
    vec4 wide = near * 0.5 + 0.25 * (texture(scene, at - along * 0.5) + texture(scene, at + along * 0.5));
    float b = bright(wide.rgb);
    drawn = finish(b < low || b > high ? near : wide);
}
