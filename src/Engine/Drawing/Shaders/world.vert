layout(location = 0) in vec3 position;
layout(location = 1) in vec4 normalAndOcclusion;
layout(location = 2) in vec4 colourAndGlow;
layout(location = 3) in vec4 surface;
layout(location = 4) in vec4 weathering;

uniform vec4 toWorld[4];
uniform vec4 toClip[4];
uniform vec3 eye;
#ifdef THING
uniform float swell; // metres by which a thin mesh is widened on each side
#endif

// Drawing the depth first needs the same to the last bit.
invariant gl_Position;

out vec3 at;
out vec3 normal;
out vec4 colour;
out vec3 made; // roughness, metal, occlusion
#ifdef ROOM
out vec4 weathered;
#else
out vec3 rest;
flat out float grainKind; // constant per triangle, so neighbouring pixels take the same branch; 8 more for hanging cloth
#endif
#if !defined(BODY) && LEVEL >= 3
flat out vec3 side; // the normal of one corner
#endif
#ifdef BODY
out vec2 sewn; // the place on the sewing pattern; 0 is none
#if LEVEL >= 3
out vec3 crumpled; // the place on the pattern's folds of bent knees and elbows, and how deep they are
#endif
#endif

#if LEVEL >= 2
uniform vec4 toShadow[4];
uniform float shadowScale;
out vec3 inShadowMap;
#endif

#ifdef CUT
flat out vec3 inward;
flat out float isTall;
#ifdef THING
uniform float height; // 1 for what is higher than a crate
#endif
#endif

#ifdef BODY
layout(location = 5) in vec4 joints;
layout(location = 6) in vec4 weights;

uniform vec4 pose[192];

#if LEVEL >= 3
// How far two joints are bent against each other where both hold the cloth.
float bend(ivec4 first)
{
    float same = dot(pose[first.x].xyz, pose[first.y].xyz) + dot(pose[first.x + 1].xyz, pose[first.y + 1].xyz) + dot(pose[first.x + 2].xyz, pose[first.y + 2].xyz);
    return clamp((3.0 - same) * 0.5, 0.0, 1.0) * sqrt(clamp(4.0 * weights.x * weights.y, 0.0, 1.0));
}

// Where a place lies on those folds, in metres; see the sewing pattern's pieces.
vec3 crumple(vec2 place, float deep)
{
    bool isSleeve = place.x > 1.02 && place.y > 1.39 && place.y < 2.05, isLeg = place.x > 0.001 && place.x < 1.01 && place.y < 2.0;
    float middle = isSleeve ? (place.x < 1.435 ? 1.23 : 1.64) : place.x < 0.505 ? 0.255 : 0.755;
    float down = place.y - (isSleeve ? 1.733 : place.y < 0.99 ? 0.554 : 1.55);
    vec2 at = vec2(1.935 + (place.x - middle) * (isSleeve ? 0.5 : 0.39), 1.56 + clamp(down, -0.14, 0.14));
    return vec3(at / vec2(2.048, 4.1748), isSleeve || isLeg ? deep : 0.0);
}
#endif

void carry(inout vec3 point, inout vec3 direction)
{
    ivec4 first = ivec4(joints) * 3;
#if LEVEL == 0
    vec4 x = pose[first.x], y = pose[first.x + 1], z = pose[first.x + 2];
    float second = weights.y / (weights.x + weights.y + 0.0001);
    x += (pose[first.y] - x) * second;
    y += (pose[first.y + 1] - y) * second;
    z += (pose[first.y + 2] - z) * second;
#else
    vec4 x = pose[first.x] * weights.x + pose[first.y] * weights.y + pose[first.z] * weights.z + pose[first.w] * weights.w;
    vec4 y = pose[first.x + 1] * weights.x + pose[first.y + 1] * weights.y + pose[first.z + 1] * weights.z + pose[first.w + 1] * weights.w;
    vec4 z = pose[first.x + 2] * weights.x + pose[first.y + 2] * weights.y + pose[first.z + 2] * weights.z + pose[first.w + 2] * weights.w;
#endif
    vec4 p = vec4(point, 1.0);
    point = vec3(dot(x, p), dot(y, p), dot(z, p));
    direction = vec3(dot(x.xyz, direction), dot(y.xyz, direction), dot(z.xyz, direction));
}
#endif

void main()
{
    vec3 point = position, direction = normalAndOcclusion.xyz;
#ifdef BODY
    carry(point, direction);
    sewn = (weathering.xz + weathering.yw * 256.0) * (255.0 / 65535.0);
#if LEVEL >= 3
    crumpled = crumple(sewn * vec2(2.048, 4.1748), bend(ivec4(joints) * 3));
#endif
#endif
#ifdef THING
    point += clamp(point * 1000.0, -1.0, 1.0) * swell;
#endif
#ifdef ROOM
    at = point;
    normal = direction;
    weathered = vec4(weathering.xyz, weathering.w * (1.0 - 2.0 * surface.w)); // boards count below 0
#else
    rest = position;
    grainKind = surface.z * 255.0 + surface.w * 8.0;
    vec4 p = vec4(point, 1.0);
    at = vec3(dot(toWorld[0], p), dot(toWorld[1], p), dot(toWorld[2], p));
    normal = vec3(dot(toWorld[0].xyz, direction), dot(toWorld[1].xyz, direction), dot(toWorld[2].xyz, direction));
#endif
#if !defined(BODY) && LEVEL >= 3
    side = normal;
#endif
    colour = vec4(colourAndGlow.rgb * colourAndGlow.rgb, colourAndGlow.a * colourAndGlow.a * 8.0);
    made = vec3(surface.xy, normalAndOcclusion.w);
    vec4 world = vec4(at, 1.0);
#if LEVEL >= 2
    // A little above the surface, or it would throw shadows on itself. Locks, which lie on each other, would spot each other with them.
#ifdef LOCKS
    float ABOVE = 0.12 * inversesqrt(shadowScale); // up close, painted lips stay out of the nose's shadow
#elif defined(BODY)
    const float ABOVE = 0.045;
#else
    const float ABOVE = 0.025;
#endif
    vec4 above = vec4(at + normal * (ABOVE * shadowScale * inversesqrt(dot(normal, normal) + 1e-12)), 1.0);
    inShadowMap = vec3(dot(toShadow[0], above), dot(toShadow[1], above), dot(toShadow[2], above)) * 0.5 + 0.5;
#endif
    gl_Position = vec4(dot(toClip[0], world), dot(toClip[1], world), dot(toClip[2], world), dot(toClip[3], world));
#ifdef LOCKS
    // Hair lies close on the skin, whose triangles would cut into its edges.
    world.xyz += (eye - at) * (0.0025 * inversesqrt(dot(eye - at, eye - at) + 1e-12));
    gl_Position.z = dot(toClip[2], world) / dot(toClip[3], world) * gl_Position.w;
#endif
#ifdef CUT
#ifdef ROOM
    float hides = floor(surface.z * 255.0 + 0.5), turned = radians((hides - 1.0) * 1.5);
    inward = hides > 254.5 ? vec3(0.0, -1.0, 0.0) : hides < 0.5 || hides > 253.5 ? vec3(0.0) : vec3(sin(turned), 0.0, cos(turned));
    isTall = min(hides, 1.0);
#else
    inward = vec3(0.0);
    isTall = height;
#endif
#endif
}
