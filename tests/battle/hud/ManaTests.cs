/*
 * Checks how orbs are taken in, kept, spent and lost, and how the skill buttons, the slot and the
 * mascot work with them. Most tests set the gauge with Give, which spells orbs as letters, and
 * compare it with Held, which reads it back in the same letters. Tests that change rules or forms
 * call Enter, then make the change, then Open, because the battle has to start with it. Which orbs
 * are accepted depends on the party, so the same letters can give other results with other units.
 */
using System.Numerics;
using static Veylorn.Desktop.SampleBattle;

namespace Veylorn.Tests;

public class ManaTests : HudTest
{
    /// <summary>A capital is a boosted orb; "m" is of both the warrior's and the archer's colour.</summary>
    static readonly Dictionary<char, int> Orbs = new() { ['r'] = 8, ['y'] = 16, ['b'] = 1, ['g'] = 2, ['m'] = 24, ['s'] = 32, ['t'] = 95, ['n'] = 287 };

    /// <summary>
    /// Lists the orbs in gauge order. A boosted orb gives the same small letter as a plain one, and
    /// an orb value missing from Orbs makes First throw.
    /// </summary>
    static string Held => string.Concat(Enumerable.Range(0, Mana.GetCurrentManaNum()).Select(i => Orbs.First(orb => orb.Value == Mana.GetManaType(i)).Key));

    /// <summary>
    /// Empties the gauge first, so an empty string just clears it. The gauge may refuse an orb or
    /// drop another for it, so Held needn't equal what was given.
    /// </summary>
    static void Give(string orbs)
    {
        Array.ForEach(Enum.GetValues<ELEMENT_TYPE>(), static element => Mana.breakMana(element, 99));
        foreach (var orb in orbs)
            Mana.ProduceManaForce(Orbs[char.ToLowerInvariant(orb)], char.IsUpper(orb));
    }

    [Fact]
    public void The_least_useful_orbs_pay()
    {
        StartCalm(Sword, Bow);
        // What is left after a cost of two; none when it can't be paid.
        foreach (var (held, left) in new[] { ("ryrr", "yr"), ("mrr", "m"), ("rm", ""), ("rRt", "rt"), ("rnt", "rn"), ("rn", "r"), ("rys", null) })
        {
            // Traced for a cost of two: "mrr" pays with the plain reds and keeps the two-coloured
            // orb, "rRt" pays with the boosted red alone, and "rnt" with the "t" alone. "rys" has
            // one usable orb and can't pay.
            Give(held);
            Assert.Equal(left is not null, Mana.IsExistEnoughMana(Party[0], ELEMENT_TYPE.RED, 2));
            Mana.SetActiveEffect(Party[0], ELEMENT_TYPE.RED, 2);
            // True just in the case "rn", where the "n" covers the whole cost by itself.
            Assert.Equal(held == "rn", Mana.ExecSpSkill());
            // When the cost can't be met, the gauge must be left as it was.
            Assert.Equal(left ?? held, Held);
        }
    }

    [Fact]
    public void The_gauge_takes_only_what_somebody_can_use_and_when_full_only_something_better()
    {
        StartCalm(Sword, Bow);
        // Eight orbs fill the gauge. A blue one is refused as neither unit uses it; a ninth "y"
        // finds no room beside "m" and reds, but a ninth "t" pushes a "y" out. It doesn't push out
        // an "s".
        foreach (var (offered, kept) in new[] { ("rby", "ry"), ("mrrrrrrry", "mrrrrrrr"), ("myrrrrrrt", "mrrrrrrt"), ("sssssssst", "ssssssss") })
        {
            Give(offered);
            Assert.Equal(kept, Held);
        }

        // With the archer's job changed, blue is of use and yellow no longer is, so the choice
        // follows the current jobs.
        Party[1]._param.jobType = JOB_TYPE.ALMIGHTY;
        Give("rby");
        Assert.Equal("rb", Held);

        Give("brr");
        // Damage of 2 takes nothing; after 5 more the blue orb at the front is gone and the reds
        // remain.
        Mana.addManaDamage(2);
        Assert.Equal("brr", Held);
        Mana.addManaDamage(5);
        Assert.Equal("rr", Held);
    }

    [Fact]
    public void A_continue_drops_the_orbs_of_the_reserve()
    {
        const int Majin = 1022;
        StartCalm(Sword, Spear, Wand, Staff, Bow, Majin);
        Give("r");
        // These are the orbs of the archer and the majin, who come last in the party of six. The
        // red one belongs to the swordsman in front and has to outlast the continue.
        foreach (var unused in (ELEMENT_TYPE[])[ELEMENT_TYPE.YELLOW, ELEMENT_TYPE.MAJIN])
            Mana.AddManaForce(ManaIcon.transELEMENT_TYPE_FLAG(unused), default, false, false);

        PlayerManager.Get()!.ContinueParty();

        // The majin's orb is of every colour, yellow too.
        Assert.Equal((true, 0), (Mana.GetCurrentManaNum(Orbs['r']) > 0, Mana.GetCurrentManaNum(Orbs['y'])));
    }

    [Fact]
    public void The_skill_button_pays_stops_the_battle_for_the_cut_in_and_lets_the_unit_act()
    {
        StartCalm(Staff, Bow);
        var (unit, cost) = (Party[0], Party[0]._param.skillCost);
        Stage.Tap("Range");
        Assert.True(Stage.Sees(CharaMarker.RangeMark));

        // StartCalm leaves no orbs, so this tap must not set off the skill.
        Stage.Tap("Skill");
        Assert.False(Battle.isGamePaused);

        // Exactly the cost in the unit's own colour, behind one orb of the archer's that must be
        // left over.
        Give("y" + new string('g', cost));
        Stage.Run(2).Tap("Skill");
        Assert.Equal(("y", true, cost), (Held, Battle.isGamePaused, unit._param.SkillUsedMana));
        Assert.False(Stage.Sees(CharaMarker.RangeMark));

        World.Pause(true);
        Assert.False(Stage.Sees("繼續"));
        // Going on from the menu that the pause brought up must not lose the skill that was
        // already paid for.
        Stage.Tap("繼續").WaitUntil(() => unit._bSkillAction);
    }

