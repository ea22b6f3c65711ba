#include light.glsl

in vec3 at;
in vec3 normal;
in vec4 colour;
in vec3 made;
#ifdef ROOM
in vec4 weather;
#else
in vec3 rest;
in float grainKind;
#endif

uniform vec4 tint;
uniform vec3 emission;
uniform vec4 rim; // colour, width
uniform float glow;
uniform sampler2D grain; // clouds, streaks, and the slope of a fine relief
#if LEVEL >= 2
uniform sampler2D shadowMap;
uniform vec4 toShadow[4];
uniform float shadowStep;
#endif

out vec4 drawn;

#ifndef ROOM
#include grain.glsl
#endif

#if LEVEL >= 2
float lit(vec3 point, vec3 facing)
{
    vec4 p = vec4(point + facing * 0.025, 1.0);
    vec3 place = vec3(dot(toShadow[0], p), dot(toShadow[1], p), dot(toShadow[2], p)) * 0.5 + 0.5;
    if (max(abs(place.x - 0.5), abs(place.y - 0.5)) > 0.495 || place.z > 1.0)
        return 1.0;
    float turn = fract(52.9829189 * fract(dot(gl_FragCoord.xy, vec2(0.06711056, 0.00583715)))) * 6.2831853;
    float sum = 0.0;
    const int taps = LEVEL >= 4 ? 16 : LEVEL >= 3 ? 10 : 6;
    for (int i = 0; i < taps; i++)
    {
        float angle = turn + float(i) * 2.3999632, far = sqrt((float(i) + 0.5) / float(taps)) * 2.2;
        sum += place.z - 0.0006 > texture(shadowMap, place.xy + vec2(cos(angle), sin(angle)) * far * shadowStep).r ? 0.0 : 1.0;
    }
    return sum / float(taps);
}

// Light from one direction on a surface that may be anything between cloth and steel.
vec3 shine(vec3 facing, vec3 view, vec3 from, vec3 albedo, vec3 mirror, float rough)
{
    float straight = max(dot(facing, from), 0.0);
    vec3 half_ = normalize(from + view);
    float nh = max(dot(facing, half_), 0.0), vh = clamp(dot(view, half_), 0.0, 1.0), nv = max(dot(facing, view), 0.03);
    float a = rough * rough, d = nh * nh * (a * a - 1.0) + 1.0;
    float k = a * 0.5 + 0.02;
    float spread = a * a / (3.1416 * d * d) * 0.25 / ((straight * (1.0 - k) + k) * (nv * (1.0 - k) + k));
    vec3 bounce = mirror + (1.0 - mirror) * pow(1.0 - vh, 5.0);
    return (albedo + min(spread, 16.0) * bounce * 3.1416) * straight;
}
#endif

