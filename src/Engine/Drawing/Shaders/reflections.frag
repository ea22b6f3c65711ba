#include depth.glsl

// Screen-space reflections on wet and polished floors.
in vec2 place;

uniform sampler2D scene;
uniform sampler2D polish;
uniform vec3 across;
uniform vec3 upward;
uniform vec3 ahead;

out vec4 drawn;

const int STEPS = LEVEL >= 4 ? 40 : 24;
const float REACH = 9.0;

vec2 spotOf(vec3 point) { return point.xy / (point.z * lens.zw) * 0.5 + 0.5; }

void main()
{
    drawn = vec4(0);
    vec2 middle = middleOf(place);
    vec4 surface = textureLod(polish, middle, 0.0);
    float z = deep(middle);
    if (surface.r < 0.004 || z > lens.y * 0.9)
        return;
    vec3 here = vec3((middle * 2.0 - 1.0) * lens.zw * z, z);
    vec2 slope = (surface.ba * 2.0 - 1.0) * 0.25;
    vec3 facing = normalize(vec3(slope.x, 1.0, slope.y));
    vec3 way = reflect(normalize(here), vec3(dot(facing, across), dot(facing, upward), dot(facing, ahead)));
    float start = fract(52.9829189 * fract(dot(gl_FragCoord.xy, vec2(0.06711056, 0.00583715))));
    float ownTexel = 0.0002 * z * z; // A ray would hit the very texel that it starts from.
    float before = 0.0;
    for (int i = 0; i < STEPS; i++)
    {
        float part = (float(i) + 0.3 + start * 0.7) / float(STEPS), far = part * part * REACH + ownTexel;
        vec3 point = here + way * far;
        vec2 spot = spotOf(point);
        if (point.z < lens.x || spot.x < 0.0 || spot.y < 0.0 || spot.x > 1.0 || spot.y > 1.0)
            return;
        float behind = point.z - deep(spot);
        if (behind > 0.0 && behind < 0.25 + (far - before) * 1.2)
        {
            for (int k = 0; k < 5; k++)
            {
                float half_ = (before + far) * 0.5;
                point = here + way * half_;
                if (point.z > deep(spotOf(point)))
                    far = half_;
                else
                    before = half_;
            }
            spot = spotOf(here + way * far);
            vec2 edge = smoothstep(vec2(0.0), vec2(0.12), min(spot, 1.0 - spot));
            drawn = vec4(min(textureLod(scene, spot, 0.0).rgb, 3.0), 1.0) * (surface.r * edge.x * edge.y * (1.0 - part * part));
            return;
        }
        before = far;
    }
}
