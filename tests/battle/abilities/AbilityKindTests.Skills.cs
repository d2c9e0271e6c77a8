/*
 * Checks rows that change a unit's skill and rows that act when the skill is used or lands. A case
 * pairs rows with a function that plays the battle and the text its result must give. Use fits the
 * skill to Me through Prepare, requests it and returns the wounds; Used runs a step before that
 * and looks at something else after it. Charged and Pressed reach the skill by charge and by
 * button. The units and the gauge are shared static state, so what one step leaves behind is seen
 * by the next.
 */
namespace Veylorn.Tests;

// The kinds that work through a skill. The skill is a real one, which strikes every foe for 1,000.
public sealed partial class AbilityKindTests
{
    /// <summary>
    /// Rows of a kind combine in different ways. Chain rates multiply: 1,000 x 1.25 x 1.5 x 2 =
    /// 3,750. Of two Shortcut rows the second alone counts: 4 - 1.5 = 2.5 seconds and half the
    /// damage. A Shortcut rate of 0 leaves the damage whole, and a cut of 9 seconds stops at a
    /// charge of 0.
    /// </summary>
    Case[] AUnitsRowsShapeItsSkill =>
    [
        new("ExtraChainRate 1.5; ExtraChainRate 2", () => Use(chain: 1.25f), "3750"),
        new("Shortcut 1 3; Shortcut 1.5 .5", Charged, "2.5 500"),
        new("Shortcut 3 0", Charged, "1 1000"),
        new("Shortcut 9 .5", Charged, "0 500"),
        new("AddScrap 3 1; AddScrap 5 -1", Used(ScrapCount), "3"),
        new("AddScrap -2 1", Used(ScrapCount, () => Scraps(3)), "1"),
        new("UniverseMana 1; UniverseMana 2", () => (Used(OrbCount)(), StartSympathySkill()), "0 3 3"),
        new("ArtsHealFlag 1 5 flag=64; ArtsHealFlag 1 3 flag=128; ArtsHealFlag -1 9 flag=4096", Cures, "194 5"),
        new("ManaArtsHealFlag 1 0 2 0 7 i0=1 flag=64", () => (Cures(), After(() => Orbs(2), Cures)()), "2 0 66 7"),
        new("EntrySkill s0=1201 s2=1201", () => { Wake(Me, eBehaviorMode.Skill); Side.setEntryAbility(Me); return Wounds(6); }, "1500 1500"),
        new("ExtraResourse 0 .1 .2 -.3 99", () => (Pressed(), Support(Me), Pressed()), "1000 1.1 1.2 0.7 0 0 "),
    ];

