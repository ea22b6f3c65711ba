using static GreyBastion.Domain.SkillTreeType;

namespace GreyBastion.Tests;

public class SkillTreeTests
{
    [Fact]
    public void Every_passive_skill_has_a_row_an_effect_its_texts_and_a_place_on_the_map()
    {
        using var game = new Session(missionId: MapManager.Hub);
        game.CloseOffers();
        var skills = Enum.GetValues<SkillTreeType>().Where(static skill => skill is > None and < Skill_Combo4).ToArray();
        Assert.All(
            skills,
            static skill =>
            {
                Assert.True(SkillTreeNodes.All.ContainsKey(skill), $"{skill} has no row in {nameof(SkillTreeNodes)}.");
                var (title, description) = (SkillDescriptions.Title(skill), SkillDescriptions.Description(skill));
                Assert.True(GameLanguageManager.HasThisLine(title), $"{skill} has no title, text {title}.");
                Assert.True(GameLanguageManager.HasThisLine(description), $"{skill} has no description, text {description}.");
                Assert.True(
                    GameLanguageManager.GetStringById(description).Contains("<VALUE>"),
                    $"The description of {skill}, text {description}, doesn't say its <VALUE>."
                );
                Assert.True(!SheetWith(skill, level: 1).Equals(SheetWith(skill, level: 0)), $"{skill} changes no stat.");
                Session.Profile.userSkillTree[skill] = new() { level = SkillTreeServerManager.getMaxSkillLevel(skill) };
            }
        );

        var page = new UISkillTreeHandler();
        page.Open();
        game.Run(1);
        var slots = page.VisibleElements()
            .OfType<Button>()
            .Where(slot => skills.Any(skill => slot.Name.StartsWith($"{skill} ", StringComparison.Ordinal)))
            .ToArray();
        Assert.All(
            slots,
            slot =>
            {
                var other = slots.FirstOrDefault(other => other != slot && other.Bounds.Overlaps(slot.Bounds));
                Assert.True(other == null, $"{slot.Name} lies on {other?.Name}.");
            }
        );
    }

    [Fact]
    public void A_branch_has_its_price_in_stars_and_a_reset_spares_combat_skills()
    {
        const int Stars = 204;
        using var world = new World();
        var profile = UserIntroManager.InitializeNewPlayer(1);
        for (var mission = 0; mission < Stars / 3; mission++)
            profile.userMissionData[100_000 + mission] = MissionRules.ThreeStars;
        (profile.userGem, profile.userSkillTree[Skill_Grenade]) = (120, new() { level = 2 });

        Assert.NotNull(SkillTreeServerManager.HandlerSkillTreeUpgradeMessage(profile, ExtraATK));
        var bought = new[] { ExtraHP, ExtraATK, ExtraDEF }.Select(skill =>
            Enumerable.Range(0, 7).Count(_ => SkillTreeServerManager.HandlerSkillTreeUpgradeMessage(profile, skill) == null)
        );
        Assert.Equal([5, 5, 6], bought);
        Assert.Equal(0, SkillTreeServerManager.FreeStars(profile));

        SkillTreeServerManager.HandlerSkillTreeResetMessage(profile);
        Assert.Equal(
            (Stars, 0, 2),
            (SkillTreeServerManager.FreeStars(profile), (int)profile.userGem, profile.userSkillTree[Skill_Grenade].level)
        );
    }

    private static WarriorInfo SheetWith(SkillTreeType skill, int level) =>
        FormulaManagerNew.CalculatePlayerAbilitiesValue(
            StaticHelper.GetCurrentWarrior(),
            FormulaManagerNew.WeaponInHand,
            new() { [skill] = new() { level = level } }
        ) with
        {
            unlockedTalents = 0,
        };
}
