/*
 * Fills one small cell of the card list and reports a tap on its info button to the owning
 * PanelGetCardList. Initialize must come first, because OnTapInfo hands the cell to _owner, which
 * then reads the card through GetArcanaInfo.
 */
namespace Veylorn;

/// <summary>A card that was just won, as an icon with its name.</summary>
public sealed class CardListSmallItem : Component
{
    const int GlowsFrom = 5;

    [Ui] CachedPicture _textureChara;
    [Ui] Label _labelName, _labelRarity;
    [Ui] SceneObject _infoButtonObject, _nullNew, _cardEffect;
    [Ui] Sprite _cardFrameTop, _cardFrameBtm;

    PanelGetCardList _owner;
    ArcanaInfo _arcanaInfo;

    public ArcanaInfo GetArcanaInfo() => _arcanaInfo;

    public void Initialize(PanelGetCardList owner, CardResourceManager cardResourceManager, ArcanaInfo arcanaInfo)
    {
        (_owner, _arcanaInfo) = (owner, arcanaInfo);
        _textureChara.ShowIcon(cardResourceManager, arcanaInfo.ID);
        (_labelName.Text, _labelRarity.Text) = (arcanaInfo.GetArcanaName(), new('★', Math.Max(arcanaInfo.rarity, 0)));
        // The frame sprites are numbered against the rarity index: index 1 gives 3 - 1 = 2 and so
        // "prt_gui_tnzk_Top02". An index above 3 would give a negative number.
        var frame = 3 - CardInfo.GetRarityIndex(arcanaInfo.rarity);
        (_cardFrameTop.SpriteName, _cardFrameBtm.SpriteName) = ($"prt_gui_tnzk_Top{frame:D2}", $"prt_gui_tnzk_Bottom{frame:D2}");
        _cardEffect.Active = arcanaInfo.rarity >= GlowsFrom;
    }

    public void EnableNewIcon(bool enable) => _nullNew.Active = enable;

    public void SetItemForPresentBox() => _infoButtonObject.Active = false;

    public void OnTapInfo()
    {
        Sfx.Play("SE_TOUCH");
        SequenceManager.StartTransition(TransitionType.Fade, () => _owner.OnButtonSelectSmall(this));
    }
}
