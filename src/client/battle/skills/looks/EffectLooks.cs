/*
 * Turns the path of a battle effect into an object painted by code. Build cuts the folder off the
 * path, looks for the first row of Families whose word occurs in the rest, and hands that row's
 * paint method a brush over a new detached root, coloured by the element in the name or else by
 * the row's usual one. The paint methods fill the root through the brush and return nothing. A new
 * look therefore needs a paint method and a row, and the row must stand above any whose word is
 * part of its own.
 */
using static Veylorn.EffectElement;

namespace Veylorn;

/// <summary>
/// The game's own battle effects. A word in an effect's name tells its family, another its element; "BtEffect_SP_Bomb1_Ice" is the round blast
/// in ice. All face the enemy's side, and their origin lies a little above the feet of whom they are shown on.
/// </summary>
public static partial class EffectLooks
{
    /// <summary>
    /// Build cuts off exactly this many characters, so the closing slash belongs to it; without it,
    /// names would begin with a slash.
    /// </summary>
    const string Folder = "Effect/Prefab/";

    /// <summary>Heights on a body of the usual size.</summary>
    const float Feet = -0.3f, Chest = 0.4f, Head = 1.3f;

    /// <param name="Usual">Its element when the name tells none.</param>
    sealed record Family(string Word, EffectElement Usual, Action<EffectBrush> Paint);

    /// <summary>The first row whose word is in the name counts.</summary>
    static readonly Family[] Families =
    [
        // On a unit
        new("HT_Normal", Plain, Hit),
        new("HT_StatusGuard", Steel, Guard),
        new("HT_StatusPoison", Poison, b => Affliction(b, "skull")),
        new("HT_StatusParalysis", Slow, b => Affliction(b, "swirl")),
        new("NM_Down", Plain, Dizzy),
        new("NM_Heal", Life, b => Heal(b, 0.7f)),
        new("SP_Heal", Life, b => Heal(b, 1.1f)),
        new("HealTarget", Life, b => Heal(b, 0.9f)),
        new("PowerUp", Fire, b => Arrows(b, EffectStrokes.Up)),
        new("PowerDown", Ice, b => Arrows(b, EffectStrokes.Down)),
        new("AntiChainRateUp", Dark, b => Arrows(b, EffectStrokes.Down)),
        new("BarrierShield2", Plain, SteelDome),
        new("BarrierShield3", Steel, Mirror),
        new("BarrierShield4", Arcane, Mirror),
        new("Reflection_Damage", Plain, Mirror),
        new("BarrierShield", Steel, Barrier),
        new("BE_Drain", Life, Drain),
        new("Enchant", Plain, Enchant),
        new("Drop_Sweat", Ice, Sweat),
        new("Mark_Gold", Plain, Medal),
        new("Mark_Silver", Steel, Medal),
        new("Aura_Charge_a", Steel, Gathering),
        new("OT_Aura_L", Steel, Gathering),
        new("Aura", Plain, Aura),

        // Swings, which clips call for
        new("NM_Swing", Plain, Swing),
        new("NM_Stab", Plain, Stab),
        new("NM_Bump", Plain, Bump),
        new("SP_Slash_", Plain, Slash),
        new("SP_Thrust", Plain, Thrust),
        new("SP_Whirl", Plain, Whirl),
        new("SP_Stomp", Plain, Stomp),
        new("SP_Cast_Life", Life, Cast),
        new("SP_Cast", Arcane, Cast),
        new("SP_Tempest", Arcane, Tempest),
        new("SP_Taunt", Fire, Taunt),

        // From above
        new("MagicFall", Arcane, Meteor),
        new("Thunderbolt_02", Plain, Storm),
        new("Thunderbolt_01", Plain, b => Lightning(b, RainLands, 1)),
        new("ArrowRain", Plain, b => Rain(b, "arrow", 1.2f, 7)),
        new("SpearRain", Steel, b => Rain(b, "lance", 2, 3)),
        new("GunRain", Plain, b => Rain(b, "streak", 0.14f, 12, aspect: 8)),
        new("ikasumiRain", Dark, b => Rain(b, "smoke", 0.6f, 6)),
        new("DorrowRain", Slow, b => Rain(b, "bubble", 0.5f, 7)),
        new("SlashRain", Steel, Slashes),
        new("MagicRain", Arcane, b => Drop(b, "twinkle")),
        new("HighExplosive", Earth, b => Drop(b, "shell")),

        // Blasts and breaths
        new("Bomb1", Plain, b => Blast(b, 1.5f)),
        new("Bomb2", Plain, CrossBlast),
        new("MagicExplosion", Arcane, b => Blast(b, 1)),
        new("FireGeyser", Fire, b => Geyser(b, 0, 0)),
        new("MagicH_", Plain, Pillar),
        new("Shoutei", Plain, ShockWave),
        new("ChainImpact_b", Arcane, Echo),
        new("BreathDD", Poison, b => RowBreath(b, EffectStrokes.Ahead, 0)),
        new("_dd", Dark, b => RowBreath(b, EffectStrokes.Back, -2)),
        new("Breath", Poison, ColumnBreath),

        // On the ground
        new("TargetSight", Fire, Sight),
        new("CautionRing_a_blue", Ice, Circle),
        new("CautionRing", Fire, Circle),
        new("Bombing_Range_a", Steel, Circle),
        new("Bombing_Range", Plain, RuneCircle),
        new("ChainImpact_a", Arcane, RuneCircle),
        new("Arrow_Bomb", Fire, Fuse),
        new("EnemyIn01", Dark, Entrance),

        // Shots
        new("MagicHoming_Heal", Life, b => Orb(b, 0.4f)),
        new("MagicHoming", Plain, b => Orb(b, 0.4f)),
        new("Cutter", Steel, Cutter),
        new("MagicFloating", Fire, Floating),
        new("ArrowHard", Plain, b => Missile(b, "arrow", 1.9f, 1)),
        new("ArrowVer2L", Fire, b => Missile(b, "arrow", 1.6f, 0.7f)),
        new("ArrowVer2M", Plain, b => Missile(b, "arrow", 1.3f, 0.4f)),
        new("NM_Arrow", Earth, b => Missile(b, "arrow", 1.1f, 0)),
        new("MgLance", Arcane, b => Missile(b, "lance", 2.2f, 1)),
        new("SP_Gun", Plain, b => Slug(b, 0.4f)),
        new("NM_Gun", Plain, b => Slug(b, 0.2f)),
        new("Ballet", Fire, b => Slug(b, 0.26f)),
        new("Hadou", Steel, b => Orb(b, 1)),
        new("NM_Magic", Arcane, b => Orb(b, 0.55f)),
        new("Magic_Ball", Arcane, b => Orb(b, 0.55f)),
        new("EN_Atk", Poison, b => Glob(b, "smoke")),
        new("ikasumi", Dark, b => Glob(b, "smoke")),
        new("Bubble", Steel, b => Glob(b, "bubble")),
        new("SoundWave_L", Arcane, b => Sound(b, 1.3f)),
        new("SoundWave", Arcane, b => Sound(b, 0.8f)),
        new("Tatumaki2_L", Steel, b => Tornado(b, 2)),
        new("Tatumaki2_SS", Steel, b => Tornado(b, 0.9f)),
        new("Tatumaki", Steel, b => Tornado(b, 1.4f)),

        // Beams and things
        new("LaserBeam", Arcane, Laser),
        new("MagicFlash", Arcane, Muzzle),
        new("MagnetLine", Plain, b => Band(b.Root, b.Main, 0.14f)),
        new("SP_Wire", Steel, Wire),
        new("BtEffect_Line", Plain, b => AreaFrame(b).Add<BtEffect_Line>()),
        new("DamageLine", Plain, b => AreaFrame(b).Add<BtEffect_DamageLine>()),
        new("makeArea", Steel, MadeArea),
        new("Crystal_01", Ice, Crystal),
        new("Crystal_02", Fire, Crystal),
        new("Crystal_03", Life, Crystal),
        new("EarthWall_rock", Earth, Rock),
        new("EarthWall", Earth, Rubble),
        new("FireWall_fire", Fire, Flames),
        new("FireWall", Fire, Kindling),
        new("Mine_01", Ice, Mine),
        new("Mine_02", Fire, Mine),
    ];

