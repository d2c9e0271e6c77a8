/*
 * Fills one cell of the member list and puts in the face as soon as its texture is loaded.
 * Initialize must come before SetCharaInfo, which shows a dummy picture, requests the icon if it
 * is absent and remembers its name. OnFrame then looks for the texture until it is there, and
 * moves the bonus arrow by the shared counter.
 */
namespace Veylorn;

/// <summary>One member of a sortie: face, level, affection, the theme's bonus, and one page of marks.</summary>
public sealed class SortiePartyConfirmElement : Component
{
    const float ArrowLift = 4;

    [Ui] Picture _texFaceIcon;
    [Ui] SceneObject _contributionUp, _nullLevel;
    [Ui] Sprite _spriteBonusArrow;
    [Ui] Label _labelLevel, _labelFavorFront;
    [Ui] SortieCharaMarks _marks;
    /// <summary>By <see cref="PanelSortiePartyConfirm.DisplayStatus"/>.</summary>
    [Ui] SceneObject[] _nullStatusPages;

    CardResourceManager? _refCardResourceMgr;
    SortieIconController? _iconController;
    SortieCharaInfo? _info;
    Action<SortieCharaInfo>? _onTapCallback;
    /// <summary>Empty once the picture is shown.</summary>
    string _charaTexName = "";

    public void Initialize(CardResourceManager cardResourceMgr, SortieIconController iconController) =>
        (_refCardResourceMgr, _iconController) = (cardResourceMgr, iconController);

    public void SetActiveLevel(bool isActive) => _nullLevel.Active = isActive;

    public void SetCharaInfo(SortieCharaInfo? info, SortieInfo.SpSetting[]? spSettings, Action<SortieCharaInfo>? onTapCallback)
    {
        // Without a member, or while the cell is inactive, the cell keeps what it showed before.
        if (info is null || !Object.Active)
            return;
        (_info, _onTapCallback, _labelLevel.Text, _labelFavorFront.Text) = (info, onTapCallback, $"{info.cardLv}", $"{info.favorLv}");
        // Several bonuses may match, and the highest counts, not the sum: 10 and 30 give 30.
        // DefaultIfEmpty supplies 0 when none matches, where Max alone would throw.
        var rate = info.Matching(spSettings).Select(static bonus => bonus.sp_rate).DefaultIfEmpty().Max();
        _contributionUp.Active = _spriteBonusArrow.Object.Active = rate > 0;
        // A rate exactly at the threshold already gets the second arrow.
        _spriteBonusArrow.SpriteName = rate < UtilSortie.SpRateThreshold ? "Sortie_BonusArrow_01" : "Sortie_BonusArrow_02";
        _marks.Show(info);

        (_charaTexName, _texFaceIcon.Texture) = (CharaPicture.Icon(info.cid), _refCardResourceMgr?.GetDummyIconTex());
        // Without a card manager the comparison with false fails, so nothing is requested.
        if (_refCardResourceMgr?.IsExist(_charaTexName) == false)
            _refCardResourceMgr.LoadIconTexture(_charaTexName);
        // An icon that is already loaded replaces the dummy at once rather than a frame later.
        SetTexture();
    }

    /// <param name="page"><see cref="PanelSortiePartyConfirm.DisplayStatus.Max"/> shows none.</param>
    public void SetPage(PanelSortiePartyConfirm.DisplayStatus page)
    {
        for (var i = 0; i < _nullStatusPages.Length; i++)
            _nullStatusPages[i].Active = i == (int)page;
    }

    protected override void OnFrame()
    {
        SetTexture();
        if (_iconController && _contributionUp.Active)
            IconSample(_iconController.counter);
    }

    /// <summary>
    /// Sets the height rather than adding to it: a factor of 0.5 lifts the arrow to 2, and 0 brings
    /// it back to 0.
    /// </summary>
    void IconSample(float factor) => _spriteBonusArrow.Object.LocalY = factor * ArrowLift;

    void SetTexture()
    {
        // The name is kept while the manager has no texture yet, so the next frame tries again.
        if (_charaTexName != "" && _refCardResourceMgr?.GetTexture(_charaTexName) is { } face)
            (_texFaceIcon.Texture, _charaTexName) = (face, "");
    }

    void OnTapCharaIcon()
    {
        if (_info is not null)
            _onTapCallback?.Invoke(_info);
    }
}
