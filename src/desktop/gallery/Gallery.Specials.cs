/*
 * Stages battle moments that need a certain party or a player's input. WithParty prepares tables,
 * party, enemies and helper, opens the scene and starts a script once HasBegun holds. The scripts
 * then act as the player would, selecting units and pressing buttons after fixed numbers of
 * frames. Each list of moments is tuned to its script's waits, so a change to one calls for a
 * change to the other.
 */
using System.Collections;
using Veylorn.Engine;
using static Veylorn.Desktop.SampleBattle;

namespace Veylorn.Desktop;

// What a battle shows only with the right party, or never by itself.
static partial class Gallery
{
    /// <summary>
    /// Takes one pattern for each distinct look and leaves out the enum's last value. It must stay
    /// above Specials, whose initializer reads it: static fields are set in the order in which they
    /// are written.
    /// </summary>
    static readonly eFieldChangePattern[] FieldLooks = [.. Enum.GetValues<eFieldChangePattern>().SkipLast(1).DistinctBy(static pattern => FieldChange.Of(pattern).Look)];
    const int ChangeFrames = 30;

    static readonly Exhibit[] Specials =
    [
        WithParty("special-hero", [Pair, Bow, Staff], ShowHero, 12, 40, 90, 150),
        WithParty("special-union", [Leader, Bow, Sword, Staff], ShowUnion, 10, 40, 130, 160),
        WithParty("special-sympathy", [Forecaster, Stargazer, 1007], ShowSympathy, 15, 75, 100, 160),
        WithParty("special-fields", [Sword], ChangeFields, [.. FieldLooks.Select(static (_, i) => (i + 1) * ChangeFrames - 4)]),
        new("special-signs", static root =>
        {
            Make<PanelBossName>("Battle/Panel_BossName", root)._labelName.Text = "尋名霧龍";
            Make<ChainInfo>("Battle/ChainInfo", root).SetInfo(new(0, 100, 0), 3);
        }) { Moments = [6] },
    ];

    /// <param name="moments">Frames since the first break between the waves ended.</param>
    static Exhibit WithParty(string name, int[] party, Func<IEnumerator> script, params int[] moments) => new(name, root =>
    {
        LoadTables();
        BattleManager.Seed = 1;
        var entered = EnterWithAbilities(party, BossWave(Enemy(90106, column: 1, hp: 3000, attack: 1), Enemy(90102, 0, hp: 3000, attack: 1)));
        // Helper and hero have to come after the entry, which clears the helper and builds the
        // cards and forms anew.
        AddHelper(Gun);
        if (script == ShowHero)
            AddHero();
        var scene = root.Add<GalleryScene>();
        scene.Open(entered);
        // The array's enumerator serves as a routine of two steps: first the wait, then the
        // script. Calling script() here only creates it; its body starts when the wait is over.
        scene.StartRoutine(new object[] { Wait.For(HasBegun), script() }.GetEnumerator());
    }) { IsReady = HasBegun, Moments = moments };

    /// <summary>
    /// False as long as there is no enemy manager, so it can be asked before the scene is up.
    /// </summary>
    static bool HasBegun() => EnemyManager.Get() is { nNowWave: >= 0, IsWaveBonus: false };

    /// <summary>
    /// The text must equal a label's exactly, and that label must lie below a button; otherwise
    /// this throws.
    /// </summary>
    static void Click(string text) => World.FindAll<Label>().Find(label => label.Text == text)!.Object.GetAbove<Button>()!.Click();

    static IEnumerator Fire(CharaBehavior unit)
    {
        // Mana is produced before the skill button is pressed, and the unit is selected two frames
        // ahead of it.
        Hub._panelManaGage.ProduceManaForce(ManaIcon.transELEMENT_TYPE_FLAG(ELEMENT_TYPE.TENMA), isBoost: false);
        Hub._dragMarker.SelectPlayerCharacter(unit);
        yield return Frames(2);
        Hub.OnClickSpSkill();
    }

    static IEnumerator ShowHero()
    {
        // The hero is selected at about frame 35, the skill follows at 75, the pause at 115 and
        // the two clicks at 125 and 135. The pictures at 40, 90 and 150 each show one result.
        yield return Frames(35);
        Hub._dragMarker.SelectPlayerCharacter(Allies[^1]);
        yield return Frames(40);
        Hub.OnClickSpSkill();
        yield return Frames(40);
        Hub._panelBattleGUI.OnPauseButton();
        foreach (var text in (string[])["英雄", "技能1"])
        {
            yield return Frames(10);
            Click(text);
        }
    }

    static IEnumerator ShowUnion()
    {
        yield return Frames(5);
        Hub.OnClickUnionSkill();
        yield return Frames(18);
        yield return Fire(Allies[0]);
        yield return Frames(100);
        Hub._dragMarker.SelectPlayerCharacter(Allies[1]);
        yield return Frames(18);
        Hub.OnClickSpSkill();
    }

    static IEnumerator ShowSympathy()
    {
        yield return Fire(Allies[0]);
        yield return Frames(50);
        // Counts up until the second ally's own condition holds, so the number it needs is not
        // repeated here.
        while (!Allies[1]._param.CanSSympathy())
            PlayerManager.Get()!.incSympathySkillCount();
        Hub._dragMarker.SelectPlayerCharacter(Allies[1]);
        yield return Frames(30);
        Hub.OnClickSpSkill();
        yield return Frames(62);
        yield return Fire(Allies[0]);
    }

    static IEnumerator ChangeFields()
    {
        int[] grounds = [11, 13, 10];
        Array.ForEach(grounds, GroundManager.RequestAssetBundle);
        // Has no end of its own. With three grounds, the fourth change is back at ground 11, while
        // the looks go round by their own count.
        for (var i = 0; ; i++)
        {
            GroundManager.Get()!.startChangeField(FieldLooks[i % FieldLooks.Length], grounds[i % grounds.Length], 0, default, default, Allies[0], false, false);
            yield return Frames(ChangeFrames);
        }
    }
}