    /// <summary>A word of each family, for whoever wants to see them all.</summary>
    public static IEnumerable<string> Words => Families.Select(family => family.Word);

    /// <summary>A template outside the scene; null for a path that names no battle effect.</summary>
    public static SceneObject? Build(string path)
    {
        // The folder may be written in any case, so "effect/prefab/" passes as well, but it has to
        // be the very start of the path. Null tells the caller that this path isn't painted here,
        // which is an ordinary answer and no failure.
        if (!path.StartsWith(Folder, StringComparison.OrdinalIgnoreCase))
            return null;
        // "Effect/Prefab/BtEffect_SP_Bomb1_Ice" leaves "BtEffect_SP_Bomb1_Ice". Cutting by length
        // works however the folder was written, and keeps its letters out of the search for words.
        // A path that is the bare folder leaves an empty name, which holds no word and ends in
        // null below.
        var name = path[Folder.Length..];
        // The search runs from the top and heeds case. "BarrierShield3" also contains
        // "BarrierShield" and gets its Mirror only because its own row stands higher; the same
        // holds for "EarthWall_rock" before "EarthWall" and "MagicHoming_Heal" before
        // "MagicHoming". Case keeps "BreathDD" and "_dd" apart. If no row fits, Find gives null
        // and the pattern fails.
        if (Array.Find(Families, known => name.Contains(known.Word, StringComparison.Ordinal)) is not { } family)
            return null;
        // The root is made only once a family is found, so a refused path leaves no object behind.
        // It bears the name without the folder.
        var root = SceneObject.Detached(name);
        // An element in the name goes before the family's own: "BtEffect_SP_Bomb1_Ice" finds the
        // row "Bomb1", whose usual element is Plain, but is painted in ice. Only a name that tells
        // none falls back on Usual.
        family.Paint(new(root, In(name) ?? family.Usual));
        // Nothing is remembered between calls: the same path asked for twice is painted twice,
        // into two separate roots.
        return root;
    }
}
