namespace Veylorn.Desktop;

/// <summary>How a plain player uses skills: as soon as their orbs are there, but blows only at somebody, and heals only for the hurt.</summary>
public static class PlainSkills
{
    const float Hurt = 0.7f;

    /// <summary>One tap: on whom the skill belongs to, or on its button.</summary>
    public static void Tap()
    {
        var (battle, hud) = (BattleManager.Get()!, InterfaceManager.Get()!);
        if (battle.battleSeq != eBattleSeq.Battle || battle.GetMemberCount(eCharaType.ENEMY, onlyInGround: true) == 0)
            return;
        var chosen = hud._panelCharaInfo.GetCurrentChara();
        if (hud._panelBattleGUI._skillButton.IsEnabled && chosen && IsOfUse(chosen))
            hud.OnClickSpSkill();
        else if (Units(eCharaType.PLAYER).Find(unit => unit != chosen && unit.IsFighting && hud._panelManaGage.IsExistEnoughMana(unit) && IsOfUse(unit)) is { } ready)
            hud._dragMarker.SelectPlayerCharacter(ready);
    }

    static List<CharaBehavior> Units(eCharaType side) => BattleManager.Get()!.GetAllCharaList(side);

    static bool IsOfUse(CharaBehavior unit) => unit._param.jobType switch
    {
        JOB_TYPE.WARRIOR => unit.GetNearEnemy(),
        JOB_TYPE.ARCHERY or JOB_TYPE.WIZARD => Units(eCharaType.ENEMY).Exists(enemy => enemy.CanBeFound && enemy.GroundZ == unit.GroundZ),
        JOB_TYPE.HEALER => !Heals(unit) || Units(eCharaType.PLAYER).Exists(static one => one.IsFighting && one._param.hp < Hurt * one._param.hpMax),
        _ => true,
    };

    static bool Heals(CharaBehavior unit) => unit._param.atvSkillID is SKILL_TYPE.HEAL_ALL or SKILL_TYPE.HEAL_OWN or SKILL_TYPE.HEAL_WEAK or SKILL_TYPE.REGENERATION_ALL;
}
