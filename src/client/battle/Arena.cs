using System.Diagnostics.CodeAnalysis;
using System.Numerics;

namespace Veylorn;

/// <summary>The battle around its units, skills and interface: whoever needs its time, its field or who is there asks here. Without a battle it is empty and stands still.</summary>
static class Arena
{
    public const float Cell = 1.5f;

    static readonly List<CharaBehavior> Nobody = [];

    /// <summary>For what is only seen or heard: it must not use up the battle's own draws.</summary>
    public static Random LookDraws { get; } = new(1);

    public static float Now => BattleManager.Get()?.GetBattleTime() ?? 0;
    public static eBattleSeq? Sequence => BattleManager.Get()?.GetBattleSequence();
    public static bool IsFighting => Sequence == eBattleSeq.Battle;
    public static bool IsDrama => EnemyManager.Get()?.isBattleDrama == true;
    public static bool IsWide => GroundManager.IsLargeField;
    public static int StageFlags => DataManager.battleinfo.GetBgFlag(GroundManager.GetStageNo());
    public static PanelManaGage? Mana => InterfaceManager.Get()?._panelManaGage;

    public static int Columns => GroundManager._groundWidth;
    public static int Rows => GroundManager._groundDepth;
    /// <summary>The columns before the party's half.</summary>
    public static int EnemyColumns => Columns - GroundManager._playerAreaWidth;
    public static float Length => Columns * Cell;

    public static bool Lives([NotNullWhen(true)] CharaBehavior? unit) => unit && unit.IsAlive;

    /// <summary>The battle's own list, with the fallen and the reserves. A hit may change it: whoever strikes walks over <see cref="Present(eCharaType)"/>.</summary>
    public static List<CharaBehavior> Units(eCharaType side) => BattleManager.Get()?.GetAllCharaList(side) ?? Nobody;

    /// <summary>A new list of the side's living units on the field. Who is still appearing isn't there yet, but for heroes.</summary>
    public static List<CharaBehavior> Present(eCharaType side) => Present([], side);

    /// <summary>In a list that is used again.</summary>
    public static List<CharaBehavior> Present(List<CharaBehavior> buffer, eCharaType side)
    {
        buffer.Clear();
        return BattleManager.Get()?.GetMemberListBuffer(buffer, side) ?? buffer;
    }

    /// <summary>Those present whom a row's target code names, in its order.</summary>
    /// <param name="code">A <see cref="TARGET_TYPE"/> as rows hold it.</param>
    /// <param name="all">The code means all of them, not only the first.</param>
    /// <param name="from">From whom distances count; the chooser unless given.</param>
    public static List<CharaBehavior> Chosen(CharaBehavior chooser, eCharaType side, float code, out bool all, CharaBehavior? from = null, bool onlyInGround = false)
    {
        all = false;
        return BattleManager.Get()?.GetMemberList(side, (TARGET_TYPE)(int)code, chooser, from, out all, onlyInGround: onlyInGround) ?? [];
    }

    /// <summary>Shows an effect above a place on the ground.</summary>
    public static SceneObject? Effect(string name, Vector3 ground, Vector3? scale = null, bool important = false, bool forward = true) =>
        BattleEffectManager.Get()?.SetParticleSystem(important, name, ground + GroundManager._vOffsetEffect, scale ?? Vector3.One, forward);

    /// <summary>Whether the gauge holds so many orbs of each of these jobs' colours, or of one of them; without jobs, in all.</summary>
    public static bool HoldsMana(int jobs, int count, bool ofEach) =>
        Mana is { } mana && (ofEach ? mana.isCurrentManaJob_and(jobs, count) : mana.isCurrentManaJob_or(jobs, count));

    public static bool Chance(float chance) => Rng.Value <= chance;
}
