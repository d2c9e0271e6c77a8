using System.Globalization;
using System.Numerics;
using static Veylorn.Desktop.SampleBattle;

namespace Veylorn.Tests;

/// <summary>
/// A real battle whose units stand still, each with 10,000 HP, an attack of 1,000 and no abilities.
/// Its cases share the battle, since opening one takes longer than all of them.
/// </summary>
public abstract class AbilityTest : BattleTest
{
    protected const long SwordFlag = 1L << 22, BowFlag = 1L << 25;

    /// <summary>The id of a case's first row; the others follow it.</summary>
    protected const int FirstRow = 5001;

    /// <param name="Rows">Parted by semicolons: a kind, its parameters in order, then i0=, i1=, flag=, flag1= and s0= to s3=.</param>
    /// <param name="Sees">Plays the case and tells what came of it.</param>
    /// <param name="Holder">Who gets the rows; <see cref="Me"/> without it.</param>
    protected sealed record Case(string Rows, Func<object> Sees, string Expected, Func<CharaBehavior>? Holder = null);

    sealed class Idle(CharaBehavior unit) : baseBehavior(unit)
    {
        public override bool Execute() => false;
    }

    /// <summary>A warrior of home 3 with a sword, at x 6.</summary>
    protected static CharaBehavior Me => Party[0];
    /// <summary>An archer of home 3, at x 5. A healer and a knight of home 4 stand at x 8.</summary>
    protected static CharaBehavior Friend => Party[1];
    protected static CharaBehavior Reserve => Party[4];
    /// <summary>At x 4.5.</summary>
    protected static CharaBehavior Foe => Enemies[0];
    protected static BattleParam My => Me._param;
    protected static PlayerManager Side => PlayerManager.Get()!;
    protected static PanelManaGage Gauge => InterfaceManager.Get()!._panelManaGage;

    public static skillParameter[] Rows(string text) => [.. Keys(text).Select(Row)];

    protected static Case By(Func<CharaBehavior> holder, string rows, Func<object> sees, string expected) => new(rows, sees, expected, holder);

    protected void Check(Case[] cases)
    {
        Start([Sword, Bow, Staff, Spear, Wand], Wave(Enemy()));
        Stage.WaitUntil(static () => Enemies is [{ isParachuting: false }], 20);
        var wrong = new List<string>();
        foreach (var one in cases)
        {
            Reset();
            DataManager.skill.FromScriptableObject(new() { mdSkill = new() { ["skilllist"] = Keys(one.Rows).ToList<object?>() } });
            Give(one.Holder?.Invoke() ?? Me, one.Rows);
            if (Seen(one) is var seen && seen != one.Expected)
                wrong.Add($"{one.Rows}: {seen}, not {one.Expected}");
        }
        Assert.True(wrong.Count == 0, string.Join("\n", wrong));
    }

    protected static void Give(CharaBehavior unit, string rows)
    {
        unit._param.setListSkill(Rows(rows));
        unit._param.PostCharaCreate();
        // The status record reads some rows only when it is made.
        unit._charaStatus = unit._param.charaStat = new(unit);
        unit._charaStatus.Start();
        unit.checkHaveSympathyAbility();
        Side.PartyAbilityCheck();
    }

    /// <summary>Attack, move, damage taken, critical rate and critical damage.</summary>
    protected static object Stats(CharaBehavior unit, eDamageType type = eDamageType.Normal)
    {
        var (param, side) = (unit._param, unit._type);
        return (param.GetAbilityAttack(side, Foe, true, type), param.GetAbilityWalkSpeed(side) * param.getAbilityMoveRate(),
            param.GetAbilityDefence(side, Foe, true, type), param.GetAbilityCritical(side, Foe, true, type), param.GetAbilityCriticalDmgRate(side, Foe, true, type));
    }

    /// <summary>The same five, of the timed supports.</summary>
    protected static object Support(CharaBehavior unit)
    {
        var sum = unit._charaStatus._support2CtrlData._supprotTimePowerUp;
        return (sum._attackNormal, sum._move, sum._defense, sum._critical, sum._criticalDmgRate);
    }

    /// <summary>Without a change of wave, which would bring its own bonuses.</summary>
    protected static bool SetBossWave(bool isBoss)
    {
        typeof(EnemyManager).GetProperty(nameof(EnemyManager.IsBossMode))!.SetValue(EnemyManager.Get(), isBoss);
        return isBoss;
    }

    protected static int Hp(CharaBehavior unit) => unit._param.hp;

