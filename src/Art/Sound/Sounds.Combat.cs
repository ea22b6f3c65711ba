/*
 * Lists the recipes for the sounds of fighting, from blades and guns to blasts, cries and the
 * undead. CombatSounds only builds the array; a sound is synthesised when somebody calls a
 * recipe's Make with a variant number. That number is all a recipe gets, and it feeds the pitches,
 * strengths and other arguments of the synths, which is how the variants of one name come to
 * differ. A recipe starts from one synth's buffer, lays others over it with Add at a moment and a
 * strength, and often ends with Level. Swing, Shot, Blast and their like are called without a
 * class name, partly thanks to the static usings.
 */
using static GreyBastion.Art.DestructionSynth;
using static GreyBastion.Art.GunSynth;
using static GreyBastion.Art.MeleeSynth;

namespace GreyBastion.Art;

/// <content>Melee hits, gunfire, explosions and voices.</content>
public static partial class Sounds
{
    /// <summary>
    /// Factors handed to VoiceSynth beside a pitch and independent of it: the first Man_Die_ asks
    /// for 112 + 11 = 123 with Man, the first Woman_Die_ for 205 + 12 = 217 with Woman. The Dying_
    /// recipes pass the same factor to Cry and to the Pant laid over it at 0.9, so that both layers
    /// are asked for with one voice; change them together. Some voices do not use these constants
    /// and will not follow a change here: the raiders pass 0.9 and 1.08 to Bark, the small follower
    /// passes 1.2 to Grunt, and the zombie calls take nothing but the variant number.
    /// </summary>
    private const float Man = 1,
        Woman = 1.16f,
        Boy = 1.25f;

