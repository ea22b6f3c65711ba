// The camera's Cutout.
uniform vec4 cutout; // the subject's centre, radius
uniform vec4 otherCutout; // the same for the second subject
uniform vec2 cutoutRule; // floor height, 1 for props
uniform vec4 cutBlocks[24]; // centre and direction, then half size, strength, and how far before the block the cut begins
uniform int cutBlockCount;

// How much stays before a subject, and the distance along the line to it as far as the subject.
vec2 before(vec4 subject, vec3 offset)
{
    vec3 axis = subject.xyz - eye;
    float distanceToSubject = length(axis);
    axis /= distanceToSubject;
    float along = dot(offset, axis);
    vec3 aside = (offset - axis * along) * vec3(1.0, 0.8, 1.0);
    float kept = smoothstep(0.85, 1.0, length(aside) / subject.w);
    return vec2(max(kept, smoothstep(-0.75, -0.4, along - distanceToSubject)), along - distanceToSubject);
}

// How much of a surface stays, from 0 to 1.
float coverage(vec3 point, vec3 facing)
{
    vec3 offset = point - eye;
    vec2 first = before(cutout, offset);
    float kept = first.x;
    if (cutoutRule.y > 0.5)
    {
        kept = min(kept, max(smoothstep(1.9, 2.4, length(offset)), step(-0.4, first.y)));
        if (otherCutout.w > 0.0)
            kept = min(kept, before(otherCutout, offset).x);
    }
    else if (dot(facing, cutout.xyz - point) > 0.2)
        kept = 1.0;
    kept = point.y < cutoutRule.x + 0.15 ? 1.0 : kept;
    for (int i = 0; i < cutBlockCount; i++)
    {
        vec4 block = cutBlocks[i * 2], size = cutBlocks[i * 2 + 1];
        vec2 from = point.xz - block.xy;
        vec2 outside = abs(vec2(dot(from, vec2(block.w, -block.z)), dot(from, block.zw))) - size.xy;
        // Lamps and lintels above heads reach further into the room; what the subject stands on stays whole.
        bool isStoodOn = facing.y > 0.7 && point.y < cutoutRule.x + 0.3;
        float reach = isStoodOn ? 0.0 : cutoutRule.y > 0.5 && point.y > 2.2 ? size.w * 1.25 : size.w;
        if (point.y > 0.15 && max(outside.x, outside.y) < reach)
            kept = min(kept, 1.0 - size.z);
    }
    return kept;
}
