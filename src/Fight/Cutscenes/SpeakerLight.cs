namespace GreyBastion.Fight;

/// <summary>
/// Lights whom a camera shows in a talk, as in a studio: a soft lamp in front, beside the face, a weak cool one below on its other side, another
/// behind the shoulder, and one for what stands behind. It hangs on the camera.
/// </summary>
public sealed class SpeakerLight : Behaviour
{
    private const float KeyStrength = 1.45f,
        FillStrength = 0.2f,
        RimStrength = 4.5f,
        WallStrength = 6.7f,
        RoomLight = 0.45f,
        HeadHeight = 0.14f,
        FocusBehind = 1.3f,
        FarFocus = 20;

    /// <summary>Where the lamps are, in heights of the head: to the right of the picture, up, and towards the camera.</summary>
    private static readonly Vector3 keyPlace = new(-4.3f, 2.4f, 2.1f),
        fillPlace = new(1.9f, -1.8f, 3.8f),
        rimPlace = new(2.4f, 1.7f, -3.2f),
        wallPlace = new(4.8f, 0.5f, -4);

    private readonly Lamp key = new() { Colour = Colour.Hex(0xFFF4EA), Strength = 0 },
        fill = new() { Colour = Colour.Hex(0xE4DAD4), Strength = 0 },
        rim = new() { Colour = Colour.Hex(0x9CC4FF), Strength = 0 },
        wall = new() { Colour = Colour.Hex(0xFFC890), Strength = 0 };

    /// <summary>Lights a speaker's face, and dims and softens what is behind; without a speaker it leaves the picture as it is.</summary>
    /// <param name="camera">The camera that shows him.</param>
    /// <param name="speaker">The speaker.</param>
    /// <param name="share">How far it is done, from 0 to 1.</param>
    public void Light(Camera camera, BodyNode? speaker, float share = 1)
    {
        if (speaker?.Face is not { } face)
        {
            (key.Strength, fill.Strength, rim.Strength, wall.Strength) = (0, 0, 0, 0);
            (camera.RoomLight, camera.Focus) = (1, null);
            return;
        }
        var size = speaker.Figure.Height * speaker.Owner.LocalScale.Y * HeadHeight;
        var (right, towards) = (Vector3.Transform(Vector3.UnitX, Owner.Rotation), -Owner.Forward);
        Place(key, keyPlace, 10, KeyStrength);
        Place(fill, fillPlace, 10, FillStrength);
        Place(rim, rimPlace, 6, RimStrength);
        Place(wall, wallPlace, 11, WallStrength);
        camera.RoomLight = float.Lerp(1, RoomLight, share);
        camera.Focus = Vector3.Distance(Owner.Position, face) + FocusBehind * size + (1 - share) * FarFocus;

        void Place(Lamp lamp, Vector3 place, float range, float strength)
        {
            lamp.Offset = Owner.ToLocal(face + (right * place.X + Vector3.UnitY * place.Y + towards * place.Z) * size);
            (lamp.Range, lamp.Strength) = (range * size, strength * share);
        }
    }

    /// <inheritdoc/>
    protected override void OnCreate()
    {
        Owner.Attach(key);
        Owner.Attach(fill);
        // Where only two lamps light a body, the camera's own come first. These two dim with the room.
        Owner.Add(new SceneObject("Behind") { Components = [rim, wall] });
    }
}
