/*
 * The window finds its feature by its object's tag: _curType reads the type, and Own takes the row
 * of Features with that number. Initialize fills pictures, text and buttons from that row, and
 * TweenFinishClose releases the pictures again. Nothing here marks the window as shown; the keys
 * are offered in _playerPrefs for whoever opens it.
 */
namespace Veylorn;

/// <summary>Tells of a feature that has opened. Each feature's template names its type; whoever opens it keeps the key that it was shown.</summary>
public sealed partial class PanelCommonTutorialDialog : PictureDialog
{
    /// <summary>
    /// The values are indexes into Features, so both must keep the same order, and a new type needs
    /// its row at the same place. WepCompose, for example, is 3 and takes the fourth row.
    /// </summary>
    public enum Type
    {
        Map, LimitBreak, Compose, WepCompose, WepEvolve, KizunaRelease, DenjuRelease, FirstDenju, UzuRelease, WhatsUzu, WhatsTower,
        OpenExpansion, SkinChange, HeadquartersOpen, MiraHelp, MiraEpisode, DuelGateRelease,
    }

    /// <summary>
    /// An empty Help means no help button, and a null Text no band of text. Text is a function
    /// because the table is built once, while ranks and names are to be read when the window is
    /// shown.
    /// </summary>
    sealed record Feature(string Key, string[] Pictures, string Help = "", Func<string>? Text = null, string Folder = DramaAssets.Items, string HelpTitle = "HELP");

    public const string WebURL_MiraHelp = "help/about_interior_coin.html";
    const string Shown = "PlayerPrefsToturial_", UzuHelp = "help/about_uzu.html", Welcome = "tut_pic_three_01";

    static readonly Feature[] Features =
    [
        new(Shown + "Map", ["tut_pic_three_04", "tut_pic_three_05"]),
        new(Shown + "LimitBreak", ["tut_pic_three_06", "tut_pic_three_07"]),
        new(Shown + "Compose", ["tut_pic_three_08", "tut_pic_three_09"]),
        new(Shown + "WepCompose", ["tut_pic_three_12", "tut_pic_three_13"]),
        new(Shown + "WepEvolve", ["tut_pic_three_10", "tut_pic_three_11"]),
        new(Shown + "KizunaRelease", ["tut_pic_Kizuna01", "tut_pic_Kizuna02"]),
        new(Shown + "DenjuRelease", ["tut_pic_Denju01", "tut_pic_Denju03"]),
        new(Shown + "FirstDenju", ["tut_pic_Denju11", "tut_pic_Denju12"]),
        new(Shown + "UzuRelease", ["tut_pic_Uzu02", "tut_pic_Uzu03"], UzuHelp),
        new(Shown + "WhatsUzu", ["tut_pic_Uzu01"], UzuHelp, () => FromRank(daUzu.UzuOpenUserRank)),
        new(Shown + "WhatsTower", ["tut_pic_tower01"], "help/about_tower.html", () => FromRank(DataManager.tower.info?.tower_play_border_lv ?? 0)),
        new(Shown + "OpenExpansion", ["Teacher_MenuBar03_ver2"], Text: () =>
            $"{daExpansion.ExpansionName}功能解放！\n{daExpansion.ExpansionName}可以讓角色覺醒全新能力。\nMENU追加「{daExpansion.ExpansionName}」，請確認看看！"),
        new(Shown + "SkinChange", ["Teacher_Skin01"], "help/about_weapon_skin.html"),
        new("HeadquartersOpenInfo", ["Home_Tutorial_Headquarters_01"], Folder: "Bundle/V4MainStory"),
        new("ViewFlagMiraHelp", ["tut_pic_MiraEpisode01"], WebURL_MiraHelp),
        new("ViewFlagMiraEpisode", [Welcome]),
        new("ViewFlagDuelGateRelease", [Welcome], UzuHelp, HelpTitle: "幫助", Text: () =>
            "[c][FFFF00FF]「鬥爭之門」[-][/c]是Player Rank120以上\n可挑戰的[c][FFFF00FF]難關遊戲內容[-][/c]。\n※「鬥爭之門」可以從主畫面的「挑戰」中參加。"),
    ];

    /// <summary>By type, the setting that is 1 once the window was shown.</summary>
    public static readonly string[] _playerPrefs = Array.ConvertAll(Features, feature => feature.Key);

    const int PairLift = 100;

    [Ui] Picture _single;
    [Ui] Picture[] _pair;
    [Ui] SceneObject _nullText, _btnHelp, _btnOk;
    [Ui] Label _label, _labelHelp;

    /// <summary>The templates share one layout, and name their feature in their tag.</summary>
    public Type _curType => Enum.TryParse<Type>(Object.Tag, out var type) ? type : Type.Map;

    /// <summary>
    /// A tag that names no type counts as Map and gives the first row.
    /// </summary>
    Feature Own => Features[(int)_curType];

    static string FromRank(int rank) => $"RANK{rank}以上的玩家才能挑戰！";

    public override void Initialize(SceneObject? owner)
    {
        // One picture goes to _single, two go to _pair. Zip stops at the shorter list, so a
        // picture without a widget would be dropped. Only the parents of widgets in use are
        // switched on.
        foreach (var (name, widget) in Own.Pictures.Zip(Own.Pictures.Length > 1 ? _pair : [_single]))
        {
            widget.Object.Parent!.Active = true;
            Fetch(new(Own.Folder, name), picture => widget.Texture = picture);
        }
        // Two pictures side by side are only half as high, and leave the window's upper half free.
        if (Own.Pictures.Length > 1)
            _dialogRoot.LocalY = PairLift;
        (_nullText.Active, _label.Text) = (Own.Text is not null, Own.Text?.Invoke() ?? "");
        // A text with two line breaks has three lines. An empty text still counts as one, but its
        // band is hidden.
        FitBand(_label.Text.Count('\n') + 1);
        (_btnHelp.Active, _labelHelp.Text) = (Own.Help != "", Own.HelpTitle);
        // With a help button, OK stands as its mirror image across the middle; alone, it stands in
        // the middle.
        _btnOk.LocalX = _btnHelp.Active ? -_btnHelp.LocalX : 0;
    }

    /// <summary>It keeps to the picture's foot, and covers no more of it than its lines need.</summary>
    void FitBand(int lines)
    {
        const int LineHeight = 27, Margins = 15;
        var (band, height) = (_nullText.Get<Sprite>()!, lines * LineHeight + Margins);
        // Lowering the centre by half of the lost height keeps the foot in place. Three lines need
        // 3 * 27 + 15 = 96; a band of 150 loses 54 and moves down 27. The old height must be read
        // before it is replaced below.
        _nullText.LocalY -= (band.Height - height) / 2f;
        band.Height = height;
    }

    protected override void Ok() => Answer("SE_TOUCH");

    void OnTapWebOpen() => CreateWebDialog(Own.HelpTitle, DataAccessor.getWebURL2(Own.Help), DataManager.session.setNewsShown);

    protected override void TweenFinishClose()
    {
        // Folder and names must be those given to Fetch in Initialize. This runs before the base
        // method closes the window, since Own still needs the object's tag.
        foreach (var name in Own.Pictures)
            AssetBundleManager.Get().ReleaseObject(typeof(Texture), Own.Folder, name, bGC: false);
        base.TweenFinishClose();
    }
}
