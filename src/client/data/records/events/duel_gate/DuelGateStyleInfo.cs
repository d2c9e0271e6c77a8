namespace Veylorn;

/// <summary>One character as the duel gate's parties hold it.</summary>
public sealed class DuelGateStyleInfo
{
    public int lv;
    public int[]? skillid;
    public WeaponData[]? weaponReserve;
    public int weaponid, weaponlv, weaponAttack, weaponCritical, weaponGuard;
    public int skin_id;
    public ExtraAbilityInfo? _extra_ability;
    charaParameter? _cacheCharaParameter;

    public int ATK { get; set; }
    public int HP { get; set; }

    public int ID
    {
        get;
        set
        {
            DebugUtils.Assert(CardInfo.isExist(value), $"存在しないCardIDです:{value}");
            field = value;
        }
    }

    /// <summary>Looks up what the tables know of the character.</summary>
    public void Initialize()
    {
        _cacheCharaParameter = DataManager.chara.get(ID);
        _extra_ability = CardInfo.GetExtraAbilityInfo(ID);
    }

    public charaParameter? GetCacheCharaParameter() => _cacheCharaParameter;
}