    [Fact]
    public void A_taught_skill_is_chosen_with_its_toggle_and_has_its_own_cost()
    {
        const int Teacher = 1009;
        // Entered and opened in two steps, so that the teacher's slot and the pupil's denju_from
        // are set before the battle starts.
        var scene = Enter([Sword, Teacher], [Wave(Enemy(wait: 60))]);
        DataManager.user.player!.forms[DataManager.battle.partyIdx].SetSlots([1, -1], null, [2], null, -1);
        DataManager.chara.get(Sword)!.denju_from = 1;
        Open(scene);
        Stage.WaitUntil(static () => Battle.ManaNumFromManaSlot > 0, 20);
        Play(2);
        // One orb short of the taught skill's cost of three, so the first tap on Skill changes the
        // label and name but spends nothing.
        Give("rr");
        var taught = DataManager.limitBreakDenju.GetDenju(Teacher, 0)!;

        Stage.Tap("Taught").Tap("Skill");
        Assert.Equal((taught.skillname, "×　3", "rr"), (Stage.TextOf("_skillName"), Stage.TextOf("_manaNumLabel"), Held));
        Stage.Tap("Pause").Tap("技能").Tap("傳授").Tap("關閉").Tap("繼續");

        Give("rrr");
        Stage.Run(2).Tap("Skill");
        Assert.True(Held == "" && Party[0]._denjuSkillRequest && Stage.Sees("_secondChara"));
    }

    [Fact]
    public void Every_character_of_the_world_can_be_previewed_fired_and_looked_up()
    {
        foreach (var party in DataManager.chara.charainfo!.Where(static chara => chara is { cid: < 90000, skill_cost: > 0 } && !chara.IsBuddy()).Chunk(4))
        {
            Start([.. party.Select(static chara => chara.cid)], Wave(Enemy(hp: 90000, attack: 1, wait: 3)));
            Stage.WaitUntil(static () => Enemies.Count > 0, 20);
            // FindAll returns a new list, so the loop goes on undisturbed when a skill adds
            // somebody to the party.
            foreach (var unit in Party.FindAll(static unit => !unit._isSubCharacter))
            {
                Give("tt");
                Hub._dragMarker.SelectPlayerCharacter(unit);
                Stage.WaitUntil(static () => Hub._panelBattleGUI._skillButton.IsEnabled, what: unit._param.dispName).Tap("Range").Run(2).Tap("Skill");
                Assert.True(Battle.isGamePaused, unit._param.dispName);
                // The cut-in has to be over before the next unit is selected and fired.
                Stage.WaitUntil(static () => !Battle.isGamePaused);
            }
            Stage.Tap("Pause").Tap("技能").Tap("技能1").Tap("關閉").Tap("繼續");
        }
    }

    [Fact]
    public void The_party_skill_takes_an_upward_flick_and_only_one()
    {
        DataManager.user.player!.veylorn_power = 1;
        // As the last battle may have left it.
        DataManager.battle.UseVeylornSkill = 1;
        StartCalm(Sword);

        // A flick of 28 is too short and one of 34 is enough. The zero after the first also shows
        // that the count left over from before was cleared at the start.
        Stage.Drag("PartySkill", 0, 28);
        Assert.Equal(0, DataManager.battle.UseVeylornSkill);
        Stage.Drag("PartySkill", 0, 34);
        Assert.Equal((1, true), (DataManager.battle.UseVeylornSkill, Battle.isGamePaused));

        Stage.WaitUntil(static () => !Battle.isGamePaused).Drag("PartySkill", 0, 60);
        Assert.True(!Battle.isGamePaused && Hub._dragMarker.Enabled);
    }

    [Fact]
    public void The_slot_can_be_stopped_early_and_gives_what_it_shows()
    {
        Start([Sword, Bow], Wave(Enemy(wait: 60)));
        Stage.Tap("Stop");
        var (before, drums) = (Mana.GetCurrentManaNum(), World.FindAll<SlotDrumItem>());

        Stage.WaitUntil(static () => Battle.ManaNumFromManaSlot > 0, 1.8f);

        // Each drum that doesn't stop on zero gives one orb, so the gain equals the number of such
        // drums.
        Assert.Equal(drums.Count(static drum => drum.GetValue() != 0), Mana.GetCurrentManaNum() - before);
    }

    [Fact]
    public void In_a_boss_wave_the_mascot_brings_orbs_up_to_the_limit()
    {
        var scene = Enter([Sword], [BossWave(Enemy(wait: 200))]);
        DataManager.battle.rule!.boss_mana = 1;
        Open(scene);
        Stage.WaitUntil(() => Stage.Sees("法珠來了唷！"), 40);
        Give("");

        Stage.WaitUntil(() => Stage.Sees("Tofla")).Run(25);
        // The mascot is drawn by the interface camera, so its position is projected with that one
        // and not with OnScreen, which uses the battle camera.
        Stage.TapAt(Hub._panelBattleGUI._guiCam.WorldToScreen(World.Find("Tofla")!.Position).AsVector2());
        Assert.Equal("r", Held);
        Play(40);
        // A long wait afterwards must add no second orb, as the limit was set to one.
        Assert.Equal("r", Held);
    }
}
