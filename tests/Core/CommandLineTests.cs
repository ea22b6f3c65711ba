using System.CommandLine.Parsing;
using GreyBastion.Desktop;

namespace GreyBastion.Tests;

public sealed class CommandLineTests
{
    [Theory]
    [InlineData("", null)]
    [InlineData("--mission 100101 --level 0 --tools --frames 3", null)]
    [InlineData("--scene duel-1", null)]
    [InlineData("bench rooms frames --floor 2", null)]
    [InlineData("studio play home o.png --script \"-W 30\" --frames 0 --size 640x400", null)]
    [InlineData("studio template A B o.png --at -1,2.5,0 --heading -30", null)]
    [InlineData("--mission abc", "'abc'")]
    [InlineData("--mission 100199", "'100199'")]
    [InlineData("--scene nowhere", "'nowhere'")]
    [InlineData("--level 5", "from 0 to 4")]
    [InlineData("--frames", "--frames")]
    [InlineData("--fast", "--fast")]
    [InlineData("bench nothing", "nothing")]
    [InlineData("studio play nowhere o.png", "'nowhere'")]
    [InlineData("studio room 400101", "PNG file")]
    [InlineData("studio page Scenes/bag o.png --zoom 2", "Unknown option --zoom")]
    [InlineData("studio page Scenes/bag o.png --size big", "'big'")]
    public void Invalid_input_is_named_in_the_error(string line, string? error)
    {
        var errors = CommandLine.Parse([.. CommandLineParser.SplitCommandLine(line)]).Errors;
        if (error == null)
            Assert.Empty(errors);
        else
            Assert.Contains(errors, found => found.Message.Contains(error));
    }
}
