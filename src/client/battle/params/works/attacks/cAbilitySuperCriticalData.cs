namespace Veylorn;

/// <summary>What a super critical adds to a blow or a shot. Without a row every value is neutral.</summary>
internal readonly record struct cAbilitySuperCriticalData(skillParameter? _ability)
{
    public const int NearAttack = 0, RangedAttack = 1, EitherAttack = 2;

    public float _attack => _ability?.param0 ?? 0;
    public float _base_rate => _ability?.param1 ?? 0;

    /// <summary>More chance for each whole critical rate above 1.</summary>
    public float _over_rate => _ability?.param2 ?? 0;
    public float _push_power => _ability?.param6 ?? 0;
    public float _debuf_rate => _ability?.param7 ?? 0;
    public int _add_attack_number => (int)(_ability?.param8 ?? 0);
    public long _attack_flag => _ability?.flag ?? 0;

    // Null where the row is not for that kind of attack.
    public string? _hit_effect => Serves(NearAttack) ? _ability!.str1 : null;
    public string? bullet_name => Serves(RangedAttack) ? _ability!.str2 : null;
    public string? bullet_hit_name => Serves(RangedAttack) ? _ability!.str3 : null;

    int? _attack_type => (int?)_ability?.param3;

    public bool Serves(int attackType) => _attack_type == attackType || _attack_type == EitherAttack;
}
