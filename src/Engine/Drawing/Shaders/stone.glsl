// Weathering of room geometry: dirt, streaks, worn edges, tile joints and puddles.
void weather(inout vec3 facing, inout vec3 albedo, inout float rough, inout float open, float glowing, float far)
{
    vec3 axis = abs(facing);
    bool isFloor = facing.y > 0.9;
    vec2 place = axis.y > max(axis.x, axis.z) ? at.xz : axis.x > axis.z ? at.zy : at.xy;
    vec2 pixel = fwidth(place);
    vec4 clouds = texture(grain, place * 0.13);
    float plain = 1.0 - min(1.0, glowing * 4.0);
#if LEVEL >= 2
    float coarse = smoothstep(0.35, 0.8, rough); // Paint, glass and steel are smooth.
#endif
#if LEVEL >= 1
    vec4 fine = texture(grain, place * 0.9 + 0.37);
    float wall = 1.0 - axis.y;
    // One lookup serves both, as only floors have puddles, and only walls streaks.
    vec4 wide = texture(grain, isFloor ? place * 0.052 + 0.21 : place * vec2(0.55, 0.045));
    float low = clamp(1.0 - at.y * 0.9, 0.0, 1.0) * wall;
    float dirt = weathered.x * plain * clamp(clouds.r * 1.5 - 0.55 + low * 0.7 + (wide.g - 0.5) * wall * 1.1 + (1.0 - open) * 0.8, 0.0, 1.0);
    albedo = mix(albedo, albedo * vec3(0.34, 0.31, 0.28) + vec3(0.006, 0.005, 0.004), dirt * 0.85);
    albedo *= 1.0 + (fine.r - 0.5) * 0.34 * plain;
    rough = clamp(rough + (clouds.r - 0.5) * 0.35 + dirt * 0.25, 0.06, 1.0);
    float edge = smoothstep(0.06, 0.3, 1.0 - max(axis.x, max(axis.y, axis.z))) * smoothstep(0.42, 0.62, fine.r + clouds.r * 0.25) * weathered.y * plain;
    // An edge thinner than a pixel is hit by some pixels and missed by others: it would break into dashes that sparkle as the camera
    // moves. So it gets paler and duller the more the surface turns within a pixel.
    float sharp = length(fwidth(normal));
    edge *= min(1.0, 0.5 / (sharp + 1e-4));
    rough = min(sqrt(rough * rough + sharp * sharp), 1.0);
    albedo = mix(albedo, albedo * 1.7 + 0.035, edge);
    rough = mix(rough, 0.35, edge * 0.7);
#else
    // Bare ground has no joints to show its lie, so it gets patches and grit.
    albedo *= isFloor && weathered.w == 0.0 ? (0.7 + 0.5 * smoothstep(0.38, 0.62, clouds.r)) * (0.7 + clouds.b * 0.6) : 0.72 + clouds.r * 0.56;
#endif
    vec2 turned = vec2(0.0);
    if (weathered.w != 0.0 && (isFloor || axis.y < 0.1))
    {
        // Floors are laid in squares or in long boards, walls in courses half as high as their stones are long.
        vec2 size = weathered.w < 0.0 ? weathered.w * vec2(-26.0, -4.0) : weathered.w * vec2(4.0, isFloor ? 4.0 : 2.0), cell = place / size;
        cell.x += weathered.w < 0.0 ? fract(floor(cell.y) * 0.381) : isFloor ? 0.0 : 0.5 * mod(floor(cell.y), 2.0);
        // The same holds for joints, which are drawn at least as wide as a pixel, and paler.
        vec2 inside = fract(cell) - 0.5, wide = max(vec2(0.026), 1.4 * pixel), line = (0.5 - abs(inside)) * size;
        vec2 gaps = (1.0 - smoothstep(0.35 * wide, wide, line)) * (0.026 / wide);
        float gap = max(gaps.x, gaps.y);
        albedo *= 1.0 - 0.78 * gap;
        open *= 1.0 - 0.4 * gap;
        turned = sign(inside) * (1.0 - smoothstep(vec2(0.01), max(vec2(0.05), 2.0 * pixel), line)) * min(vec2(1.0), 0.02 / pixel);
        turned *= line.x < line.y ? vec2(1.0, 0.0) : vec2(0.0, 1.0);
        // Each plate has a tone of its own.
        float tone = fract(sin(dot(floor(cell), vec2(12.9898, 78.233))) * 43758.5453);
        albedo *= 0.86 + 0.28 * tone;
        rough = clamp(rough + (tone - 0.5) * 0.16 + gap * 0.4, 0.06, 1.0);
    }
#if LEVEL >= 1
    float puddle = 0.0;
    if (isFloor)
    {
        puddle = smoothstep(0.62 - weathered.z * 0.5, 0.70 - weathered.z * 0.45, wide.r) * min(1.0, weathered.z * 6.0);
        albedo *= 1.0 - 0.5 * puddle;
        rough = mix(rough, 0.13, puddle);
    }
#endif
#if LEVEL >= 2
    vec2 slope = ((fine.ba - 0.5) * 0.34 + (clouds.ba - 0.5) * 0.2) * coarse - turned * 0.45;
    float fades = (1.0 - puddle) * plain * clamp(1.6 - far * 0.07, 0.0, 1.0);
    slope *= fades;
    facing = normalize(facing - (axis.y > max(axis.x, axis.z) ? vec3(slope.x, 0.0, slope.y) : axis.x > axis.z ? vec3(0.0, slope.yx) : vec3(slope, 0.0)));
#endif
}

// Nothing else on a floor is as smooth.
float oily(float rough)
{
    return clamp(1.6 - rough * 10.0, 0.0, 1.0);
}

// A stain: its edge is frayed by noise, and dark where a liquid is thin. Returns how much it covers.
float soak(inout vec3 facing, inout vec3 albedo, inout float rough, inout float open)
{
    vec4 broad = texture(grain, at.xz * 0.23 + 0.11), fine = texture(grain, at.xz * 1.1);
    // The noise ends with the mesh, whose straight edges would show.
    float thick = open * 1.25 - 0.3 + ((broad.r - 0.5) * 0.9 + (fine.r - 0.5) * 0.5) * min(open * 8.0, 1.0);
    float covers = smoothstep(0.0, 0.06 + rough * 0.3, thick);
    albedo *= mix(1.0, smoothstep(-0.1, 0.35, thick), 0.6 * (1.0 - rough)) * (0.85 + fine.r * 0.3);
    // Oil shimmers where it is thin.
    float film = thick * 1.6 + broad.g * 0.7;
    albedo += oily(rough) * clamp(1.0 - thick * 1.7, 0.0, 1.0) * (0.007 + 0.007 * cos(6.2831853 * (film + vec3(0.0, 0.33, 0.67))));
    open = 1.0;
#if LEVEL >= 2
    vec2 slope = (broad.ba - 0.5) * min(0.12, rough) + (fine.ba - 0.5) * 0.3 * rough;
    facing = unit(facing - vec3(slope.x, 0.0, slope.y));
#endif
    return covers;
}
