using System.Collections.Concurrent;
using System.Globalization;
using System.Reflection;

namespace GreyBastion.Domain;

/// <summary>The stories of the basement. Each language may have its own table, and English serves for all others.</summary>
public static class StoryTable
{
    private const string QuestionKind = "3";

    private static readonly ConcurrentDictionary<string, IReadOnlyDictionary<int, GameStory>> cache = new();

    /// <summary>All stories by id, in the order of the table.</summary>
    public static IReadOnlyDictionary<int, GameStory> Of(string language) =>
        cache.GetOrAdd(
            language,
            static language =>
            {
                var assembly = Assembly.GetExecutingAssembly();
                using var file = assembly.GetManifestResourceStream($"Texts/{language}/Story");
                return file == null ? Of("EN") : Read(new StreamReader(file).ReadToEnd());
            }
        );

    /// <summary>
    /// Reads rows of columns that tabs divide. The first column says what a row holds; unknown rows are comments. Spreadsheets fill rows up
    /// with empty columns.
    /// </summary>
    public static IReadOnlyDictionary<int, GameStory> Read(string text)
    {
        var stories = new Dictionary<int, GameStory>();
        var story = new GameStory();
        foreach (var row in text.Split('\n').Select(static row => row.TrimEnd('\r').Split('\t')))
            switch (row)
            {
                case ["StoryID", var id, ..]:
                    stories.Add(Number(id), story = new GameStory { gameStoryId = Number(id) });
                    break;
                case ["StoryTitle", var title, ..]:
                    story.gameStoryTitle = title;
                    break;
                case ["QuestID", var mission, ..]:
                    story.gameQuestId = Number(mission);
                    break;
                case ["NPC", var speaker, ..]:
                    story.gameStoryNPCNAme = Enum.Parse<NPCType>(speaker);
                    break;
                case ["D", var dialogue, var kind, var words, .. var answers]:
                    if (!story.gameStorySpeech.TryGetValue(Number(dialogue), out var lines))
                        story.gameStorySpeech.Add(Number(dialogue), lines = []);
                    lines.Add(
                        new(words, kind == QuestionKind ? [.. answers.Where(static answer => !string.IsNullOrWhiteSpace(answer))] : [])
                    );
                    break;
            }
        return stories;
    }

    private static int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);
}
