namespace GreyBastion.Game;

/// <summary>Lays out skill buttons by a text: "1" is a button, "0" an empty place and ";" the next line.</summary>
internal sealed class SkillTreeGenerator(Func<Element> clone, float xSpace, float ySpace) : Group
{
    /// <summary>Adds the buttons of a layout to those that are there.</summary>
    public void GenerateButton(string pointPosition)
    {
        foreach (var (y, line) in pointPosition.Split(';').Index())
        foreach (var (x, _) in line.Where(static mark => mark is '0' or '1').Index().Where(static place => place.Item == '1'))
        {
            var button = Add(clone());
            (button.Name, button.Left, button.Top) = ("Button_Skill", x * xSpace, y * ySpace);
        }
    }
}
