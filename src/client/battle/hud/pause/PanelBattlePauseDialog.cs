namespace Veylorn;

/// <summary>A skill's name, text and cost, over the pause menu.</summary>
public sealed class PanelBattlePauseDialog : DialogBase
{
    [Ui] Label _title, _infoText, _skillLv, _manaNum, _charaName;
    [Ui] Sprite _manaIcon;
    [Ui] Picture _charaIcon;
    [Ui] SceneObject _nullChara;

    public void SetDialog(BattlePauseSkillInfo info)
    {
        (_title.Text, _infoText.Text, _manaNum.Text) = (info._skillName, info._skillInfo.Replace("\\n", "\n"), $"×{info._manaCost}");
        _skillLv.Text = info._skillLv.Length > 0 ? daLimitBreakDenju.GetLvTextForLabel(info._skillLv) : "";
        _manaIcon.Object.Active = !info._isBuddy && info._manaCost >= 1;
        _manaIcon.SpriteName = info._isHeroic ? "btl_gui_timer03" : ManaIcon.SpriteOf(Constants.GetJobMana(info._jobType));
        if (_nullChara.Active = info._supporter_id > 0)
        {
            _charaName.Text = DataManager.chara.get(info._supporter_id)?.name ?? "";
            InterfaceManager.Get()?._charaTexMgr.Show(_charaIcon, CharaTexManager.TextureType.Icon, info._supporter_id);
        }
        BringIn();
    }

    protected override bool TakesBackKey => true;
    protected override void OnBackKey() => Close();

    protected override void Close()
    {
        if (IsPlayingTween)
            return;
        Hud.Play("SE_CANCEL");
        Dismiss(true);
    }
}
