/*
 * Builds character figures from the game's tables and from recipes and checks the resulting meshes
 * for faults that would be seen on screen. Fault holds the general checks and returns a reason or
 * null; ClothArea measures the surface that must survive in coarser meshes. The other tests look
 * at one risk each, such as hair above a hat, legs that merge or drawing held up by a mesh. Many
 * figures are built in parallel and gathered with their ids or paths, so that a failure names the
 * culprit.
 */
namespace GreyBastion.Tests;

/// <summary>Every character in the tables has a valid body mesh.</summary>
public class BodyTests
{
    /// <summary>
    /// Fault requires each figure to have attach nodes of these names.
    /// </summary>
    private static readonly string[] nodes = ["WeaponNode_Right", "WeaponNode_Left", "HpBarPoint", "RightLegAdjust", "LeftLegAdjust"];

    [Fact]
    public void Every_character_in_the_tables_has_a_valid_body()
    {
        // An alternate model takes the place of the boss's own id; 0 or less means there is none.
        var bosses = StaticBossData.bossMap.Values.Select(static boss => boss.alternateModel > 0 ? boss.alternateModel : boss.id);
        var people = Enum.GetValues<NPCType>().Select(static person => (int)person);
        // Ids are made distinct before they become paths, as an enemy, a unit and a boss may share
        // a body.
        var all = EnemyUnit
            .All.Concat(StaticEnemyData.enemyMap.Values.Select(static enemy => enemy.prefabId))
            .Concat(bosses)
            .Distinct()
            .Select(static id => $"Prefabs/Enemy/{id}")
            .Concat(people.Select(static id => $"Prefabs/NPC/{id}"))
            .Concat(Enumerable.Range(1, 6).Select(static number => $"Prefabs/Follower/Follower_{number}"))
            .ToArray();

        var faults = all.AsParallel()
            .Select(static path => (path, Fault: Fault(Resources.Load<Figure>(path)!)))
            .Where(static one => one.Fault != null)
            .ToArray();

        Assert.Equal([], faults);
        // Guards the check above, which would pass on empty tables without having looked at
        // anything.
        Assert.True(all.Length > 150);
    }

    [Fact]
    public void Every_wearable_item_has_a_model()
    {
        var worn = StaticWeaponData
            .equipMap.Values.Where(static item =>
                item.equipType is EquipmentType.Helmet or EquipmentType.Chest or EquipmentType.Legs or EquipmentType.Cloak
            )
            .Select(static item => item.itemId);

        Assert.All(worn, static id => Assert.True(Wardrobe.Has(id), $"{id}"));
    }

    [Fact]
    public void Capes_and_tops_stay_whole_in_coarser_meshes()
    {
        const int cape = 15005;
        var worn = StaticWeaponData.equipMap.Values;
        // Cloaks are tried alone, and each top under one fixed cape, so that both layers are
        // measured together. A mesh is torn if any coarser level has lost more than 0.5 square
        // metres against the finest.
        var torn = worn.Where(static item => item.equipType == EquipmentType.Cloak)
            .Select(static item => new BodyRecipe { Cloak = item.itemId })
            .Concat(
                worn.Where(static item => item.equipType == EquipmentType.Chest)
                    .Select(static item => new BodyRecipe { Chest = item.itemId, Cloak = cape })
            )
            .AsParallel()
            .Select(static recipe => (recipe, Mesh: Figures.Uncached(recipe).Shape.Fine))
            .Where(static one => one.Mesh.Lods.Any(coarser => ClothArea(coarser) < ClothArea(one.Mesh) - 0.5f))
            .Select(static one => (one.recipe.Chest, one.recipe.Cloak));

        Assert.Empty(torn);
    }

    [Fact]
    public void A_drummer_keeps_his_drum_in_coarser_meshes()
    {
        const int drummer = 20024;
        var fine = Figures.EnemyUncached(drummer).Shape.Fine;

        // Allows a loss of 1 square metre, so only a large part that goes missing fails.
        Assert.DoesNotContain(fine.Lods, coarser => ClothArea(coarser) < ClothArea(fine) - 1);
    }

    /// <summary>
    /// Adds up triangle areas, each half the length of the cross product of two edges: two edges of
    /// 1 at a right angle give 0.5. Every three indices form a triangle, and its first corner alone
    /// decides whether it is hair and left out.
    /// </summary>
    private static float ClothArea(MeshData mesh) =>
        mesh
            .Indices.Select(index => mesh.Vertices[index])
            .Chunk(3)
            .Where(static corners => corners[0].Surface.Grain != Grain.Hair)
            .Sum(static corners =>
                Vector3.Cross(corners[1].Position - corners[0].Position, corners[2].Position - corners[0].Position).Length() / 2
            );

