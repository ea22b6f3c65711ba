#ifdef HAIRLESS
flat in float grainKind;

void main()
{
    if ((int(grainKind + 0.5) & 7) == 4)
        discard;
}
#else
void main() { }
#endif
