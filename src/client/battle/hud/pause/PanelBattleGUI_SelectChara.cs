/*
 * Puts a unit's face under a small copy of its status gauge and ties a tap on it to that unit.
 * Show fills the cell and stores a closure over the unit, which Select runs; before Show, Select
 * does nothing.
 */
namespace Veylorn;

/// <summary>One face to pick, under a copy of its unit's gauge.</summary>
public sealed class PanelBattleGUI_SelectChara : Component
{
    [Ui] Picture _uiTexture;
    [Ui] SceneObject _nullGage, _chained;

    Action? _chosen;

    public void Select() => _chosen?.Invoke();

    public void Show(CharaBehavior unit, Action<CharaBehavior> chosen)
    {
        var (hub, party, param, status) = (InterfaceManager.Get()!, PlayerManager.Get()!, unit._param, unit._charaStatus);
        _chosen = () => chosen(unit);
        hub._charaTexMgr.Show(_uiTexture, CharaTexManager.TextureType.Face, param.cid);
        _chained.Active = party.isSkillChained(unit);

        var gauge = InterfaceManager.CreateStatusGage()!;
        // The gauge takes whole percents: the fraction is cut off, so a share of 0.509 gives 50.
        gauge.Initialize((int)(param.hp * param.inv_hpMax * 100), unit._type, param.isHelper, param.isFriend, param.isSPHelper, param.isMaster,
            param.isDisciple, default, default, 0.9f, param.isOwnHelper, param.haveAbility(ABILITY_TYPE.AddSuperSkill));
        gauge.SetParent(_nullGage);
        gauge.SetDepth(1);
        // Ready needs all of these at once: no silence, no steel guard, no skill under way, and
        // enough mana.
        var isReady = status._silentTime <= 0 && status._steelGuardTime <= 0 && unit._state != eCharaState.Skill && !unit._bSkillAction
            && hub._panelManaGage.IsExistEnoughMana(unit);
        gauge.SetSPJem(Constants.GetJobMana(param.jobType), isReady, party.GetSkillChainTime(unit));
        gauge.SetSilent2D(status._silentTime > 0);
    }
}
