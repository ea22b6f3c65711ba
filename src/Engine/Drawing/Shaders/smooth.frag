// Softens the steps along edges in the finished picture.
in vec2 place;

uniform sampler2D scene;
uniform vec2 step_;

out vec4 drawn;

float bright(vec3 colour) { return dot(colour, vec3(0.299, 0.587, 0.114)); }

void main()
{
    vec3 here = texture(scene, place).rgb;
    float m = bright(here);
    float nw = bright(texture(scene, place + vec2(-0.5, 0.5) * step_).rgb), ne = bright(texture(scene, place + vec2(0.5, 0.5) * step_).rgb);
    float sw = bright(texture(scene, place + vec2(-0.5, -0.5) * step_).rgb), se = bright(texture(scene, place + vec2(0.5, -0.5) * step_).rgb);
    float low = min(m, min(min(nw, ne), min(sw, se))), high = max(m, max(max(nw, ne), max(sw, se)));
    if (high - low < max(0.035, high * 0.10))
    {
        drawn = vec4(here, 1.0);
        return;
    }
    vec2 along = vec2(sw + se - nw - ne, nw + sw - ne - se);
    along = vec2(-((nw + ne) - (sw + se)), (nw + sw) - (ne + se));
    float small = max((nw + ne + sw + se) * 0.03125, 0.0078125);
    along = clamp(along / (min(abs(along.x), abs(along.y)) + small), -8.0, 8.0) * step_;
    vec3 near = 0.5 * (texture(scene, place + along * (1.0 / 3.0 - 0.5)).rgb + texture(scene, place + along * (2.0 / 3.0 - 0.5)).rgb);
    vec3 wide = near * 0.5 + 0.25 * (texture(scene, place - along * 0.5).rgb + texture(scene, place + along * 0.5).rgb);
    float b = bright(wide);
    drawn = vec4(b < low || b > high ? near : wide, 1.0);
}
