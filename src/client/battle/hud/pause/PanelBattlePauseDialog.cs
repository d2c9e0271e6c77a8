/*
 * Fills a dialog with one skill's details and stretches its window to the length of the text.
 * SetDialog sets the texts, calls FitLines, picks which icons to show and then brings the dialog
 * in.
 */
namespace Veylorn;

/// <summary>A skill's name, text and cost, over the pause menu.</summary>
public sealed class PanelBattlePauseDialog : DialogBase
{
    /// <summary>The window is laid out for so many, and fits fewer and more; beyond the most the letters shrink.</summary>
    const int UsualLines = 7, MinLines = 3, MaxLines = 10, LineHeight = 30;

    [Ui] Label _title, _infoText, _skillLvs, _manaNum, _charaName;
    [Ui] Sprite _spriteBase, _manaIcon;
    [Ui] Picture _charaIcon;
    [Ui] SceneObject _nullMana, _nullChara, _head, _foot;

    public void SetDialog(BattlePauseSkillInfo info)
    {
        (_title.Text, _infoText.Text, _manaNum.Text) = (info._skillName, info._skillInfo.Replace("\\n", "\n"), $"×{info._manaCost}");
        FitLines();
        _skillLvs.Text = info._isDenju ? daLimitBreakDenju.GetLvTextForLabel(info._skillLv) : "";
        // Buddies and skills that cost less than 1 show no cost.
        _nullMana.Active = !info._isBuddy && info._manaCost >= 1;
        _manaIcon.SpriteName = info._isHeroic ? "btl_gui_timer03" : ManaIcon.SpriteOf(Constants.GetJobMana(info._jobType));
        // The giver's face and name appear just for taught and passive skills with a valid giver
        // id.
        _nullChara.Active = (info._isDenju || info._isPassive) && info._supporter_id > 0;
        if (_nullChara.Active)
        {
            _charaName.Text = DataManager.chara.get(info._supporter_id)?.name ?? "";
            InterfaceManager.Get()?._charaTexMgr.Show(_charaIcon, CharaTexManager.TextureType.Icon, info._supporter_id);
        }
        BringIn();
    }

    void FitLines()
    {
        var lines = Math.Clamp(_infoText.Lines.Count, MinLines, MaxLines);
        // Nine lines give 60 more: text 270 high, head at 30, foot at -30. One line counts as
        // three and gives -120. The base grows from its present height, so a second call would add
        // to the first.
        var more = (lines - UsualLines) * LineHeight;
        _infoText.Fit = LabelFit.Shrink;
        _infoText.SetSize(_infoText.Width, lines * LineHeight);
        _spriteBase.Height += more;
        (_head.LocalY, _foot.LocalY) = (more / 2, -more / 2);
    }

    protected override bool TakesBackKey => true;
    protected override void OnBackKey() => Dismiss(true);

    protected override void Close()
    {
        if (IsPlayingTween)
            return;
        Sfx.Play("SE_CANCEL");
        Dismiss(true);
    }
}
