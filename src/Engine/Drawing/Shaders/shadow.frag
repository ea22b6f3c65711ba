#ifdef HAIRLESS
flat in float grainKind;

void main()
{
    if ((int(grainKind + 0.5) & 7) == 4)
        discard;
}
#elif defined(CUT)
in vec3 at;
uniform vec3 eye;
#include sight.glsl

void main()
{
    if (shown() <= WHOLE)
        discard;
}
#else
void main() { }
#endif