void main()
{
    if (tint.a < 0.99)
    {
        // Bodies near the camera are thinned out by a fine grid, so that nothing needs sorting.
        vec2 cell = floor(gl_FragCoord.xy);
        float order = fract(dot(cell, vec2(0.754877669, 0.569840296)));
        if (order >= tint.a)
            discard;
    }

    vec3 facing = normalize(normal), way = eye - at;
    float far = length(way);
    vec3 view = way / far;
    vec3 albedo = colour.rgb * tint.rgb;
    float rough = made.x, metal = made.y, open = made.z, glowing = colour.a * glow;

#ifdef ROOM
    vec3 axis = abs(facing);
    vec2 place = axis.y > max(axis.x, axis.z) ? at.xz : axis.x > axis.z ? at.zy : at.xy;
    vec4 clouds = texture(grain, place * 0.13);
    float plain = 1.0 - min(1.0, glowing * 4.0);
#if LEVEL >= 1
    vec4 fine = texture(grain, place * 0.9 + 0.37);
    float wall = 1.0 - axis.y;
    float streak = texture(grain, vec2(place.x * 0.55, place.y * 0.045)).g;
    float low = clamp(1.0 - at.y * 0.9, 0.0, 1.0) * wall;
    float dirt = weather.x * plain * clamp(clouds.r * 1.5 - 0.55 + low * 0.7 + (streak - 0.5) * wall * 1.1 + (1.0 - open) * 0.8, 0.0, 1.0);
    albedo = mix(albedo, albedo * vec3(0.34, 0.31, 0.28) + vec3(0.006, 0.005, 0.004), dirt * 0.85);
    albedo *= 1.0 + (fine.r - 0.5) * 0.34 * plain;
    rough = clamp(rough + (clouds.r - 0.5) * 0.35 + dirt * 0.25, 0.06, 1.0);
    float edge = smoothstep(0.06, 0.3, 1.0 - max(axis.x, max(axis.y, axis.z))) * smoothstep(0.42, 0.62, fine.r + clouds.r * 0.25) * weather.y * plain;
    albedo = mix(albedo, albedo * 1.7 + 0.035, edge);
    rough = mix(rough, 0.35, edge * 0.7);
#else
    albedo *= 0.72 + clouds.r * 0.56;
#endif
    vec2 rim_ = vec2(0.0);
    if (weather.w > 0.0 && (facing.y > 0.9 || axis.y < 0.1))
    {
        // Floors are laid in squares, walls in courses half as high as their stones are long.
        bool isFloor = facing.y > 0.9;
        vec2 size = weather.w * vec2(4.0, isFloor ? 4.0 : 2.0), cell = place / size;
        cell.x += isFloor ? 0.0 : 0.5 * mod(floor(cell.y), 2.0);
        vec2 inside = fract(cell) - 0.5, line = (0.5 - abs(inside)) * size;
        float wide = 0.022 + far * 0.0016, near = min(line.x, line.y);
        float gap = (1.0 - smoothstep(0.35 * wide, wide, near)) * min(1.0, 0.03 / wide);
        albedo *= 1.0 - 0.78 * gap;
        open *= 1.0 - 0.4 * gap;
        rim_ = (line.x < line.y ? vec2(sign(inside.x), 0.0) : vec2(0.0, sign(inside.y))) * (1.0 - smoothstep(0.01, 0.05, near));
        // Each plate has a tone of its own.
        vec2 plate = floor(cell);
        albedo *= 0.86 + 0.28 * fract(sin(dot(plate, vec2(12.9898, 78.233))) * 43758.5453);
    }
#if LEVEL >= 1
    float puddle = 0.0;
    if (facing.y > 0.9)
    {
        puddle = smoothstep(0.62 - weather.z * 0.5, 0.70 - weather.z * 0.45, texture(grain, at.xz * 0.052 + 0.21).r) * min(1.0, weather.z * 6.0);
        albedo *= 1.0 - 0.5 * puddle;
        rough = mix(rough, 0.07, puddle);
    }
#endif
#if LEVEL >= 2
    vec3 across = axis.y > max(axis.x, axis.z) ? vec3(1, 0, 0) : axis.x > axis.z ? vec3(0, 0, 1) : vec3(1, 0, 0);
    vec3 along = axis.y > max(axis.x, axis.z) ? vec3(0, 0, 1) : vec3(0, 1, 0);
    vec2 slope = (fine.ba - 0.5) * 0.55 + (clouds.ba - 0.5) * 0.25 - rim_ * 0.45;
    float fades = (1.0 - puddle) * plain * clamp(1.6 - far * 0.07, 0.0, 1.0);
    facing = normalize(facing - (across * slope.x + along * slope.y) * fades);
#endif
#elif LEVEL >= 1
    float soft = 0.0;
    feel(facing, albedo, rough, soft, open, metal);
#endif

    vec3 light = mix(groundLight, skyLight, facing.y * 0.5 + 0.5) * open * albedo * (1.0 - metal * 0.75);
    float straight = max(dot(facing, keyFrom), 0.0);

#if LEVEL >= 2
    vec3 matt = albedo * (1.0 - metal), mirror = mix(vec3(0.04), albedo, metal);
    float sun = straight > 0.0 ? lit(at, facing) : 0.0;
    light += shine(facing, view, keyFrom, matt, mirror, rough) * keyLight * sun;
#ifndef ROOM
    // Light creeps a little way around what is alive, and comes out red.
    float creeps = max((dot(facing, keyFrom) + 0.4) / 1.4, 0.0);
    light += soft * matt * keyLight * vec3(0.55, 0.16, 0.09) * max(creeps - straight, 0.0) * open;
#endif
    vec3 reflected = reflect(-view, facing);
    float grazing = pow(1.0 - clamp(dot(facing, view), 0.0, 1.0), 5.0);
    vec3 around = mix(groundLight * 0.5, skyLight * 1.7, smoothstep(-0.35, 0.75, reflected.y));
    for (int i = 0; i < lampCount; i++)
    {
        vec4 lamp = lamps[i * 2];
        vec3 to = lamp.xyz - at;
        float squared = dot(to, to), part = arrives(squared, lamp.w);
        vec3 from = to * inversesqrt(squared);
        light += shine(facing, view, from, matt, mirror, rough) * lamps[i * 2 + 1].rgb * part * (0.35 + 0.65 * open);
        around += lamps[i * 2 + 1].rgb * 0.35 * part * pow(max(dot(reflected, from), 0.0), mix(60.0, 3.0, rough));
    }
    light += around * (mirror + (max(vec3(1.0 - rough), mirror) - mirror) * grazing) * open * (1.0 - rough * 0.55);
#else
    light += albedo * keyLight * straight * (1.0 - metal * 0.3);
#if LEVEL >= 1
    vec3 half_ = normalize(keyFrom + view);
    float gloss = pow(max(dot(facing, half_), 0.0), mix(90.0, 6.0, rough)) * (1.0 - rough) * straight;
    light += keyLight * gloss * mix(vec3(0.35), albedo * 3.0, metal);
#endif
    for (int i = 0; i < lampCount; i++)
    {
        vec4 lamp = lamps[i * 2];
        vec3 to = lamp.xyz - at;
        float squared = dot(to, to);
        light += albedo * lamps[i * 2 + 1].rgb * max(dot(facing, to) * inversesqrt(squared), 0.0) * arrives(squared, lamp.w);
    }
#endif

#ifndef ROOM
    float turned = 1.0 - max(dot(facing, view), 0.0);
    light += rim.rgb * smoothstep(1.0 - rim.w, 1.0, turned) * (0.4 + 0.6 * open);
#endif
    light += albedo * glowing * 1.6 + emission;

#if LEVEL < 2
    light = mix(light, air.rgb, hides(far));
#endif
#if LEVEL == 0
    drawn = vec4(develop(light), 1.0);
#else
    drawn = vec4(light, 1.0);
#endif
}
