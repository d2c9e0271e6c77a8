namespace Veylorn;

/// <summary>What a character gives to the one it supports.</summary>
public sealed class supAbilityParameter
{
    public int ability_id;
    public SUP_ABILITY_TYPE ability;
    public string name = "", text = "";

    /// <summary>
    /// For <see cref="SUP_ABILITY_TYPE.SupParamUp"/>: attack at level 40 and at the highest level, HP likewise,
    /// and the factor for supporters of the unit's own home.
    /// </summary>
    public float param0, param1, param2, param3, param4, param5, param6;
    public int iParam0;

    /// <summary>Skills that the ability gives; 0 for none.</summary>
    public int abi0, abi1, abi2, abi3;
}

public enum SUP_ABILITY_TYPE
{
    NONE,

    /// <summary>Gives its skills to the supported unit.</summary>
    SupNoJobAddAbility,

    /// <summary>The same, if supporter and unit have one job.</summary>
    SupAddAbility,

    /// <summary>Raises attack and HP by a percentage that grows from the supporter's level 40 on.</summary>
    SupParamUp,
    MAX,
}
