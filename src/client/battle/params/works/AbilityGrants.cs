namespace Veylorn;

/// <summary>The two things that most abilities hand out.</summary>
internal static class AbilityGrants
{
    /// <param name="refresh">Takes the place of what the same supporter gave by the same row, instead of adding to it.</param>
    public static void Support(this CharaBehavior receiver, CharaBehavior? supporter, skillParameter row, TimePowerUpData data, float seconds,
        bool refresh = false, CharaStatus.SupportAliveFuncter? alive = null) =>
        receiver._charaStatus.setSupport2(supporter, row, row.skillid, row.ability, SKILL_TYPE.NONE, data, seconds, refresh, alive);

    /// <summary>Heals by a share of the receiver's own maximum; a share of 0 is no heal.</summary>
    public static void HealShare(this CharaBehavior receiver, float share, CharaBehavior healer, long flags = 0, float resistSeconds = 0)
    {
        if (share != 0)
            receiver.Heal(receiver._param.HpShare(share), flags, resistSeconds, healer: healer);
    }

    /// <summary>A support whose values stand in a row one after the other: attack, move, defence, then perhaps critical rate and damage.</summary>
    public static TimePowerUpData SupportFrom(this skillParameter row, int first, bool critical = false) => new()
    {
        _attack = row.GetParam(first),
        _move = row.GetParam(first + 1),
        _defense = row.GetParam(first + 2),
        _critical = critical ? row.GetParam(first + 3) : 0,
        _criticalDmgRate = critical ? row.GetParam(first + 4) : 0,
        _sparam = row,
    };
}
