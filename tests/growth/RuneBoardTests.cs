/*
 * Checks how much of setting runes the board does for the player under each select pattern. The
 * weapon gets two slots and the board two runes; the test then taps a list of buttons and compares
 * the runes in the slots. Pattern and artwork are static and must be set before the board is made,
 * and Dispose resets both.
 */
using Veylorn.Desktop;
using static Veylorn.daRune;

namespace Veylorn.Tests;

public sealed class RuneBoardTests : ServerTest
{
    readonly Func<string, Texture?> _pictures = Artwork.Pictures;

    public RuneBoardTests()
    {
        Artwork.Pictures = static path => new(Path.GetFileName(path), 64, 64);
        DataManager.weapon.FromJSONDictionary(SampleWorld.Read("""{"weaponlist":[{"id":1,"type":0}]}"""));
        // Two slots, so that a rune can land in the wrong one and a slot can stay empty.
        DataManager.weapon.get(1)!.runeMax = 2;
        DataManager.rune.FromJSONDictionary(SampleWorld.Read("""{"rune_info":[{"id":1,"grade":1,"type":1},{"id":2,"grade":1,"type":2}]}"""));
    }

    public override void Dispose()
    {
        base.Dispose();
        (Artwork.Pictures, _runeSelectPattern) = (_pictures, RuneSelectPattern.A);
    }

    /// <summary>
    /// Under A two presses of the button set runes 1 and 2 in order. Under B the player also taps a
    /// rune, and under C a rune and a slot; there just one slot is filled, and InvalidRuneId marks
    /// the other.
    /// </summary>
    [Theory]
    [InlineData(RuneSelectPattern.A, new[] { "_setButton", "_setButton" }, new[] { 1, 2 })]
    [InlineData(RuneSelectPattern.B, new[] { "_setButton", "*_01_RuneItem", "_setButton", "_setButton" }, new[] { 2, InvalidRuneId })]
    [InlineData(RuneSelectPattern.C, new[] { "*_01_RuneItem", "_setButton", "01_RuneSlot", "_setButton" }, new[] { InvalidRuneId, 2 })]
    public void The_board_chooses_as_much_for_the_player_as_its_pattern_says(RuneSelectPattern pattern, string[] taps, int[] slots)
    {
        _runeSelectPattern = pattern;
        var root = UiRoot.Create();
        var board = Templates.Create("2D/Prefab/Compose/Panel_SetRune", root)!.GetBelow<RuneSetMain>()!;
        board.Initialize(root.Add<CardResourceManager>(), null, new() { weaponid = 1 }, isWeaponChange: false, static () => { });
        board.SetRunes([1, 2]);
        foreach (var tap in taps)
            Stage.Run(30).TryTap(tap);
        Assert.Equal(slots, board.GetDispRunesInSlot().Select(rune => rune.RuneId));
    }
}
