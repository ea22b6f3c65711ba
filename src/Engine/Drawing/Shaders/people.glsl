// Where people are see-through: in the outline of the subject whom they cover, and where they touch the camera.
uniform sampler2D subject; // his outline
uniform vec4 covers; // how much of them he is seen through, how far away he is, and the size of a pixel
uniform float nearest; // how far from the camera they begin to be seen

float before(float far, float straight)
{
    // Their own outlines stay, which shows who is in front.
    float inside = 1.0 - 0.4 * smoothstep(0.5, 0.9, 1.0 - straight);
    return texture(subject, gl_FragCoord.xy * covers.zw).r * covers.x * inside * clamp((covers.y - far) * 5.0, 0.0, 1.0);
}

float away(float far)
{
    return nearest > 0.0 ? clamp(far / nearest - 1.0, 0.0, 1.0) : 1.0;
}
