using System.Numerics;

namespace Veylorn;

/// <summary>The battle around the units, as they ask for it in every step. Without a battle it is empty and stands still.</summary>
static class Arena
{
    public const float Cell = 1.5f;

    static readonly List<CharaBehavior> Nobody = [];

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

    /// <summary>The battle's own list, with the fallen and the reserves. A hit may change it: whoever strikes walks over <see cref="Fighters"/>.</summary>
    public static List<CharaBehavior> Units(eCharaType side) => BattleManager.Get()?.GetAllCharaList(side) ?? Nobody;

    /// <summary>A new list of the side's living units on the field.</summary>
    public static List<CharaBehavior> Fighters(eCharaType side) => Units(side).FindAll(static unit => unit && unit.IsFighting);

    /// <summary>Those whom a row's target code names, in its order.</summary>
    /// <param name="all">The code means all of them, not only the first.</param>
    public static List<CharaBehavior> Chosen(eCharaType side, int code, CharaBehavior chooser, CharaBehavior? other, out bool all)
    {
        all = false;
        return BattleManager.Get()?.GetMemberList(side, (TARGET_TYPE)code, chooser, other, out all) ?? [];
    }

    /// <summary>Shows an effect above a place on the ground.</summary>
    public static SceneObject? Effect(string name, Vector3 ground, Vector3? scale = null, bool important = false, bool forward = true) =>
        BattleEffectManager.Get()?.SetParticleSystem(important, name, ground + GroundManager._vOffsetEffect, scale ?? Vector3.One, forward);

    public static void Sound(string cue, Vector3 place) => SoundManager.GetSePlayer().PlaySE(cue, place);

    /// <summary>Whether the gauge holds so many orbs of each of these jobs' colours, or of one of them; without jobs, in all.</summary>
    public static bool HoldsMana(int jobs, int count, bool ofEach) =>
        Mana is { } mana && (ofEach ? mana.isCurrentManaJob_and(jobs, count) : mana.isCurrentManaJob_or(jobs, count));

    public static bool Chance(float chance) => Rng.Value <= chance;
}
