/*
 * Fills and unfolds the part of a card cell that shows a teachable skill. SetParameters decides
 * whether the part is visible and whether its button works, and a tap unfolds the text before the
 * owner is told through the callback.
 */
namespace Veylorn;

/// <summary>The skill that a supporter teaches to one of the new generation.</summary>
public sealed class SupporterDetailDenjuSkillInfo : SupporterDetailPart
{
    const int Head = 71;

    /// <summary>By job.</summary>
    static readonly string[] ManaIcons =
        ["prt_gui_jem_red_02", "prt_gui_jem_yellow_02", "prt_gui_jem_purple_02", "prt_gui_jem_green_02", "prt_gui_jem_blue_02", "prt_gui_jem_red_02"];

    [Ui] Label _txtDenju, _txtDenjuManaNum, _denjuLv;
    [Ui] Sprite _denjuManaIcon;
    [Ui] SyncedClip _btnTween;

    bool _canPushSelectDenjuButton;

    public void Initialize(Action buttonCallback) => _buttonCallback = buttonCallback;

    public void SetParameters(CardInfo? supporter, charaParameter? member, bool isBase)
    {
        // Also governs the tap later on, so the button's look and its behaviour come from one
        // value.
        _canPushSelectDenjuButton = PartyManager.IsDenjuCheck(member, supporter?.cacheCharaParameter);
        var skill = _canPushSelectDenjuButton ? supporter!.GetCurrentDenju() : null;
        // A base cell keeps the button, greyed out, for a member with isDenjuFrom even if no skill
        // can be taught; a candidate without a skill shows nothing.
        Object.Active = isBase ? member is { isDenjuFrom: true } : skill is not null;
        if (!Object.Active)
            return;
        _txtButton.Text = isBase ? "傳授確認" : "傳授";
        (_btnSprite.SpriteName, _btnSprite.Color) = _canPushSelectDenjuButton ? (ButtonSpriteRed, Color.White) : (ButtonSpriteGray, InvalidColor);
        _btnTween.IsHeld = !_canPushSelectDenjuButton;
        (_txtDenju.Text, _txtDenjuManaNum.Text) = skill is null ? ("", "") : (skill.skillname, $"×{skill.skillcost}");
        _denjuLv.Text = daLimitBreakDenju.GetLvTextForLabel(skill?.lv ?? "");
        // The job's number is the index, so a new job needs an entry in the table. Without a
        // skill, the first icon fills the place.
        _denjuManaIcon.SpriteName = ManaIcons[skill is null ? 0 : (int)supporter!.JobType];
        SetText(skill?.skilltext.WithLineBreaks() ?? "", Head, _canPushSelectDenjuButton);
    }

    void OnTapDenjuSkillButton()
    {
        // Taps during the movement are dropped, so the callback runs once for each completed fold.
        if (!_canPushSelectDenjuButton || IsMoving)
            return;
        Sfx.Play("SE_TOUCH");
        Unfold(!IsUnfolded);
        _buttonCallback?.Invoke();
    }
}
