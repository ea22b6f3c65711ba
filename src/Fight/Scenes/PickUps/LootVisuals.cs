using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>Creates the visuals of loot: a hovering model, and a light in the colour of its rarity.</summary>
internal static class LootVisuals
{
    private const float Length = 0.72f,
        SmallLength = 0.3f,
        Largest = 2;

    public static Colour ColourOf(RarityType rarity) => Palette.Rarity[Math.Clamp((int)rarity, 1, Palette.Rarity.Length) - 1];

    /// <summary>Coins, bullets or healing.</summary>
    public static SceneObject Of(CollectItemHandler item) =>
        item.type switch
        {
            CollectItemType.Coin => Create(
                LootMeshes.Coin,
                Palette.Price,
                $"{GameLanguageManager.GetStringById(CommonTexts.Coins)} ×{item.coin:n0}",
                SmallLength,
                isOnEdge: true
            ),
            CollectItemType.Healing => Create(LootMeshes.Orb, Palette.Gain, "", SmallLength),
            _ => Create(
                item.item?.itemType == ItemType.GunAmmo ? LootMeshes.PistolRounds : LootMeshes.RifleRounds,
                ColourOf(item.item?.itemRarity ?? RarityType.Worn),
                NameOf(item.item),
                SmallLength
            ),
        };

    /// <summary>A dropped item.</summary>
    public static SceneObject Of(GameItem item)
    {
        var colour = ColourOf(item.itemRarity);
        var (mesh, tint) = item.itemType switch
        {
            ItemType.Weapon when Resources.Load<WeaponModel>($"Prefabs/Weapon/{item.itemId}") is { } weapon => (weapon.Mesh, Colour.White),
            ItemType.Equipment => (LootMeshes.Armour, Colour.White.Mix(colour, 0.3f)),
            ItemType.NormalRune or ItemType.EquipRune or ItemType.ForgeStone or ItemType.EnergyStone or ItemType.GameGem => (
                LootMeshes.Stone,
                colour
            ),
            ItemType.Card => (LootMeshes.Card, Colour.White),
            _ => (LootMeshes.Parts, Colour.White),
        };
        // As many dots as the rarity has grades, like the beads of its cell in the bag.
        var name = $"{NameOf(item)} {new string('•', CommonUtil.ConvertRarityToInt(item.itemRarity))}";
        var look = Create(mesh, colour, name, Length, tint: tint);
        look.Attach(new ParticleEffect { Data = Resources.Load<EffectData>("Prefabs/Effects/LootLight")!, Tint = colour });
        look.Attach(
            new Lamp
            {
                Colour = colour,
                Range = 2.5f,
                Strength = 0.9f,
            }
        );
        return look;
    }

    private static string NameOf(GameItem? item) =>
        item == null ? "" : GameLanguageManager.GetStringById(item.itemId) + (item.carryNumber > 1 ? $" ×{item.carryNumber:n0}" : "");

    private static SceneObject Create(MeshData mesh, Colour colour, string name, float length, bool isOnEdge = false, Colour? tint = null)
    {
        var (low, high) = mesh.Bounds;
        var size = MathF.Min(Largest, length / (high - low).Length());
        var shown = new SceneObject("Thing")
        {
            LocalScale = new(size),
            LocalRotation =
                isOnEdge ? Angles.Rotation(90, 0, 0)
                : high.Y - low.Y > 0.6f ? Angles.Rotation(0, 0, 35)
                : Quaternion.Identity,
            Components =
            [
                new MeshRenderer
                {
                    Mesh = mesh,
                    Tint = tint ?? Colour.White,
                    Rim = colour,
                    RimWidth = 0.5f,
                    Pulse = 0.8f,
                },
            ],
        };
        shown.LocalPosition = -Vector3.Transform((low + high) / 2 * size, shown.LocalRotation);
        return new SceneObject("Look")
        {
            Components = [new LootHover()],
            Children =
            [
                new SceneObject("Turning") { Children = [shown] },
                new SceneObject("Name")
                {
                    LocalPosition = new(0, 0.95f, 0),
                    Components =
                    [
                        new FloatingText
                        {
                            Text = name,
                            Colour = colour,
                            Size = 19,
                            KeepsSize = true,
                        },
                    ],
                },
            ],
        };
    }
}
