using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>Lets the player choose a portrait from those he owns.</summary>
public sealed class QP_ChangeHeadIcon : DialogPage
{
    private const int FreeIcon = 7523,
        PerRow = 5;
    private const float CellSize = 88;
    private readonly Grid grid = new(CellSize, CellSize);

    /// <summary>The chooser.</summary>
    public QP_ChangeHeadIcon()
        : base(BagTexts.Portrait, 556)
    {
        if (!Profile.headIconID.Contains(FreeIcon))
            Profile.headIconID.Add(FreeIcon);
        var rows = Math.Min(4, (Profile.headIconID.Count + PerRow - 1) / PerRow);
        Content =
        [
            new ScrollView
            {
                Height = rows * (CellSize + Style.Space) + 8,
                Padding = 4,
                Children = [grid],
            },
        ];
        Buttons =
        [
            new TextButton(CommonTexts.Ok)
            {
                IsMain = true,
                Clicked = Close,
                Sound = null,
            },
        ];
    }

    private static UserProfile Profile => SaveDataManager.GetProfile();

    /// <summary>A portrait's picture. The free one shows the warrior himself.</summary>
    public static Picture? PictureOf(int id) =>
        id == FreeIcon ? LookPictures.OfWarrior(StaticHelper.GetCurrentWarrior()) : Sprites.GetSpriteDirectly(id);

    /// <inheritdoc/>
    public override void Refresh() =>
        grid.SetChildren(
            Profile.headIconID.Select(id => new ItemFrame
            {
                Picture = PictureOf(id),
                IsSelected = id == Profile.UsingIconId,
                Clicked = () => Choose(id),
            })
        );

    private void Choose(int id)
    {
        Profile.UsingIconId = id;
        SaveDataManager.SaveUserProfile_Locally();
        Refresh();
    }
}
