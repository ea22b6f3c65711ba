// Folds, seams and wear of clothes, from the sewing pattern.
uniform sampler2D pattern; // slopes, height and distance from a seam

#if LEVEL >= 3
in vec3 crumpled; // the place on the folds of bent joints, and how deep they are
#endif

const vec2 PATTERN_SIZE = vec2(2.048, 4.1748); // metres

// Metres on the pattern. Collars, cuffs and hems have no place there, but lie as flat.
vec2 placed()
{
    return sewn.x > 0.0 && sewn.x < 0.99 ? sewn * PATTERN_SIZE : vec2(rest.x + rest.z, rest.y);
}

// Bands of two yarns that cross. Cloth with a little metal is woven so.
void checks(inout vec3 albedo, inout float metal)
{
    if ((int(grainKind + 0.5) & 7) != CLOTH || metal <= 0.0 || metal > 0.5)
        return;
    metal = 0.0;
    // Once around the trunk are 14 bands, which run straight over breast and shoulder blades and meet at the shoulders' seam.
    float before = rest.z + 0.01, shoulder = smoothstep(1.2, 1.36, rest.y);
    vec2 bands = vec2(atan(rest.x, rest.z * 1.4 + 0.007) * 2.2282, (rest.y - 0.5 * min(abs(before), 0.06)) * 15.0);
    bands.x = mix(bands.x, before > 0.0 ? rest.x * 15.0 : sign(rest.x) * 7.0 - rest.x * 15.0, shoulder);
    // Sleeves and legs are cut on their own, and a sleeve begins at the armhole's seam.
    vec2 place = sewn * PATTERN_SIZE;
    if (place.y < 2.05 && (place.x > 1.02 ? place.x < 2.0 && place.y > 1.452 : place.x > 0.001))
        bands = place * 15.0;
    bands += sin(bands.yx * 1.795) * 0.06; // It isn't ironed.
    vec2 soft = vec2(min(length(fwidth(rest)) * 15.0, 0.36) + 0.04), at = abs(fract(bands) - 0.5) * 2.0;
    vec2 dark = smoothstep(0.5 + soft, 0.5 - soft, at), pale = smoothstep(0.06 + soft, vec2(0.0), abs(at - 0.8));
    albedo = mix(albedo, albedo * 0.16 + vec3(0.012, 0.018, 0.026), 0.42 * (dark.x + dark.y));
    albedo = mix(albedo, vec3(0.3, 0.23, 0.15), 0.2 * (pale.x + pale.y));
}

#if LEVEL < 2
// Paints the folds as if they were lit from above.
void shadeFolds(inout vec3 albedo)
{
    int kind = int(grainKind + 0.5) & 7;
    if (kind == CLOTH || kind == LEATHER)
        albedo *= 0.5 + texture(pattern, sewn).g;
#if LEVEL == 0
    albedo *= kind == CLOTH && made.y > 0.5 ? 0.55 : 1.0; // Between the rings of a chain shirt it is dark.
#endif
}
#endif

// Rings of a chain shirt, each row set off by half a ring.
void weave(inout vec3 albedo, inout float rough, inout vec2 bumps)
{
    vec2 ring = placed() * vec2(70.0, 84.0), size = fwidth(ring);
    ring.x += step(1.0, mod(ring.y, 2.0)) * 0.5;
    vec2 from = fract(ring) - 0.5;
    // From afar they would flicker.
    float pixel = max(size.x, size.y), near = clamp(2.0 - 3.4 * pixel, 0.0, 1.0);
    float wire = mix(0.42, smoothstep(0.18 + 0.3 * pixel, 0.02, abs(length(from) - 0.36)), near);
    albedo *= 0.14 + 0.92 * wire;
    // Seen as one, many small rings are dull.
    rough = mix(0.66, 0.46, near);
    bumps += vec2(dFdx(wire), dFdy(wire)) * 0.0007;
}

#if LEVEL >= 3
// Armour is clean where hands and cloths reach, and dark with old oil in its corners.
void forge(float open, inout vec3 albedo, inout float rough)
{
    float dirt = smoothstep(0.8, 0.35, open);
    albedo *= mix(vec3(1.0), vec3(0.42, 0.38, 0.33), dirt);
    rough = clamp(rough + dirt * 0.3, 0.12, 1.0);
}
#endif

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
#if LEVEL >= 3
    vec4 folds = texture(pattern, crumpled.xy);
    slope = (folds.rg * 2.008 - 1.008) * PATTERN_SIZE * crumpled.z;
    bumps += vec2(dot(slope, dFdx(crumpled.xy)), dot(slope, dFdy(crumpled.xy)));
    high += (folds.b * 2.0 - 1.004) * crumpled.z;
#endif
    albedo *= 1.0 + clamp(high, -0.75, 0.5) * (high < 0.0 ? 0.8 : 0.4);
    // Jeans fade on the thighs, the knees and the seat.
    vec2 place = sewn * PATTERN_SIZE, at = vec2(fract(place.x * 2.0) * 0.5 - 0.255, place.y);
    vec2 thigh = (at - vec2(-0.11, 0.36)) * vec2(15.0, 5.5), seat = (at - vec2(0.11, 0.2)) * vec2(16.0, 13.0);
    float front = max(1.0 - 0.45 * dot(thigh, thigh), 0.0), behind = max(1.0 - 0.45 * dot(seat, seat), 0.0), faded = front * front + 0.7 * behind * behind;
    bool isJeans = kind == CLOTH && sewn.x > 0.0 && place.x < 1.0 && place.y < 0.99;
    if (isJeans)
        albedo *= 0.86 + faded * 0.5;
#if LEVEL >= 3
    // Cloth is rubbed pale beside its seams, and dark in them. Two threads run along each.
    float from = piece.a * 12.0, near = clamp(1.7 - pixel * 900.0, 0.0, 1.0);
    albedo *= 1.0 - 0.4 * smoothstep(1.4, 0.3, from) + 0.16 * smoothstep(5.5, 2.0, from) * smoothstep(0.3, 1.4, from);
    float thread = smoothstep(0.75, 0.35, abs(from - 3.2)) * smoothstep(-0.25, 0.25, sin((place.x + place.y) * 2100.0) + 0.3);
    albedo = mix(albedo, isJeans ? vec3(0.4, 0.24, 0.1) : albedo * 1.5 + vec3(0.06, 0.045, 0.025), thread * near * 0.8);
#endif
}
#endif