    /// <summary>Halves the party's HP, lets time pass and tells what <see cref="Me"/> and <see cref="Friend"/> have regained.</summary>
    protected object Healed(float seconds)
    {
        Party.ForEach(unit => unit._param.hp = 5000);
        Play(seconds);
        return (Hp(Me) - 5000, Hp(Friend) - 5000);
    }

    /// <summary>Does some things, lets a few frames pass and then looks.</summary>
    protected Func<object> After(Action act, Func<object> look) => () =>
    {
        act();
        Stage.Run(3);
        return look();
    };

    protected static void Times(int count, Action act)
    {
        for (var i = 0; i < count; i++)
            act();
    }

    protected static void Orbs(int count) => Times(count, () => Gauge.ProduceMana((int)ELEMENT_TYPE_FLAG.RED));
    protected static void Scraps(int count) => Times(count, () => Gauge.ProduceMana((int)ELEMENT_TYPE_FLAG.SCRAP));
    protected static void Poison(CharaBehavior unit) => unit._charaStatus.SetPoison(null, 15, 0.05f, 4.2f, 0, false);
    protected static void Strike(CharaBehavior from, CharaBehavior to, int damage = 1000, long flags = 0) => from.Attack(eDamageType.Normal, to, damage, 0, flags);

    static string Seen(Case one)
    {
        try
        {
            return Text(one.Sees());
        }
        catch (Exception e)
        {
            return e.Message.Split('\n')[0];
        }
    }

    static string Text(object? seen) => seen switch
    {
        System.Runtime.CompilerServices.ITuple parts => string.Join(" ", Enumerable.Range(0, parts.Length).Select(i => Text(parts[i]))),
        float number => (Math.Round(number, 3) + 0).ToString(CultureInfo.InvariantCulture),
        _ => $"{seen}",
    };

    static IEnumerable<Dictionary<string, object?>> Keys(string rows) => rows.Split(';', StringSplitOptions.RemoveEmptyEntries).Select(KeysOfRow);

    static Dictionary<string, object?> KeysOfRow(string text, int index)
    {
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var keys = new Dictionary<string, object?> { ["skillid"] = FirstRow + index, ["ability"] = (int)Enum.Parse<ABILITY_TYPE>(words[0]) };
        for (var i = 1; i < words.Length; i++)
        {
            var (key, value) = words[i].Split('=') switch
            {
                [var number] => ($"param{i - 1}", (object)float.Parse(number, CultureInfo.InvariantCulture)),
                [['s', var n], var word] => ($"str{n}", word),
                [['i', var n], var number] => ($"iParam{n}", int.Parse(number)),
                var flag => (flag[0] == "flag" ? "flag0_0" : "flag1_0", int.Parse(flag[1])),
            };
            keys[key] = value;
        }
        return keys;
    }

    static skillParameter Row(Dictionary<string, object?> keys)
    {
        var row = new skillParameter();
        Json.ReadRow(row, keys);
        return row;
    }

    void Reset()
    {
        CharaBehavior[] units = [.. Party, Foe];
        for (var i = 0; i < units.Length; i++)
            Renew(units[i], home: i < 2 ? 3 : 4, x: i switch { 0 => 6, 1 => 5, 5 => 4.5f, _ => 8 });
        for (ELEMENT_TYPE colour = 0; colour < ELEMENT_TYPE.MAX; colour++)
            Gauge.breakMana(colour, PanelManaGage._manaGageMaxNum);
        (DataManager.battle.lastMode, Battle.ManaNumFromManaSlot, Side._skillChainBonus) = (BattleMode.Quest, 0, 0);
        SetBossWave(false);
        Side.ClearSkillChain();
        Stage.Run(2);
    }

    static void Renew(CharaBehavior unit, int home, float x)
    {
        unit._charaStatus.ClearChangeForm();
        var param = new BattleParam { myCharaBehavior = unit };
        param.CreateByID(unit._param.cid, false, unit._type);
        var row = param._CharaParameter!;
        (row.home, row.denju_from, row.critical, row.s_ability, row.charge, param.guardRate) = (home, home == 3 ? 1 : 0, 0, 0, 0, 0);
        param.SetFullHp(10_000);
        (param.normalAtk, param.skillAtk, param.revision, param.CRIrevision, param.atknumber, param.CRInumber) = (1000, 1000, 1, 1, 1, 1);
        unit._param = param;
        unit._charaStatus = param.charaStat = new(unit);
        (unit._exBehavior, unit._skillRequest, unit._isVisible, unit.SympathySkillCount) = (new Idle(unit), false, true, 0);
        unit.ClearBuddy();
        unit.SetState(eCharaState.Wait);
        unit.Position = new Vector3(x, 0, 2.25f);
    }
}
