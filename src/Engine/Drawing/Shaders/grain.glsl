// Close-up surface detail of characters and props, by kind: see Grain.
const int SKIN = 1, CLOTH = 2, LEATHER = 3, HAIR = 4, STEEL = 5, STAGE = 6;

#ifdef BODY
in vec2 sewn; // on clothes the place on the sewing pattern, on hair across and along its locks; 0 is neither
#include cloth.glsl
#endif

#if LEVEL >= 3
vec3 sides; // the triplanar blend weights in object space
mat3x2 places;

// Samples the detail texture triplanarly.
vec4 laid(vec2 size)
{
    return texture(grain, places[0] * size) * sides.x + texture(grain, places[1] * size) * sides.y + texture(grain, places[2] * size) * sides.z;
}

#endif

#if LEVEL >= 2
// The surface gradient of a height that changes by so much from one pixel to the next.
vec3 tilt(vec3 facing, vec2 change)
{
    vec3 px = dFdx(at), py = dFdy(at);
    vec3 a = cross(py, facing), b = cross(facing, px);
    float area = dot(px, a);
    return (change.x * a + change.y * b) * sign(area) / (abs(area) + 1e-12);
}

#endif

#if LEVEL >= 3
// How a bumpy surface's height changes from pixel to pixel.
vec2 relief(float size)
{
    vec2 along = vec2(0);
    for (int i = 0; i < 3; i++)
    {
        vec2 slope = (texture(grain, places[i] * size).ba - 0.5) * sides[i];
        along += vec2(dot(slope, dFdx(places[i])), dot(slope, dFdy(places[i])));
    }
    return along;
}
#endif

#if LEVEL >= 2 && defined(BODY)
// A band of light across the locks, where they turn away from the light above.
float sheen(vec3 facing, vec3 albedo, float rough)
{
    vec3 along = dFdx(at) * dFdy(sewn.x) - dFdy(at) * dFdx(sewn.x);
    along -= facing * dot(facing, along); // smooth from triangle to triangle, as normals are
    float lean = dot(along, unit(eye - at) + vec3(0.0, 1.0, 0.0));
    float band = max(1.0 - lean * lean / (dot(along, along) * 0.7 + 1e-20), 0.0);
    // Fair hair would turn white, and matted hair has none.
    return sewn.x > 0.0 ? 0.95 * band * band * (1.0 - min(albedo.g * 1.6, 0.9)) * clamp(2.6 - 2.6 * rough, 0.0, 1.0) : 0.0;
}
#endif

