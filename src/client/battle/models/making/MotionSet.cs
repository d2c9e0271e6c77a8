using static Veylorn.eCharaMotionState;

namespace Veylorn;

/// <summary>The clips of one kind of body on one side of the field. Those of the two sides mirror each other.</summary>
readonly record struct MotionSet(string? Bones, eCharaType Side)
{
    public static readonly string[] DragonAttacks = ["wing_attack01", "tail_attack01", "breath_attack_depth01", "breath_attack_width01", "howling01", "earthquake_attack01"];

    char Letter => Side == eCharaType.PLAYER ? 'r' : 'l';
    public string Folder => $"{CharacterFactory.MotionPath}{Bones}_{Letter}";
    public MotionSet Dragon => this with { Bones = "dragon" };

    public string FileOf(string? clip) => $"{Letter}_{clip}";

    /// <summary>What every body can do.</summary>
    public static (eCharaMotionState State, string? Clip)[] BaseClips(CharaMotionList m) =>
    [
        (MotionWait, m._wait), (MotionWaitWarn, m._waitWarn), (MotionWalk, m._walk), (MotionWalkWarn, m._walkWarn),
        (MotionAttack, m._atk), (MotionSpAttack, m._atk2), (MotionShot, m._shot), (MotionSpShot, m._shot2),
        (MotionGuard, m._guard), (MotionStun, m._stun), (MotionColliHit, m._collision), (MotionDamageS, m._dmg_s), (MotionDamageL, m._dmg_l),
        (MotionDead, m._death), (MotionWin, m._win),
    ];

    /// <summary>What only some can do. A hero comes and goes in a way of its own.</summary>
    public static IEnumerable<(string State, string Clip)> OptionalClips(charaParameter chara, CharaMotionList motions, HeroicSkillParameter? heroic) => new (string State, string Clip)[]
    {
        (CharacterFactory.AppearState, heroic is { appear: not "" } ? heroic.appear : motions._appear),
        (nameof(MotionEscape), heroic is { withdrawal: not "" } ? heroic.withdrawal : motions._escape ?? ""),
        (nameof(MotionSkillAccumulate), chara.chargemotion),
    }.Where(static one => !string.IsNullOrEmpty(one.Clip));

    /// <summary>None, and a line in the log, for an id that the table lacks.</summary>
    public static CharaMotionList? Find(int motionId, string model)
    {
        var motions = DataManager.motionlist.Get(motionId);
        DebugUtils.Assert(motions is not null, $"[CharacterFactory] Motion List Not Found -> MotionID:{motionId}:{model}");
        return motions;
    }
}
