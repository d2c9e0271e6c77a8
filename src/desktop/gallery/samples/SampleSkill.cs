using System.Numerics;
using static Veylorn.Desktop.SampleBattle;

namespace Veylorn.Desktop;

/// <summary>A skill on a practice field, where everybody stands still and strikes only when told to.</summary>
/// <param name="User">The character who uses it; 0 for an enemy.</param>
/// <param name="Numbers">Its parameters, from the first.</param>
public sealed record SampleSkill(SKILL_TYPE Kind, int User, string Motion, params float[] Numbers)
{
    const int Dummy = 90006, Partner = 1008, Health = 1_000_000, PatternId = 1;

    static readonly Vector3[] PartyPlaces = [new(5.25f, 0, 2.25f), new(6.75f, 0, 3.75f)];
    static readonly Vector3[] DummyPlaces = [new(4.05f, 0, 2.25f), new(2.25f, 0, 2.25f), new(2.25f, 0, 3.75f), new(2.25f, 0, 0.75f)];

    public long Flags { get; init; }
    public long Flags1 { get; init; }
    public string[] Texts { get; init; } = [];
    public float Charge { get; init; }

    /// <summary>A row of the skill table that works along with it.</summary>
    public int Ability { get; init; }

    /// <summary>A second step, for a kind that only changes what the steps after it do.</summary>
    public SampleSkill? Then { get; init; }

    /// <summary>The battle has begun, and all have arrived.</summary>
    public static bool IsReady => BattleManager.Get() is { battleSeq: eBattleSeq.Battle } battle
        && battle.GetMemberList(eCharaType.ALL).Count(static unit => !unit.isParachuting) >= PartyPlaces.Length + DummyPlaces.Length;

    /// <summary>Writes it into the loaded tables, and prepares its battle.</summary>
    /// <returns>The scene to open.</returns>
    public string Enter()
    {
        int[] party = [User == 0 ? Sword : User, Partner];
        foreach (var row in party.Append(Dummy).Select(static cid => DataManager.chara.get(cid)!))
        {
            row.skillid = [row.skillid[0]];
            row.critical = 0;
            row.guard = 0;
            row.effectid = 0;
            row.attackflag = 0;
            row.weakflag = 0;
        }
        DataManager.sympathyAbility.clear();
        WriteTo(DataManager.chara.get(User == 0 ? Dummy : User)!);
        return SampleBattle.Enter(party, [Wave([.. DummyPlaces.Select(static (_, i) => Enemy(Dummy, lane: i % 3))])]);
    }

    /// <summary>Puts everybody in place, hurt enough to be healed.</summary>
    /// <returns>Who is to use it.</returns>
    public CharaBehavior Arrange()
    {
        List<CharaBehavior> party = BattleManager.Get()!.GetMemberList(eCharaType.PLAYER), dummies = BattleManager.Get()!.GetMemberList(eCharaType.ENEMY);
        foreach (var (unit, place) in party.Zip(PartyPlaces).Concat(dummies.Zip(DummyPlaces)))
        {
            unit.resetRequestTarget();
            (unit.Position, unit._startPos, unit._returnTarget) = (place, place, place);
            unit._param.SetFullHp(unit.IsPlayer ? 4000 : Health);
            (unit._param.hp, unit._param.skillAtk) = (unit._param.hpMax * 3 / 4, 500);
            var answersTaunt = Kind == SKILL_TYPE.GATHER_ENEMY && !unit.IsPlayer;
            unit._behaviorArray = Array.FindAll(unit._behaviorArray, known =>
                known.mode is eBehaviorMode.Base or eBehaviorMode.Skill or eBehaviorMode.Wait || (answersTaunt && known.mode == eBehaviorMode.MoveToEnemy));
            unit._behaviorIndex = unit._behaviorArray.Length;
        }
        return User == 0 ? dummies[0] : party[0];
    }

    /// <summary>Does for the player what the kinds that wait for a finger ask for.</summary>
    public static void Touch(CharaBehavior user)
    {
        user.chara_OnFingerDown(user, default);
        user.chara_OnFingerUp(BattleManager.Get()!.GetMemberList(user.OtherSide).FirstOrDefault(), default);
    }

    /// <summary>The same, and a counter gets the blow that it waits for.</summary>
    public void Prompt(CharaBehavior user)
    {
        Touch(user);
        if (Kind == SKILL_TYPE.MODE_COUNTER && user.GetBehaviorMode() == eBehaviorMode.Skill)
            BattleManager.Get()!.GetMemberList(user.OtherSide).FirstOrDefault()?.Attack(eDamageType.Normal, user, 100, 0, 0);
    }

    void WriteTo(charaParameter row)
    {
        float[] p = [.. Numbers, .. new float[10]];
        string[] s = [.. Texts, .. Enumerable.Repeat("", 6)];
        row.skillid = [(int)Kind];
        row.spmotname = Motion;
        row.chargemotion = Charge > 0 ? "charge" : "";
        row.charge = Charge;
        row.s_ability = Ability;
        (row.skillparam0, row.skillparam1, row.skillparam2, row.skillparam3, row.skillparam4) = (p[0], p[1], p[2], p[3], p[4]);
        (row.skillparam5, row.skillparam6, row.skillparam7, row.skillparam8, row.skillparam9) = (p[5], p[6], p[7], p[8], p[9]);
        (row.skillflag0_0, row.skillflag0_1, row.skillflag1_0, row.skillflag1_1) = ((int)Flags, (int)(Flags >> 32), (int)Flags1, (int)(Flags1 >> 32));
        (row.str0, row.str1, row.str2, row.str3, row.str4, row.str5) = (s[0], s[1], s[2], s[3], s[4], s[5]);
        // A character with patterns would use those instead.
        (row.pattern0, row.pattern1, row.pattern2) = (Then is null ? 0 : PatternId, 0, 0);
        if (Then is null)
            return;
        Dictionary<string, object?> pattern = new() { ["patternid"] = PatternId, ["hpend"] = 100, ["priority"] = 1, ["skillid0"] = 1, ["skillid1"] = 2 };
        DataManager.bossparameter.FromJSONDictionary(new()
        {
            ["bosspattern"] = new List<object?> { pattern },
            ["bossskill"] = new List<object?> { AsStep(1), Then.AsStep(2) },
        });
    }

    Dictionary<string, object?> AsStep(int id)
    {
        Dictionary<string, object?> step = new() { ["skillid"] = id, ["skillid0"] = (int)Kind, ["spmotname"] = Motion, ["skillflag0_0"] = (int)Flags };
        foreach (var (i, number) in Numbers.Index())
            step[$"skillparam{i}"] = number;
        foreach (var (i, text) in Texts.Index())
            step[$"str{i}"] = text;
        return step;
    }
}
