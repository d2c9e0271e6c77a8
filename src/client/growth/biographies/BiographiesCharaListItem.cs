/*
 * Draws one character's face for two uses: SetCharacter serves the list with name and affection,
 * SetVersion the versions with ownership and limit breaks. Both go through Show, which sets the
 * character and whether it is active; touches and the reward mark depend on these.
 */
namespace Veylorn;

/// <summary>A character's face: in the list with its name, among the versions with its limit breaks.</summary>
public sealed class BiographiesCharaListItem : Component
{
    [Ui] SceneObject _nullCharaIcon;
    [Ui] Collider _collider;
    [Ui] CachedPicture _iconTexture;
    [Ui] ClipPlayer _interiorRewordMarkAnim;
    /// <summary>
    /// The optional parts differ by use: SetCharacter needs the label and the affection holder,
    /// SetVersion the mark for cards not owned and the gauge grid.
    /// </summary>
    [Ui(Optional = true)] Label? _nameLabel;
    [Ui(Optional = true)] SceneObject? _nullFavor, _selectedEffect, _notOwnedMark;
    [Ui(Optional = true)] Grid? _limitBreakGaugeGrid;

    /// <summary>One for each limit break that a character can have; its child marks it as done.</summary>
    [Ui(Optional = true)] SceneObject[] _limitBreakMaxGauges = [];

    Action<BiographiesCharaListItem>? _onTouchAction;
    FaverIcon? _favorIcon;
    /// <summary>
    /// SetVersion can turn the reward mark off; SetCharacter leaves this as it is, so list cells
    /// show it by default.
    /// </summary>
    bool _showBadge = true;

    public charaParameter? Chara { get; private set; }
    public bool IsActive { get; private set; } = true;

    /// <summary>
    /// Needs a character, so it must not be read on a blank cell.
    /// </summary>
    int CurLimitBreakNum => DataManager.user.player!.GetNowLimitBreakCid(Chara!.cid);

    public void Initialize(Action<BiographiesCharaListItem> onTouchAction) => _onTouchAction = onTouchAction;

    public void SetCharacter(charaParameter chara, bool showsFavor)
    {
        Show(chara, isOwned: true);
        _nameLabel!.Text = chara.name;
        _nullFavor!.Active = showsFavor;
        // The icon is created the first time affection is shown and updated after that.
        if (showsFavor)
            (_favorIcon ??= FaverIcon.Create(_nullFavor))?.Initialize(Object, DataManager.charaFavorLv.GetCharaFavorLv(chara.cid));
    }

    public void SetVersion(charaParameter chara, bool showsParameters, bool showsBadge)
    {
        // Must come first, as the lines below read the IsActive and Chara it sets.
        Show(chara, DataManager.user.player!.IsOwnedCard(chara.cid));
        (_showBadge, _notOwnedMark!.Active, _limitBreakGaugeGrid!.Object.Active) = (showsBadge, !IsActive, showsParameters && IsActive);
        // With a maximum of 4 and 2 done, gauges 0 to 3 are shown and the first two are marked.
        foreach (var (step, gauge) in _limitBreakMaxGauges.Index())
            (gauge.Active, gauge.Children[0].Active) = (step < chara.limit_break, step < CurLimitBreakNum);
        _limitBreakGaugeGrid.Reposition();
        SetSelectState(false);
        UpdateCharaGoodsInfo();
    }

    /// <summary>
    /// Without a character, the collider is off and OnTouch would return anyway.
    /// </summary>
    public void SetBlank() => (Chara, _nullCharaIcon.Active, _collider.Enabled, Object.Name) = (null, false, false, "Blank");

    public void SetSelectState(bool isSelected) => _selectedEffect?.Active = isSelected;

    public void SetInteriorRewardMarkActive(bool active) => _interiorRewordMarkAnim.Object.Active = active && _showBadge;

    /// <summary>
    /// A version that is not owned gets no mark, and neither does a blank cell, since null &gt; 0
    /// is false.
    /// </summary>
    public void UpdateCharaGoodsInfo() => SetInteriorRewardMarkActive(IsActive && Chara?.GetReceivableCharaGoodsNum() > 0);

    public void RestartAnimationInteriorReword()
    {
        if (_interiorRewordMarkAnim.Object.Active)
            _interiorRewordMarkAnim.Restart(_interiorRewordMarkAnim.Default);
    }

    void Show(charaParameter chara, bool isOwned)
    {
        (Chara, IsActive, _nullCharaIcon.Active, _collider.Enabled) = (chara, isOwned, true, true);
        Object.Name = $"{chara.cid:D5}_CharaItem";
        // A character that is not owned is drawn with icon 0 instead of its own.
        _iconTexture.ShowIcon(this.Cache(), isOwned ? chara.cid : 0);
    }

    void OnTouch()
    {
        // Cards not owned take the touch silently, without sound or callback.
        if (Chara is null || !IsActive)
            return;
        Sfx.Play("SE_TOUCH");
        _onTouchAction?.Invoke(this);
    }
}
