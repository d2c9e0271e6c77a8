/*
 * Draws one reserve unit's row with its face, job, mana cost, health, level and names.
 * SetSideCharacter fills it and stores a closure that passes the unit to the owning panel when the
 * row is tapped.
 */
namespace Veylorn;

/// <summary>One unit on the bench.</summary>
public sealed class SideCharaItem : Component
{
    /// <summary>By <see cref="ELEMENT_TYPE"/>.</summary>
    static readonly string[] _manaIconName = ["btl_gui_jem_blue_02", "btl_gui_jem_green_02", "btl_gui_jem_purple_02", "btl_gui_jem_red_02", "btl_gui_jem_yellow_02"];

    /// <summary>By <see cref="JOB_TYPE"/>, as the icons.</summary>
    static readonly string[] _jobPanelTable =
    [
        "main_gui_HelperJobPlate_Red", "main_gui_HelperJobPlate_Yellow", "main_gui_HelperJobPlate_Purple", "main_gui_HelperJobPlate_Green",
        "main_gui_HelperJobPlate_Blue",
    ];
    /// <summary>
    /// Its length bounds the job number for the plate table as well, so the two must stay equally
    /// long.
    /// </summary>
    static readonly string[] _jobIconTable = ["main_gui_JobIcon00", "main_gui_JobIcon01", "main_gui_JobIcon02", "main_gui_JobIcon03", "main_gui_JobIcon04"];

    [Ui] Picture _charaIcon;
    [Ui] Sprite _manaIcon, _hpGage, _jobPanel, _jobIcon;
    [Ui] Label _manaLabel, _charaName, _level, _skillName;

    Action? _chosen;

    void OnClickSelect() => _chosen?.Invoke();

    public void SetSideCharacter(PanelSideCharacter list, CharaBehavior? unit)
    {
        // The argument also sets the row's visibility, so this line does more than check: a
        // missing unit hides the row and the rest is skipped.
        DebugUtils.Assert(Object.Active = unit, "Character not found!\n");
        if (!unit)
            return;
        // Job types outside the tables are drawn as the nearest entry: -1 as 0, 7 as 4.
        var (param, job) = (unit._param, Math.Clamp((int)unit._param.jobType, 0, _jobIconTable.Length - 1));
        // The panel decides whether a tap counts, as it ignores them unless it is in.
        _chosen = () => list.SelectCharacter(unit);
        InterfaceManager.Get()?._charaTexMgr.Show(_charaIcon, CharaTexManager.TextureType.Icon, param.cid);
        (_manaIcon.SpriteName, _manaLabel.Text) = (_manaIconName[(int)Constants.GetJobMana((JOB_TYPE)job)], $"×　{param.skillCost}");
        (_jobPanel.SpriteName, _jobIcon.SpriteName) = (_jobPanelTable[job], _jobIconTable[job]);
        (_hpGage.FillAmount, _level.Text, _skillName.Text) = (param.hpRate, $"{param.lv}", param._CharaParameter?.skillname ?? "");
        // The hero's character id carries no name of its own here: a helper's comes from the
        // selected helper, the player's from the user data. A missing name leaves the label empty.
        _charaName.Text = (param.cid != charaParameter.HERO_CID ? param.dispName
            : param.isHelper ? DataManager.battle.selectedHelper?.name : DataManager.user.player?.heroName) ?? "";
    }
}