    /// <summary>
    /// A row can name another by id: SA_EntrySkill points to FirstRow + 1, the second row of its
    /// case, so the order of the rows matters. Effects that count blows are read once past their
    /// end: SA_Shield takes .25 off two blows, giving 750 and 750, and the third is back at 1,000.
    /// </summary>
    Case[] ASkillsRowsActAsItGoes =>
    [
        new("SA_AddScrap 3 1; SA_AddScrap 5 -1", Used(ScrapCount), "3"),
        new("SA_AddScrap -2 1", Used(ScrapCount, () => Scraps(3)), "1"),
        new("SA_ManaGet 2 i0=2", Used(Loot), "2 16 0"),
        new("SA_ScrapConvert 1 1 1 1 0 1 i0=2", Used(() => (ScrapCount(), Yellow(), Gauge.GetCurrentBoostManaNum()), () => Scraps(4)), "2 2 2"),
        new("SA_ScrapConvert 3 1 -1", Used(OrbCount, () => Scraps(4)), "1"),
        new("SA_ManaAttack 0 0 1 2", After(() => { Orbs(4); Scraps(2); }, () => Use()), "1500"),
        new("SA_Damaged .125", () => (Use(chain: 2), Hp(Me)), "2000 7500"),
        new("SA_Damaged 2 1", Used(() => Hp(Me)), "1"),
        new("SA_SupportTarget 9 .1 .2 -.1 .04 .05 0 0 15 i0=2", () => (Use(chain: 2), Supports()), $"2000 {Nothing} 1.2 1.2 0.8 0.04 0.05"),
        new("SA_Shield 0 .25 2 0 15", Used(() => (Taken(), Taken(), Taken())), "750 750 1000"),
        new("SA_HealTarget .5 0 15 0 .1 -.3 .2 .04 .05 9 i0=2", Used(() => (Regained(), Support(Friend)), () => (My.hp, Friend._param.hp) = (5000, 4000)),
            "0 500 1.1 1.2 0.7 0.04 0.05"),
        new("SA_EnchantWeapon 0 .5 -1 1 0 64", Used(() => (Blow(Me), Blow(Me))), "1000 500 1000"),
        new($"SA_EntrySkill 0 {FirstRow + 1}; SA_EnchantWeapon 0 .25 -1 1 0 64", After(() => { Prepare(); Side.setEntryAbility(Me); }, () => Blow(Me)), "1000 250"),
        new("SA_UnionSkill 2 3 30 1201 1201 i0=3", Used(() => (IsLentASkill(Me), IsLentASkill(Friend), IsLentASkill(Party[2]),
            Friend._charaStatus.GetEnchantUnionSkillParam()._usableCount, BtlCharaUtil.GetExecSkillInfo(Friend).mana)), "False True False 2 3"),
        new("SA_Invisible 5", Used(() => (Me._isVisible, In(5, () => Me._isVisible)())), "False True"),
        // The last: nothing can hurt the revived for a while.
        new("SA_EnchantGuts 64 1 700 300 .1 .2 -.3 9 2", Used(() => (Hp(Me), After(() => Strike(Foe, Me, 20_000), () => (Hp(Me), Support(Me), Taken(), In(2, () => Taken() > 0)()))()),
            () => My.hp = 5000), "5300 700 1.1 1.2 0.7 0 0 0 True"),
    ];

    /// <summary>
    /// SA_TargetCategory multiplies its matching rows, 1,000 x 1.5 x 2 = 3,000, and skips the row
    /// for category 6, as the foe is set to 7. SA_Curse adds 150 to the next two blows and not to
    /// the third.
    /// </summary>
    Case[] ASkillsRowsTravelWithItsHits =>
    [
        new("SA_ArtsFlag 1 flag=128; SA_ArtsFlag -1 flag=64", Used(() => Foe._charaStatus.getCharaStatusAttackFlag()), "128"),
        new("SA_FlagKiller 0 1.5 flag=128", () => (Use(), After(() => Strike(Me, Foe, 1, SlowFlag), () => Use())()), "1000 1500"),
        new("SA_TargetCategory 7 1.5 flag=128; SA_TargetCategory 7 2; SA_TargetCategory 6 9",
            After(() => Foe._param.genderType = (GENDER_TYPE)7, () => (Use(), Foe._charaStatus.getCharaStatusAttackFlag())), "3000 128"),
        new("SA_PowerDrain 9 0 0 1 .1 .2 -.3 -.1 -.2 .3", Used(() => (Support(Me), Support(Foe))), "1.1 1.2 0.7 0 0 0.9 0.8 1.3 0 0"),
        new("SA_StealHP .125; SA_StealHP .25 1 3 i0=2", Used(Regained, () => (My.hp, Friend._param.hp) = (5000, 4000)), "125 250"),
        new("SA_Curse 0 2 150", () => (Use(), Dealt(eDamageType.Normal), Dealt(eDamageType.Normal), Dealt(eDamageType.Normal)), "1000 1150 1150 1000"),
        // An area that goes with its user, then one that is laid where the foe was struck, and one that waits for a kill.
        new("SA_DamageArea .125 1 404000 0 2.5 0 0 0 2", () => Use(seconds: 5), "1000 125 125"),
        new("SA_DamageArea .125 1 101000 0 2.5", () => Use(seconds: 5), "1000 125 125"),
        new("SA_DamageArea .125 1 404000 0 2.5 0 0 0 1", () => Use(seconds: 5), "1000"),
        // The last: it takes the foe off the field.
        new("SA_ManaHunter 0 1 0 0 3 i0=3; SA_ManaHunter 0 0 1 5 1 i0=1", Used(Loot, () => Foe._param.hp = 1), "1 24 1"),
    ];

