/*
 * Opens the expansion page of character 1001 and checks how the back key treats an ability's
 * window and the effect that plays over it. The constructor replaces the functions that supply
 * pictures and sounds before it fills the sample world, and Dispose puts them back.
 */
using Veylorn.Desktop;

namespace Veylorn.Tests;

public sealed class ChronicleTests : ServerTest
{
    /// <summary>
    /// Artwork's functions are static and would stay replaced for later tests. A field initializer
    /// runs before the constructor's body, so this still catches the former ones.
    /// </summary>
    readonly (Func<string, Texture?>, Func<string, AudioClip?>) _artwork = (Artwork.Pictures, Artwork.Sounds);

    public ChronicleTests() : base("Map", "V4Map")
    {
        Artwork.Pictures = static path => new(Path.GetFileName(path), 148, 441);
        Artwork.Sounds = static path => AudioClip.Silence(Path.GetFileName(path));
        SampleWorld.Fill();
        (DataManager.user.player!.tutorial, DataManager.user.player.ownedCard) = (257, [1001]);
        DataManager.chara.get(1001)!.expansion = [new() { id = 1, skill_type = (int)ExpansionSkillType.GetArcana, lv_list = [new() { cid = 1002, items = [] }] }];
    }

    public override void Dispose()
    {
        base.Dispose();
        (Artwork.Pictures, Artwork.Sounds) = _artwork;
    }

    [Fact]
    public void A_cards_effect_is_replayed_over_its_window_which_outlasts_the_back_key()
    {
        SeqExpansion.ExpansionStartCharaId = 1001;
        SequenceManager.ChangeSequence("Expansion");
        WaitForScene("Expansion");
        Stage.Run(90);
        var (top, record) = (World.Find<PanelExpansionTop>()!, DispExpansionAbility.CreateCharaAllAbilityList(1001)[0]);
        top.CallAbilityInfo(record);
        Stage.Run(30);

        top.CallPlayEffect(record);
        Stage.Run(150);
        // Back does nothing while the effect plays. The tap ends the effect, and only the next
        // press closes the window beneath it.
        PressBack();
        Assert.NotNull(World.Find<PanelExpansionPowerUpEffect>());
        Stage.Tap("Screen").Run(90);
        Assert.Null(World.Find<PanelExpansionPowerUpEffect>());
        Assert.NotNull(World.Find<ExpansionAbilityVerUpWindow>());

        PressBack();
        Assert.Null(World.Find<ExpansionAbilityVerUpWindow>());
    }

    /// <summary>
    /// Holds the key for one frame, since it has to be released before a second press can count,
    /// then gives a closing window 30 frames.
    /// </summary>
    void PressBack()
    {
        SequenceManager.SetAndroidBack(true);
        Stage.Run();
        SequenceManager.SetAndroidBack(false);
        Stage.Run(30);
    }
}
