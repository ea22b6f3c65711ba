#include depth.glsl

// Screen-space ambient occlusion.
in vec2 place;

uniform vec2 step_;

out vec4 drawn;

vec3 point(vec2 spot)
{
    spot = middleOf(spot);
    float z = deep(spot);
    return vec3((spot * 2.0 - 1.0) * lens.zw * z, z);
}

void main()
{
    vec3 here = point(place);
    vec3 right = point(place + vec2(step_.x, 0)) - here, left = here - point(place - vec2(step_.x, 0));
    vec3 up = point(place + vec2(0, step_.y)) - here, down = here - point(place - vec2(0, step_.y));
    vec3 u = abs(right.z) < abs(left.z) ? right : left, v = abs(up.z) < abs(down.z) ? up : down;
    vec3 facing = normalize(cross(v, u));
    float turn = fract(52.9829189 * fract(dot(gl_FragCoord.xy, vec2(0.06711056, 0.00583715)))) * 6.2831853;
    // In a close-up, samples as far apart would be stripes, and skin would show the pattern.
    float reach = min(0.45, 0.3 * lens.w * here.z), sum = 0.0;
    vec2 size = vec2(reach) / (lens.zw * here.z) * 0.5;
    vec2 way = vec2(cos(turn), sin(turn));
    for (int i = 0; i < 12; i++)
    {
        vec3 to = point(place + way * ((float(i) + 0.5) / 12.0) * size) - here;
        way = vec2(way.x * -0.7373688 - way.y * 0.6754903, way.x * 0.6754903 - way.y * 0.7373688); // the golden angle
        float squared = dot(to, to);
        sum += max(0.0, dot(to, facing) - 0.015 * here.z * 0.2) / (squared + 0.01) * max(0.0, 1.0 - squared / (reach * reach));
    }
    drawn = vec4(clamp(1.0 - sum * (0.17 * reach), 0.0, 1.0));
}
