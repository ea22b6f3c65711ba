using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Reflection.PortableExecutable;

namespace GreyBastion.Tests;

public class SoundNameTests
{
    /// <summary>Every string literal that starts like a sound's name; those completed by a number are tried with 1.</summary>
    public static TheoryData<string> ReferencedNames
    {
        get
        {
            var folders = Sounds
                .Names.Where(static name => name.Contains('/'))
                .Select(static name => name[..(name.IndexOf('/') + 1)])
                .Append("BGM/")
                .Append("Boss/")
                .Distinct()
                .ToArray();
            var clips = Motions
                .Names.SelectMany(static machine => Motions.Machine(machine)!.Clips)
                .SelectMany(static clip => clip.Events)
                .Where(static call => call.Key is AnimationEvent.PlaySound)
                .Select(static call => call.Text!.Split('=')[0]);
            return
            [
                .. new[] { typeof(SoundHandler), typeof(FightMusic), typeof(PageServices) }
                    .SelectMany(Texts)
                    .Where(text => folders.Any(folder => text.StartsWith(folder) && text.Length > folder.Length))
                    .Concat(clips)
                    .Distinct()
                    .Order(),
            ];
        }
    }

    [Theory]
    [MemberData(nameof(ReferencedNames))]
    public void Every_referenced_sound_exists(string name) =>
        Assert.True(Resources.Exists<SoundClip>("Sound/" + name) || Resources.Exists<SoundClip>($"Sound/{name}1"), name);

    [Fact]
    public void No_two_sounds_are_the_same_and_none_is_silent_or_endless()
    {
        var sounds = Sounds
            .Names.AsParallel()
            .Select(static name => (Name: name, Resources.Load<SoundClip>("Sound/" + name)!.Samples))
            .ToArray();

        Assert.All(sounds, static sound => Assert.InRange(sound.Samples.Max(static sample => Math.Abs((int)sample)), 1000, short.MaxValue));
        Assert.All(sounds, static sound => Assert.InRange(sound.Samples.Length, 500, 6 * SoundClip.Rate));
        Assert.All(
            sounds,
            static sound => Assert.InRange(sound.Samples.Average(static sample => (double)sample) / short.MaxValue, -0.002, 0.002)
        );
        Assert.Empty(
            sounds
                .GroupBy(static sound =>
                    Convert.ToHexString(
                        System.Security.Cryptography.SHA256.HashData(
                            System.Runtime.InteropServices.MemoryMarshal.AsBytes<short>(sound.Samples)
                        )
                    )
                )
                .Where(static alike => alike.Count() > 1)
                .Select(static alike => string.Join(" = ", alike.Select(static sound => sound.Name)))
        );
    }

    private static IEnumerable<string> Texts(Type from)
    {
        using var file = new PEReader(File.OpenRead(from.Assembly.Location));
        var program = file.GetMetadataReader();
        for (var text = MetadataTokens.UserStringHandle(1); !text.IsNil; text = program.GetNextHandle(text))
            yield return program.GetUserString(text);
    }
}