    [Fact]
    public void No_hair_style_sticks_out_at_the_top_of_a_hat()
    {
        // A colour without any green, so that hair can be told from the hat by that channel alone.
        var dyed = new Colour(1, 0, 1);
        var worn =
            from hat in (int[])[12001, 12002, 12003, 12005, 12010, 12015, 12023, 12031]
            from hair in Enumerable.Range(101, 6)
            from female in (bool[])[false, true]
            select new BodyRecipe
            {
                Helmet = hat,
                Hair = hair,
                Female = female,
                HairColour = dyed,
            };

        // Only the highest vertex counts. If it has no green, hair has come through the top of the
        // hat.
        Assert.All(
            worn.AsParallel()
                .Select(static recipe =>
                    (recipe, Top: Figures.Uncached(recipe).Shape.Rough.Vertices.MaxBy(static vertex => vertex.Position.Y))
                ),
            static one => Assert.True(one.Top.Surface.Albedo.G > 0.01f, $"{one.recipe.Helmet} {one.recipe.Hair} {one.recipe.Female}")
        );
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Every_shape_value_changes_the_body_and_breaks_it_at_neither_end(bool female)
    {
        Assert.All(
            Enum.GetValues<BodyShape>(),
            shape =>
            {
                var (low, high) = (Make(shape, 0), Make(shape, 1));

                // Reports the fault of the low end first and looks at the high end only if there
                // is none.
                Assert.Null(Fault(low) ?? Fault(high));
                // Fails a shape value that has no effect on the mesh.
                Assert.False(low.Shape.Rough.Vertices.SequenceEqual(high.Shape.Rough.Vertices));
            }
        );
        Assert.True(Make(BodyShape.Height, 1).Shape.Rough.Bounds.High.Y - Make(BodyShape.Height, 0).Shape.Rough.Bounds.High.Y > 0.15f);

        Figure Make(BodyShape shape, float value) => Figures.Of(new() { Female = female, Shape = ShapeValues.Neutral.With(shape, value) });
    }

    [Fact]
    public void The_thickest_and_closest_legs_do_not_merge()
    {
        var body = Figures.Of(
            new() { Shape = ShapeValues.Neutral.With((BodyShape.LegSeparation, 0), (BodyShape.LowerWeight, 1), (BodyShape.LowerMuscle, 1)) }
        );
        // The rest height of the lower leg's joint is the knee, so the search below stays clear of
        // the thighs, which may touch.
        var (mesh, knee) = (body.Shape.Rough, body.Skeleton.Rest[Humanoid.RightLeg].Y);

        var triangles = mesh.Indices.Select(index => mesh.Vertices[index].Position).Chunk(3);

        // Looks for a triangle that bridges both legs, with corners at x = -0.01 and 0.02 for
        // example. A corner at exactly 0 belongs to neither side.
        Assert.DoesNotContain(
            triangles,
            corners =>
                corners.All(corner => corner.Y < knee + 0.05f)
                && corners.Any(static corner => corner.X < 0)
                && corners.Any(static corner => corner.X > 0)
        );
    }

    [Fact]
    public void Drawing_never_waits_for_a_body_mesh()
    {
        using var letGo = new ManualResetEventSlim();
        // Fetched before the order is placed, so that the builder has nothing to wait for but the
        // signal.
        var body = Figures.EnemyUncached(30001).Shape;
        // The builder blocks until the signal is set. The time limit ends it if the test fails
        // before that.
        var order = new AsyncMesh(
            _ => letGo.Wait(TimeSpan.FromSeconds(20)) ? body.Rough : throw new TimeoutException(),
            body.Bounds.Low,
            body.Bounds.High
        );

        // The builder cannot have finished here, so getting null back shows that asking does not
        // wait for it.
        Assert.Null(order.BestAvailable(level: 0));
        letGo.Set();

        // The mesh arrives some time after the signal, hence the polling.
        Assert.True(SpinWait.SpinUntil(() => order.BestAvailable(level: 0) == body.Rough, TimeSpan.FromMinutes(1)));
    }

    /// <summary>
    /// Returns the first fault found, or null for a valid figure.
    /// </summary>
    private static string? Fault(Figure figure)
    {
        var mesh = figure.Shape.Rough;
        if (nodes.FirstOrDefault(name => figure.Nodes.All(node => node.Name != name)) is { } missing)
            return "has no " + missing;
        // A mesh without skin data differs in length here and returns before Any would read it.
        // The four weights of a vertex must add up to 1, or it would be drawn out of place.
        if (
            mesh.Skin?.Length != mesh.Vertices.Length
            || mesh.Skin.Any(static skin => MathF.Abs(skin.Weights.X + skin.Weights.Y + skin.Weights.Z + skin.Weights.W - 1) > 0.01f)
        )
            return "is not carried by its joints";
        // The squared length is not finite as soon as one coordinate is not. The negated
        // comparison also catches normals that are not numbers.
        if (
            mesh.Vertices.Any(static vertex =>
                !float.IsFinite(vertex.Position.LengthSquared()) || !(MathF.Abs(vertex.Normal.Length() - 1) < 0.01f)
            )
        )
            return "has broken corners";
        // A figure 1.8 m tall must reach between 1.58 and 2.97 m high and be no more than 3.24 m
        // wide.
        var (low, high) = mesh.Bounds;
        // The tank stoops to nine tenths of his height, and bosses carry masts and wings.
        if (low.Y < -0.1f || high.Y < figure.Height * 0.88f || high.Y > figure.Height * 1.65f || high.X - low.X > figure.Height * 1.8f)
            return $"reaches from {low} to {high}, being {figure.Height} m tall";
        // Both limits are themselves allowed: 1500 and 14000 corners pass.
        return mesh.Vertices.Length is < 1500 or > 14000 ? $"has {mesh.Vertices.Length} corners" : null;
    }
}