    /// <summary>Gives <see cref="Me"/> the skill. The case's first row goes with it, and the others as that row's sub rows.</summary>
    static void Prepare()
    {
        (My.atvSkillID, My.skillparam0, My.skillparam1, My.skillparam2, My.skillparam3, My.skillflag) = (SKILL_TYPE.ATTACK_ALL, 0, 1, 0, 0, 0);
        My._CharaParameter!.s_ability = FirstRow;
        // The first row is the skill's own ability, so it is skipped here. The list is built anew
        // on each call, and a case with one row gets an empty one.
        DataManager.skill.get(FirstRow)!.sub = [.. My._listSkill.Skip(1).Select(row => row.skillid)];
        Wake(Me, eBehaviorMode.Skill);
    }

    string Use(float chain = 1, float seconds = 3, Action? eachFrame = null)
    {
        Prepare();
        Me.RequestSkill(chain);
        return Wounds(seconds, eachFrame);
    }

    /// <summary>
    /// Nothing runs until the returned function is called. The wounds from Use are dropped, so a
    /// case that needs them too calls Use itself.
    /// </summary>
    Func<object> Used(Func<object> look, Action? before = null) => () =>
    {
        before?.Invoke();
        Use();
        return look();
    };

    /// <summary>How long a charge of four seconds takes, and what the skill then deals.</summary>
    object Charged()
    {
        (My._CharaParameter!.chargemotion, My._CharaParameter.charge) = ("charge", 4);
        var start = Battle.GetBattleTime();
        var end = start;
        // The end moves on only while the unit is charging, so it stays at the last charging
        // moment, and a skill without a charge gives 0. Six seconds leave room for the full charge
        // and the blow.
        var wounds = Use(seconds: 6, eachFrame: () => end = Me._bSkillAccumulate ? Battle.GetBattleTime() : end);
        return (MathF.Round(end - start, 1), wounds);
    }

    /// <summary>The skill button, with an empty gauge.</summary>
    object Pressed()
    {
        Prepare();
        InterfaceManager.Get()!._panelCharaInfo.SetCharaInfo(Me);
        Play(1);
        InterfaceManager.Get()!.OnClickSpSkill();
        // A press that sets off no skill gives an empty string, which is why the ExtraResourse
        // case, with its second press, expects a trailing space.
        return Wounds(4);
    }

    static bool IsLentASkill(CharaBehavior unit) => unit._charaStatus.IsEnchantedUnionSkill();
    /// <summary>
    /// The 2 is the flag passed in, and the rows add theirs: 2 + 64 + 128 = 194. The call must stay
    /// first in the tuple, since it fills resistSeconds.
    /// </summary>
    static object Cures() => (bhSkillUtil.HealSkill_HealFlag(Me, 2, out var resistSeconds), resistSeconds);

    static object StartSympathySkill()
    {
        var skill = new bhSkill(Me);
        // The property is set by reflection, before the skill is executed, because the
        // UniverseMana rows answer only a skill so marked: 0 orbs after a plain use, then 1 + 2 =
        // 3.
        typeof(bhSkill).GetProperty(nameof(bhSkill.SSympathySkill))!.SetValue(skill, true);
        Me.execSkill_ability(skill);
        return (OrbCount(), Gauge.GetCurrentManaNum((int)ManaIcon.transELEMENT_TYPE_FLAG(ELEMENT_TYPE.NATURE)));
    }
}