    /// <summary>
    /// The count decides the names: HandgunFire_ with 1 becomes "HandgunFire_1", while Punch,
    /// without a count, keeps its bare name. Raising a count also carries the formulas further:
    /// Block_ gives Clash 0.45, 0.65 and 0.85, and a fourth variant would give it 1.05. Offsets
    /// such as n + 10 keep recipes apart: the second argument of Blast is 11 to 13 for Blast_, 21
    /// to 23 for Squib_ and 31 to 33 for Ground_, and no two calls share one. Order matters in a
    /// chain: in Armour the flesh hit is added after LowPass, so that call does not dull it.
    /// </summary>
    private static SoundRecipe[] CombatSounds() =>
        [
            new("Attack/Weapon_Light", 4, static n => Swing(0.12f, n).Level(0.6f)),
            new("Attack/Weapon_Heavy", 4, static n => Swing(0.85f, n).Level(0.38f)),
            new("Punch", static () => Fist(6).Level(0.55f)),
            new("Attack/Hit", 2, static n => FleshSynth.Hit(0.45f, n).LowPass(5200).Reverb(0.45f, 0.3f)),
            new("Attack/Hit_Shooting", static () => FleshSynth.Hit(0.15f, 5).Add(Stone(3), 0, 0.25f).LowPass(5200).Reverb(0.45f, 0.25f)),
            new("Attack/Sword_Hit", 5, static n => Cut(0.2f, n)),
            new("Attack/Heavy_Hit", 4, static n => Cut(0.9f, n).Level(1.15f)),
            new("Attack/Blood", 4, static n => FleshSynth.Wound(n)),
            new("Attack/Armour", 4, static n => Clash(0.55f, n + 4).LowPass(5200).Add(FleshSynth.Hit(0.5f, n), 0, 0.7f)),
            new(
                "Attack/Machine",
                3,
                static n =>
                    MachineSynth
                        .Slam(0.2f, n)
                        .Add(Spark(0.3f, n), 0.01f, 0.4f)
                        .LowPass(5200)
                        .Add(AudioBuffer.Thump(190, 84 + 3 * n, 0.05f), 0, 1.6f)
                        .Reverb(0.45f, 0.25f)
            ),
            new(
                "Attack/Critical",
                3,
                static n =>
                    FleshSynth
                        .Bone(n)
                        .Add(AudioBuffer.Thump(210, 52, 0.06f), 0, 0.7f)
                        .Add(FleshSynth.Hit(0.9f, n + 3))
                        .Add(AudioBuffer.Steel(520, 0.1f, n, 3600), 0, 0.3f)
                        .LowPass(5200)
                        .Reverb(0.45f, 0.25f)
                        .Level(1.15f)
            ),
            new(
                "Attack/Kill",
                3,
                static n =>
                    AudioBuffer
                        .Thump(150, 44, 0.09f)
                        .Gain(0.7f)
                        .Add(FleshSynth.Wound(n + 6))
                        .Add(FleshSynth.Hit(1, n + 8))
                        .Add(FleshSynth.Bone(n), 0.03f, 0.9f)
                        .Level(1.1f)
            ),
            new(
                "Attack/CounterAttackOK",
                static () => Clash(0.3f, 3).Add(AudioBuffer.Steel(880, 0.28f, 4, 3600), 0.01f, 0.5f).Add(AudioBuffer.Thump(300, 60, 0.05f), 0, 0.8f).Level(1.2f)
            ),
            new("Attack/Draw", 2, static n => Draw(n).Level(0.4f)),
            new("Block", static () => Stone(2).Add(Clash(0.5f, 1), 0, 0.5f).Level(0.8f)),
            new("IvoSound/Block_", 3, static n => Clash(0.25f + 0.2f * n, n).Add(Wood(190 - 20 * n, 0.03f, n), 0, 0.8f)),
            new(
                "IvoSound/Shield_",
                2,
                static n =>
                    AudioBuffer
                        .Tone(0.5f, t => 190 + 260 * MathF.Min(1, t * 5), 0.6f, 0.5f, 0.5f, 0.3f, 0.3f)
                        .Flutter(60, 0.4f, n)
                        .Swell(0.02f, 0.35f)
                        .Add(MachineSynth.Hiss(0.4f, n), 0, 0.6f)
                        .Level(0.7f)
            ),
            new("IvoSound/Whoosh_", 2, static n => Swing(0.6f + 0.2f * n, n + 4).Level(0.7f)),
            new("HandgunFire_", 1, static n => Shot(0.12f, n).Level(1.25f)),
            new("Gun/Pistol_Fire_", 3, static n => Shot(0.15f, n + 3).Add(Casing(n), 0.42f, 0.05f).Level(1.3f)),
            new("RifleFire_", 1, static n => Shot(0.5f, n).Level(1.35f)),
            new("Gun/Rifle_Fire_", 3, static n => Shot(0.45f, n + 3).Add(Casing(n + 3), 0.45f, 0.05f).Level(1.4f)),
            new("IvoSound/Gun_Smg_", 3, static n => Shot(0.04f, n + 7).Level(1.1f)),
            new("Gun/Rifle_NoAmmo", static () => Empty(2).Level(0.6f)),
            new("Gun/Pistol_Reload", static () => Reload(0, 2).Level(0.5f)),
            new("Gun/Rifle_Reload", static () => Reload(0.7f, 5).Level(0.6f)),
            new("Gun/Cannon_", 2, static n => Shot(0.9f, n + 10).Level(1.4f)),
            new(
                "Gun/Rocket_",
                2,
                static n =>
                    MachineSynth
                        .Hiss(0.7f, n)
                        .Gain(1.4f)
                        .Add(Shot(0.2f, n + 4), 0, 0.5f)
                        .Add(AudioBuffer.Noise(0.9f, n).LowPass(static t => 700 + 900 * t).Swell(0.05f, 0.7f), 0, 1.2f)
                        .Level(0.9f)
            ),
            new("Weapon_Laser_", 2, static n => Beam(n)),
            new("Explosion", static () => Blast(0.7f, 1).Level(1.6f)),
            new("Environment/Blast_", 3, static n => Blast(0.6f + 0.1f * n, n + 10).Level(1.6f)),
            new("Environment/Squib_", 3, static n => Blast(0.1f, n + 20).Level(1.1f)),
            new(
                "Environment/Ground_",
                3,
                static n => FootstepSynth.Thud(n + 3).Add(Blast(0.2f, n + 30), 0, 0.8f).Add(Rubble(0.8f, 30, n), 0.05f, 1.2f).Level(1.4f)
            ),
            new(
                "Environment/Fireball_",
                2,
                static n => Fire(1.2f, n + 4).Shape(static t => MathF.Exp(-t * 1.8f)).Gain(1.6f).Add(Blast(0.3f, n + 40), 0, 0.6f).Level(1.2f)
            ),
            new("Environment/Spark_", 2, static n => Spark(0.6f, n + 2).Level(0.9f)),
            new("Environment/Lightning_", 2, static n => Spark(0.8f, n + 6).Add(Blast(0.4f, n + 50), 0.02f, 0.9f).Level(1.5f)),
            new(
                "Environment/Thunderbolt_",
                1,
                static n => Spark(1, n + 9).Shape(static t => t * t).Add(Spark(0.8f, n + 11), 0.98f, 1.2f).Add(Blast(0.6f, n + 55), 1, 1.4f).Level(1.5f)
            ),
            new(
                "Environment/Ice_",
                2,
                static n => Shatter(n + 4).Add(Blast(0.15f, n + 60), 0, 0.6f).Add(FootstepSynth.Boot(FloorMaterial.Snow, 1, n), 0, 0.8f).Level(1.2f)
            ),
            new("ThrowableItem_FireExplosion", static () => Blast(0.4f, 2).Add(Fire(1.6f, 2), 0.1f, 0.8f).Level(1.5f)),
            new("ThrowableItem_Molotov", static () => Shatter(2).Add(Fire(1.4f, 3), 0.05f, 1.4f).Level(1.1f)),
            new("ThrowableItem_HitOnGround", static () => MachineSynth.Click(620, 4).Add(FootstepSynth.Boot(FloorMaterial.Stone, 1, 3), 0, 0.7f).Level(0.6f)),
            new("ThrowableItem_BreakingIce", static () => Shatter(1).Add(FootstepSynth.Boot(FloorMaterial.Snow, 1, 3), 0.02f, 0.8f)),
            new("ThrowableItem_TurretTransformation", static () => MachineSynth.Gate(0.6f, 0.1f, 4).Add(MachineSynth.Hiss(0.4f, 2), 0.2f, 0.8f).Level(0.7f)),
            new("FallingLightning", static () => Spark(0.9f, 1).Add(Blast(0.5f, 5), 0.02f, 0.8f).Level(1.5f)),
            new("IvoSound/Flame_4S", static () => Fire(4, 1).Level(0.8f)),
            new("Dead/Man_Die_", 5, static n => VoiceSynth.Cry(112 + 11 * n, Man, n).Level(0.9f)),
            new("Dead/Woman_Die_", 7, static n => VoiceSynth.Cry(205 + 12 * n, Woman, n).Level(0.85f)),
            new("Dead/Boy_Die_", 1, static n => VoiceSynth.Cry(285, Boy, n).Level(0.8f)),
            new("Dying_Male_", 2, static n => VoiceSynth.Cry(98 + 7 * n, Man, n + 5).Add(VoiceSynth.Pant(Man, n), 0.9f, 0.35f).Level(0.8f)),
            new("Dying_Female_", 2, static n => VoiceSynth.Cry(190 + 14 * n, Woman, n + 5).Add(VoiceSynth.Pant(Woman, n), 0.9f, 0.35f).Level(0.8f)),
            new("Voice/Man_Hurt_", 4, static n => VoiceSynth.Grunt(135 + 9 * n, Man, n).Level(0.7f)),
            new("Voice/Woman_Hurt_", 4, static n => VoiceSynth.Grunt(245 + 13 * n, Woman, n).Level(0.65f)),
            new("Voice/Hero_Hurt_", 5, static n => VoiceSynth.Effort(118 + 7 * n, Man, n).Level(0.7f)),
            new("Voice/Heroine_Hurt_", 5, static n => VoiceSynth.Effort(212 + 10 * n, Woman, n).Level(0.65f)),
            new("Voice/Raider_Hurt_", 5, static n => VoiceSynth.Bark(92 + 6 * n, 0.9f, n).Level(0.75f)),
            new("Voice/Raider_Woman_Hurt_", 5, static n => VoiceSynth.Bark(176 + 9 * n, 1.08f, n).Level(0.7f)),
            new("Voice/Follower/Female_Follow_Small_Hurt_", 2, static n => VoiceSynth.Grunt(290 + 20 * n, 1.2f, n + 2).Level(0.6f)),
            new("Voice/Man_Pant_", 2, static n => VoiceSynth.Pant(Man, n).Level(0.3f)),
            new("Voice/Woman_Pant_", 2, static n => VoiceSynth.Pant(Woman, n).Level(0.3f)),
            new("PotionDrink", static () => FleshSynth.Gulps().Level(0.7f)),
            new("zombie/Zombie", 7, static n => VoiceSynth.Moan(n).Level(0.75f)),
            new("zombie/Shriek_", 3, static n => VoiceSynth.Shriek(n).Level(0.9f)),
            new("zombie/Snarl_", 4, static n => VoiceSynth.Snarl(n).Level(0.8f)),
            new("zombie/Roar_", 2, static n => VoiceSynth.Roar(n).Level(1.2f)),
        ];
}
