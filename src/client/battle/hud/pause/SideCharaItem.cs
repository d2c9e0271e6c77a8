namespace Veylorn;

/// <summary>One unit on the bench.</summary>
public sealed class SideCharaItem : Component
{
    static readonly string[] JobColors = ["Red", "Yellow", "Purple", "Green", "Blue"];

    [Ui] Picture _charaIcon;
    [Ui] Sprite _manaIcon, _hpGage, _jobPanel, _jobIcon;
    [Ui] Label _manaLabel, _charaName, _level, _skillName;

    Action? _chosen;

    void OnClickSelect() => _chosen?.Invoke();

    public void SetSideCharacter(PanelSideCharacter list, CharaBehavior? unit)
    {
        DebugUtils.Assert(Object.Active = unit, "Character not found!\n");
        if (!unit)
            return;
        var (param, job) = (unit._param, Math.Clamp((int)unit._param.jobType, 0, JobColors.Length - 1));
        _chosen = () => list.SelectCharacter(unit);
        InterfaceManager.Get()?._charaTexMgr.Show(_charaIcon, CharaTexManager.TextureType.Icon, param.cid);
        (_manaIcon.SpriteName, _manaLabel.Text) = ($"btl_gui_jem_{JobColors[job].ToLowerInvariant()}_02", $"×　{param.skillCost}");
        (_jobPanel.SpriteName, _jobIcon.SpriteName) = ("main_gui_HelperJobPlate_" + JobColors[job], $"main_gui_JobIcon0{job}");
        (_hpGage.FillAmount, _level.Text, _skillName.Text) = (param.hpRate, $"{param.lv}", param._CharaParameter?.skillname ?? "");
        _charaName.Text = (param.cid != charaParameter.HERO_CID ? param.dispName
            : param.isHelper ? DataManager.battle.selectedHelper?.name : DataManager.user.player?.heroName) ?? "";
    }
}
