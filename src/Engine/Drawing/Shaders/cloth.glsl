// Folds, seams and wear of clothes, from the sewing pattern.
uniform sampler2D pattern; // slopes, height and distance from a seam

const vec2 PATTERN_SIZE = vec2(2.048, 2.752); // metres

#if LEVEL >= 2
void sew(int kind, float pixel, inout vec3 albedo, inout float rough, inout vec2 bumps)
{
    if (kind != CLOTH && kind != LEATHER)
        return;
    vec4 piece = texture(pattern, sewn);
    vec2 slope = piece.rg * 2.008 - 1.008;
    slope *= PATTERN_SIZE;
    bumps += vec2(dot(slope, dFdx(sewn)), dot(slope, dFdy(sewn)));
    float high = piece.b * 2.0 - 1.004;
    albedo *= 1.0 + clamp(high, -0.6, 0.5) * (kind == LEATHER ? 0.7 : 0.45);
    // Jeans fade on the thighs, the knees and the seat.
    vec2 place = sewn * PATTERN_SIZE, at = vec2(fract(place.x * 2.0) * 0.5 - 0.255, place.y);
    vec2 thigh = (at - vec2(-0.11, 0.36)) * vec2(15.0, 5.5), seat = (at - vec2(0.11, 0.2)) * vec2(16.0, 13.0);
    float faded = exp(-dot(thigh, thigh)) + 0.7 * exp(-dot(seat, seat));
    if (kind == CLOTH && sewn.x > 0.0 && place.x < 1.0 && place.y < 0.99)
        albedo *= 0.86 + faded * 0.5;
#if LEVEL >= 3
    // Cloth is rubbed pale beside its seams, and dark in them. Two threads run along each.
    float from = piece.a * 12.0, near = clamp(1.7 - pixel * 900.0, 0.0, 1.0);
    albedo *= 1.0 - 0.4 * smoothstep(1.4, 0.3, from) + 0.16 * smoothstep(5.5, 2.0, from) * smoothstep(0.3, 1.4, from);
    float thread = smoothstep(0.75, 0.35, abs(from - 3.2)) * smoothstep(-0.25, 0.25, sin((place.x + place.y) * 2100.0) + 0.3);
    albedo = mix(albedo, albedo * 1.5 + vec3(0.06, 0.045, 0.025), thread * near * 0.8);
#endif
}
#endif
