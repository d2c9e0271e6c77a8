/*
 * Shows a supporter's name, level, home, bonus rates and ability in a window that slides in and
 * out. Initialize fills the labels and must come before BringIn, which refuses to open without
 * data. The direction of the tween, together with the window's active flag, serves as the open
 * state for Toggle and OnFinishTween.
 */
using static Veylorn.PartyManager;

namespace Veylorn;

/// <summary>The window of the character screen that tells who supports the character, and what that gives him. It is 580 by 330.</summary>
public sealed class SupporterDetailController : Component
{
    public const string TemplatePath = "2D/Prefab/Party/Ver3/SupporterDetailWindow";

    const string None = "無";

    static readonly Color Grey = new(0.5f, 0.5f, 0.5f);

    [Ui] Tween _tweener;
    [Ui] SceneObject _nullWindow, _nullAbility, _nullNonActiveBonus, _nullActiveAbiIcon;
    [Ui] CachedPicture _charaIcon;
    [Ui] CardResourceManager _icons;
    [Ui] Label _labelName, _labelLv, _labelAtk, _labelHP, _labelHome, _labelAbilityName, _labelAbilityExplaination;
    [Ui] Sprite _jobIcon;
    [Ui] BonusBadges _badges;

    bool _isDataExist;

    /// <summary>
    /// A window that is sliding out counts as closed although it can still be seen.
    /// </summary>
    public bool IsWindowOpen() => _nullWindow.Active && _tweener.Direction == TweenDirection.Forward;

    /// <param name="isFriend">The cards are another player's, whose hero doesn't bear this player's name.</param>
    public void Initialize(CardInfo? supporter, charaParameter? supporterChara, charaParameter? baseChara, bool isFriend)
    {
        // Without a supporter the labels keep their old content, which stays unseen because
        // BringIn checks this flag.
        _isDataExist = supporter is not null && supporterChara is not null;
        if (supporter is null || supporterChara is not { } chara)
            return;
        (_labelName.Text, _labelLv.Text, _labelHome.Text) = (chara.GetName(isFriend), $"Lv. {supporter.lv}", DataManager.home.GetName(chara.home));
        _charaIcon.ShowIcon(_icons, chara.cid);
        _badges.Show(baseChara, chara);
        _nullNonActiveBonus.Active = !_badges.IsAny;
        var rates = GetSupportRates(baseChara, supporter, IsDenjuCheck(baseChara, chara));
        (_labelAtk.Text, _labelHP.Text) = ($"+{rates.Atk}%", $"+{rates.Hp}%");

        _nullAbility.Active = chara.sup1 >= 1;
        var (ability, isSameJob) = (DataManager.superterAbility.get(chara.sup1), chara.jobtype == baseChara?.jobtype);
        (_jobIcon.SpriteName, _nullActiveAbiIcon.Active) = (PanelPartyMenu._jobIconTableSwhite[(int)chara.jobtype], isSameJob);
        // Grey marks an ability that exists but belongs to another job. With no ability at all the
        // name reads 無 in white.
        _labelAbilityName.Color = _jobIcon.Color = isSameJob || ability is null ? Color.White : Grey;
        _labelAbilityName.Text = ability?.name ?? None;
        _labelAbilityExplaination.Text = ability is null ? None
            : isSameJob ? ability.text.WithLineBreaks()
            : $"{WkitFontColorTag.red}因為職業不同\n效果無法被適用{WkitFontColorTag.end}";
    }

    public void BringIn()
    {
        if (!_isDataExist)
            return;
        _nullWindow.Active = true;
        _tweener.Restart();
    }

    public void Toggle()
    {
        // A tap during the movement turns it round. A window that isn't active stays so, as only
        // BringIn opens it.
        if (_nullWindow.Active)
            _tweener.Play(IsWindowOpen() ? TweenDirection.Reverse : TweenDirection.Forward);
    }

    /// <summary>
    /// After sliding in this leaves the window active; after sliding out it switches it off.
    /// </summary>
    void OnFinishTween() => _nullWindow.Active = IsWindowOpen();
}
