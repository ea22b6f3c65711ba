// The camera's Cutout.
uniform vec4 cutout; // the subject's centre, radius
uniform vec2 cutoutRule; // floor height, 1 for props

// How much of a surface stays, from 0 to 1.
float coverage(vec3 point, vec3 facing)
{
    vec3 axis = cutout.xyz - eye, offset = point - eye;
    float distanceToSubject = length(axis);
    axis /= distanceToSubject;
    float along = dot(offset, axis);
    vec3 aside = (offset - axis * along) * vec3(1.0, 0.8, 1.0);
    float kept = smoothstep(0.85, 1.0, length(aside) / cutout.w);
    kept = max(kept, smoothstep(-0.75, -0.4, along - distanceToSubject));
    if (cutoutRule.y > 0.5)
        kept = min(kept, max(smoothstep(1.7, 2.1, length(offset)), step(distanceToSubject - 0.4, along)));
    else if (dot(facing, cutout.xyz - point) > 0.2)
        kept = 1.0;
    return point.y < cutoutRule.x + 0.15 ? 1.0 : kept;
}