void feel(inout vec3 facing, inout vec3 albedo, inout float rough, inout float soft, float open, float metal)
{
    int kind = int(grainKind + 0.5) & 7;
    vec3 spread = rest;
#ifndef BODY
    // Over a whole stage, the detail of a crate would repeat itself in rows.
    if (kind == STAGE)
    {
        spread = rest * 0.4 + 0.3 * sin(rest.zxy * 0.9 + 0.5 * sin(rest * 1.7));
#if LEVEL < 3
        spread = vec3(spread.xz, 0.0); // It lies flat, and would slant below.
#endif
    }
#endif
#if LEVEL == 2
    // One pair of lookups for all kinds, as a processor runs every branch.
    vec2 spot = spread.xy + spread.zz * vec2(0.83, 0.57);
#ifdef BODY
    if (kind == HAIR && sewn.x > 0.0)
        spot = sewn;
#endif
    vec4 wide = texture(grain, spot * 2.1), fine = texture(grain, spot * (kind == HAIR ? vec2(11.0, 1.6) : vec2(7.0)));
    float pixel = length(dFdx(rest)) + length(dFdy(rest)), near = clamp(1.6 - pixel * 160.0, 0.0, 1.0);
    float tone = kind == HAIR ? fine.g : (wide.r + fine.r) * 0.5, much = kind == SKIN ? 0.14 : kind == CLOTH ? 0.26 : kind == HAIR ? 0.4 : 0.5;
#ifdef BODY
    tone = kind == STEEL && sewn.x > 0.0 ? 0.4 + tone * 0.2 : tone; // Wear would look like mould on armour.
#endif
    albedo *= 1.0 + (tone - 0.5) * much;
#ifdef BODY
    albedo += kind == HAIR ? mix(albedo, vec3(albedo.g), 0.45) * sheen(facing, albedo, made.x) : vec3(0.0);
#endif
    rough = clamp(rough + (tone - 0.5) * (kind == STEEL ? 0.5 : 0.25), 0.08, 1.0);
    float bump = tone * (kind == SKIN ? 0.0001 : kind == CLOTH ? 0.00015 : 0.001) * near;
#ifdef BODY
    bump *= kind == HAIR && sewn.x > 0.0 ? 0.0 : 1.0; // Thin strands would flicker.
#endif
    vec2 bumps = vec2(dFdx(bump), dFdy(bump));
#ifdef BODY
    if (kind == CLOTH && metal > 0.5)
        weave(albedo, rough, bumps);
    sew(kind, pixel, albedo, rough, bumps);
#else
    if (kind == CLOTH)
    {
        float phase = rest.y * 115.0 - abs(rest.x) * 70.0 + sin(rest.x * 31.0 + rest.y * 13.0) * 2.4;
        float creased = smoothstep(0.35, 0.75, wide.b) * clamp(1.5 - pixel * 70.0, 0.0, 1.0);
        albedo *= 1.0 + sin(phase) * creased * 0.1;
        bumps += vec2(dFdx(phase), dFdy(phase)) * (cos(phase) * creased * 0.0014);
    }
#endif
    soft = kind == SKIN ? 1.0 : 0.0;
    facing = unit(facing - tilt(facing, bumps));
#elif LEVEL >= 3
    vec3 flatly = abs(cross(dFdx(rest), dFdy(rest)));
    sides = pow(flatly / (flatly.x + flatly.y + flatly.z + 1e-12), vec3(4.0));
    sides /= sides.x + sides.y + sides.z + 1e-6;
    places = mat3x2(spread.zy, spread.xz, spread.xy);
#ifdef BODY
    // Locks have coordinates of their own: across and along.
    if (kind == HAIR && sewn.x > 0.0)
        places = mat3x2(sewn, sewn, sewn);
#endif
    vec4 wide = laid(vec2(2.1));
    // Fades out detail smaller than a pixel, which would flicker.
    float pixel = length(dFdx(rest)) + length(dFdy(rest));
    float near = clamp(1.6 - pixel * 700.0, 0.0, 1.0);
    if (kind == 0 || kind == STAGE)
    {
        albedo *= 0.80 + wide.r * 0.40;
        rough = clamp(rough + (wide.r - 0.5) * 0.3, 0.08, 1.0);
        return;
    }
    // All kinds share their lookups, as a processor runs every branch.
    vec4 fine = laid(kind == SKIN ? vec2(9.0) : kind == CLOTH ? vec2(11.0) : kind == HAIR ? vec2(11.0, 1.6) : vec2(6.0));
    vec2 bumps = relief(kind == SKIN ? 40.0 : kind == CLOTH ? 34.0 : kind == LEATHER ? 9.0 : 4.0);
    bumps *= kind == SKIN ? 0.14 * near : kind == CLOTH ? 0.16 * near : kind == LEATHER ? 0.28 : kind == STEEL ? 0.18 : 0.0;
    if (kind == SKIN)
    {
        albedo *= mix(vec3(1), vec3(0.97, 0.9, 0.88), clamp((wide.r - 0.3) * 1.1, 0.0, 1.0)) * (0.94 + fine.r * 0.12);
        rough = clamp(rough + (wide.r - 0.5) * 0.16, 0.2, 1.0);
        soft = 1.0;
    }
    else if (kind == CLOTH)
    {
        float thread = sin(rest.y * 1700.0) * sin((rest.x + rest.z) * 1700.0) * clamp(1.5 - pixel * 1100.0, 0.0, 1.0);
        albedo *= (0.88 + wide.r * 0.13) * (0.94 + fine.r * 0.12 + thread * 0.14);
#ifdef BODY
        // Dust of the tower settles on the shins.
        float dust = smoothstep(0.52, 0.04, rest.y) * smoothstep(0.2, 0.75, wide.r + fine.r * 0.3);
        albedo = mix(albedo, vec3(0.17, 0.14, 0.105), dust * 0.36);
        if (metal > 0.5)
            weave(albedo, rough, bumps);
#else
        // Creases slant towards the middle of the body, and come in patches.
        float phase = rest.y * 115.0 - abs(rest.x) * 70.0 + sin(rest.x * 31.0 + rest.z * 26.0 + rest.y * 13.0) * 2.4;
        float creased = smoothstep(-0.1, 1.0, sin(min(rest.y, 1.28) * 21.0 + 2.6) * 0.5 + sin(rest.x * 27.0 - rest.y * 21.0 + rest.z * 19.0) * 0.45) * clamp(1.5 - pixel * 70.0, 0.0, 1.0);
        albedo *= 1.0 - creased * 0.1 * (1.0 - sin(phase));
        bumps += vec2(dFdx(phase), dFdy(phase)) * (cos(phase + 0.6 * cos(phase)) * creased * 0.0014);
#endif
        rough = max(rough, metal > 0.5 ? 0.3 : 0.7);
    }
    else if (kind == LEATHER)
    {
        float rubbed = smoothstep(0.52, 0.8, wide.r + fine.r * 0.25) * open;
        albedo *= 0.89 + fine.r * 0.22 + rubbed * 0.12;
        rough = clamp(rough - rubbed * 0.18 + (fine.r - 0.5) * 0.3, 0.2, 1.0);
    }
    else if (kind == HAIR)
    {
        // Strands of uneven width, and few enough to stay soft.
        float strands = fine.g * 0.6 + wide.g * 0.4;
        albedo *= 0.8 + strands * 0.4;
        rough = clamp(rough + (0.5 - strands) * 0.2, 0.4, 1.0);
        bumps = vec2(dFdx(fine.g), dFdy(fine.g)) * (0.0012 * near);
#ifdef BODY
        albedo += mix(albedo, vec3(albedo.g), 0.45) * (sheen(facing, albedo, made.x) * (0.7 + strands * 0.6)); // Light mirrored by hair has less of its colour.
        bumps *= sewn.x > 0.0 ? 0.0 : 1.0; // Thin strands would flicker.
#endif
    }
    else
    {
        float line = texture(grain, vec2(rest.x + rest.z, rest.y * 0.12) * 5.0).g, stain = 1.0;
#ifdef BODY
        if (sewn.x > 0.0)
            line = mix(0.5, fine.r, 0.5), stain = 0.25; // Wear would look like mould on armour, and brushed lines like wet paint.
        bumps *= stain * 2.0;
#endif
        albedo *= (1.0 + (wide.r - 0.5) * 0.4 * stain) * (1.0 - (1.0 - open) * 0.45);
        rough = clamp(rough + (wide.r - 0.5) * 0.35 * stain + (line - 0.5) * (0.08 + 0.12 * stain) + (1.0 - open) * 0.25, 0.08, 1.0);
#ifdef BODY
        if (sewn.x > 0.0)
            forge(open, albedo, rough);
#endif
    }
#ifdef BODY
    sew(kind, pixel, albedo, rough, bumps);
#endif
    facing = normalize(facing - tilt(facing, bumps));
    if (kind == CLOTH)
    {
        float edge = 1.0 - max(dot(facing, normalize(eye - at)), 0.0);
        albedo += albedo * edge * edge * 0.5;
    }
#else
    vec2 spot = spread.xy * 2.3 + spread.zz * vec2(1.9, 1.3);
    float much = kind == SKIN ? 0.12 : kind == CLOTH ? 0.2 : 0.4;
#ifdef BODY
    bool isLock = kind == HAIR && sewn.x > 0.0;
    vec4 worn = texture(grain, isLock ? sewn * vec2(11.0, 1.6) : spot);
    if (isLock)
    {
        worn.r = worn.g;
        much = 0.4;
        rough = 0.8;
    }
#else
    vec4 worn = texture(grain, spot);
#endif
    albedo *= 1.0 - much * 0.5 + worn.r * much;
#ifdef BODY
    shadeFolds(albedo);
    vec2 bumps = vec2(0.0);
    if (kind == CLOTH && metal > 0.5)
        weave(albedo, rough, bumps);
#endif
    rough = clamp(rough + (worn.r - 0.5) * 0.3, 0.08, 1.0);
#endif
}
