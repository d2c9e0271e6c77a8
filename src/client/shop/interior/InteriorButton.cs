/*
 * Draws a button of the furniture window in one of three roles: tab, group or piece. Each Set
 * method fills in the title, sprite, new mark and touch action through Show, and the rows also go
 * through ShowMarks. Since everything is overwritten on each call, a button can be used again for
 * another row, as InteriorLineup does while scrolling.
 */
namespace Veylorn;

/// <summary>A tab, a group or a piece in the furniture window.</summary>
public sealed class InteriorButton : Component
{
    public const int NormalHeight = 60;

    /// <summary>An offer that will end has a line more, for its date.</summary>
    const int DataHeight = 25, LargerHeight = NormalHeight + DataHeight;

    const string InteriorTypeIconName = "Hea_BtnIcon_";
    const string InteriorGoodsNormalSpriteName = "Com_Button02_Normal06", InteriorGoodsTouchedSpriteName = "Com_Button02_Normal07";

    [Ui] Button _button;
    [Ui] Label _title;
    [Ui] SceneObject _nullNewMark;
    [Ui(Optional = true)] Sprite? _typeIcon;
    [Ui(Optional = true)] Label? _timelimit;
    /// <summary>
    /// Parts that a prefab may lack; assignments to them are skipped when they are null.
    /// </summary>
    [Ui(Optional = true)] SceneObject? _nullFirstLine, _nullSoldOut, _nullTimeOut, _nullBudge, _nullRarityDeco;

    Action? _onTouch;

    /// <summary>
    /// A piece whose offer is still running is 60 + 25 = 85 high. A group, a piece without an end
    /// and an ended offer are 60. InteriorLineup places its rows by the same figure, so the two
    /// can't drift apart.
    /// </summary>
    public static int HeightOf(InteriorEntry? entry) => entry is { IsTimed: true, isTimeOut: false } ? LargerHeight : NormalHeight;

    public void SetTypeInfo(int tab, bool isSelected, bool hasNew, Action onTouch)
    {
        // Tab 0 has the icon ending in 01.
        _typeIcon?.SpriteName = $"{InteriorTypeIconName}{tab + 1:D2}";
        Show(InteriorDefine.SetTypeNames[tab], isSelected ? "Com_tab02" : "Com_tab01", hasNew, onTouch);
    }

    public void SetGroupInfo(HeadquartersInteriorGroup group, bool isSelected, bool hasNew, Action onTouch)
    {
        Show(group.name, RowSprite(isSelected), hasNew, onTouch);
        // Null stands for no piece: normal height and all marks off.
        ShowMarks(null);
    }

    public void SetItemInfo(InteriorEntry entry, bool isSelected, Action onTouch)
    {
        Show(entry.Info.name, RowSprite(isSelected), entry.hasNew, onTouch);
        ShowMarks(entry);
    }

    static string RowSprite(bool isSelected) => isSelected ? InteriorGoodsTouchedSpriteName : InteriorGoodsNormalSpriteName;

    void Show(string title, string sprite, bool hasNew, Action onTouch)
    {
        (_title.Text, _button.NormalSprite, _nullNewMark.Active, _onTouch) = (title, sprite, hasNew, onTouch);
        _button.UpdateColor();
    }

    void ShowMarks(InteriorEntry? entry)
    {
        _button.Get<Widget>()!.Height = HeightOf(entry);
        // For a row of 85 this is 25 / 2 in whole numbers, so the first line sits at 12 to make
        // room for the date.
        _nullFirstLine?.LocalY = (HeightOf(entry) - NormalHeight) / 2;
        _nullSoldOut?.Active = entry is { IsSoldOut: true };
        // Sold out goes before timed out, so the two marks never show together.
        _nullTimeOut?.Active = entry is { isTimeOut: true, IsSoldOut: false };
        _nullBudge?.Active = entry is { RaisesRank: true };
        // Without an entry the comparison with null is false, which hides the decoration.
        _nullRarityDeco?.Active = entry?.Info.rarity > InteriorDefine.LowestRarity;
        _timelimit?.Text = entry is { IsTimed: true } ? DataManager.GetTimeText4(entry.shopInfo!.end) + "為止！" : "";
    }

    void OnTouch()
    {
        Sfx.Play("SE_TOUCH");
        _onTouch?.Invoke();
    }
}
